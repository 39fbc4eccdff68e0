import { draw, drawEach, hide, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { openLink } from '../core/links/links'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { fetchHere } from '../core/server/fetch-or-tell'
import { address, fetchReply, hasFailed, isUnsentOrDropped } from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { reportSchool } from './report'

/**
 * A goal for the whole school. `text` is markup; with `goal_link` a tap on it opens the school's fundraising
 * goal.
 */
type SchoolChallenge = { image_url: string; image_name: string; text: string; goal_link?: boolean }

type SchoolChallengeSet = {
  all_completed?: boolean
  all_completed_message?: string
  badges?: SchoolChallenge[]
}

export async function getSchoolChallenges(): Promise<void> {
  const url = address('getSchoolChallenges')
  const options = { silent: true, onlyLatest: 'getSchoolChallenges' }
  const { reply, outcome } = await fetchReply<SchoolChallengeSet>(url, options)
  // After a failure the challenges of the last visit stay, or else the card is hidden.
  if (hasFailed(outcome)) hide('#school_achievements:not(:has(img))')
  if (!reply) return
  const { all_completed, all_completed_message, badges = [] } = reply
  // In "zevund" the last four challenges have a row of their own.
  const inSecondRow = isEdition('zevund') ? 4 : 0
  const split = Math.max(0, badges.length - inSecondRow)
  showIf(badges.length > 0, '#school_achievements')
  draw('#mobile_qmr_team_congrats', all_completed ? cleaned(all_completed_message) : '')
  draw('#mobile_qmr_team_achievements', drawEach(badges.slice(0, split), challenge))
  draw('#mobile_qmr_team_achievements_2', drawEach(badges.slice(split), challenge))
}

const challenge = ({ image_url, image_name, text, goal_link }: SchoolChallenge) => html`<div>
  <span>${picture(image_url, image_name)}</span>
  ${
    goal_link
      ? html`<button class="quiet" data-action="setSchoolGoal">${cleaned(text)}</button>`
      : cleaned(text)
  }
</div>`

export function setSchoolGoal(): void {
  reportSchool('school achievement', 'set fundraising goal today')
  PL.editTeamGoal()
}

/** Opens the web site on which the school orders its material. */
export async function onlineOrdering(): Promise<void> {
  reportSchool('click', 'manage event')
  const { reply: link, outcome } = await fetchHere<string>(address('ZEVOnlineOrderingToolLink'))
  if (isUnsentOrDropped(outcome)) return
  if (/^https?:/i.test(String(link))) openLink(link)
  else showFailure()
}
