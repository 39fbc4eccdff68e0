import type { teamPage as english } from '../en/team-page'

export const teamPage: Record<keyof typeof english, string> = {
  mobile_base_pages_team_page_update_team_name_same: "Ce nom d'équipe est déjà utilisé.",
  mobile_base_pages_team_page_update_team_name_ascii:
    "Seuls les caractères ASCII (sans accents ni émojis) sont autorisés pour le nom de l'équipe.",
  mobile_base_pages_update_team_url_prompt: "Entrez la nouvelle URL de la page d'équipe",
  mobile_base_pages_team_copy_url_title: 'Copier le lien',
  mobile_base_pages_team_copy_url_prompt:
    "L'URL de la page d'équipe a été copiée avec succès dans le presse-papiers.",
  mobile_team_page_cancel: 'Annuler',
  mobile_team_page_photo: 'Modifier la photo',
  mobile_team_page_preview: 'Aperçu de la page',
  mobile_team_page_copy_link: 'Copier le lien',
  mobile_team_page_share: 'Partager la page',
  mobile_team_page_share_aria_label: 'Partager la page sur Facebook',
  mobile_general_pages_team_title: 'Modifier la page de mon équipe',
  mobile_general_team_page_edit_personal_page_url:
    'Personnalisez le lien de la page de votre équipe :',
  mobile_team_edit_my_story: "Modifier l'histoire de l'équipe",
}
