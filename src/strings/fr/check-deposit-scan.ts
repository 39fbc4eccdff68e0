import type { checkDepositScan as english } from '../en/check-deposit-scan'

export const checkDepositScan: Record<keyof typeof english, string> = {
  mobile_check_deposit_scan_title: 'Dépôt de chèque',
  mobile_check_deposit_scan_front_scan: 'Numériser le recto',
  mobile_check_deposit_scan_back_scan: 'Numériser le verso',
  mobile_check_deposit_scan_check_amount_label: 'Entrez le montant',
  mobile_check_deposit_scan_subtitle: "Entrez les dons par chèque dans l'application.",
  mobile_check_deposit_scan_subtitle_success:
    'Vous avez réussi à numériser votre chèque ! Cliquez sur suivant pour revoir votre entrée.',
  mobile_check_deposit_donor_entity_toggle_label:
    "Veuillez indiquer s'il s'agit du chèque d'un particulier ou d'une entreprise :",
  mobile_check_deposit_scan_for_deposit_only:
    'Veuillez écrire « Pour dépôt seulement » pour endosser votre chèque.',
  mobile_check_deposit_scan_next: 'Suivant',
  mobile_check_deposit_scan_cancel: 'Annuler',
  mobile_check_deposit_error:
    'Le dépôt de chèque ne peut pas être effectué pour le moment. Veuillez réessayer plus tard.',
  mobile_check_deposit_error_eps: 'Le dépôt de chèque ne peut pas être effectué pour le moment.',
  mobile_check_deposit_scan_invalid_amount_prompt:
    "Le montant saisi n'était pas valide. Veuillez saisir un montant de chèque valide.",
  check_deposit_individual: 'Particulier',
  check_deposit_company: 'Entreprise',
  check_deposit_help: 'Aide pour le dépôt de chèques',
  check_deposit_front: 'Image du recto du chèque',
  check_deposit_back: 'Image du verso du chèque',
  check_deposit_edit_front: 'Modifier le recto du chèque',
  check_deposit_edit_back: 'Modifier le verso du chèque',
  check_deposit_edit_amount: 'Modifier le montant du chèque',
  check_deposit_clear: 'Effacer',
}
