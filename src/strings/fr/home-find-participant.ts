/*
 * Contains the French text for searching participants and checking them in.
 */
import type { homeFindParticipant as english } from '../en/home-find-participant'

/**
 * In the results line the <b> tags wrap the tokens, so counts of 10 and 42 give "Affichage de
 * <b>10</b> résultats sur <b>42</b>". Tags and tokens must both survive a rewording.
 */
export const homeFindParticipant: Record<keyof typeof english, string> = {
  admin_checkin_search: 'Rechercher',
  admin_checkin_undo: 'Annuler',
  admin_checkin_page_title: 'Trouver un participant',
  admin_checkin_back: 'Retour',
  admin_checkin_search_label: "Rechercher par nom de personne ou d'équipe",
  admin_checkin_results_text:
    'Affichage de <b><display_count></b> résultats sur <b><total_results></b>',
  admin_checkin_table_name_label: 'Nom',
  admin_checkin_table_team_label: 'Équipe',
  admin_checkin_table_status_label: 'Statut',
  admin_checkin_checkin_label: 'Enregistrer',
  admin_checkin_checked_in_label: 'Enregistré',
  admin_checkin_search_placeholder: 'Entrez un nom',
  admin_checking_show_more: 'Afficher plus',
  admin_checkin_no_results: 'Aucun résultat trouvé, essayez une autre recherche.',
}
