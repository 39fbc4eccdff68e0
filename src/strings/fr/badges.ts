/*
 * Holds the French texts around badges, challenges, fundraising prompts, school gifts and
 * missions, and the sponsor message. Much of the wording is in pieces: some strings carry
 * placeholders, some are joined to a number or to another string, and some are single lines of a
 * longer sentence. A piece therefore has to be translated with its neighbours in view, such as the
 * three `home_page_zevund_svg_message_line_` texts, which read as one sentence from 1 to 3, and
 * their completed counterparts. The English table is used just as a type, so both languages must
 * have the same keys.
 */
import type { badges as english } from '../en/badges'

/**
 * Placeholder names are not uniform (`<badgeName>`, `<challenge name>`, `<x>`, `:app_title`), so
 * keep each one exactly as spelled. In `<x> jour<s>` the ending is a placeholder too: 1 gives "1
 * jour", 3 gives "3 jours". `<b>` is real markup: with 4, `<b><x></b> sur 10` becomes `<b>4</b>
 * sur 10`. The leading space in " jours restants" separates it from the number before it; without
 * it, 5 would read "5jours restants". Totals such as 13, 6, 10 and 20 are fixed text and need
 * editing by hand if the sets change. `home_kylmar_show_kylmar_video_url` holds a sentence, not an
 * address.
 */
