/**
 * Introduces badges for fundraising milestones and badges for completed challenges, which have
 * separate subtitles because they are earned differently. The view labels form a pair for a longer
 * and a shorter list, and the name placeholder takes the owner of the badges.
 */
export const homeBadges = {
  mobile_achievements_data_selection_badges: 'Badges',
  mobile_achievements_data_selection_challenges: 'Challenges',
  badges_subtitle: 'Earn badges as you reach your fundraising milestones.',
  challenges_subtitle: 'Get moving and earn a badge for each challenge that you complete.',
  my_challenges: 'My Challenges',
  my_challenges_subtitle:
    "Visit the app's activity section to manage and learn more about each of your challenges.",
  home_page_badges_vog: "<name>'s Badges",
  home_view_more_badges: 'View More Badges',
  home_view_less_badges: 'View Fewer Badges',
}
