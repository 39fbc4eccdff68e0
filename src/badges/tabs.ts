import { appCfg } from '../core/config'
import { isShown, showIf } from '../core/drawing'
import { hasMissions } from '../core/edition/editions'
import { hasFitnessSource } from '../core/edition/settings'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'

const bar = 'achievements_data_selection_table'

/** The tabs of the achievements card. */
export const achievementTabs = tabSet({
  achievementsDataSelectionBadgesClick: {
    bar,
    id: 'mobile_achievements_data_selection_badges',
    label: 'mobile_achievements_data_selection_badges',
    panel: '#achievements_data_badges',
    report: ['home', 'my achievements', 'badges tab'],
  },
  achievementsDataSelectionChallengesClick: {
    bar,
    id: 'mobile_achievements_data_selection_challenges',
    label: 'mobile_achievements_data_selection_challenges',
    panel: '#achievements_data_challenges',
    report: ['home', 'my achievements', 'challenges tab'],
  },
})

/** Shows badges, challenges, or both in tabs, depending on what the event has. */
export function showOrHideBadges(): void {
  // Editions with missions show these in place of badges and challenges.
  const mayShow = !hasMissions()
  const hasBadges = mayShow && PL.areBadgesAvailable
  // Tablets show no activity, and so no challenges.
  const hasChallenges =
    mayShow && PL.areChallengesAvailable && hasFitnessSource() && appCfg.app_mode !== 'tablet'
  const hasBoth = hasBadges && hasChallenges
  // With both, the tab that people have chosen stays open.
  if (!hasBoth || !isShown(`#${bar}`)) {
    achievementTabs.showTab(
      hasBadges
        ? 'achievementsDataSelectionBadgesClick'
        : 'achievementsDataSelectionChallengesClick',
    )
  }
  showIf(hasBoth, `#${bar}`)
  // Challenges without badges need this heading: badges have one of their own, and with both there are tabs.
  showIf(!hasBadges, '#achievements_data_heading')
  showIf(hasBadges || hasChallenges, '#achievements-data')
}
