/*
 * Gathers the French texts for an activity recording from start to finish: treadmill and resume
 * questions, location and step permissions, the running page, the course map and its set-up.
 * index.ts spreads it into fr after photos and before sharing, shell and teams, so a key repeated
 * in one of those three would take its place. The map, set-up and augmented reality texts also
 * stand in recording-map.ts, recording-setup.ts and recording-ar.ts as separate copies, a few of
 * them worded differently.
 */
import type { recording as english } from '../en/recording'

/**
 * The three messages about an activity not yet recorded describe different states: with unsaved it
 * stays on the device until the user is online and opens the event, with unkept the device has no
 * room and the app must stay open, and with refused a <reason> is given. All three need <amount>.
 * The step permission has two texts because the setting is called « Mouvements et forme » on iOS
 * and « Activité physique » in the other. Labels quoted in sentences, such as « Changer d'icône »,
 * must match their button texts in this table.
 */
export const recording: typeof english = {
  // Start of a recording
  motion_tracking_details_title: 'Détails du suivi',
  use_treadmill_prompt_message: 'Utiliserez-vous un tapis roulant pour cette activité ?',
  use_treadmill_prompt_title: 'Tapis roulant',
  use_treadmill_yes: 'Oui',
  use_treadmill_no: 'Non',
  use_farthest_milestone_prompt_message:
    "Un enregistrement d'activité était en cours. Voulez-vous continuer ou recommencer ?",
  use_farthest_milestone_prompt_title: "Continuer l'activité",
  use_farthest_milestone_continue: 'Continuer',
  use_farthest_milestone_start_again: 'Recommencer',
  recording_interrupted:
    "Votre enregistrement s'est arrêté. Connectez-vous et relancez l'enregistrement pour le continuer.",

  // Location
  location_access_denied_message:
    "Pour utiliser l'enregistrement d'activité, accédez à Paramètres > Confidentialité > Localisation > <AppTitle> et définissez l'autorisation de localisation sur Toujours.",
  location_access_denied_message_precise:
    "La localisation précise doit être activée pour pouvoir utiliser le suivi d'activité. Veuillez l'activer dans les paramètres de l'application.",
  location_access_denied_title: "Accorder l'accès à l'emplacement",
  location_off_title: 'Les services de localisation sont désactivés',
  location_off_message: 'Activez-les pour enregistrer votre parcours.',
  location_on_message: 'Votre distance compte de nouveau.',
  device_settings: 'Réglages',

  // Step counter
  steps_denied_title: 'Vos pas ne peuvent pas être comptés',
  steps_denied_message:
    'Seul le temps sera enregistré. Pour compter aussi vos pas, veuillez autoriser « Activité physique » pour <AppTitle> dans les réglages.',
  steps_denied_message_ios:
    'Seul le temps sera enregistré. Pour compter aussi vos pas, veuillez autoriser « Mouvements et forme » pour <AppTitle> dans les réglages.',
  steps_missing_message: 'Cet appareil n’a pas de podomètre : seul le temps sera enregistré.',
  steps_record_time: 'Enregistrer le temps seul',

  // Page of a running recording
  motion_tracking_control_header: 'Enregistrer une activité',
  motion_tracking_control_stop: 'Arrêter',
  motion_tracking_control_pause: 'Pause',
  motion_tracking_control_play: 'Reprendre',
  motion_tracking_control_paused: 'En pause : <time>',
  motion_tracking_control_time_label: 'TEMPS',
  motion_tracking_control_stop_title: "Terminer l'activité ?",
  motion_tracking_control_stop_subtitle:
    "Voulez-vous enregistrer cette activité dans votre journal d'activité ?",
  motion_tracking_control_stop_confirm: "Oui, j'ai fini",
  motion_tracking_control_stop_cancel: 'Non, poursuivre le suivi',
  motion_tracking_control_unsaved:
    "Votre activité (<amount>) n'est pas encore enregistrée. Elle reste sur cet appareil et sera enregistrée quand vous serez en ligne et ouvrirez cet événement.",
  motion_tracking_control_unkept:
    "Votre activité (<amount>) n'est pas encore enregistrée, et cet appareil n'a plus de place pour elle. Veuillez laisser l'application ouverte jusqu'à son enregistrement.",
  motion_tracking_control_refused:
    "Votre activité (<amount>) n'a pas pu être enregistrée : <reason>",
  motion_tracking_control_map_share_button: 'Partager',
  motion_tracking_control_map_skip_button: 'Ignorer le message',

  // AR experiences
  motion_tracking_control_ar_header: 'Envie de vous amuser ?',
  motion_tracking_control_ar_subheading_1:
    'En marchant, vous déverrouillerez des expériences virtuelles en cours de route.',
  motion_tracking_control_ar_subheading_2:
    'Touchez une expérience déverrouillée pour la revivre aussi souvent que vous le souhaitez.',
  motion_tracking_control_ar_note:
    "Remarque : l'autorisation de localisation doit être réglée sur Toujours autoriser.",
  motion_tracking_ar_miles: 'milles',

  // Map of the course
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
  // Follows the participant's first name and a comma.
  motion_tracking_control_custom_completion_header: 'vous avez réussi !',
  motion_tracking_control_custom_completion_subheading_1:
    'Vous venez de terminer votre parcours en forme de cœur.',
  motion_tracking_control_custom_completion_subheading_2: 'Félicitations !',
  motion_tracking_control_custom_completion_subheading_3:
    'Partagez votre cœur avec votre famille et vos amis, et dites-leur que vous nous aidez à atteindre notre objectif !',
  motion_tracking_control_custom_completion_share: 'Partager',
  mobile_tracking_control_map_change_background_button: "Changer l'arrière-plan",
  mobile_tracking_control_map_share_button: 'Partager ma progression',
  mobile_tracking_control_map_audio_buttons_title: 'Débloquez du contenu en chemin',
  mobile_tracking_control_map_audio_buttons_subtitle_1:
    'Lacez vos chaussures et rendez-vous à votre ligne de départ virtuelle pour une petite photo. À chaque étape atteinte, déverrouillez du contenu inédit qui vous motivera et vous encouragera.',
  mobile_tracking_control_map_audio_buttons_subtitle_2:
    "Lorsque vous avez terminé, appuyez sur « arrêter » dans votre suivi. Et n'oubliez pas de faire défiler la page jusqu'à la ligne d'arrivée virtuelle pour garder une photo souvenir de la journée",

  // Set-up of the course
  motion_tracking_non_lightbox_distance_back: 'Retour',
  motion_tracking_non_lightbox_distance_header: 'Bougez. Partagez votre cœur !',
  motion_tracking_non_lightbox_distance_description:
    "Jusqu'où irez-vous ? C'est à VOUS de choisir ! Entrez votre objectif de distance ci-dessous, puis cliquez sur le bouton suivant pour choisir votre icône de joueur et le thème de votre carte du cœur.",
  motion_tracking_non_lightbox_distance_cancel: 'Annuler',
  mobile_motion_tracking_non_lightbox_distance_required: 'La valeur de la distance est requise.',
  motion_tracking_non_lightbox_markers_back: 'Retour',
  motion_tracking_non_lightbox_markers_header: 'Choisissez votre icône de joueur',
  motion_tracking_non_lightbox_markers_description_1:
    'Votre icône de joueur est votre repère personnalisé : elle avance sur la carte du cœur à mesure que vous bougez. Pour commencer, sélectionnez votre icône ci-dessous.',
  motion_tracking_non_lightbox_markers_description_2:
    "Vous pouvez modifier votre choix en tout temps en touchant le bouton « Changer d'icône » sur votre carte du cœur.",
  motion_tracking_non_lightbox_markers_cancel: 'Annuler',
  motion_tracking_non_lightbox_backgrounds_back: 'Retour',
  motion_tracking_non_lightbox_backgrounds_header:
    'Dernière étape : le thème de votre carte du cœur',
  motion_tracking_non_lightbox_backgrounds_description_1:
    "Avant de vous mettre en mouvement, il ne vous reste qu'à sélectionner l'un des thèmes ci-dessous. Que vous rouliez, couriez ou marchiez, la carte du cœur suivra vos progrès vers votre objectif de distance !",
  motion_tracking_non_lightbox_backgrounds_description_2:
    'Vous pouvez modifier votre choix en tout temps en touchant le bouton « Changer de thème » sur votre carte du cœur.',
  motion_tracking_non_lightbox_next_player_icon: "Étape suivante : choisir l'icône de joueur",
  motion_tracking_non_lightbox_next_heart_map_theme:
    'Étape suivante : choisir le thème de la carte du cœur',
  motion_tracking_non_lightbox_confirm_selection:
    "Confirmer la sélection et démarrer l'enregistrement",
  motion_tracking_control_map_length_title: 'Fixez votre objectif de distance',
  motion_tracking_control_map_length_subtitle:
    'Faites un choix ci-dessous pour déterminer la longueur de votre parcours.',
  motion_tracking_control_map_length_next_button: 'Suivant',
  motion_tracking_control_map_length_cancel_button: 'Annuler',
  motion_tracking_control_map_background_title: 'Où voulez-vous rouler ?',
  motion_tracking_control_map_background_subtitle:
    "Vous pouvez choisir parmi plusieurs décors pour votre <b><event></b>. Faites un choix ci-dessous pour charger votre carte. Vous pouvez changer de décor en tout temps en touchant le bouton « Changer l'arrière-plan » sous le chronomètre de votre carte.",
  motion_tracking_control_map_background_confirm_button: 'Confirmer',
}
