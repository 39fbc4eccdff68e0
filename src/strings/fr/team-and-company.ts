import type { teamAndCompany as english } from '../en/team-and-company'

export const teamAndCompany: Record<keyof typeof english, string> = {
  mobile_general_team_title: 'Gérer mon équipe',
  mobile_general_team_empty: 'Votre équipe ne compte encore personne.',
  mobile_general_team_selection_team_management: 'Gérer mon équipe',
  mobile_general_team_selection_company_management: 'Gérer mon entreprise',
  mobile_general_team_selection_team_management_short: 'Mon équipe',
  mobile_general_team_selection_company_management_short: 'Mon entreprise',
  mobile_general_team_you: '(Vous)',
  mobile_general_team_cheer_icon_label: '<#> Bravo',
  mobile_general_team_sms_icon_label: 'Texto',
  mobile_general_team_email_icon_label: 'Courriel',
  mobile_general_team_chat_icon_label: 'Discuter',
  mobile_general_team_save: "Enregistrer l'histoire",
  mobile_general_company_title: 'Gérer mon entreprise',
  mobile_team_contact_team_chat: "Discuter avec l'équipe",
}
