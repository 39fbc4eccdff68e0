export const campaignCards = {
  card_party_auction_heading: 'Campaign Auction',
  card_party_auction_description:
    'Browse one-of-a-kind auction items. All proceeds go to the charity.',
  card_party_auction_info_button: 'Browse or Bid Now',
  card_ar_coloring_book_heading: 'Augmented Reality Coloring Sheet',
  card_ar_coloring_book_description:
    "Color the sheet on screen or print it at home, then scan it with your phone's camera to see your drawing come to life.",
  card_ar_coloring_book_download_button: 'Download Coloring Sheet',
  card_ar_coloring_book_camera_button: 'Open Camera',
  card_virtual_art_show_heading: 'Kylmar Virtual Patient Art Gallery',
  card_virtual_art_show_description:
    "Discover ten augmented reality experiences of our patients' artwork. Scan your surroundings with the camera to start.",
  card_view_virtual_art_show_button: 'Start Your Art Experience',
  page_virtual_art_show_title: 'Kylmar Virtual Patient Art Gallery',
  card_virtual_mosaic_heading: 'Add Your Photo to Our Virtual Mosaic',
  card_virtual_mosaic_description:
    'Take a new photo or choose one that you already have and become part of our campaign mosaic.',
  card_virtual_mosaic_add_photo_button_text: 'Add Your Photo to the Mosaic',
  card_view_virtual_mosaic_button_text: 'View the Mosaic',
  card_tour_campus_heading: 'Tour the Kylmar Campus',
  card_tour_campus_description: 'Take a short narrated tour of the campus.',
  card_start_campus_tour_button: 'Start the Tour',
  card_mission_videos_heading: 'Meet the Crew',
  card_mission_videos_description: 'Get to know two members of the crew and their mission.',
  card_view_mission_videos_button: 'Watch Videos',
  mission_videos_heading: 'Meet the Crew:',
  mission_videos_back_btn_text: 'Back',
}
