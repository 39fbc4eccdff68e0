/*
 * Supplies the French texts for editing a personal page: its link, its story and the toolbar of
 * the story editor. Many of the same keys also stand in pages.ts as separate copies, so an edit
 * here does not reach that table.
 */
import type { myPage as english } from '../en/my-page'

/**
 * The URL error text spells out the permitted characters: letters, digits, hyphens and
 * underscores. It has to change along with whatever check it reports on, since nothing ties the
 * two together. It also carries its own "Erreur - " prefix, so it reads as an error even without
 * the separate title.
 */
export const myPage: Record<keyof typeof english, string> = {
  mobile_personal_page_copy_link: 'Copier le lien',
  mobile_personal_page_update_url_prompt: 'Entrez la nouvelle URL de votre page personnelle',
  mobile_personal_page_copy_url_title: 'Copier le lien',
  mobile_personal_page_copy_url_prompt:
    "L'URL de la page personnelle a été copiée avec succès dans le presse-papiers.",
  mobile_personal_page_error_title: 'Erreur',
  mobile_personal_page_url_prompt:
    'Erreur - seuls les lettres, chiffres, tirets, et traits de soulignement sont autorisés.',
  mobile_general_pages_selection_personal: 'Personnelle',
  mobile_general_pages_selection_team: 'Équipe',
  mobile_general_pages_selection_company: 'Entreprise',
  mobile_general_pages_personal_title: 'Modifier ma page',
  mobile_general_personal_page_edit_personal_page_url:
    'Personnalisez le lien de votre page personnelle :',
  mobile_personal_share_page: 'Partager la page',
  mobile_personal_upload_image: 'Téléverser une image',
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
}
