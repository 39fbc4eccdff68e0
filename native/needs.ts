// The permissions, URL schemes and plugins of the app, which `npm run native` puts into both projects.
import { hasAccounts, usesFacebook } from './app.ts'

/** The plugins that apps without accounts leave out, with their permissions. */
export const pluginsOfAccounts = [
  '@aparajita/capacitor-biometric-auth',
  '@capacitor-community/background-geolocation',
  '@capacitor/geolocation',
  '@capacitor/local-notifications',
  '@capgo/capacitor-autofill-save-password',
  '@capgo/capacitor-health',
  '@capgo/capacitor-pedometer',
  '@capgo/capacitor-social-login',
  '@ua/capacitor-airship',
]

/** The reasons that iOS shows when it asks for a permission. */
const textsOfAll = {
  NSMicrophoneUsageDescription: {
    en: 'Record the sound of the videos that you share.',
    fr: 'Enregistrez le son des vidéos que vous partagez.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'Keep the pictures that you make here among your photos.',
    fr: 'Gardez parmi vos photos les images que vous créez ici.',
  },
}
const textsOfCampaigns = {
  NSCameraUsageDescription: {
    en: 'Add your photo to the mosaic, and bring drawings to life.',
    fr: 'Ajoutez votre photo à la mosaïque et donnez vie aux dessins.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose a photo for the mosaic.',
    fr: 'Choisissez une photo pour la mosaïque.',
  },
}
const textsOfAccounts = {
  NSCameraUsageDescription: {
    en: 'Take photos and videos to share, deposit checks and scan check-in codes.',
    fr: 'Prenez des photos et des vidéos à partager, déposez des chèques et lisez les codes d’enregistrement.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose photos and videos to share, and a picture for your page.',
    fr: 'Choisissez des photos et des vidéos à partager, et une image pour votre page.',
  },
  NSLocationWhenInUseUsageDescription: {
    en: 'Count the distance that you walk, run or ride, let friends follow you live at some events, and check in when you arrive at the start.',
    fr: 'Comptez la distance que vous parcourez, laissez vos proches vous suivre en direct lors de certains événements, et enregistrez-vous en arrivant au départ.',
  },
  NSLocationAlwaysAndWhenInUseUsageDescription: {
    en: 'Count your distance while the phone is in your pocket, and hear of the check-in when you arrive at the start.',
    fr: 'Comptez votre distance pendant que le téléphone est dans votre poche, et soyez averti de l’enregistrement en arrivant au départ.',
  },
  NSMotionUsageDescription: {
    en: 'Count your steps, even on a treadmill and while the phone is in your pocket.',
    fr: 'Comptez vos pas, même sur un tapis roulant et avec le téléphone dans votre poche.',
  },
  NSHealthShareUsageDescription: {
    en: 'Add the steps, distances and workouts that Apple Health knows to your activity.',
    fr: 'Ajoutez à votre activité les pas, les distances et les entraînements que connaît Apple Santé.',
  },
  // The permission to write shows whether Health is linked, because Apple hides whether an app may read.
  NSHealthUpdateUsageDescription: {
    en: 'Lets the app know that you have linked Apple Health. It changes nothing there.',
    fr: 'Indique à l’application que vous avez associé Apple Santé. Elle n’y change rien.',
  },
  NSFaceIDUsageDescription: {
    en: 'Sign in without typing your password.',
    fr: 'Connectez-vous sans saisir votre mot de passe.',
  },
}
/** Facebook's services need the permission to track people. */
const textOfFacebook = {
  NSUserTrackingUsageDescription: {
    en: 'Create your Facebook fundraiser. Facebook asks for this.',
    fr: 'Créez votre collecte sur Facebook. Facebook le demande.',
  },
}
export const permissionTexts = {
  ...textsOfAll,
  ...(hasAccounts ? textsOfAccounts : textsOfCampaigns),
  ...(usesFacebook && textOfFacebook),
}

/** The permissions on Android, which has its own texts for them. */
export const permissions = [
  'INTERNET',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  // `@capacitor-firebase/analytics` needs this one.
  'WAKE_LOCK',
  ...(hasAccounts
    ? [
        'ACCESS_COARSE_LOCATION',
        'ACCESS_FINE_LOCATION',
        'FOREGROUND_SERVICE',
        'FOREGROUND_SERVICE_LOCATION',
        'POST_NOTIFICATIONS',
        'ACTIVITY_RECOGNITION',
        // `@capgo/capacitor-social-login` needs this one.
        'USE_CREDENTIALS',
      ]
    : []),
].map((name) => `android.permission.${name}`)

/** The permissions that the build removes: plugins declare them for features that this app doesn't use. */
export const refused = [
  // Shared storage: the system's photo picker works without these.
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.READ_MEDIA_VIDEO',
  // Scheduled notifications: this app shows all of them at once.
  'android.permission.SCHEDULE_EXACT_ALARM',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  // The microphone: the phone's own camera app records the videos.
  'android.permission.RECORD_AUDIO',
  // Advertising.
  'com.google.android.gms.permission.AD_ID',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
  'android.permission.ACCESS_ADSERVICES_TOPICS',
]

/** The hardware that a device may lack, for example a tablet at a check-in desk. */
export const optionalHardware = ['camera', 'camera.autofocus', 'location.gps'].map(
  (name) => `android.hardware.${name}`,
)

/** The apps that this one checks for: their schemes on iOS, their packages on Android. */
export const otherApps = {
  snapchat: 'com.snapchat.android',
  whatsapp: 'com.whatsapp',
  instagram: 'com.instagram.android',
  fb: 'com.facebook.katana',
}

/** The name of the notifications in Android's settings. */
export const noticeChannel = { en: 'Recording and check-in', fr: 'Enregistrement et arrivée' }
