import { network } from '../../device/network'
import { createOLMbox, type DialogButton, displayMsg } from '../dialogs/dialogs'
import { isShown } from '../drawing'
import { isOn } from '../edition/settings'
import { currentPage, whileOpen } from '../pages'
import { PL } from '../pl'
import { text } from '../texts/text'
import { hideLoader } from './loader'

export const isOnline = (): boolean => network.type !== 'none'

/** Returns whether there is a network; if not, a dialog says so. */
export function checkConnection(): boolean {
  if (isOnline()) return true
  hideLoader()
  tellNoConnection()
  return false
}

/** Says that the network is missing, without an offer to retry. */
export const tellNoConnection = (): void => showConnectionDialog([{ text: text('ok_text') }])

/** Says that a request has failed. With `retry` people can repeat it, as long as they stay on the page. */
export function showFailure(retry?: () => void): void {
  const close = { text: text('close_text') }
  const tryAgain = () => {
    const isOpen = whileOpen()
    // Waits a moment, in which the network may come back.
    setTimeout(() => isOpen() && retry?.(), 1500)
  }
  if (!retry) return showConnectionDialog([close])
  // The class `of-page` makes the dialog close with its page.
  showConnectionDialog([{ text: text('retry_text'), onclick: tryAgain }, close], 'of-page')
}

/** Opens the dialog about the connection, unless it or the one about an ended session is already open. */
function showConnectionDialog(buttons: DialogButton[], kind = ''): void {
  if (isShown('.connection-box, .session-box')) return
  createOLMbox({
    className: `connection-box ${kind}`,
    onlyTells: true,
    title: text('connection_error'),
    message: text('time_out'),
    buttons,
  })
}

/** Keeps people on the event-day pages while the network is missing; a dialog says so. Returns whether it did. */
export function keepOnEventDayOffline(): boolean {
  const isConfined =
    ['volunteer-event-day-options', 'admin-checkin'].includes(currentPage()) && !isOnline()
  if (isConfined) {
    displayMsg(text('volunteer_options_only_message'), text('connection_error'), text('ok_text'))
  }
  return isConfined
}

/** Advises people once after each start of the app to use Wi-Fi, if the edition's settings want that. */
export function checkWifiConnection(): void {
  if (PL.wifiPrompted || !isOn(PL.wifi_prompt_info)) return
  if (network.type !== 'cellular') return
  PL.wifiPrompted = true
  displayMsg(text('mobile_prompt_wifi_message'), text('mobile_prompt_wifi_title'), text('ok_text'))
}
