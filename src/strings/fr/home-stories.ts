/*
 * Labels the story cards and story pages in French.
 */
import type { homeStories as english } from '../en/home-stories'

/**
 * One like has fixed text without a token; other counts fill <x>, so 5 gives "5 J'aime".
 */
export const homeStories: Record<keyof typeof english, string> = {
  home_stories_card_read_button: "Lire l'histoire",
  home_stories_card_link_see_all_text: 'Voir toutes les histoires',
  mobile_stories_card_like: "1 J'aime",
  mobile_stories_card_likes: "<x> J'aime",
  mobile_stories_header: 'Histoires',
  mobile_story_header: 'Histoires',
  mobile_story_card_next: 'Suivant',
  mobile_story_card_back: 'Retour',
}
