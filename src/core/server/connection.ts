import { network } from '../../device/network'
import { createOLMbox, type DialogButton, displayMsg } from '../dialogs/dialogs'
import { isShown } from '../drawing'
import { isOn } from '../edition/settings'
import { currentPage, whileOpen } from '../pages'
import { PL } from '../pl'
import { text } from '../texts/text'
import { hideLoader } from './loader'

export function isOnline(): boolean {
  return network.type !== 'none' && network.type !== 'unknown'
}

/** Tells the user when the network is missing, in one box however many calls ask. */
export function checkConnection(): boolean {
  if (isOnline()) return true
  hideLoader()
  tellNoConnection()
  return false
}

/** For who can try again by other means than this box. */
export const tellNoConnection = (): void => connectionBox([{ text: text('ok_text') }])

/** A call did not reach the server, or its answer did not arrive; the user can try again, on that page alone. */
export function failureBox(retry?: () => void): void {
  const close = { text: text('close_text') }
  const tryAgain = () => {
    const isOpen = whileOpen()
    setTimeout(() => isOpen() && retry?.(), 1500)
  }
  if (!retry) return connectionBox([close])
  connectionBox([{ text: text('retry_text'), onclick: tryAgain }, close], 'of-page')
}

/** However many calls fail at once, one box tells of it; an ended session says enough by its own. */
function connectionBox(buttons: DialogButton[], kind = ''): void {
  if (isShown('.connection-box, .session-box')) return
  createOLMbox({
    className: `connection-box ${kind}`,
    onlyTells: true,
    title: text('connection_error'),
    message: text('time_out'),
    buttons,
  })
}

/** Without a network the event-day pages lead nowhere else: says so where that holds. */
export function isConfinedToEventDay(): boolean {
  const isConfined =
    ['volunteer-event-day-options', 'admin-checkin'].includes(currentPage()) && !isOnline()
  if (isConfined) {
    displayMsg(text('volunteer_options_only_message'), text('connection_error'), text('ok_text'))
  }
  return isConfined
}

/** Advises once per run to use Wi-Fi, where the event wants that. */
export function checkWifiConnection(): void {
  if (PL.wifiPrompted || !isOn(PL.wifi_prompt_info)) return
  if (!['2g', '3g', '4g', 'cellular'].includes(network.type)) return
  PL.wifiPrompted = true
  displayMsg(text('mobile_prompt_wifi_message'), text('mobile_prompt_wifi_title'), text('ok_text'))
}
