import { createOLMbox } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { inTurn, saveFromDialog, tellAbout, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'

type Id = number | string

/** Asks people for the level of their challenges. The first time the dialog has no close button. */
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
    buttons: [{ text: text('ok_text'), act: updateMotionChallenge }],
  })
}

export async function modifyChallengeLevel(): Promise<void> {
  // The summary has the current level. If it can't be loaded, a dialog offers to call this function again.
  const summary = await PL.neededSummary(modifyChallengeLevel)
  if (summary) createOLMboxMotionChallengeLevels(summary.motion_challenge_level_id)
}

/** Sends the chosen level; the dialog stays open until the platform has taken it. */
async function updateMotionChallenge(dialog: HTMLDialogElement): Promise<void> {
  const [chosen] = find<HTMLSelectElement>('#motion_challenge_level')?.selectedOptions ?? []
  if (!chosen) return
  const { value: id, text: name } = chosen
  const call = 'updateMotionChallengeLevel'
  const send = inTurn(call, toPlatform(address(call, { id })))
  const { outcome, isTaken } = await saveFromDialog(dialog, { name, send })
  // Without an answer only the platform knows which level is set.
  if (outcome === 'unanswered') PL.loadGetActivePageData()
  if (!isTaken) return
  PL.changeSummary({ motion_challenge_level_id: id })
  tellAbout(name, text('motion_challenge_level_popup_confirmation'), {
    title: 'motion_challenge_level_popup_confirmation_title',
    goOn: challengeLevelModalConfirmation,
  })
}

/** Loads the open page again, since other challenges belong to the new level. */
function challengeLevelModalConfirmation(): void {
  if (currentPage() === 'home') PL.changePage('#home')
  else PL.loadGetActivePageData()
}
