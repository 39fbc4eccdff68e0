/*
 * Holds the French texts for the map shown during a recording: changing the player icon or the
 * theme, unlocking content at milestones, and the message at the end of the heart-shaped course.
 * The keys also occur in recording.ts, and the wording is the same there except for the title of
 * the audio buttons. An edit meant for both tables must be made twice.
 */
import type { recordingMap as english } from '../en/recording-map'

/**
 * Some sentences quote a button by its label. The second icon description names « Changer d'icône
 * » and the second theme description names « Changer de thème », which are the values of the two
 * change_button keys; renaming a button without its sentence would send users looking for a label
 * that is not there. The completion header starts in lower case because a first name and a comma
 * go before it, as in "Alex, vous avez réussi !".
 */
export const recordingMap: Record<keyof typeof english, string> = {
  motion_tracking_control_unlock_content: 'Atteignez chaque étape pour déverrouiller du contenu',
  motion_tracking_scroll_down_text:
    "Faites défiler la page pour voir toutes les activités amusantes que nous avons préparées pour aujourd'hui",
  motion_tracking_control_map_icon_change_button: "Changer d'icône",
  motion_tracking_control_map_theme_change_button: 'Changer de thème',
  motion_tracking_control_switch_icon_modal_header: 'Choisissez votre icône de joueur',
  motion_tracking_control_switch_icon_modal_description_1:
    'Votre icône de joueur est votre repère personnalisé : elle avance sur la carte du cœur à mesure que vous bougez. Pour commencer, sélectionnez votre icône ci-dessous.',
  motion_tracking_control_switch_icon_modal_description_2:
    "Vous pouvez modifier votre choix en tout temps en touchant le bouton « Changer d'icône » sur votre carte du cœur.",
  motion_tracking_control_switch_icon_modal_confirm: 'Confirmer',
  motion_tracking_control_switch_theme_modal_header: 'Choisissez le thème de votre carte du cœur',
  motion_tracking_control_switch_theme_modal_description_1:
    "Avant de vous mettre en mouvement, il ne vous reste qu'à sélectionner l'un des thèmes ci-dessous. Que vous rouliez, couriez ou marchiez, la carte du cœur suivra vos progrès vers votre objectif de distance !",
  motion_tracking_control_switch_theme_modal_description_2:
    'Vous pouvez modifier votre choix en tout temps en touchant le bouton « Changer de thème » sur votre carte du cœur.',
  motion_tracking_control_switch_theme_modal_confirm: 'Confirmer',
  motion_tracking_control_custom_completion_header: 'vous avez réussi !',
  motion_tracking_control_custom_completion_subheading_1:
    'Vous venez de terminer votre parcours en forme de cœur.',
  motion_tracking_control_custom_completion_subheading_2: 'Félicitations !',
  motion_tracking_control_custom_completion_subheading_3:
    'Partagez votre cœur avec votre famille et vos amis, et dites-leur que vous nous aidez à atteindre notre objectif !',
  motion_tracking_control_custom_completion_share: 'Partager',
  mobile_tracking_control_map_change_background_button: "Changer l'arrière-plan",
  mobile_tracking_control_map_audio_buttons_title:
    'Atteignez les points de contrôle pour déverrouiller du contenu',
  mobile_tracking_control_map_audio_buttons_subtitle_1:
    'Lacez vos chaussures et rendez-vous à votre ligne de départ virtuelle pour une petite photo. À chaque étape atteinte, déverrouillez du contenu inédit qui vous motivera et vous encouragera.',
  mobile_tracking_control_map_audio_buttons_subtitle_2:
    "Lorsque vous avez terminé, appuyez sur « arrêter » dans votre suivi. Et n'oubliez pas de faire défiler la page jusqu'à la ligne d'arrivée virtuelle pour garder une photo souvenir de la journée",
}
