import type { campaignCards as english } from '../en/campaign-cards'

export const campaignCards: Record<keyof typeof english, string> = {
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
  page_virtual_art_show_title: "Galerie d'art virtuelle des patients de Kylmar",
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
}
