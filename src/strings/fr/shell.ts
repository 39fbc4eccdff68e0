import type { shell as english } from '../en/shell'

export const shell: typeof english = {
  mobile_home_header_my_events: 'Mes événements',
  home_text: 'Accueil',
  mobile_recent_activity_bell: 'Activité récente',
  // Follows their number: "3 notifications non lues".
  mobile_recent_activity_bell_unread: ' notifications non lues',

  // Navigation bar
  base_messages_text: 'Messages',
  base_fundraise_text: 'Dons',
  base_games_text: 'Jeux',
  base_pages_text: 'Pages',
  base_pages_text_donordrive: 'Ma page',
  base_team_text: 'Équipe',
  base_community_text: 'Communauté',
  base_active_text: 'Activité',

  // Dialogs, page title and logo
  exit_confirm_text: 'Êtes-vous sûr de vouloir quitter ?',
  session_time_out_notice: "Désolé, votre session a expiré en raison de l'inactivité.",
  mobile_whatsapp_install:
    'WhatsApp doit être installé sur cet appareil pour utiliser ce réseau social.',
  mobile_snapchat_install:
    'Snapchat doit être installé sur cet appareil pour utiliser ce réseau social.',
  phone_needed: 'Cela ne fonctionne que dans l’application, sur un téléphone ou une tablette.',
  link_again: "Votre compte n'est pas encore lié. Veuillez le lier une nouvelle fois.",
  app_page_title: 'Application mobile :app_title',
  app_logo: 'Logo :app_title',
}
