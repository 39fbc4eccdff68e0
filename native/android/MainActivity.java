// `native/android.ts` copies the classes of this folder into the project, and adds their `package`.
import android.content.Intent;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;
import ee.forgr.capacitor.social.login.GoogleProvider;
import ee.forgr.capacitor.social.login.ModifiedMainActivityForSocialLoginPlugin;
import ee.forgr.capacitor.social.login.SocialLoginPlugin;

public class MainActivity extends BridgeActivity implements ModifiedMainActivityForSocialLoginPlugin {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        // The app's own plugins: Capacitor finds only those of packages by itself.
        registerPlugin(OnlyMainPageCallsPlugins.class);
        registerPlugin(PocketPedometer.class);
        super.onCreate(savedInstanceState);
        EdgeToEdge.enable(this);
    }

    /** Passes the result of Google's permission window to the sign-in that waits for it. */
    @Override
    protected void onActivityResult(int requestCode, int resultCode, Intent data) {
        super.onActivityResult(requestCode, resultCode, data);
        boolean isFromGoogle =
            requestCode >= GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MIN &&
            requestCode < GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MAX;
        if (!isFromGoogle) return;
        SocialLoginPlugin plugin = (SocialLoginPlugin) getBridge().getPlugin("SocialLogin").getInstance();
        plugin.handleGoogleLoginIntent(requestCode, data);
    }

    /** The plugin for Google's sign-in checks that this method exists. */
    @Override
    public void IHaveModifiedTheMainActivityForTheUseWithSocialLoginPlugin() {}
}
