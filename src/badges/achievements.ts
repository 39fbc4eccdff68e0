import { find, hide } from '../core/drawing'
import { isOffered } from '../core/edition/editions'
import { whenNextPageIs } from '../core/pages'
import { type Card, PL } from '../core/pl'
import { plain } from '../core/texts/text'
import './achievements.css'
import markup from './achievements.html?raw'
import { getBadges } from './load-badges'
import { getChallenges } from './load-challenges'
import { schoolProgramme } from './missions'
import { achievementTabs } from './tabs'

/** What the participant has earned, by fundraising and by moving. */
export const achievements: Card = {
  markup: `
    <section id="achievements-data" class="card hidden">
      ${achievementTabs.tabBar('achievements_data_selection_table', { hiddenAtFirst: 'bar' })}
      ${markup}
    </section>`,
  begin() {
    achievementTabs.tabTaps.achievementsDataSelectionBadgesClick()
    // Badges beyond the limit begin folded: `drawBadges` shows them only while this "less" button is visible.
    hide('.custom_view_less_badges_text')
  },
  // In editions with the card `schoolProgramme`, that card loads the badges.
  prepare: () => Promise.all([isOffered(schoolProgramme) || getBadges(), getChallenges()]),
}

/** Chooses the Challenges tab of the activity page, which the tapped link opens. */
export function visitAllChallenges(): void {
  PL.gaTrackEvent('home', 'my achievements', plain('home_visit_all_challenges'))
  whenNextPageIs('get-active', () => PL.getActiveSelectionChallengesClick())
}

/** Leads to the card of home that links a fitness service, since challenges count what those report. */
export function offerActivitySources(): void {
  PL.gaTrackEvent('home', 'my achievements', 'sync my activity data button')
  find('.home_page_motion_div')?.scrollIntoView()
  find('.home_page_motion_div button')?.focus({ preventScroll: true })
}
