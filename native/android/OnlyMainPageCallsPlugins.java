// `native/android.ts` adds the package line.
import android.webkit.WebView;
import androidx.webkit.WebViewCompat;
import androidx.webkit.WebViewFeature;
import com.getcapacitor.MessageHandler;
import com.getcapacitor.Plugin;
import com.getcapacitor.annotation.CapacitorPlugin;

/**
 * Lets only the app's main page call plugins. Capacitor's older bridge, which `capacitor.config.ts` chooses, also
 * takes calls from embedded pages of other sites, whose scripts could read the session.
 */
@CapacitorPlugin(name = "OnlyMainPageCallsPlugins")
public class OnlyMainPageCallsPlugins extends Plugin {

    private static final String BRIDGE = "androidBridge";

    /** Replaces the way in which calls arrive, before the page loads. Answers take another way, which stays. */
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
