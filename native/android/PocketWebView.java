import android.app.ActivityManager;
import android.app.ActivityManager.RunningServiceInfo;
import android.content.Context;
import android.util.AttributeSet;
import android.view.View;
import com.getcapacitor.CapacitorWebView;

/**
 * A web view that counts as visible for as long as the position is watched, even in a pocket. Android freezes a
 * hidden page after some minutes, and then neither positions nor steps reach the recording. `native/android.ts`
 * adds the package, and puts this web view in place of Capacitor's.
 */
public class PocketWebView extends CapacitorWebView {

    public PocketWebView(Context context, AttributeSet attributes) {
        super(context, attributes);
    }

    @Override
    protected void onWindowVisibilityChanged(int visibility) {
        super.onWindowVisibilityChanged(isPositionWatched() ? View.VISIBLE : visibility);
    }

    /** The watch is the app's only foreground service. Android lists no services of other apps. */
    private boolean isPositionWatched() {
        ActivityManager manager = getContext().getSystemService(ActivityManager.class);
        for (RunningServiceInfo service : manager.getRunningServices(Integer.MAX_VALUE)) {
            if (service.foreground) return true;
        }
        return false;
    }
}
