/*
 * Gives the French wording for a postal address form: its field labels, its buttons, the messages
 * for rejected input and the confirmations after saving. The English table is imported as a type
 * only, so it supplies the list of keys at compile time and adds nothing at run time.
 */
import type { address as english } from '../en/address'

/**
 * The Record type makes a forgotten or extra key a compile error, while leaving the wording free.
 * The limits 128, 64 and 40 are plain text here, so editing them changes what the user reads and
 * not what is accepted. The 128 covers both street lines together.
 */
export const address: Record<keyof typeof english, string> = {
  mobile_my_address_title: 'Mon adresse',
  mobile_my_address_street_1: 'Rue 1 :',
  mobile_my_address_street_2: 'Rue 2 :',
  mobile_my_address_city: 'Ville :',
  mobile_my_address_state: 'Province ou État :',
  mobile_my_address_zip: 'Code postal :',
  mobile_my_address_country: 'Pays :',
  mobile_my_address_save: 'Enregistrer',
  mobile_my_address_cancel: 'Annuler',
  mobile_my_address_info_required: 'Le code postal est requis.',
  mobile_my_address_charcount_128: 'Rue 1 et Rue 2 ne peuvent contenir que 128 caractères.',
  mobile_my_address_charcount_64: 'La ville ne peut contenir que 64 caractères.',
  mobile_my_address_charcount_40: 'Le code postal ne peut contenir que 40 caractères.',
  mobile_my_address_invalid_street: "La rue spécifiée n'est pas valide.",
  mobile_my_address_invalid_city: "La ville spécifiée n'est pas valide.",
  mobile_my_address_invalid_zip: "Le code postal spécifié n'est pas valide.",
  mobile_my_address_error: 'Erreur',
  mobile_my_address_save_error:
    "Une erreur s'est produite lors de l'enregistrement des données. Veuillez réessayer.",
  mobile_my_save_success_success: 'Succès !',
  mobile_my_save_success_address: 'Votre adresse a été modifiée.',
  mobile_my_save_success_personal: 'Vos informations personnelles ont été modifiées.',
  mobile_my_save_success_return: 'Retourner à mes paramètres',
}
