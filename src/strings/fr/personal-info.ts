/*
 * Provides the French labels and validation messages for a participant's contact details.
 */
import type { personalInfo as english } from '../en/personal-info'

/**
 * The limits are written into the sentences: 50 characters for first name, last name and phone,
 * and 250 for email. The same numbers appear in the key names, so a new limit means changing the
 * text and leaves the key saying the old number unless it is renamed in English too. The required
 * message names both names and the email but not the phone.
 */
export const personalInfo: Record<keyof typeof english, string> = {
  mobile_my_personal_info_title: 'Mes coordonnées',
  mobile_my_personal_info_first_name: 'Prénom',
  mobile_my_personal_info_last_name: 'Nom de famille',
  mobile_my_personal_info_email: 'Courriel',
  mobile_my_personal_info_phone: 'Téléphone cellulaire',
  mobile_my_personal_info_save: 'Enregistrer',
  mobile_my_personal_info_cancel: 'Annuler',
  mobile_my_personal_info_required: 'Prénom, nom de famille et courriel sont requis.',
  mobile_my_personal_info_charcount_50:
    'Le prénom, le nom de famille et le téléphone ne peuvent contenir que 50 caractères.',
  mobile_my_personal_info_charcount_250: 'Le courriel ne peut contenir que 250 caractères.',
  mobile_my_personal_info_invalid_name: "Le nom spécifié n'est pas valide.",
  mobile_my_personal_info_invalid_email: "Le courriel spécifié n'est pas valide.",
  mobile_my_personal_info_invalid_phone: "Le téléphone portable spécifié n'est pas valide.",
  mobile_my_personal_info_error: 'Erreur',
  mobile_my_personal_info_save_error:
    "Une erreur s'est produite lors de l'enregistrement des données. Veuillez réessayer.",
}
