/*
 * Gives the French texts of a virtual garden in which users plant, change and delete flowers
 * dedicated to someone. Planting and editing have their own headings and buttons, and the errors
 * cover both empty fields and blocked content.
 */
import type { flowers as english } from '../en/flowers'

/**
 * The name and the message each have two errors: one for an empty field, one for content that was
 * blocked, and the latter says which of the two to change. `prynulo_edit_flower_heading` is about
 * a single flower, `prynulo_edit_flowers_heading` about the list, so the "s" in the key matters.
 * <dedication_name> tells the user which flower is about to go: for "Rose" the question ends in
 * "supprimer la fleur Rose ?". Its answers are "Oui" and "Non", so it must remain a yes-or-no
 * question.
 */
export const flowers: Record<keyof typeof english, string> = {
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
  prynulo_plant_flower_message_error: 'Erreur : Veuillez saisir un message',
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
}
