/*
 * Words the recording of an activity in French: starting, pausing, resuming, stopping, and the
 * readings shown meanwhile.
 */
import type { homeRecording as english } from '../en/home-recording'

/**
 * The play entry reads "Reprendre" because it resumes a paused recording; starting has its own
 * entries. In the unsaved message <amount> stands inside parentheses, so its replacement should
 * read well there, for example "(3 km)".
 */
export const homeRecording: Record<keyof typeof english, string> = {
  home_page_event_day_card_start_tracking: 'Commencer le suivi',
  home_page_motion_tracking_start_button: 'Commencer le suivi',
  motion_tracking_control_header: 'Enregistrer une activité',
  motion_tracking_control_stop: 'Arrêter',
  motion_tracking_control_pause: 'Pause',
  motion_tracking_control_play: 'Reprendre',
  motion_tracking_control_time_label: 'TEMPS',
  motion_tracking_control_steps_label: 'PAS',
  motion_tracking_control_miles_label: 'MILLES',
  motion_tracking_control_km_label: 'KM',
  motion_tracking_control_stop_title: "Terminer l'activité ?",
  motion_tracking_control_stop_subtitle:
    "Voulez-vous enregistrer cette activité dans votre journal d'activité ?",
  motion_tracking_control_stop_confirm: "Oui, j'ai fini",
  motion_tracking_control_stop_cancel: 'Non, poursuivre le suivi',
  motion_tracking_control_unsaved:
    "Votre activité (<amount>) n'est pas encore enregistrée. Elle reste sur cet appareil et sera enregistrée à votre retour dans cet événement.",
  motion_tracking_control_map_share_button: 'Partager',
  motion_tracking_control_map_skip_button: 'Ignorer le message',
}
