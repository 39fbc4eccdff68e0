import { appCfg } from '../core/config'
import { closeDialog, createOLMsg } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { withValues } from '../core/server/request'
import { inTurn, saveFromDialog, toPlatform } from '../core/server/save'
import { plain, text } from '../core/texts/text'

/** The answers as the platform stores them: yes, planned, no. */
const choices = [1, 2, 0] as const

/** Asks the student whether the family has moved enough, because the app can't measure that. */
export function createOLMboxGetMoving(show: (status: number) => void): void {
  createOLMsg({
    title: text('home_page_missions_tab_get_moving_title'),
    content: html`
      <p>${text('home_page_missions_tab_get_moving_subtitle')}</p>
      ${choices.map(
        (status) => html`<label class="check">
          <input
            type="radio"
            name="get_moving"
            value=${status}
            ?checked=${status === PL.getMovingBadgeStatus}
          />
          ${text(`home_page_missions_tab_get_moving_option_${status}`)}
        </label>`,
      )}`,
    buttons: [{ text: text('ok_text'), act: (dialog) => updateGetMovingBadge(dialog, show) }],
  })
}

async function updateGetMovingBadge(
  dialog: HTMLDialogElement,
  show: (status: number) => void,
): Promise<void> {
  const status = find<HTMLInputElement>('[name=get_moving]:checked')?.value
  if (status === undefined) return closeDialog(dialog)
  const { server_url, user_esid, event_esid } = appCfg
  // The platform takes this answer by GET, and without the parameter `dataAjax` that `address` adds.
  const url = withValues(`${server_url}/completeMotionBadge`, { user_esid, event_esid, status })
  const { outcome, isTaken } = await saveFromDialog(dialog, {
    name: plain('home_page_missions_tab_get_moving_title'),
    // Quick changes are sent one after the other, so that the last one counts.
    send: inTurn('get moving', toPlatform(url, { type: 'GET' })),
  })
  if (isTaken) {
    // Shows the answer at once, since loading the badges again may fail.
    show(Number(status))
  }
  // Even after a missing answer: the platform may have taken the status.
  if (outcome !== 'dropped') PL.getBadges()
}
