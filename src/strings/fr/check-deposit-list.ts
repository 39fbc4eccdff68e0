import type { checkDepositList as english } from '../en/check-deposit-list'

export const checkDepositList: Record<keyof typeof english, string> = {
  mobile_check_deposit_rd_title: 'Vérifier les dépôts',
  mobile_check_deposit_rd_subtitle:
    'Veuillez vérifier le dépôt de chèque ci-dessous. Vous devez cliquer sur le bouton Soumettre pour terminer le traitement de tous les chèques.',
  mobile_check_deposit_rd_subtitle_multiple:
    'Veuillez vérifier tous les dépôts de chèques ci-dessous. Vous devez cliquer sur le bouton Soumettre pour terminer le traitement de tous les chèques.',
  mobile_check_deposit_rd_title_2: 'Vérifier le dépôt pour <PartTeamEvent>',
  mobile_check_deposit_rd_header_2: 'Numéro de chèque',
  mobile_check_deposit_rd_header_2_eps: 'Référence',
  mobile_check_deposit_rd_header_3: 'Modifier',
  mobile_check_deposit_rd_submit: 'Soumettre',
  mobile_check_deposit_rd_deposit_another: 'Déposer un autre chèque',
  mobile_check_deposit_rd_cancel: 'Annuler',
  mobile_check_deposit_rd_cancel_popup_title: 'Voulez-vous vraiment annuler votre dépôt ?',
  mobile_check_deposit_rd_cancel_popup_message: 'Les chèques entrés ne seront pas enregistrés.',
  mobile_check_deposit_rd_cancel_popup_continue: 'Continuer',
  mobile_check_deposit_rd_cancel_popup_cancel: 'Annuler le dépôt',
  mobile_check_deposit_complete_title: 'Dépôt terminé',
  mobile_check_deposit_complete_subtitle: 'Vos dons ont été traités !',
  mobile_check_deposit_complete_subtitle_2:
    'Veuillez inscrire NUL sur le chèque et le conserver pendant 14 jours, puis jetez le chèque.',
  mobile_check_deposit_complete_title_2: 'Confirmation de dépôt pour <PartTeamEvent>',
  mobile_check_deposit_complete_done: 'Terminé',
}
