import type { donations as english } from '../en/donations'

export const donations: Record<keyof typeof english, string> = {
  mobile_base_fundraise_selection_my_donations: 'Mes dons',
  mobile_base_fundraise_selection_team_donations: "Dons de l'équipe",
  mobile_base_fundraise_selection_enter_donations: 'Entrer des dons',
  mobile_base_fundraise_selection_make_donation: 'Faire un don',
  mobile_base_fundraise_my_progress_title: 'Mes progrès',
  mobile_donations_title: 'Remercier les donateurs',
  mobile_donations_subtitle: 'Suivez les dons de ceux qui vous soutiennent.',
  mobile_donations_enter_a_donation: 'Entrer un don',
  mobile_donations_raised: 'Amassé',
  mobile_donations_goal: 'Objectif',
  mobile_donations_loading: 'Chargement...',
  mobile_donations_send_message:
    "Touchez ici pour envoyer un message et commencer votre collecte de fonds dès aujourd'hui !",
  mobile_make_donations_title: 'Faire un don',
  mobile_make_donations_subtitle: 'Donnez un coup de pouce à votre propre collecte.',
  mobile_make_donations_remember: 'Le saviez-vous ?',
  mobile_make_donations_remember_text:
    'Votre propre don compte pour votre objectif et encourage les autres à donner.',
  mobile_make_donations_donate_btn: 'Donner sur ma page',
  mobile_make_donations_donate_team_btn: 'Donner à mon équipe',
  mobile_make_donations_payment: 'Paiement',
  mobile_process_donations_cash_check_title: 'Entrer des dons',
  mobile_process_donations_cash_check_subtitle:
    "Un ami vous a remis un don par chèque ou en espèces ? Cliquez sur l'icône correspondante ci-dessous pour l'entrer.",
  mobile_process_donations_cash_check_cash: 'Don en espèces',
  mobile_process_donations_cash_check_check: 'Dépôt de chèque',
  mobile_process_donations_credit_card: 'Carte de crédit',
  mobile_team_donations_title: "Dons de l'équipe",
  mobile_team_donations_subtitle: "N'oubliez pas de remercier les donateurs de votre équipe !",
  mobile_team_donations_progress_title: "Progrès de l'équipe",
  mobile_team_donations_progress_raised_text: 'Amassé',
  mobile_team_donations_progress_goal_text: 'Objectif',
}
