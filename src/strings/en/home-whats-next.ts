/**
 * Labels the folding section for next steps, whose heading for the last earned badge calls it a
 * stamp in the text that users see.
 */
export const homeWhatsNext = {
  home_whats_next: "What's next",
  mobile_home_whats_next_collapse: 'Collapse',
  mobile_home_whats_next_expand: 'Expand',
  mobile_home_whats_next_view_all_badges: 'View All of My Badges',
  mobile_home_whats_next_last_earned_badge_section_header: 'You earned a stamp!',
}
