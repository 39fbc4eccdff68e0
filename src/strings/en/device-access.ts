export const deviceAccess = {
  location_access_denied_message:
    'To use activity recording, please go to Settings > Privacy > Location > <AppTitle> and set the Location permission to Always.',
  location_access_denied_message_precise:
    'Precise location must be enabled in order to use activity tracking.  Please enable it in the application settings.',
  location_access_denied_title: 'Grant Location Access',
  location_off_title: 'Location services are off',
  location_off_message: 'Turn them on to record where you go.',
  location_off_settings: 'Settings',
  facebook_tracking_title: 'Facebook Needs Your Permission',
  facebook_tracking_message:
    'Facebook works with this app only if you allow tracking. Please turn it on in your device settings.',
  camera_access_denied_message:
    'This functionality requires access to your camera.  Please grant access under your phone Settings and try again.',
  camera_access_denied_title: 'Grant Camera Access',
  mobile_qmr_ar_disabled_title: 'AR Not Available',
  mobile_qmr_ar_disabled_message: 'Augmented reality is not available on this device.',
  mobile_permissions_camera_title: 'Camera Permissions',
  mobile_permissions_camera_message:
    'Access to the camera is disabled. Please enable it in your device settings.',
  mobile_permissions_cameraroll_title: 'Camera Roll Permissions',
  mobile_permissions_cameraroll_message:
    'Access to the camera roll is disabled. Please enable it in your device settings.',
}
