/*
 * Guides the user in French through publishing on Facebook: first a message or a video, then, for
 * a video, filming or picking one. The remaining texts report the result or what stood in the way.
 */
import type { facebookVideo as english } from '../en/facebook-video'

/**
 * The camera, gallery and microphone have an error each, so that the user learns which permission
 * to add; a missing Facebook app has its own. `mobile_fbvideo_copy_message` asks the user to paste
 * the text by hand, so it is true only after the copy has worked; `mobile_fbvideo_copy_error` is
 * for the other case.
 */
export const facebookVideo: Record<keyof typeof english, string> = {
  mobile_fbvideo_choice_title: 'Choisissez votre contenu Facebook',
  mobile_fbvideo_choice_message: 'Comment souhaitez-vous publier sur Facebook ?',
  mobile_fbvideo_choice_camera: 'Filmer une vidéo',
  mobile_fbvideo_choice_gallery: 'Choisir dans mes photos',
  mobile_fbvideo_choice_content: 'Message',
  mobile_fbvideo_choice_video: 'Vidéo',
  mobile_fbvideo_video_title: 'Choisissez une vidéo',
  mobile_fbvideo_video_message: 'Comment souhaitez-vous publier une vidéo ?',
  mobile_fbvideo_copy_title: 'Avis',
  mobile_fbvideo_copy_message:
    'Votre message personnalisé a été copié dans le presse-papiers. Veuillez le coller dans la boîte de dialogue Facebook.',
  mobile_fbvideo_copy_error: 'Erreur lors de la copie de la légende dans le presse-papiers.',
  mobile_fbvideo_FB_error:
    "L'application Facebook est nécessaire pour publier des vidéos. Téléchargez l'application Facebook et réessayez.",
  mobile_fbvideo_camera_error:
    'La caméra est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de caméra et réessayer.',
  mobile_fbvideo_gallery_error:
    'La galerie est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de galerie et réessayer.',
  mobile_fbvideo_microphone_error:
    'Le microphone est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de microphone et réessayer.',
  mobile_fbvideo_success: 'Votre message a été publié avec succès.',
  mobile_fbvideo_error: "Votre message n'a pas été posté. Veuillez réessayer plus tard.",
}
