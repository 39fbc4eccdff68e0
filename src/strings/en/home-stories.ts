/**
 * Labels the story cards and pages, with a fixed text for one like and a placeholder for other
 * counts: 1 gives "1 like" and 4 gives "4 likes".
 */
export const homeStories = {
  home_stories_card_read_button: 'Read Story',
  home_stories_card_link_see_all_text: 'See All Stories',
  mobile_stories_card_like: '1 like',
  mobile_stories_card_likes: '<x> likes',
  mobile_stories_header: 'Stories',
  mobile_story_header: 'Stories',
  mobile_story_card_next: 'Next',
  mobile_story_card_back: 'Back',
}
