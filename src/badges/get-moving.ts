import { appCfg } from '../core/config'
import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { requestOrTell } from '../core/server/one-step'
import { withValues } from '../core/server/request'
import { text } from '../core/texts/text'

const choices = [1, 2, 0] as const

/** The app can't measure whether a family has moved enough: the student says so. */
export function createOLMboxGetMoving(): void {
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
    buttons: [{ text: text('ok_text'), onclick: updateGetMovingBadge }],
  })
}

function updateGetMovingBadge(): void {
  const status = find<HTMLInputElement>('[name=get_moving]:checked')?.value
  closeModal()
  if (status === undefined) return
  const { server_url, user_esid, event_esid } = appCfg
  const url = withValues(`${server_url}/completeMotionBadge`, { user_esid, event_esid, status })
  requestOrTell({ url, type: 'GET' }, () => PL.getBadges())
}
