export const campaign = {
  home_page_sponsor_scan_title: 'Learn About Our Sponsors',
  home_page_sponsor_scan_subtitle: "Scan a sponsor's logo with your camera to find out more.",
  home_page_sponsor_scan_button: 'Open Camera to Scan Logo',

  // Coloring sheets
  ar_kylop_coloring_header: 'Augmented Reality Coloring Sheets',
  ar_kylop_coloring_subheading:
    'Download and color a sheet, then scan it with your phone camera to see your drawing come to life.',
  ar_kylop_coloring_scan_button: 'Scan Coloring Sheet',
  ar_kylop_coloring_download_button: 'Download Coloring Sheet',

  // Avatar
  avatar_slide_title: 'Create your own avatar',
  avatar_slide_description:
    'Create your own avatar for the event. As you raise funds, you unlock add-ons such as an event t-shirt and accessories.',
  avatar_created_slide_description:
    'You can change your features on your avatar anytime. You can unlock accessories to customize your avatar by reaching fundraising milestones.',
  avatar_slide_button: 'Edit avatar',
  avatar_slide_button_refresh: 'Refresh Avatar',

  // Cards of the campaign edition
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

  // Cards of runs
  home_page_virtual_world_title: 'Explore Our Virtual World',
  home_page_virtual_world_description:
    "Visit our patients' art gallery and bring coloring pages to life in augmented reality.",
  home_page_ar_gallery: 'Art Gallery',
  home_page_ar_coloring_pages: 'Coloring Pages',
  home_virtual_mosaic_heading: 'Add Your Photo to Our Virtual Mosaic',
  home_virtual_mosaic_description:
    'Take a new photo or choose one that you already have and become part of our campaign mosaic.',
  home_virtual_mosaic_add_photo_button_text: 'Add Your Photo to the Mosaic',
  home_view_virtual_mosaic_button_text: 'View the Mosaic',
  home_participant_map_heading: 'Find Your Way on Event Day',
  home_participant_map_description: 'Open the interactive map to see where everything is.',
  home_view_participant_map_button: 'View the Map',
  home_start_finish_line_heading: 'See you at the starting line, <firstName>!',
  home_start_finish_line_description: 'Choose the starting line or the finish line below.',
  home_starting_line_button_text: 'Starting Line',
  home_finish_line_button_text: 'Finish Line',
  home_personal_graphic_heading: 'Your Personalized Graphic',
  home_personal_graphic_description:
    'Create a graphic of your own and share it with friends and family.',
  home_create_personal_graphic_button_text: 'Create Your Personalized Graphic',

  // Cards of walks
  home_page_digital_luminary_header: 'Create your digital luminary',
  home_page_digital_luminary_subheader: 'Light it in honor or in memory of someone you love.',
  home_page_digital_luminary_button: 'Create a Digital Luminary',
  home_prynulo_tellgrove_heading: 'Take a Walk in the Tellgrove',
  home_prynulo_tellgrove_description:
    'Explore our garden in augmented reality and plant a flower of your own.',
  home_prynulo_tellgrove_button_text: 'Open the Tellgrove',
}
