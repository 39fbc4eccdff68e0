import type { cashDonation as english } from '../en/cash-donation'

export const cashDonation: Record<keyof typeof english, string> = {
  mobile_general_cash_donation_title: 'Don en espèces',
  mobile_general_cash_donation_subtitle:
    "Veuillez entrer votre don en espèces ci-dessous. N'envoyez jamais de dons en espèces par la poste : apportez-les plutôt à l'événement.",
  mobile_general_cash_donation_first_name: 'Prénom du donateur :',
  mobile_general_cash_donation_last_name: 'Nom de famille du donateur :',
  mobile_general_cash_donation_email: 'Courriel :',
  mobile_general_cash_donation_amount: 'Montant :',
  mobile_general_cash_donation_save: 'Soumettre',
  mobile_general_cash_donation_cancel: 'Annuler',
  mobile_general_cash_donation_required: 'Le prénom, le nom et le montant sont requis.',
  mobile_general_cash_donation_charcount_250: 'Le courriel ne peut contenir que 250 caractères.',
  mobile_general_cash_donation_invalid_name: "Le nom spécifié n'est pas valide.",
  mobile_general_cash_donation_invalid_email: "Le courriel spécifié n'est pas valide.",
  mobile_general_cash_donation_invalid_amount: "Le montant spécifié n'est pas valide.",
  mobile_general_cash_donation_save_fail:
    "Le don en espèces n'a pas été ajouté. Veuillez réessayer plus tard !",
  mobile_general_cash_donation_complete_title: 'Don en espèces enregistré !',
  mobile_general_cash_donation_complete_first_name: 'Prénom du donateur : ',
  mobile_general_cash_donation_complete_last_name: 'Nom de famille du donateur : ',
  mobile_general_cash_donation_complete_email: 'Courriel : ',
  mobile_general_cash_donation_complete_amount: 'Montant : ',
  mobile_general_cash_donation_complete_enter_another: 'Entrer un autre don en espèces',
  mobile_general_cash_donation_complete_back: 'Retour à mes dons',
}
