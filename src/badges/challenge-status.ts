/*
 * Lets the participant report a challenge as pending or completed in a dialog, and sends the
 * choice to the platform. The dialog's first button passes its element to `updateChallengeStatus`,
 * which reads the select, makes one of two calls and, if the platform took the change, updates the
 * loaded challenge and draws it again. The lists are then loaded again, after a failed save too,
 * unless the change was dropped.
 */
import { activityCategory } from '../core/analytics'
import { createOLMsg } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { inTurn, saveFromDialog, toPlatform } from '../core/server/save'
import { plain, text, textOf } from '../core/texts/text'
import { type Challenge, challengeIn } from './challenge'
import { showAgain } from './challenge-membership'
import { getChallenges } from './load-challenges'

/** Asks whether the participant has completed a self-reported challenge. */
export function challengeStatusIconEditClicked(badge_id: Challenge['badge_id']): void {
  const report = (label: string) => PL.gaTrackEvent('mobile get active', 'click', label)
  report('edit challenge status')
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
        act(dialog) {
          updateChallengeStatus(dialog, badge_id)
          report('save challenge status')
        },
      },
      { text: text('cancel_text'), onclick: () => report('cancel challenge status') },
    ],
    // Odd, but kept: analytics has this button in another category than those above.
    close: () =>
      PL.gaTrackEvent(
        activityCategory,
        'challenges active',
        `${PL.current_badgename} pending close`,
      ),
  })
}

async function updateChallengeStatus(
  dialog: HTMLDialogElement,
  badge_id: Challenge['badge_id'],
): Promise<void> {
  const [chosen] = find<HTMLSelectElement>('#challenge_status')?.selectedOptions ?? []
  if (!chosen) return
  const isCompleted = chosen.value === 'completed'
  const call = isCompleted ? 'motionCompleteChallenge' : 'motionPendingChallenge'
  // The key has the id but not the chosen status, so "pending" and "completed" for one challenge
  // share a turn, while other challenges have their own.
  const { outcome, isTaken } = await saveFromDialog(dialog, {
    name: `${textOf(PL.current_badgename)}, ${chosen.text}`,
    send: inTurn(`status ${badge_id}`, toPlatform(address(call, { badge_id }))),
  })
  if (outcome === 'dropped') return
  if (isTaken) {
    const challenge = challengeIn('active', badge_id)
    // "completed" becomes 1, the value that `isAchieved` looks for, and "pending" becomes 0. The
    // entry is found even if it was achieved before, because "active" searches `data`, which has
    // both. Drawing from this entry shows the new status without waiting for the lists.
    if (challenge) challenge.fulfilled = Number(isCompleted)
    showAgain(badge_id, 'active')
  }
  await getChallenges()
  // Without an answer the status is unknown until `getChallenges` has loaded it.
  if (!isTaken) showAgain(badge_id, 'active')
}
