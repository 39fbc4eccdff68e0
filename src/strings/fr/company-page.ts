import type { companyPage as english } from '../en/company-page'

export const companyPage: Record<keyof typeof english, string> = {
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
}
