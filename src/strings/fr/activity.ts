import type { activity as english } from '../en/activity'

export const activity: typeof english = {
  motion_challenge_level_popup_title: 'Sélectionnez votre niveau de défi',
  motion_challenge_level_popup_confirmation_title: 'Niveau de défi',
  motion_challenge_level_popup_confirmation: 'Niveau de défi mis à jour.',
  update_text: 'Mettre à jour',
  mobile_get_active_challenges_subtitle:
    'Sélectionnez un défi pour vous mettre en mouvement et gagner des badges en cours de route. Vous pouvez aussi partager en tout temps. Allons-y !',
  mobile_get_active_challenges_level_label: 'Niveau de défi actuel',
  mobile_get_active_challenges_select_level: 'Modifier le niveau de défi',
  mobile_home_invalid_amount_title: 'Montant invalide',
  home_kylmar_my_activity_leaderboard_my_rankings: 'Participants',
  home_kylmar_my_activity_leaderboard_team_ranking: 'Équipes',
  home_kylmar_my_activity_my_leaderboard_heading: "Classements d'activité",
  // Three texts make one line: "Votre rang : 7", "sur" and "30".
  home_kylmar_my_activity_my_current_ranking_level: 'Votre rang : <participant_rank>',
  home_kylmar_my_activity_team_current_ranking_lvl: 'Votre rang : <team_rank>',
  home_kylmar_my_activity_out_of: 'sur',
  home_kylmar_my_activity_total_participants: '<total_participants>',
  home_kylmar_my_activity_team_total_teams: '<total_teams>',
  home_kylmar_my_activity_rankings_rank_heading: 'Rang',
  home_kylmar_my_activity_rankings_name_heading: 'Nom',
  home_kylmar_my_activity_rankings_team_name_heading: "Nom de l'équipe",
  home_kylmar_my_activity_rankings_total_heading: 'Total <metric>',
  home_kylmar_my_activity_rankings_show_all_activity_rankings:
    "Afficher tous les classements d'activité",
  mobile_my_account_resync_activity_title: "Resynchroniser les données d'activité",
  mobile_my_account_resync_activity_success:
    "Les données d'activité ont été resynchronisées avec succès.",
  minutes_text: 'Minutes',
  mobile_update_my_activity_goal_prompt: "Modifier votre objectif d'activité",
  mobile_update_team_activity_goal_prompt: "Modifier l'objectif d'activité de votre équipe",
  mobile_update_company_activity_goal_prompt: "Modifier l'objectif d'activité de votre entreprise",

  // Entering, editing and deleting an activity
  mobile_get_active_my_activity_add_new_activity: 'Entrer une activité manuellement',
  mobile_get_active_my_activity_add_new_activity_subtitle:
    "Vous avez oublié d'enregistrer une activité ? Vous pouvez l'entrer manuellement ci-dessous.",
  mobile_get_active_my_activity_add_new_activity_edit_title: "Modifier l'activité",
  mobile_get_active_my_activity_add_new_activity_edit_subtitle:
    'Modifiez les détails de votre activité ci-dessous.',
  mobile_get_active_my_activity_add_new_activity_date: 'Date',
  mobile_get_active_my_activity_add_new_activity_time: 'Durée',
  select_duration: 'Choisir la durée',
  mobile_get_active_my_activity_add_new_activity_steps: 'Pas',
  mobile_get_active_my_activity_add_new_activity_miles: 'Milles',
  mobile_get_active_my_activity_add_new_activity_km: 'Kilomètres',
  mobile_get_active_my_activity_add_new_activity_add: 'Ajouter',
  mobile_get_active_my_activity_add_new_activity_edit: 'Enregistrer',
  mobile_get_active_my_activity_add_new_activity_cancel: 'Annuler',
  mobile_get_active_my_activity_add_new_activity_date_outside_range:
    "L'activité ne peut être suivie qu'entre <start_date> et <end_date>.",
  mobile_get_active_my_activity_add_new_activity_date_future:
    "L'activité ne peut pas être suivie à une date future.",
  // "mois mois / jour jour" stands for "MM/JJ": a word for each digit.
  mobile_get_active_my_activity_add_new_activity_date_invalid:
    "L'activité a besoin d'une date valide au format mois mois / jour jour / année année année année.",
  mobile_get_active_my_activity_add_new_activity_time_invalid:
    "L'activité nécessite une durée valide au format heure heure : minute minute.",
  mobile_get_active_my_activity_add_new_activity_success: 'Nouvelle activité ajoutée avec succès.',
  mobile_get_active_my_activity_delete_activity_text:
    'Voulez-vous vraiment supprimer cette activité ?',
  mobile_get_active_my_activity_delete_activity_yes: 'Oui',
  mobile_get_active_my_activity_delete_activity_no: 'Non',
  mobile_get_active_my_activity_delete_activity_success: 'Activité supprimée avec succès.',

  // Activity leaderboards
  mobile_get_active_my_activity_leaderboard_activity_heading: "Classement d'activité",
  mobile_get_active_my_activity_leaderboard_close: 'Fermer',
  mobile_get_active_my_activity_leaderboard_my_rankings: 'Participants',
  mobile_get_active_my_activity_leaderboard_team_ranking: 'Équipes',
  mobile_get_active_my_activity_leaderboard_comp_ranking: 'Entreprises',
  mobile_get_active_my_activity_rankings_rank_heading: 'Rang',
  mobile_get_active_my_activity_rankings_name_heading: 'Nom',
  mobile_get_active_my_activity_rankings_team_name_heading: "Nom de l'équipe",
  mobile_get_active_my_activity_rankings_company_name_heading: "Nom de l'entreprise",
  mobile_get_active_my_activity_rankings_show_all_activity_rankings:
    "Afficher tous les classements d'activité",
  mobile_home_my_activity_rankings_show_all_activity_rankings:
    "Afficher tous les classements d'activité",
  mobile_get_active_my_activity_rankings_total_heading: 'Total <metric>',
  motion_team_leaderboard_collapse: "Masquer le classement d'activité des équipes",
  motion_team_leaderboard_expand: "Afficher le classement d'activité des équipes",
  motion_company_leaderboard_collapse: "Masquer le classement d'activité des entreprises",
  motion_company_leaderboard_expand: "Afficher le classement d'activité des entreprises",
  mobile_get_active_my_activity_my_current_ranking_level: 'Votre rang : <participant_rank>',
  mobile_get_active_my_activity_team_current_ranking_lvl: 'Votre rang : <team_rank>',
  mobile_get_active_my_activity_company_current_rank_lvl: 'Votre rang : <company_rank>',
  mobile_get_active_my_activity_out_of: 'sur',
  mobile_get_active_my_activity_total_participants: '<total_participants>',
  mobile_get_active_my_activity_team_total_teams: '<total_teams>',
  mobile_get_active_my_activity_company_total_companies: '<total_companies>',

  // Activity of the team and company
  mobile_get_active_team_activity_total_label: 'Total <metric>',
  mobile_get_active_team_activity_total_members_label: "Membres de l'équipe",
  mobile_get_active_team_activity_community_button: "Discuter avec l'équipe",
  mobile_get_active_team_activity_team_member_stats_title: "Statistiques des membres de l'équipe",
  mobile_get_active_team_activity_team_member_stats_title_team_name: 'Statistiques de <TeamName>',
  mobile_get_active_team_activity_team_member_stats_description:
    "Vous pouvez envoyer un petit encouragement à chacun de vos coéquipiers en cliquant sur l'icône d'encouragement !",
  mobile_get_active_team_activity_team_member_badges_placeholder:
    'aucun défi accepté pour le moment',
  mobile_get_active_team_activity_team_member_badges_subtitle: 'Défis les plus récents',
  mobile_get_active_team_activity_team_member_stats_cheer_text: '<#> Bravo',
  mobile_get_active_team_activity_team_member_stats_community_text: 'Discuter',
  mobile_get_active_company_activity_total_label: 'Total <metric>',
  mobile_get_active_company_activity_total_members_label: "Membres de l'entreprise",
  mobile_get_active_company_activity_team_stats_title: 'Statistiques de <company_name>',
  mobile_get_active_company_activity_team_stats_coach: "Capitaine d'équipe :",
  mobile_get_active_company_activity_view_more: "Voir plus d'équipes",

  // Activity page
  mobile_get_active_title: 'Activité',
  mobile_get_active_not_authed_header: 'Mon activité',
  mobile_get_active_not_authed_subheader:
    'Bougez pour votre santé et pour la marche ! Connectez-vous à votre application de santé préférée ci-dessous :',
  mobile_get_active_not_authed_apple_button: 'Apple Health',
  mobile_get_active_not_authed_google_button: 'Google Fit',
  mobile_get_active_not_authed_fitbit_button: 'Fitbit',
  mobile_get_active_not_authed_garmin_button: 'Garmin',
  mobile_get_active_what_is_this_button: "Qu'est-ce que c'est ?",
  mobile_get_active_what_is_sync_my_activity_title:
    "Qu'est-ce que la synchronisation de mon activité ?",
  mobile_get_active_what_is_sync_my_activity_text:
    "En vous connectant, vous permettez à [appname] de recueillir des données d'activité comme vos pas ou votre distance. L'application les synchronise ensuite automatiquement entre votre plateforme de suivi et votre total d'activité, et vous pouvez participer à des défis d'activité.<br><br>Pour donner l'accès, fermez cette fenêtre et touchez l'un des boutons de connexion.",
  mobile_get_active_selection_my_activity: 'Mon activité',
  mobile_get_active_selection_team_activity: "Activité de l'équipe",
  mobile_get_active_selection_company_activity: "Activité de l'entreprise",
  mobile_get_active_selection_challenges: 'Mes défis',
  mobile_get_active_selection_my_activity_short: 'Moi',
  mobile_get_active_selection_team_activity_short: 'Équipe',
  mobile_get_active_selection_company_activity_short: 'Entreprise',
  mobile_get_active_selection_challenges_short: 'Défis',
  mobile_get_active_my_activity_total_label: 'Total <metric>',
  mobile_get_active_my_activity_resync_activity_data: 'Resynchroniser',
  // These units follow "Total", as in "Total de pas".
  mobile_get_active_my_activity_total_label_steps: 'de pas',
  mobile_get_active_my_activity_total_label_miles: 'de milles',
  mobile_get_active_my_activity_total_label_km: 'de km',
  mobile_get_active_my_activity_activities_heading: 'Activités',
  mobile_get_active_my_activity_add_activity: 'Ajouter une activité',
  mobile_get_active_my_activity_activities_steps: 'pas',
  mobile_get_active_my_activity_activities_miles: 'mi',
  mobile_get_active_my_activity_activities_km: 'km',
  elevation_feet: 'pi',
  mobile_get_active_my_activity_activities_show_all_activity: "Afficher toute l'activité",
  mobile_get_active_my_activity_activities_edit: "Modifier l'activité",
  mobile_get_active_my_activity_activities_delete: "Supprimer l'activité",
  mobile_get_active_my_activity_activities_modal_title: 'Toutes les activités',

  // Activity on the home page
  mobile_motion_activity_data_selection_my_activity: 'Mon activité',
  mobile_motion_activity_data_selection_team_activity: "Activité de l'équipe",
  mobile_motion_activity_data_selection_company_activity: "Activité de l'entreprise",
  mobile_motion_activity_data_selection_activity_totals: "Totaux d'activité",
  mobile_motion_activity_data_selection_my_activity_shorten: 'Moi',
  mobile_motion_activity_data_selection_team_activity_shorten: 'Équipe',
  mobile_motion_activity_data_selection_company_activity_shorten: 'Entreprise',
  mobile_motion_activity_data_selection_activity_totals_shorten: 'Activité',
  motion_leaderboard_collapse: "Masquer le classement d'activité",
  motion_leaderboard_expand: "Afficher le classement d'activité",
  home_view_all_activity: "Voir toute l'activité",
  home_view_team_activity: "Voir l'activité de l'équipe",
  home_start_tracking: 'Commencer le suivi',
  home_page_motion_my_activity_header: 'Mon activité',
  home_page_motion_team_activity_header: "Activité de l'équipe",
  home_page_motion_company_activity_header: "Activité de l'entreprise",
  home_page_motion_my_activity_steps_label: 'Pas effectués',
  home_page_motion_team_activity_steps_label: 'Pas effectués',
  home_page_motion_company_activity_steps_label: 'Pas effectués',
  home_page_motion_my_activity_miles_label: 'Milles parcourus',
  home_page_motion_my_activity_km_label: 'Kilomètres parcourus',
  home_page_motion_my_activity_activity_label: 'Activité réalisée',
  home_page_motion_team_activity_miles_label: 'Milles parcourus',
  home_page_motion_team_activity_km_label: 'Kilomètres parcourus',
  home_page_motion_team_activity_activity_label: 'Activité réalisée',
  home_page_motion_company_activity_miles_label: 'Milles parcourus',
  home_page_motion_company_activity_km_label: 'Kilomètres parcourus',
  home_page_motion_company_activity_activity_label: 'Activité réalisée',
  home_page_motion_my_activity_goal_label: 'Objectif',
  home_page_motion_team_activity_goal_label: 'Objectif',
  home_page_motion_company_activity_goal_label: 'Objectif',
  home_page_motion_team_activity_edit_goal_label: "Modifier l'objectif",
  home_page_motion_my_activity_edit_goal_label: "Modifier l'objectif",
  home_page_motion_company_activity_edit_goal_label: "Modifier l'objectif",
  home_page_motion_total_activity_walkers_label: 'Participants',
  home_page_motion_total_activity_teams_label: 'Équipes',
  home_page_motion_total_activity_steps_label: 'pas',
  home_page_motion_total_activity_miles_label: 'milles',
  home_page_motion_total_activity_km_label: 'km',
  home_page_motion_total_activity_hours_label: 'heures',

  // Connecting Apple Health, Google Fit, Strava, Fitbit and Garmin
  home_page_motion_not_authed_header: 'Mon activité',
  home_page_motion_not_authed_subheader:
    'Bougez pour votre santé et pour la marche ! Connectez-vous à votre application de santé préférée ci-dessous :',
  home_page_motion_not_authed_apple_button: 'Apple Health',
  home_page_motion_not_authed_google_button: 'Google Fit',
  home_page_motion_not_authed_strava_button: 'Strava',
  home_page_motion_not_authed_fitbit_button: 'Fitbit',
  home_page_motion_not_authed_garmin_button: 'Garmin',
  connect_with_strava: 'Se connecter avec Strava',
  home_page_motion_apple_not_available: 'Vous devez être sur un iPhone avec Apple Health installé.',
  home_page_motion_apple_not_authorized:
    "Vous devez autoriser cette application à accéder à tous les types d'activité pour utiliser Apple Health.",
  home_page_motion_apple_authorization_prompt_title: 'Se connecter à Apple Health',
  home_page_motion_apple_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Apple Health ?',
  home_page_motion_apple_authorization_prompt_caption:
    "En vous connectant à Apple Health, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_apple_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_apple_authorization_prompt_cancel: 'Annuler',
  home_page_motion_google_authorization_prompt_title: 'Se connecter à Google Fit',
  home_page_motion_google_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Google Fit ?',
  home_page_motion_google_authorization_prompt_caption:
    "En vous connectant à Google Fit, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_google_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_google_authorization_prompt_cancel: 'Annuler',
  home_page_motion_strava_authorization_prompt_title: 'Se connecter à Strava',
  home_page_motion_strava_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Strava ?',
  home_page_motion_strava_authorization_prompt_caption:
    "En vous connectant à Strava, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_strava_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_strava_authorization_prompt_cancel: 'Annuler',
  home_page_motion_garmin_authorization_prompt_title: 'Se connecter à Garmin',
  home_page_motion_garmin_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Garmin ?',
  home_page_motion_garmin_authorization_prompt_caption:
    "En vous connectant à Garmin, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_garmin_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_garmin_authorization_prompt_cancel: 'Annuler',
  home_page_motion_fitbit_authorization_prompt_title: 'Se connecter à Fitbit',
  home_page_motion_fitbit_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Fitbit ?',
  home_page_motion_fitbit_authorization_prompt_caption:
    "En vous connectant à Fitbit, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_fitbit_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_fitbit_authorization_prompt_cancel: 'Annuler',

  // Start button and units
  home_page_motion_tracking_start_button: 'Commencer le suivi',
  motion_tracking_control_steps_label: 'PAS',
  motion_tracking_control_miles_label: 'MILLES',
  motion_tracking_control_km_label: 'KM',
  duration_hours: 'h',
  duration_minutes: 'min',
}
