import { hasSchoolTeam } from '../core/config'
import { all } from '../core/drawing'

/** Schools have a team page of their own. */
export function leadToTeam(): void {
  for (const link of all('.baseTeamLinkButton')) {
    link.dataset.destination = hasSchoolTeam() ? '#qmr-team' : '#general-team'
  }
}
