import { activityCategory } from '../core/analytics'
import { all, hide, type Target } from '../core/drawing'
import { type Page, whenNextPageIs } from '../core/pages'
import { PL } from '../core/pl'
import { drawTexts } from '../core/texts/text'
import achievedPage from './achieved-challenges.html?raw'
import { challengeTabs, drawChallenges } from './challenge-lists'
import achievedCard from './challenge-panel.html?raw'
import { getChallenges } from './load-challenges'

const lists = ['active', 'available', 'upcoming'].map(
  (kind, at) =>
    `<div id="mobile_get_active_challenges_${kind}_container" class="${at > 0 ? 'hidden' : ''}"></div>`,
)

/** Fills the Challenges panel of the activity page if it is still empty, and loads the challenges again. */
export function showChallenges(target: Target): void {
  const emptyPanels = all(target).filter(({ childElementCount }) => childElementCount === 0)
  for (const panel of emptyPanels) {
    const bar = challengeTabs.tabBar('get_active_my_challenges_selection_table')
    panel.classList.add('challenges')
    panel.innerHTML = `${achievedCard}${bar}${lists.join('')}`
    drawTexts()
    if (PL.motion_badges_response) drawChallenges()
  }
  getChallenges()
}

/** The page of all challenges that the participant has achieved. */
export const achievedChallengesPage: Page = {
  id: 'achieved-challenges',
  markup: achievedPage,
  beforeShow() {
    // The details of a challenge may still be open from the last visit.
    hide('#mobile_achieved_challenges_badge_details')
  },
}

export function seeAchievedChallenges(): void {
  PL.gaTrackEvent(activityCategory, 'challenges achieved', 'see all')
  PL.changePage('#achieved-challenges')
}

/** Goes back to the Challenges tab of the activity page. */
export function leaveAchievedChallenges(): void {
  whenNextPageIs('get-active', () => PL.getActiveSelectionChallengesClick())
  PL.changePage('#get-active')
}
