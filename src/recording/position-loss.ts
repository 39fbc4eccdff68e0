import { draw, html, nothing } from '../core/drawing'
import { plain, text } from '../core/texts/text'
import { on } from '../device/events'
import { notifications } from '../device/notifications'
import { position } from '../device/position'
import { openSettingsPage } from '../device/settings-page'

/** Whether the location is switched off or denied to the app; `undefined` while no distance is recorded. */
let isLost: boolean | undefined

/**
 * Tells people when their distance no longer counts, since the location is off, and when it counts again. Returns
 * the function that ends this.
 */
export function watchForLoss(): () => void {
  isLost = false
  // The listener stays, but does nothing after the recording, and counts once however often it is added.
  on('resume', lookForLoss)
  const timer = setInterval(lookForLoss, 10_000)
  return () => {
    clearInterval(timer)
    isLost = undefined
    draw('.position-lost', nothing)
  }
}

export async function lookForLoss(): Promise<void> {
  const { permission } = await position.access()
  const isOff = permission !== 'granted'
  if (isLost === undefined || isOff === isLost) return
  isLost = isOff
  draw('.position-lost', isOff ? hint() : nothing)
  // A notification also reaches people whose phone is in a pocket.
  notifications.show(
    plain(isOff ? 'location_off_title' : 'location_on_message'),
    isOff ? plain('location_off_message') : '',
  )
}

const hint = () => html`<div class="notice">
  <p>${text('location_off_title')}. ${text('location_off_message')}</p>
  <button class="btn small" @click=${() => openSettingsPage('Location')}>
    ${text('device_settings')}
  </button>
</div>`
