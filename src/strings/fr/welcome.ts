import type { welcome as english } from '../en/welcome'

export const welcome: Record<keyof typeof english, string> = {
  mobile_home_welcome_hello: 'Bonjour',
  mobile_home_edit_personal_url: "Modifier l'URL",
  mobile_home_edit_personal_url_label: 'URL de ma page de collecte',
  mobile_welcome_page_next: 'Suivant',
  mobile_welcome_page_skip: 'Passer',
}
