import type { checkDepositConfirmation as english } from '../en/check-deposit-confirmation'

export const checkDepositConfirmation: Record<keyof typeof english, string> = {
  mobile_check_deposit_confirmation_title: 'Confirmation de don',
  mobile_check_deposit_confirmation_subtitle: 'Votre don a été traité !',
  mobile_check_deposit_confirmation_void:
    'Veuillez inscrire NUL sur le chèque et le conserver pendant 14 jours, puis jetez le chèque.',
  mobile_check_deposit_confirmation_donation_details: 'Détails du don :',
  mobile_check_deposit_confirmation_first_name: 'Prénom :',
  mobile_check_deposit_confirmation_last_name: 'Nom de famille :',
  mobile_check_deposit_confirmation_recognition_name: 'Nom à afficher :',
  mobile_check_deposit_confirmation_company: 'Entreprise :',
  mobile_check_deposit_confirmation_anonymous: 'Anonyme :',
  mobile_check_deposit_confirmation_email: 'Courriel :',
  mobile_check_deposit_confirmation_street: 'Rue :',
  mobile_check_deposit_confirmation_street2: 'Rue 2 :',
  mobile_check_deposit_confirmation_city: 'La ville :',
  mobile_check_deposit_confirmation_state: "L'État :",
  mobile_check_deposit_confirmation_zip: 'Code postal :',
  mobile_check_deposit_confirmation_donation_credit: 'Crédit :',
  mobile_check_deposit_confirmation_check_number: 'Numéro du chèque :',
  mobile_check_deposit_confirmation_amount: 'Le montant :',
  mobile_check_deposit_confirmation_done: 'Terminé',
}
