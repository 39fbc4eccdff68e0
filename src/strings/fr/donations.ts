/*
 * French labels and prompts for looking through donations, thanking donors and entering a gift by
 * cash, check or credit card.
 */
import type { donations as english } from '../en/donations'

/**
 * Apart from the selection labels for team donations and for entering donations, each key here is
 * also in fundraising.ts with the same words. The two objects are separate, so a text changed in
 * one stays as it was in the other and has to be changed there too.
 */
export const donations: Record<keyof typeof english, string> = {
  mobile_base_fundraise_selection_my_donations: 'Mes dons',
  mobile_base_fundraise_selection_team_donations: "Dons de l'équipe",
  mobile_base_fundraise_selection_enter_donations: 'Entrer des dons',
  mobile_donations_title: 'Remercier les donateurs',
  mobile_donations_subtitle: 'Suivez les dons de ceux qui vous soutiennent.',
  mobile_donations_enter_a_donation: 'Entrer un don',
  mobile_donations_raised: 'Amassé',
  mobile_donations_goal: 'Objectif',
  mobile_donations_send_message:
    "Touchez ici pour envoyer un message et commencer votre collecte de fonds dès aujourd'hui !",
  mobile_process_donations_cash_check_title: 'Entrer des dons',
  mobile_process_donations_cash_check_subtitle:
    "Un ami vous a remis un don par chèque ou en espèces ? Cliquez sur l'icône correspondante ci-dessous pour l'entrer.",
  mobile_process_donations_cash_check_cash: 'Don en espèces',
  mobile_process_donations_cash_check_check: 'Dépôt de chèque',
  mobile_process_donations_credit_card: 'Carte de crédit',
  mobile_team_donations_title: "Dons de l'équipe",
  mobile_team_donations_subtitle: "N'oubliez pas de remercier les donateurs de votre équipe !",
}
