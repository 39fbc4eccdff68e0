import android.Manifest;
import app.capgo.pedometer.CapacitorPedometerPlugin;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;

/** A pedometer that counts on while the phone is locked: the plugin's own stops with the screen. */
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
