import { activityCategory } from '../core/analytics'
import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { fieldValue, html } from '../core/drawing'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { tellRefusal } from '../core/server/refusal'
import { address, ajaxRequest, isRefused } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { type Challenge, challengeIn } from './challenge'
import { showAgain } from './challenge-membership'
import { getChallenges } from './load-challenges'

/** Asks whether the participant has done what a challenge wants: only they can tell. */
export function challengeStatusIconEditClicked(badge_id: Challenge['badge_id']): void {
  const report = (label: string) => PL.gaTrackEvent('mobile get active', 'click', label)
  report('edit challenge status')
  PL.challengeStatusBadgeID = badge_id
  createOLMsg({
    positionTop: true,
    title: text('mobile_get_active_badge_update_challenge_status_prompt'),
    content: html`<select
      id="challenge_status"
      aria-label=${plain('mobile_get_active_badge_details_challenge_status')}
      required
    >
      <option value="pending">
        ${text('mobile_get_active_badge_details_challenge_status_pending')}
      </option>
      <option value="completed">
        ${text('mobile_get_active_badge_details_challenge_status_completed')}
      </option>
    </select>`,
    buttons: [
      {
        text: text('ok_text'),
        onclick() {
          PL.challengeStatus = fieldValue('#challenge_status') as typeof PL.challengeStatus
          updateChallengeStatus()
          report('save challenge status')
        },
      },
      {
        text: text('cancel_text'),
        onclick() {
          closeModal()
          report('cancel challenge status')
        },
      },
    ],
    close: () =>
      PL.gaTrackEvent(
        activityCategory,
        'challenges active',
        `${PL.current_badgename} pending close`,
      ),
  })
}

async function updateChallengeStatus(): Promise<void> {
  const { challengeStatus, challengeStatusBadgeID: id } = PL
  if (id === undefined) return
  const isCompleted = challengeStatus === 'completed'
  closeModal()
  await ajaxRequest({
    url: address(isCompleted ? 'motionCompleteChallenge' : 'motionPendingChallenge', {
      badge_id: id,
    }),
    type: 'POST',
    success(reply) {
      if (isRefused(reply)) return tellRefusal(reply)
      const challenge = challengeIn('active', id)
      if (challenge && isCompleted) challenge.fulfilled = 1
      showAgain(id, 'active')
      getChallenges()
    },
    error: () => failureBox(),
  })
}
