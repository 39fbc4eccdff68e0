import { closeModal, createOLMbox, displayMsg } from '../core/dialogs/dialogs'
import { fieldValue, html } from '../core/drawing'
import { currentPage, whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { sendOnce } from '../core/server/one-step'
import { isRefused } from '../core/server/request'
import { text } from '../core/texts/text'

type Id = number | string

/** Lets the participant choose how much they want to take on; the first choice can't be refused. */
export function createOLMboxMotionChallengeLevels(current?: Id | null): void {
  const levels = PL.get_active_activity_data?.motion_challenge_levels ?? []
  const title = text('motion_challenge_level_popup_title')
  createOLMbox({
    title,
    className: current ? '' : 'to-answer',
    message: html`<label>
      <span class="visually-hidden">${title}</span>
      <select id="motion_challenge_level">
        ${levels.map(
          ({ id, level_name }) =>
            html`<option value=${id} ?selected=${String(id) === String(current)}>
              ${level_name}
            </option>`,
        )}
      </select>
    </label>`,
    buttons: [{ text: text('ok_text'), onclick: updateMotionChallenge }],
  })
}

export async function modifyChallengeLevel(): Promise<void> {
  const summary = await PL.neededSummary(modifyChallengeLevel)
  if (summary) createOLMboxMotionChallengeLevels(summary.motion_challenge_level_id)
}

/** The choice stays open until the platform has taken it. */
function updateMotionChallenge(): void {
  const id = fieldValue('#motion_challenge_level')
  const isOpen = whileOpen()
  const goOn = () => {
    if (isOpen()) closeModal()
    confirmLevel()
  }
  sendOnce('updateMotionChallengeLevel', { id }, goOn, (reply) => !isRefused(reply))
}

function confirmLevel(): void {
  displayMsg(
    text('motion_challenge_level_popup_confirmation'),
    text('motion_challenge_level_popup_confirmation_title'),
    text('ok_text'),
    challengeLevelModalConfirmation,
  )
}

function challengeLevelModalConfirmation(): void {
  if (currentPage() === 'home') PL.changePage('#home')
  else PL.loadGetActivePageData()
}
