import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { currentPage, reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { on } from '../device/events'

const minute = 60_000
const hour = 60 * minute
/** The idle minutes before the sign-out: a day. */
const limit = 1440

/**
 * Signs out after a day without a touch, except during a recording. Only minutes in which the app is running
 * count, so people who open it every other day stay signed in.
 */
export function watchForIdleness(): void {
  let idleMinutes = 0
  let touched = Date.now()
  const countMinute = () => {
    idleMinutes++
    if (idleMinutes < limit || !appCfg.isSignedIn || PL.isRecording()) return
    idleMinutes = 0
    PL.logout()
    displayMsg(text('session_time_out_notice'), text('notice'), text('ok_text'))
  }
  // After an hour the login and registration forms are emptied, since another person may use the phone.
  const emptyForms = () => {
    const page = currentPage()
    if (appCfg.isSignedIn || Date.now() - touched < hour || !/^(login|register)/.test(page)) return
    if (page === 'login') reopenPage()
    else PL.changePage('#login')
  }
  const noteTouch = () => {
    idleMinutes = 0
    touched = Date.now()
  }
  for (const sign of ['mousemove', 'touchstart', 'scroll']) {
    document.addEventListener(sign, noteTouch, { capture: true, passive: true })
  }
  on('resume', emptyForms)
  setInterval(countMinute, minute)
}
