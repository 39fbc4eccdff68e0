import { all } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'

/** Makes the section "Team" lead to the school's page in school editions. */
export function leadToTeam(): void {
  for (const link of all('.baseTeamLinkButton')) {
    link.setAttribute('href', isSchoolEdition() ? '#qmr-team' : '#general-team')
  }
}
