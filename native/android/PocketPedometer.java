// `native/android.ts` adds the `package`.
import android.Manifest;
import app.capgo.pedometer.CapacitorPedometerPlugin;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;

/** A pedometer that goes on while the phone is locked. The plugin's own stops in `handleOnPause`. */
@CapacitorPlugin(
    name = "PocketPedometer",
    permissions = { @Permission(strings = { Manifest.permission.ACTIVITY_RECOGNITION }, alias = "activityRecognition") }
)
public class PocketPedometer extends CapacitorPedometerPlugin {

    @Override
    public void handleOnPause() {}

    @Override
    public void handleOnResume() {}
}
