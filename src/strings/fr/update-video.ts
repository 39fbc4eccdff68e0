import type { updateVideo as english } from '../en/update-video'

export const updateVideo: Record<keyof typeof english, string> = {
  mobile_update_video_title: 'Modifier la vidéo',
  mobile_update_video_instruction_1: 'Choisissez la vidéo que les visiteurs voient sur votre page.',
  mobile_update_video_instruction_2: 'Vous pouvez la changer à tout moment.',
  mobile_update_video_select_description: 'Sélectionnez une vidéo :',
  mobile_update_video_select_default: 'Vidéo par défaut',
  mobile_update_video_select_personalized: 'Vidéo personnalisée',
  mobile_update_video_select_youtube: 'Vidéo YouTube',
  mobile_update_video_default_description: "Votre page présente la vidéo de l'événement.",
  mobile_update_video_personalized_title: 'Vidéo personnalisée',
  mobile_update_video_personalized_textarea: 'Écrivez le message de votre vidéo',
  mobile_update_video_personalized_note: 'Votre message apparaîtra dans la vidéo.',
  mobile_update_video_youtube_title: 'Vidéo YouTube',
  mobile_update_video_youtube_textarea: 'Collez le lien YouTube',
  mobile_update_video_save: 'Enregistrer',
  mobile_update_video_cancel: 'Annuler',
  mobile_update_video_success_title: 'Modifier la vidéo',
  mobile_update_video_success_success: 'Succès !',
  mobile_update_video_success_updated: 'Votre vidéo a été modifiée.',
  mobile_update_video_success_return: 'Revenir à ma page',
  mobile_update_video_failed: 'Échec de la modification de la vidéo',
  mobile_update_video_failed_bad_url:
    "L'URL de la vidéo n'est pas valide. Veuillez vérifier l'URL et réessayer.",
  mobile_update_video_failed_error:
    "La vidéo n'a pas pu être modifiée. Veuillez réessayer plus tard.",
  mobile_update_video_youtube_error: "L'URL doit être une URL YouTube valide.",
}
