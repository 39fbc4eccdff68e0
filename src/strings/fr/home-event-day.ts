/*
 * Provides the French button and confirmation dialog for preparing a device before the event,
 * including what that device can then do on the day.
 */
import type { homeEventDay as english } from '../en/home-event-day'

export const homeEventDay: Record<keyof typeof english, string> = {
  home_page_event_day_checkin_button_text: "Me préparer pour l'événement",
  home_page_event_day_checkin_modal_title: 'Votre appareil est maintenant prêt !',
  home_page_event_day_checkin_modal_description:
    "Le jour de l'événement, vous pourrez vous enregistrer à l'aide de codes QR sur cet appareil. Vous pourrez aussi voir et gérer l'enregistrement de vos coéquipiers.",
  home_page_event_day_checkin_modal_button_text: 'OK',
}
