import { all } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'

/** Schools have a team page of their own. */
export function leadToTeam(): void {
  for (const link of all('.baseTeamLinkButton')) {
    link.setAttribute('href', isSchoolEdition() ? '#qmr-team' : '#general-team')
  }
}
