/**
 * Holds the texts for AR, photo filters, the flower garden and the page with games. Planting and
 * editing a flower have separate headings and buttons, and both the dedication and the message
 * have one error for an empty field and another for blocked content. Markers in angle brackets,
 * such as `dedication_name` and `name`, stand for values and must keep their spelling. The filter
 * instructions contain line breaks as HTML, so they must be drawn as HTML, not as plain text. The
 * three gallery subheadings are repeated in `ar-gallery.ts` and must stay the same in both.
 */
export const ar = {
  ar_kylop_gallery_subheading_1: 'We have ten fun AR (augmented reality) experiences for you!',
  ar_kylop_gallery_subheading_2:
    'With your phone camera open, scan your surroundings to see the adorable artwork from Kylmar patients and take a photo at your start line!',
  ar_kylop_gallery_subheading_3:
    'Click on any button at any time to play (or replay) all the experiences.',
  page_virtual_art_show_title: 'Kylmar Virtual Patient Art Gallery',
  mobile_qmr_ar_disabled_title: 'AR Not Available',
  mobile_qmr_ar_disabled_message: 'Augmented reality is not available on this device.',
  mobile_ar_screenshot_saved: 'Your picture has been saved to your photos.',
  mobile_filters_subtitle_generic:
    'Upload a photo and then add some fun filters to make it uniquely YOURS!  Add a sticker, text, crop, adjust the colors...just have fun!',
  mobile_filters_start_button: 'Start Photo Filter',
  mobile_filters_instructions:
    'To get started:<br><br>1. Click on the button below.<br>2. Choose or take a photo from your camera.<br>3. Personalize your photo.<br>4. Go to your personal page, upload and save.',

  // Flower garden
  prynulo_tellgrove_back: 'Back',
  prynulo_tellgrove_heading: 'Welcome to the Tellgrove',
  prynulo_tellgrove_description:
    "Visit the virtual garden or add to it by planting your own personalized flower. You can choose your flower's dedication, message and color with the option to edit any time.",
  prynulo_visit_tellgrove_button: 'Visit the Tellgrove',
  prynulo_plant_your_flower_button: 'Plant Your Flower',
  prynulo_edit_your_flowers_button: 'Edit Your Flowers',
  prynulo_plant_flower_heading: 'Plant your Flower',
  prynulo_edit_flower_heading: 'Edit a Flower',
  prynulo_plant_flower_description:
    'Plant a flower in honor of someone special. Choose a dedication, a message and a color. All fields required.',
  prynulo_plant_flower_dedicate_heading: 'Dedicate this flower to:',
  prynulo_plant_flower_dedicate_error: 'Error: Please enter a name',
  prynulo_plant_flower_blocked_content_message_error:
    'Your message has been blocked for explicit content.  Please update the content and try again.',
  prynulo_plant_flower_blocked_content_dedicate_error:
    'Your dedication has been blocked for explicit content.  Please update the content and try again.',
  prynulo_plant_flower_message_heading: 'Message:',
  prynulo_plant_flower_message_error: 'Error: Please enter a message',
  prynulo_plant_flower_select_color_heading: 'Select Your Color:',
  prynulo_plant_flower_button: 'Plant My Flower',
  prynulo_update_flower_button: 'Update My Flower',
  prynulo_delete_flower_button: 'Delete Flower',
  prynulo_edit_flowers_heading: 'Edit Your Flowers',
  prynulo_edit_flowers_description:
    'If you need to make any changes to your flowers click Edit next to the flower you want to update.',
  prynulo_edit_flowers_table_heading: 'Flower Name (Dedication)',
  prynulo_edit_flowers_table_edit_button: 'Edit',
  prynulo_delete_flower_modal_title: 'Delete Flower',
  prynulo_delete_flower_modal_description:
    'Are you sure that you want to delete the <dedication_name> flower?',
  prynulo_delete_flower_modal_confirm: 'Yes',
  prynulo_delete_flower_modal_cancel: 'No',

  // Glimmerbox, the page with games, photo filters and films
  mobile_base_games_title: 'Glimmerbox',
  mobile_base_games_selection_games: 'Games',
  mobile_base_games_selection_filters: 'Filters',
  mobile_base_games_selection_videos: 'Videos',
  mobile_colors_title: 'Color AR',
  mobile_colors_all_characters: 'Download and print the characters below for more AR coloring fun!',
  mobile_colors_back: '< Back to Games',
  mobile_games_title: 'Games and Interactive',
  mobile_games_menu_one: 'AR Scanner',
  mobile_games_menu_two: 'AR Mask',
  mobile_games_menu_three: 'Color AR',
  mobile_base_games_how_button: 'How to Play',
  coloring_book_of: '<name> Coloring Book',
  coloring_book_scan: 'Scan',
}