export const badges: typeof english = {
  whats_next_earned: 'Gagné !',
  whats_next_next_up: 'À venir :',
  home_page_motion_get_active_badge_social_channels_heading:
    'Partagez avec vos amis et votre famille !',
  home_sync_my_activity_data: "Synchroniser mes données d'activité",
  home_visit_all_challenges: 'Voir tous les défis',
  badges_number_text_first: 'Vous avez gagné <x> badge',
  // Ends the text above if there are several: « Vous avez gagné 3 badges ! »
  badges_number_text_second: 's !',
  badge_not_earned: 'Pas encore gagné',

  // Page of a challenge
  mobile_get_active_challenge_gone: "Ce défi n'existe plus.",
  mobile_get_active_badge_details_back_button: 'Retour',
  mobile_get_active_badge_details_youre_in: 'VOUS PARTICIPEZ !',
  mobile_get_active_badge_details_goal: 'Objectif :',
  mobile_get_active_badge_details_progress: "Progrès vers l'objectif :",
  mobile_get_active_badge_details_challenge_status: 'Statut du défi',
  mobile_get_active_badge_details_edit_status: 'Modifier le statut',
  mobile_get_active_badge_details_challenge_status_pending: 'En cours',
  mobile_get_active_badge_details_challenge_status_completed: 'Terminé',
  mobile_get_active_badge_update_challenge_status_prompt: 'Mettez à jour le statut de votre défi',
  mobile_get_active_badge_details_challenge_duration: 'Durée du défi :',
  mobile_get_active_badge_details_participants: 'Participants au défi :',
  mobile_get_active_badge_details_leave_challenge: 'Quitter le défi',
  mobile_get_active_badge_details_fulfilled_heading: "<name>, C'EST RÉUSSI !",
  mobile_get_active_badge_details_fulfilled_completed_subheading:
    '<b>Vous avez relevé le défi « <badgeName> »</b>',
  mobile_get_active_badge_details_fulfilled_goal_reached: 'Objectif atteint :',
  mobile_get_active_badge_details_duration_days: '<x> jour<s>',
  mobile_get_active_badge_details_fulfilled_challenge_duration: 'Durée du défi :',
  mobile_get_active_badge_details_fulfilled_participants: 'Participants ayant terminé le défi :',
  mobile_get_active_badge_details_fulfilled_post_community: 'Publier dans la communauté',
  mobile_get_active_badge_details_fulfilled_post_community_subject:
    'Je viens de relever le défi « <challenge name> »',
  mobile_get_active_badge_details_join_challenge: 'Relever le défi',
  mobile_get_active_badge_details_challenge_duration_none: 'Aucune date de fin',

  // Dialogs that suggest the next step of a student's fundraising
  zevund_personal_page_prompt_heading: 'Mettez à jour votre page personnelle',
  zevund_personal_page_prompt_description:
    "Ajoutez à votre page personnelle une photo et un court message expliquant pourquoi vous amassez des fonds pour sauver la vie d'autres mamans, grands-papas, frères, tantes et meilleurs amis.",
  zevund_personal_page_prompt_update_page_button: 'Mettre à jour votre page',
  zevund_self_donation_prompt_heading: 'Faites un don',
  zevund_self_donation_prompt_description:
    "Montrez l'exemple en faisant un don personnel pour appuyer vos efforts.",
  zevund_self_donation_prompt_button: 'Faire un don',
  zevund_send_message_prompt_heading: 'Envoyez un message',
  zevund_send_message_prompt_description:
    'Demandez à cinq membres de votre famille de vous soutenir, par courriel ou par texto.',
  zevund_send_message_prompt_button: 'Envoyer un message',
  zevund_get_three_donations_prompt_heading: 'Obtenez 3 dons ou plus',
  zevund_get_three_donations_prompt_description:
    "Votre collecte de fonds a le vent en poupe ! Demandez à 3 autres personnes de faire un don aujourd'hui pour faire une réelle différence.",
  zevund_get_three_donations_prompt_button: "Demander d'autres dons",
  zevund_challenges_prompt_dismiss_button: 'Pas maintenant',

  // Challenges on the activity page
  mobile_get_active_challenges_achieved_info:
    'Félicitations pour ces défis relevés ! Cliquez sur le badge pour le partager avec votre famille et vos amis.',
  mobile_get_active_challenges_achieved_top_wrapper_title: 'Défis relevés',
  mobile_get_active_challenges_achieved_top_wrapper_link: 'Voir tout',
  mobile_achieved_challenges_title: 'Défis relevés',
  mobile_get_active_my_challenges_selection_active: 'En cours',
  mobile_get_active_my_challenges_selection_available: 'Disponibles',
  mobile_get_active_my_challenges_selection_upcoming: 'À venir',
  mobile_get_active_challenges_active_no_badges: 'Aucun défi en cours.',
  mobile_get_active_challenges_available_no_badges: 'Aucun défi disponible.',
  mobile_get_active_challenges_upcoming_no_badges: 'Aucun défi à venir.',
  mobile_get_active_challenges_days_left: ' jours restants',
  mobile_get_active_challenges_until_start: ' jours avant le début du défi',
  mobile_get_active_challenges_joined: 'INSCRIT',
  mobile_get_active_challenges_sponsor: 'Présenté par <sponsor>',
  mobile_achieved_challenges_back_btn_text: 'Retour',
  mobile_achieved_challenges_subtitle:
    'Félicitations pour ces défis relevés ! Cliquez sur le badge pour en savoir plus et le partager avec votre famille et vos amis.',

  // Badges and challenges on the home page
  mobile_achievements_data_selection_badges: 'Badges',
  mobile_achievements_data_selection_challenges: 'Défis',
  badges_subtitle: 'Gagnez des badges à chaque étape de votre collecte de fonds.',
  challenges_subtitle: 'Bougez et gagnez un badge pour chaque défi que vous terminez.',
  my_badges: 'Mes badges',
  my_challenges: 'Mes défis',
  my_challenges_subtitle:
    "Visitez la section Activité de l'application pour gérer chacun de vos défis et en savoir plus.",
  home_view_more_badges: 'Voir plus de badges',
  home_view_less_badges: 'Voir moins de badges',

  // Kylmar editions
  home_kylmar_view_more_badges: 'Voir plus de badges',
  home_kylmar_view_less_badges: 'Voir moins de badges',
  home_kylmar_show_kylmar_video_title: 'Vous avez déverrouillé une visite virtuelle',
  home_kylmar_show_kylmar_video_message: "Merci d'avoir amassé 50 $.",
  home_kylmar_show_kylmar_video_url: 'Commencez votre visite maintenant !',

  // Gifts and missions of schools
  home_page_tabs_thank_you_gifts_title: 'Cadeaux de remerciement',
  home_page_thank_you_gifts_tab_header_default:
    'Vous avez gagné <x> des <y> cadeaux de remerciement !',
  home_page_thank_you_gifts_tab_mystery_gift_subtitle:
    "Les élèves peuvent gagner jusqu'à 20 cadeaux mystères",
  home_page_thank_you_gifts_tab_bottom_subtitle: '*Tous les cadeaux sont cumulatifs',
  home_page_thank_you_gifts_tab_item_up_next_text: 'PROCHAIN CADEAU',
  home_page_gift_earned: 'Cadeau gagné : <gift>',
  home_page_gift_not_earned: 'Cadeau pas encore gagné : <gift>',
  home_page_tabs_missions_title: 'Les missions de Tobin',
  home_page_missions_message:
    "Touchez les icônes dans l'ordre de votre choix pour terminer le parcours et découvrir le message de Tobin !",
  home_page_missions_message_done: 'Bravo ! Merci d’être un héros du défi Lumora !',
  home_page_missions_steps_done: '<b><x></b> étapes sur 10 terminées !',
  home_page_missions_done: '<b><x></b> sur 10',
  home_page_mission_unlocked: 'Débloquée',
  home_page_mission_locked: 'Verrouillée',
  home_page_missions_tab_get_moving_title: 'Bougez !',
  home_page_missions_tab_get_moving_subtitle:
    "Mission/défi : faites 150 minutes d'activité physique en famille cette semaine pour vous sentir en pleine forme et vous amuser !",
  home_page_missions_tab_get_moving_option_1:
    'OUI ! Nous avons réussi et nous nous sentons en pleine forme !',
  home_page_missions_tab_get_moving_option_2: 'Pas encore, mais nous avons un plan en famille !',
  home_page_missions_tab_get_moving_option_0: 'Nous travaillons encore à notre plan !',
  home_page_zevund_svg_title: 'Commencez votre mission',
  home_page_zevund_svg_title_completed: "C'est réussi, bravo !",
  home_page_zevund_svg_message_line_1: 'Touchez les icônes ci-dessous',
  home_page_zevund_svg_message_line_2: "dans l'ordre de votre choix",
  home_page_zevund_svg_message_line_3: 'et terminez tout le parcours',
  home_page_zevund_svg_message_line_1_completed: 'Vous avez terminé le parcours.',
  home_page_zevund_svg_message_line_2_completed: 'Merci de soutenir',
  // `:app_title` is the name of the app.
  home_page_zevund_svg_message_line_3_completed: ':app_title !',

  // Sponsor of the day
  mobile_home_featured_sponsor_collapse: 'Réduire',
  mobile_home_featured_sponsor_expand: 'Développer',
  mobile_home_featured_sponsor_close_message: 'Fermer le message',
  mobile_home_featured_sponsor_section_header: 'Un message spécial de :',
  sponsor_page_back: "Retour à l'accueil",
  sponsor_page_title: 'Stand des Sponsors <sponsor_name>',

  // Buttons of single editions; those without a text for "more" show `home_view_more_badges`
  home_pavin_view_less_badges: 'Voir moins de badges',
  home_dravel_view_less_badges: 'Voir moins de badges',
  home_prynebi_view_more_badges: 'Voir plus de badges',
  home_prynebi_view_less_badges: 'Voir moins de badges',

  // Latest badge
  mobile_home_whats_next_collapse: 'Réduire',
  mobile_home_whats_next_expand: 'Développer',
  mobile_home_whats_next_view_all_badges: 'Voir tous mes badges',
  mobile_home_whats_next_last_earned_badge_section_header: 'Vous avez gagné un badge !',

  // Thank-you gifts page; "noninstant" texts are for the smaller set of gifts
  thank_you_gifts_back_to_app_text: "Retour à l'application",
  thank_you_gifts_header: 'Cadeaux de remerciement',
  thank_you_gifts_title: 'Vous avez gagné <x> des 13 cadeaux de remerciement !',
  thank_you_gifts_title_noninstant: 'Vous avez gagné <x> des 6 cadeaux de remerciement !',
  thank_you_gifts_title_complete: 'Vous avez gagné les 13 cadeaux de remerciement !',
  thank_you_gifts_title_complete_noninstant: 'Vous avez gagné les 6 cadeaux de remerciement !',
  thank_you_gifts_subtitle:
    "Continuez à envoyer des courriels et des cartes virtuelles pour recevoir d'autres cadeaux de remerciement !",
  thank_you_gifts_subtitle_complete:
    'Félicitations, vous avez gagné tous vos cadeaux ! Continuez : vous aidez à sauver des cœurs bien spéciaux.',
}
