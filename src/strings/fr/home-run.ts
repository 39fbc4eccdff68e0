/*
 * Holds the French text for the home screen of the runs: fundraising progress, rankings, badges, a
 * virtual tour, augmented reality, the photo mosaic, the map and race day. Most entries come as
 * small groups of a heading, a description and a button label that are read together. Participant
 * and team rankings have separate entries even where the French is the same.
 */
import type { homeRun as english } from '../en/home-run'

/**
 * A ranking is read across entries: "Rang actuel", a rank, "sur", a total, as in 3 "sur" 120. The
 * video message ends in a space that keeps it apart from a text set right after it, so don't trim
 * it. Its 50 $ is fixed text, not a token. The entry ending in _url holds the words of the link,
 * not an address. <firstName> and <pin> are tokens, and <pin> sits inside <b> tags.
 */
export const homeRun: Record<keyof typeof english, string> = {
  home_kylmar_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  fundraising_progress_kylmar_my_rankings_current_ranking_level: 'Rang actuel',
  fundraising_progress_kylmar_my_rankings_of: 'sur',
  fundraising_progress_kylmar_team_rankings_current_ranking_level: "Rang actuel de l'équipe",
  fundraising_progress_kylmar_team_rankings_of: 'sur',
  home_kylmar_achievement_badges_bar_text: 'Mes badges de réussite',
  home_kylmar_view_more_badges: 'Voir plus de badges',
  home_kylmar_view_less_badges: 'Voir moins de badges',
  home_kylmar_show_kylmar_video_title: 'Vous avez déverrouillé une visite virtuelle',
  home_kylmar_show_kylmar_video_message: "Merci d'avoir amassé 50 $. ",
  home_kylmar_show_kylmar_video_url: 'Commencez votre visite maintenant !',
  home_kylmar_my_activity_leaderboard_my_rankings: 'Participants',
  home_kylmar_my_activity_leaderboard_team_ranking: 'Équipes',
  home_kylmar_my_activity_my_leaderboard_heading: "Classements d'activité",
  home_page_virtual_world_title: 'Explorez notre monde virtuel',
  home_page_virtual_world_description:
    "Visitez la galerie d'art de nos patients et donnez vie à des pages à colorier en réalité augmentée.",
  home_page_ar_gallery: "Galerie d'art",
  home_page_ar_coloring_pages: 'Pages à colorier',
  home_virtual_mosaic_heading: 'Ajoutez votre photo à notre mosaïque virtuelle',
  home_virtual_mosaic_description:
    'Prenez une nouvelle photo ou choisissez-en une que vous avez déjà et faites partie de la mosaïque de notre campagne.',
  home_virtual_mosaic_add_photo_button_text: 'Ajouter votre photo à la mosaïque',
  home_view_virtual_mosaic_button_text: 'Voir la mosaïque',
  home_participant_map_heading: "Trouvez votre chemin le jour de l'événement",
  home_participant_map_description: 'Ouvrez la carte interactive pour repérer les lieux.',
  home_view_participant_map_button: 'Voir la carte',
  home_start_finish_line_heading: 'Rendez-vous sur la ligne de départ, <firstName> !',
  home_start_finish_line_description:
    "Choisissez la ligne de départ ou la ligne d'arrivée ci-dessous.",
  home_starting_line_button_text: 'Ligne de départ',
  home_finish_line_button_text: "Ligne d'arrivée",
  home_event_day_share_progress_heading: 'Partagez votre progression pendant la course',
  home_event_day_share_progress_details:
    "Vos amis et votre famille peuvent suivre votre progression le jour de la course en téléchargeant l'application Kylmar Heroes ! Partagez votre <b>PIN # <pin></b> personnel et tout est prêt.",
  home_personal_graphic_heading: 'Votre image personnalisée',
  home_personal_graphic_description:
    'Créez votre propre image et partagez-la avec vos amis et votre famille.',
  home_create_personal_graphic_button_text: 'Créer votre image personnalisée',
}
