// `native/android.ts` adds the package line.
import android.webkit.WebView;
import androidx.webkit.WebViewCompat;
import androidx.webkit.WebViewFeature;
import com.getcapacitor.MessageHandler;
import com.getcapacitor.Plugin;
import com.getcapacitor.annotation.CapacitorPlugin;

/**
 * Lets only the app's main page call plugins. The older bridge also takes calls from embedded pages of other
 * sites, whose scripts could read the session. `MessageHandler` still answers by that bridge, which background
 * positions need.
 */
@CapacitorPlugin(name = "MainFrameOnly")
public class MainFrameOnly extends Plugin {

    private static final String BRIDGE = "androidBridge";

    /** Replaces the way in which calls arrive, before the page loads. */
    @Override
    public void load() {
        if (!WebViewFeature.isFeatureSupported(WebViewFeature.WEB_MESSAGE_LISTENER)) return;
        WebView page = getBridge().getWebView();
        MessageHandler plugins = new MessageHandler(getBridge(), page);
        WebViewCompat.addWebMessageListener(
            page,
            BRIDGE,
            getBridge().getAllowedOriginRules(),
            (view, message, origin, isMainFrame, reply) -> {
                if (isMainFrame) plugins.postMessage(message.getData());
            }
        );
        page.removeJavascriptInterface(BRIDGE);
    }
}
