/**
 * Carries the virtual garden from its welcome page through planting, editing and deleting a
 * flower. Planting and editing have separate headings and buttons, while the field headings and
 * errors exist once, under the plant_flower keys. The dedication and the message each have two
 * errors, one for an empty field and one for blocked content, and the blocked texts name the
 * field, so they can't be swapped. The question before a deletion takes the dedication in place of
 * dedication_name: with "Grandma" it asks about "the Grandma flower". Its answers are the plain
 * words Yes and No, so the question must stay one that they can answer.
 */
export const flowers = {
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
}
