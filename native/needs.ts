// What the app needs of a phone besides its pages. `npm run native` puts it into both projects.
import { hasAccounts, usesFacebook } from './app.ts'

/** These serve only people who are signed in: an app without accounts asks for nothing of theirs. */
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

/** What people are asked, by its name on iOS; each text says what they get from it. */
const questionsOfAll = {
  NSMicrophoneUsageDescription: {
    en: 'Record the sound of the videos that you share.',
    fr: 'Enregistrez le son des vidéos que vous partagez.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'Keep the pictures that you make here among your photos.',
    fr: 'Gardez parmi vos photos les images que vous créez ici.',
  },
}
const questionsOfCampaigns = {
  NSCameraUsageDescription: {
    en: 'Add your photo to the mosaic, and bring drawings to life.',
    fr: 'Ajoutez votre photo à la mosaïque et donnez vie aux dessins.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose a photo for the mosaic.',
    fr: 'Choisissez une photo pour la mosaïque.',
  },
}
const questionsOfAccounts = {
  NSCameraUsageDescription: {
    en: 'Take photos and videos to share, deposit checks and scan check-in codes.',
    fr: 'Prenez des photos et des vidéos à partager, déposez des chèques et lisez les codes d’enregistrement.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose photos and videos to share, and a picture for your page.',
    fr: 'Choisissez des photos et des vidéos à partager, et une image pour votre page.',
  },
  NSLocationWhenInUseUsageDescription: {
    en: 'Count the distance that you walk, run or ride, and check in when you arrive at the start.',
    fr: 'Comptez la distance que vous parcourez et enregistrez-vous en arrivant au départ.',
  },
  NSLocationAlwaysAndWhenInUseUsageDescription: {
    en: 'Count your distance while the phone is in your pocket, and hear of the check-in when you arrive at the start.',
    fr: 'Comptez votre distance pendant que le téléphone est dans votre poche, et soyez averti de l’enregistrement en arrivant au départ.',
  },
  NSMotionUsageDescription: {
    en: 'Count your steps, also on a treadmill and while the phone is in your pocket.',
    fr: 'Comptez vos pas, aussi sur un tapis roulant et avec le téléphone dans votre poche.',
  },
  NSHealthShareUsageDescription: {
    en: 'Add the steps, distances and workouts that Apple Health knows to your activity.',
    fr: 'Ajoutez à votre activité les pas, les distances et les entraînements que connaît Apple Santé.',
  },
  NSHealthUpdateUsageDescription: {
    en: 'Lets the app know that you have linked Apple Health. It changes nothing there.',
    fr: 'Indique à l’application que vous avez associé Apple Santé. Elle n’y change rien.',
  },
  NSFaceIDUsageDescription: {
    en: 'Sign in without typing your password.',
    fr: 'Connectez-vous sans saisir votre mot de passe.',
  },
}
/** Facebook lets an app act only for people who allow that it tracks them. */
const questionOfFacebook = {
  NSUserTrackingUsageDescription: {
    en: 'Create your Facebook fundraiser and post your photos there. Facebook asks for this.',
    fr: 'Créez votre collecte sur Facebook et publiez-y vos photos. Facebook le demande.',
  },
}
export const questions = {
  ...questionsOfAll,
  ...(hasAccounts ? questionsOfAccounts : questionsOfCampaigns),
  ...(usesFacebook && questionOfFacebook),
}

/** What the app may do on Android, which has texts of its own for it. */
export const permissions = [
  'INTERNET',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  'WAKE_LOCK',
  ...(hasAccounts
    ? [
        'ACCESS_COARSE_LOCATION',
        'ACCESS_FINE_LOCATION',
        'FOREGROUND_SERVICE',
        'FOREGROUND_SERVICE_LOCATION',
        'POST_NOTIFICATIONS',
        'ACTIVITY_RECOGNITION',
        'USE_CREDENTIALS',
      ]
    : []),
].map((name) => `android.permission.${name}`)

/** What plugins and their libraries ask for too, for things that this app doesn't do. */
export const refused = [
  // Storage that all apps share: the system's own picker needs none.
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.READ_MEDIA_VIDEO',
  // Notices at a set time: this app's show at once.
  'android.permission.SCHEDULE_EXACT_ALARM',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  // The microphone: the phone's own camera app records the videos.
  'android.permission.RECORD_AUDIO',
  // Advertising.
  'com.google.android.gms.permission.AD_ID',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'android.permission.ACCESS_ADSERVICES_TOPICS',
]

/** A tablet may lack them, and serves at a check-in desk all the same. */
export const optionalHardware = ['camera', 'camera.autofocus', 'location.gps'].map(
  (name) => `android.hardware.${name}`,
)

/** Other apps that this one looks for: their schemes on iOS, their packages on Android. */
export const otherApps = {
  snapchat: 'com.snapchat.android',
  whatsapp: 'com.whatsapp',
  instagram: 'com.instagram.android',
  fb: 'com.facebook.katana',
}

/** Where Android lists what the app shows as notices. */
export const noticeChannel = { en: 'Recording and check-in', fr: 'Enregistrement et arrivée' }
