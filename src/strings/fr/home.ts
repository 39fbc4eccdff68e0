/*
 * Gathers the French text for the home screen as a whole: progress and goals, fundraising actions,
 * app rating, stories, event day, countdown and greeting. Its type is the English object's own
 * type, so a key added there must be added here before the code compiles. Many keys also appear in
 * the narrower home modules, such as home-run.ts, home-stories.ts and home-walk-and-ride.ts. The
 * copies are independent, so an edit here leaves the other one as it was.
 */
import type { home as english } from '../en/home'

/**
 * Some greetings are joined from pieces, and their outer spaces matter: "remonte à " + 12 + "
 * jours." gives "remonte à 12 jours.", and trimming would glue the number to the words. Likewise "
 * !" closes the greeting after "Bonjour" and a name. The progress tabs have a full label and a
 * _shorten one each. If this object and home-walk-day.ts were spread into one, the later would
 * decide the event-day card title, as the two differ there. <appname> is written in angle brackets
 * here, unlike [appname] in the activity texts.
 */
export const home: typeof english = {
  // Heading of the badges in the edition "vog"; <name> is the participant's first name.
  home_page_badges_vog: 'Insignes de <name>',
  mobile_home_learn_more: 'En savoir plus',
  home_page_quick_registration: "S'inscrire pour l'an prochain",
  home_page_event_day_card_start_tracking: 'Commencer le suivi',
  home_page_sponsors_presenting_title: 'Commanditaires présentateurs',
  home_page_sponsors_national_title: 'Commanditaires nationaux',
  home_page_sponsors_local_title: 'Commanditaires locaux',
  home_recognitions: 'Mes reconnaissances',
  personal_page_text: 'Page personnelle',
  mobile_recent_activity_title: 'Mes notifications de collecte de fonds',

  // App store rating
  mobile_review_app_title: 'Appréciez-vous <appname> ?',
  mobile_review_app_content: "Cliquez ci-dessous pour l'évaluer dans la boutique d'applications.",
  mobile_review_app_button_1: 'Aller à la boutique',
  mobile_review_app_button_2: 'Pas maintenant',

  // Fundraising progress
  mobile_home_user_raised: 'Amassé',
  mobile_home_team_raised: 'Amassé',
  mobile_home_company_raised: 'Amassé',
  mobile_home_company_goal: 'Objectif',
  mobile_fundraising_basic_data_selection_my_progress: 'Mes progrès',
  mobile_fundraising_basic_data_selection_team_progress: "Progrès de l'équipe",
  mobile_fundraising_basic_data_selection_company_progress: "Progrès de l'entreprise",
  mobile_fundraising_basic_data_selection_event_details: "Détails de l'événement",
  mobile_fundraising_basic_data_selection_my_progress_shorten: 'Moi',
  mobile_fundraising_basic_data_selection_team_progress_shorten: 'Équipe',
  mobile_fundraising_basic_data_selection_company_progress_shorten: 'Entreprise',
  mobile_fundraising_basic_data_selection_event_details_shorten: 'Événement',
  home_edit_my_fundraising_page: 'Modifier la page personnelle',
  home_edit_team_fundraising_page: "Modifier la page de l'équipe",
  home_edit_company_fundraising_page: "Modifier la page de l'entreprise",
  company_progress_team_count_label: 'Équipes',
  company_progress_participant_count_label: 'Participants',
  home_ask_for_donations: 'Demander des dons',
  request_team_donations: "Demander des dons pour l'équipe",
  home_deposit_checks: 'Déposer des chèques',
  home_recruit_team: 'Recruter des coéquipiers',

  // Kylmar’s runs
  home_kylmar_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_kylmar_achievement_badges_bar_text: 'Mes badges de réussite',
  home_kylmar_event_website: "Site Web de l'événement",
  home_kylmar_edit_my_fundraising_page: 'Modifier ma page de collecte de fonds',
  home_event_day_share_progress_heading: 'Partagez votre progression pendant la course',
  home_event_day_share_progress_details:
    "Vos amis et votre famille peuvent suivre votre progression le jour de la course en téléchargeant l'application Kylmar Heroes ! Partagez votre <b>PIN # <pin></b> personnel et tout est prêt.",

  // Stories
  home_stories_card_read_button: "Lire l'histoire",
  home_stories_card_link_see_all_text: 'Voir toutes les histoires',
  mobile_stories_card_like: "1 J'aime",
  mobile_stories_card_likes: "<x> J'aime",
  mobile_stories_header: 'Histoires',
  mobile_story_header: 'Histoires',

  // Card headings of other editions
  home_pavin_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_pavin_step_tracking_bar_text: 'Suivi des pas',
  home_pavin_national_sponsors_bar_text: 'Merci à nos commanditaires nationaux',
  home_pavin_local_sponsors_bar_text: 'Merci à nos commanditaires locaux',
  home_pavin_achievement_badges_bar_text: 'Mes badges de réussite',
  home_pavin_national_sponsors_link_text: 'Visitez la page de parrainage de <sponsor>',
  home_gestal_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_gestal_achievement_badges_bar_text: 'Mes réussites',
  home_gestal_checklist_bar_text: 'Ma liste de choses à faire',
  home_marvok_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_marvok_achievement_badges_bar_text: 'Mes réussites',
  home_marvok_checklist_bar_text: 'Ma liste de choses à faire',
  home_nuv_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_nuv_achievement_badges_bar_text: 'Mes badges de réussite',
  home_dravel_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_dravel_achievement_badges_bar_text: 'Mes badges de réussite',
  home_prynebi_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_prynebi_achievement_badges_bar_text: 'Mes badges de réussite',

  // Event day. [FIRSTNAME] stands for the name, as in the platform's own greetings.
  home_prynulo_page_event_day_card_title: "C'est le jour de la marche ! On y va, [FIRSTNAME] ?",
  home_prynulo_page_event_day_card_description:
    'Visitez la ligne de départ virtuelle, puis enregistrez votre marche.',
  home_prynulo_page_event_day_card_explanation:
    'Du nouveau contenu se déverrouille à chaque étape du parcours.',
  home_prynulo_page_event_day_card_trigger_ar: 'Voir la ligne de départ',

  // Countdown and greeting
  weeks_text: 'Semaines',
  days_text: 'Jours',
  hours_text: 'Heures',
  welcome_back_text: 'Heureux de vous revoir.',
  welcome_back_first_text: 'Bienvenue. Publiez un message dès maintenant !',
  welcome_back_days_1_text: 'Heureux de vous revoir. Votre dernière demande de don remonte à ',
  welcome_back_days_2_text: ' jours.',

  // Home's greeting and the address of the personal page
  mobile_home_welcome_hello: 'Bonjour',
  mobile_home_welcome_end: ' !',
  mobile_home_edit_personal_url: "Modifier l'URL",
  mobile_home_edit_personal_url_label: 'URL de ma page de collecte',

  // Welcome page
  mobile_welcome_page_next: 'Suivant',
  mobile_welcome_page_skip: 'Passer',
}
