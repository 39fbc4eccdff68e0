/*
 * Gathers the French texts for personal, team and company pages into one table, which index.ts
 * spreads into fr. There it comes after modules such as core and home and before photos,
 * recording, sharing, shell and teams. When two modules hold the same key, the later spread wins
 * without a compile error, so a text changed here has effect in fr only if no later module defines
 * that key.
 */
import type { pages as english } from '../en/pages'

/**
 * Typed as the English object itself, so each value takes the type of its English counterpart;
 * this accepts a translation as long as the English values are typed as plain strings and not as
 * literals. Markers such as <stats>, <team> and <company_name> must survive translation: with
 * "Statistiques" and "Horizon", team_stats_title becomes "Statistiques de Horizon". The ASCII
 * messages tell users that accents and emojis are refused in names, so they must follow the rule
 * they describe. The share button's aria label names Facebook, which its visible text does not, so
 * screen readers announce more than is shown.
 */
export const pages: typeof english = {
  share_page_missing: "Le message pour partager cette page n'a pas encore été préparé.",
  link_not_copied: 'Le lien ne peut pas être copié sur cet appareil.',
  // For an empty name of a team or company, also on a company's check.
  mobile_check_deposit_review_missing_required: 'Veuillez remplir tous les champs obligatoires.',
  team_page_stats_title: 'Statistiques',
  team_stats_title: '<stats> de <team>',
  company_teams_title: 'Équipes de <company_name>',
  success_desc_text: 'Votre page a été mise à jour.',
  mobile_general_team_save: "Enregistrer l'histoire",

  // Company page
  mobile_base_pages_update_company_url_prompt: "Entrez la nouvelle URL de la page d'entreprise",
  mobile_base_pages_company_copy_url_title: 'Copier le lien',
  mobile_base_pages_company_copy_url_prompt:
    "L'URL de la page d'entreprise a été copiée avec succès dans le presse-papiers.",
  mobile_base_pages_company_page_update_company_name_same: "Ce nom d'entreprise est déjà utilisé.",
  mobile_base_pages_company_page_update_company_name_ascii:
    "Seuls les caractères ASCII (sans accents ni émojis) sont autorisés pour le nom de l'entreprise.",
  mobile_general_pages_company_title: 'Modifier la page de mon entreprise',
  mobile_general_pages_company_edit_personal_page_url:
    'Personnalisez le lien de la page de votre entreprise :',
  mobile_company_edit_my_story: "Modifier l'histoire de l'entreprise",

  // My page
  mobile_personal_page_copy_link: 'Copier le lien',
  mobile_personal_page_update_url_prompt: 'Entrez la nouvelle URL de votre page personnelle',
  mobile_personal_page_copy_url_title: 'Copier le lien',
  mobile_personal_page_copy_url_prompt:
    "L'URL de la page personnelle a été copiée avec succès dans le presse-papiers.",
  mobile_personal_page_error_title: 'Erreur',
  mobile_personal_page_url_prompt:
    'Erreur - seuls les lettres, chiffres, tirets et traits de soulignement sont autorisés.',
  mobile_general_pages_selection_personal: 'Personnelle',
  mobile_general_pages_personal_title: 'Modifier ma page',
  mobile_general_personal_page_edit_personal_page_url:
    'Personnalisez le lien de votre page personnelle :',
  mobile_personal_share_page: 'Partager la page',
  mobile_personal_view_page: 'Voir la page',
  mobile_personal_edit_my_story: 'Modifier mon histoire',
  mobile_personal_cancel: 'Annuler',
  mobile_personal_save: 'Enregistrer',
  story_editor_placeholder: 'Écrivez quelque chose',
  story_editor_bold: 'Gras',
  story_editor_italic: 'Italique',
  story_editor_numbered_list: 'Liste numérotée',
  story_editor_bulleted_list: 'Liste à puces',
  story_editor_link: 'Lien',
  story_editor_open_link: 'Ouvrir le lien',
  story_editor_remove_link: 'Retirer le lien',

  // Team page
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
