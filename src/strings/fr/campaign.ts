import type { campaign as english } from '../en/campaign'

export const campaign: typeof english = {
  home_page_sponsor_scan_title: 'Découvrez nos commanditaires',
  home_page_sponsor_scan_subtitle:
    "Numérisez le logo d'un commanditaire avec votre caméra pour en savoir plus.",
  home_page_sponsor_scan_button: 'Ouvrir la caméra pour numériser un logo',

  // Coloring sheets
  ar_kylop_coloring_header: 'Feuilles à colorier en réalité augmentée',
  ar_kylop_coloring_subheading:
    'Téléchargez et coloriez une feuille, puis numérisez-la avec la caméra de votre téléphone pour voir votre dessin prendre vie.',
  ar_kylop_coloring_scan_button: 'Numériser la feuille à colorier',
  ar_kylop_coloring_download_button: 'Télécharger la feuille à colorier',

  // Avatar
  avatar_slide_title: 'Créez votre propre avatar',
  avatar_slide_description:
    "Créez votre propre avatar pour l'événement. En amassant des fonds, vous déverrouillez des extras, comme un t-shirt de l'événement et des accessoires.",
  avatar_created_slide_description:
    'Vous pouvez modifier les traits de votre avatar à tout moment. Déverrouillez des accessoires pour le personnaliser en atteignant des étapes de votre collecte de fonds.',
  avatar_slide_button: "Modifier l'avatar",
  avatar_slide_button_refresh: "Actualiser l'avatar",

  // Cards of the campaign edition
  card_party_auction_heading: 'Encan de la campagne',
  card_party_auction_description:
    "Découvrez des articles uniques mis à l'encan. Tous les profits sont remis à l'organisme de bienfaisance.",
  card_party_auction_info_button: 'Parcourir ou miser',
  card_ar_coloring_book_heading: 'Feuille à colorier en réalité augmentée',
  card_ar_coloring_book_description:
    "Coloriez la feuille à l'écran ou imprimez-la à la maison, puis numérisez-la avec la caméra de votre téléphone pour voir votre dessin prendre vie.",
  card_ar_coloring_book_download_button: 'Télécharger la feuille à colorier',
  card_ar_coloring_book_camera_button: 'Ouvrir la caméra',
  card_virtual_art_show_heading: "Galerie d'art virtuelle des patients de Kylmar",
  card_virtual_art_show_description:
    'Découvrez dix expériences en réalité augmentée créées à partir des œuvres de nos patients. Balayez les environs avec la caméra pour commencer.',
  card_view_virtual_art_show_button: "Commencer l'expérience artistique",
  card_virtual_mosaic_heading: 'Ajoutez votre photo à notre mosaïque virtuelle',
  card_virtual_mosaic_description:
    'Prenez une nouvelle photo ou choisissez-en une que vous avez déjà et faites partie de la mosaïque de notre campagne.',
  card_virtual_mosaic_add_photo_button_text: 'Ajouter votre photo à la mosaïque',
  card_view_virtual_mosaic_button_text: 'Voir la mosaïque',
  card_tour_campus_heading: 'Visitez le campus de Kylmar',
  card_tour_campus_description: 'Faites une courte visite commentée du campus.',
  card_start_campus_tour_button: 'Commencer la visite',
  card_mission_videos_heading: "Rencontrez l'équipage",
  card_mission_videos_description:
    "Faites connaissance avec deux membres de l'équipage et leur mission.",
  card_view_mission_videos_button: 'Regarder les vidéos',
  mission_videos_heading: "Rencontrez l'équipage :",
  mission_videos_back_btn_text: 'Retour',

  // Cards of runs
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
  home_personal_graphic_heading: 'Votre image personnalisée',
  home_personal_graphic_description:
    'Créez votre propre image et partagez-la avec vos amis et votre famille.',
  home_create_personal_graphic_button_text: 'Créer votre image personnalisée',

  // Cards of walks
  home_page_digital_luminary_header: 'Créez votre luminaire numérique',
  home_page_digital_luminary_subheader: "Allumez-le en l'honneur ou à la mémoire d'un être cher.",
  home_page_digital_luminary_button: 'Créer un luminaire numérique',
  home_prynulo_tellgrove_heading: 'Promenez-vous dans le Tellgrove',
  home_prynulo_tellgrove_description:
    'Explorez notre jardin en réalité augmentée et plantez-y votre propre fleur.',
  home_prynulo_tellgrove_button_text: 'Ouvrir le Tellgrove',
}
