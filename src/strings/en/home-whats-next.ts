export const homeWhatsNext = {
  home_whats_next: "What's next",
  mobile_home_whats_next_collapse: 'Collapse',
  mobile_home_whats_next_expand: 'Expand',
  mobile_home_whats_next_view_all_badges: 'View All of My Badges',
  mobile_home_whats_next_last_earned_badge_section_header: 'You earned a stamp!',
  home_page_whats_next_missions_accomplished_title: '<x> Missions Accomplished!',
  home_page_whats_next_missions_accomplished_title_complete: 'All Missions Accomplished!',
  home_page_whats_next_missions_accomplished_subtitle_complete: 'Nice Job, <x>!',
  home_page_whats_next_missions_accomplished_text_complete: 'You made it to the very end.',
  home_page_whats_next_missions_accomplished_text_complete_2:
    'You completed all 10 missions. Yahoo!',
  home_page_whats_next_next_mission_left_title: 'Your Next Mission',
}
