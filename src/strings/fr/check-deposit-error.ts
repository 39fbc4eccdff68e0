import type { checkDepositError as english } from '../en/check-deposit-error'

export const checkDepositError: Record<keyof typeof english, string> = {
  mobile_check_deposit_error_title: 'Dépôt de chèque',
  mobile_check_deposit_error_subtitle: "Entrez les dons par chèque via l'application.",
  mobile_check_deposit_error_next: 'Suivant',
  mobile_check_deposit_error_cancel: 'Annuler',
  mobile_check_deposit_error_invalid_amount_prompt:
    "Le montant saisi n'était pas valide. Le montant du chèque n'a pas été modifié.",
  mobile_check_deposit_error_low_amount_prompt:
    "Le formulaire de don nécessite un don d'au moins <level_value> $.",
  mobile_check_deposit_error_list_header: 'Veuillez confirmer / corriger les articles suivants :',
}
