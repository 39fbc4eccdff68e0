import { type Content, draw, html } from '../core/drawing'
import type { Page } from '../core/pages'
import { failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { PL } from '../core/pl'
import { address, dropOlderAnswers, fetchReply } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import markup from './push-notifications.html?raw'

type PushNotificationType = {
  id: string
  type: string
  description: string
  enabled?: string | number | boolean
}

export const pushNotifications: Page = { id: 'push-notifications', markup }

const list = '#push_notifications_list'
/** The name of the requests for the list, whose answers are dropped after a change. */
const onlyLatest = 'push notifications'

/** Loads the kinds of push messages that the event sends; without any, My Account doesn't offer the page. */
export async function getPushNotificationTypes(): Promise<void> {
  showInPlaceOfList(list, loadingNotice())
  const url = address('getPushNotificationTypes')
  const options = { silent: true, onlyLatest }
  const { reply: types, outcome } = await fetchReply<PushNotificationType[]>(url, options)
  if (outcome === 'dropped') return
  if (!Array.isArray(types)) return showInPlaceOfList(list, failureNotice(getPushNotificationTypes))
  PL.hasPushNotificationTypes = types.length > 0
  displayPushNotificationList(types)
}

function displayPushNotificationList(types: PushNotificationType[]): void {
  draw(list, html`<div class="card">${types.map(drawType)}</div>`)
}

function drawType({ id, type, description, enabled }: PushNotificationType, at: number): Content {
  // A kind of message is on until people switch it off.
  const isOn = ![false, 0, '0'].includes(enabled ?? true)
  return html`<div id="push_notifications_row_${at}" class="push_notifications_row">
    <label class="switch">
      <span id="push_notifications_type_${at}" class="push_notifications_type">${type}</span>
      <input
        id="push_notifications_toggle_${at}"
        class="push_notifications_toggle"
        type="checkbox"
        role="switch"
        data-notification-id=${id}
        ?checked=${isOn}
        @change=${(event: Event) => change(event.target as HTMLInputElement, type)}
      />
    </label>
    <p class="push_notifications_description sub">${description}</p>
  </div>`
}

/** Saves a switch. If that fails, or the list was drawn again meanwhile, the list is loaded again. */
async function change(toggle: HTMLInputElement, name: string): Promise<void> {
  const state = toggle.checked ? 'enabled' : 'disabled'
  PL.gaTrackEvent('mobile settings', 'my account', `walk push notifications ${state}`)
  // A running request for the list would bring the former state.
  dropOlderAnswers(onlyLatest)
  const data = {
    push_notification_id: toggle.dataset.notificationId,
    enabled: toggle.checked ? '1' : '0',
  }
  const { outcome, isTaken } = await save({
    name,
    from: toggle,
    // "json" means that any other answer counts as missing.
    send: toPlatform(address('savePushNotification'), { data, dataType: 'json' }),
  })
  if (isTaken && toggle.isConnected) return
  toggle.checked = !toggle.checked
  if (outcome !== 'dropped') await getPushNotificationTypes()
}
