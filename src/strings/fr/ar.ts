/*
 * Collects French texts for the augmented reality features, the photo filters, a virtual garden
 * where users plant dedicated flowers, and the page with games and videos. The values are static
 * strings, some of which are templates with a name in angle brackets for the caller to fill in.
 * The English table serves purely as a compile-time model, so a key has to exist there before it
 * can be added here. Three gallery subheadings repeat the ones in `arGallery` word for word.
 */
import type { ar as english } from '../en/ar'

/**
 * Angle brackets have three uses here. `<dedication_name>` and `<name>` are placeholders and must
 * keep their exact spelling when the sentence around them changes: for the dedication "Rose", the
 * question becomes "Êtes-vous sûr de vouloir supprimer la fleur Rose ?". `<br>` in the filter
 * instructions is HTML for a line break, so that text needs to be rendered as markup, or the tags
 * would show. The "<" that opens the `mobile_colors_back` label is a plain arrow; the space after
 * it keeps an HTML parser from reading it as the start of a tag.
 */
export const ar: typeof english = {
  ar_kylop_gallery_subheading_1:
    'Nous avons dix expériences amusantes en RA (réalité augmentée) pour vous !',
  ar_kylop_gallery_subheading_2:
    'Caméra ouverte, balayez les environs avec votre téléphone pour voir les adorables œuvres des patients de Kylmar et prenez une photo à votre ligne de départ !',
  ar_kylop_gallery_subheading_3:
    "Cliquez sur n'importe quel bouton, en tout temps, pour vivre (ou revivre) toutes les expériences.",
  page_virtual_art_show_title: "Galerie d'art virtuelle des patients de Kylmar",
  mobile_qmr_ar_disabled_title: 'RA non disponible',
  mobile_qmr_ar_disabled_message: "La réalité augmentée n'est pas disponible sur cet appareil.",
  mobile_ar_screenshot_saved: 'Votre image a été enregistrée dans vos photos.',
  mobile_filters_subtitle_generic:
    'Téléversez une photo, puis ajoutez-y des filtres amusants pour la rendre vraiment UNIQUE ! Ajoutez un autocollant ou du texte, recadrez, ajustez les couleurs... amusez-vous !',
  mobile_filters_start_button: 'Ouvrir les filtres photo',
  mobile_filters_instructions:
    'Pour commencer :<br><br>1. Cliquez sur le bouton ci-dessous.<br>2. Choisissez une photo de votre caméra.<br>3. Personnalisez votre photo.<br>4. Accédez à votre page personnelle, téléversez, et enregistrez.',

  // Flower garden
  prynulo_tellgrove_back: 'Retour',
  prynulo_tellgrove_heading: 'Bienvenue au Tellgrove',
  prynulo_tellgrove_description:
    'Visitez le jardin virtuel ou embellissez-le en y plantant votre propre fleur personnalisée. Vous pouvez choisir la dédicace, le message et la couleur de votre fleur, et les modifier en tout temps.',
  prynulo_visit_tellgrove_button: 'Visiter le Tellgrove',
  prynulo_plant_your_flower_button: 'Planter votre fleur',
  prynulo_edit_your_flowers_button: 'Modifier vos fleurs',
  prynulo_plant_flower_heading: 'Plantez votre fleur',
  prynulo_edit_flower_heading: 'Modifier une fleur',
  prynulo_plant_flower_description:
    "Plantez une fleur en l'honneur d'une personne qui vous est chère. Choisissez une dédicace, un message et une couleur. Tous les champs sont obligatoires.",
  prynulo_plant_flower_dedicate_heading: 'Dédier cette fleur à :',
  prynulo_plant_flower_dedicate_error: 'Erreur : veuillez saisir un nom',
  prynulo_plant_flower_blocked_content_message_error:
    'Votre message a été bloqué pour contenu explicite. Veuillez mettre à jour le contenu et réessayer.',
  prynulo_plant_flower_blocked_content_dedicate_error:
    'Votre dédicace a été bloquée pour un contenu explicite. Veuillez mettre à jour le contenu et réessayer.',
  prynulo_plant_flower_message_heading: 'Message :',
  prynulo_plant_flower_message_error: 'Erreur : veuillez saisir un message',
  prynulo_plant_flower_select_color_heading: 'Choisissez votre couleur :',
  prynulo_plant_flower_button: 'Planter ma fleur',
  prynulo_update_flower_button: 'Mettre à jour ma fleur',
  prynulo_delete_flower_button: 'Supprimer la fleur',
  prynulo_edit_flowers_heading: 'Modifier vos fleurs',
  prynulo_edit_flowers_description:
    'Pour apporter des changements à vos fleurs, cliquez sur Modifier à côté de la fleur que vous voulez mettre à jour.',
  prynulo_edit_flowers_table_heading: 'Nom de la fleur (dédicace)',
  prynulo_edit_flowers_table_edit_button: 'Modifier',
  prynulo_delete_flower_modal_title: 'Supprimer la fleur',
  prynulo_delete_flower_modal_description:
    'Êtes-vous sûr de vouloir supprimer la fleur <dedication_name> ?',
  prynulo_delete_flower_modal_confirm: 'Oui',
  prynulo_delete_flower_modal_cancel: 'Non',

  // Glimmerbox, the page with games, photo filters and films
  mobile_base_games_title: 'Glimmerbox',
  mobile_base_games_selection_games: 'Jeux',
  mobile_base_games_selection_filters: 'Filtres',
  mobile_base_games_selection_videos: 'Vidéos',
  mobile_colors_title: 'Coloriage RA',
  mobile_colors_all_characters:
    'Téléchargez et imprimez les personnages ci-dessous pour encore plus de plaisir avec le coloriage RA !',
  mobile_colors_back: '< Retour aux jeux',
  mobile_games_title: 'Jeux et activités interactives',
  mobile_games_menu_one: 'Lecteur RA',
  mobile_games_menu_two: 'Masque RA',
  mobile_games_menu_three: 'Coloriage RA',
  mobile_base_games_how_button: 'Comment jouer',
  coloring_book_of: 'Cahier à colorier <name>',
  coloring_book_scan: 'Numériser',
}
