/*
 * Holds the French texts for following a participant live: a card where a code is entered, the
 * errors that can come back, and the tracking view with its time, goal and amount raised. The
 * errors separate an empty code, an invalid code, an event without tracking, the wrong day and a
 * position that is not shared, so the user learns what to do next.
 */
import type { participantTracking as english } from '../en/participant-tracking'

/**
 * Markers are matched by their exact text, and they differ in style: <Participant Name> and <Event
 * Day> contain capitals and a space, while <map> and <name> do not. The day is inserted after
 * "le", so it has to read as a date in that position. The bottom titles already include their
 * colon.
 */
export const participantTracking: Record<keyof typeof english, string> = {
  participant_tracking_card_title: 'Vous suivez un participant ?',
  participant_tracking_card_subtitle:
    "Entrez ci-dessous le code qu'il vous a donné : nous vous dirigerons vers sa page de suivi. Vous pourrez l'encourager en le regardant en direct pendant l'événement !",
  participant_tracking_card_code: 'Entrer le code',
  participant_tracking_card_button: 'Suivre le participant',
  participant_tracking_card_error_title: 'Erreur',
  participant_tracking_card_error_text_google:
    "Google Maps n'est pas configuré pour le moment. Veuillez réessayer plus tard.",
  participant_tracking_card_error_text: 'Veuillez entrer un code.',
  participant_tracking_card_invalid_code: 'Veuillez entrer un code valide.',
  participant_tracking_card_no_map:
    "Le suivi des participants n'est pas offert pour cet événement.",
  participant_tracking_card_not_current_day:
    "L'événement de <Participant Name> a lieu le <Event Day>. Revenez ce jour-là pour suivre son parcours.",
  participant_tracking_card_no_10_min_location_update:
    "Le participant n'a pas partagé sa position. Demandez-lui de modifier l'autorisation dans son application.",
  participant_tracking_card_general_error:
    "Une erreur s'est produite lors du chargement des renseignements. Veuillez réessayer plus tard.",
  participant_tracking_title: '<map> : <name>',
  participant_tracking_bottom_time_title: 'TEMPS :',
  participant_tracking_bottom_goal_title: 'OBJECTIF :',
  participant_tracking_bottom_raised_title: 'AMASSÉ :',
  participant_tracking_donate_button: "Donner pour l'objectif de <name>",
  participant_tracking_exit_button: 'Quitter',
}
