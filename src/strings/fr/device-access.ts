/*
 * Explains in French why a feature can't use the location, camera, photos or Facebook tracking,
 * and where the user can turn the access on. Most texts form pairs of a short title and a message
 * with the remedy.
 */
import type { deviceAccess as english } from '../en/device-access'

/**
 * A refused permission and a location service that is off have separate texts, because the
 * remedies differ: the first message leads to the app's own location setting, where "Toujours" is
 * the choice to make. <AppTitle> stands inside that path and has to survive any rewording. The
 * message about precise location speaks of the app's settings instead, and has no placeholder.
 */
export const deviceAccess: Record<keyof typeof english, string> = {
  location_access_denied_message:
    "Pour utiliser l'enregistrement d'activité, accédez à Paramètres > Confidentialité > Localisation > <AppTitle> et définissez l'autorisation de localisation sur Toujours.",
  location_access_denied_message_precise:
    "La localisation précise doit être activée pour pouvoir utiliser le suivi d'activité. Veuillez l'activer dans les paramètres de l'application.",
  location_access_denied_title: "Accorder l'accès à l'emplacement",
  location_off_title: 'Les services de localisation sont désactivés',
  location_off_message: 'Activez-les pour enregistrer votre parcours.',
  location_off_settings: 'Réglages',
  facebook_tracking_title: 'Facebook a besoin de votre autorisation',
  facebook_tracking_message:
    "Facebook ne fonctionne avec cette application que si vous autorisez le suivi. Veuillez l'activer dans les paramètres de votre appareil.",
  camera_access_denied_message:
    "Cette fonctionnalité nécessite l'accès à votre caméra. Veuillez accorder l'accès sous les paramètres de votre téléphone et réessayer.",
  camera_access_denied_title: "Accorder l'accès à la caméra",
  mobile_qmr_ar_disabled_title: 'RA non disponible',
  mobile_qmr_ar_disabled_message: "La réalité augmentée n'est pas disponible sur cet appareil.",
  mobile_permissions_camera_title: 'Accès à la caméra',
  mobile_permissions_camera_message:
    "L'accès à la caméra est désactivé. Veuillez l'activer dans les paramètres de votre appareil.",
  mobile_permissions_cameraroll_title: 'Accès aux photos',
  mobile_permissions_cameraroll_message:
    "L'accès aux photos est désactivé. Veuillez l'activer dans les paramètres de votre appareil.",
}
