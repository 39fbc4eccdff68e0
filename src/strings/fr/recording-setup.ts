/*
 * Provides the French texts for preparing a course before recording starts. One sequence runs from
 * distance to player icon to heart map theme, and its button labels announce the step that comes
 * next, the last one confirming the choice and starting the recording. A second set of texts asks
 * for a course length and then a background. The same keys are repeated in recording.ts.
 */
import type { recordingSetup as english } from '../en/recording-setup'

/**
 * In the background subtitle, <event> is a marker to be replaced while <b> and </b> are markup
 * around it, so code that strips or escapes everything in angle brackets would lose one or the
 * other. The sentences quote buttons whose labels live in recording-map.ts: « Changer d'icône », «
 * Changer de thème » and « Changer l'arrière-plan » must be reworded in both places. The order of
 * the steps is also fixed in the wording, since the theme is called the last step; adding a step
 * after it would make that header untrue.
 */
export const recordingSetup: Record<keyof typeof english, string> = {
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
