import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { currentPage, reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { on } from '../device/events'

const minute = 60_000
const hour = 60 * minute
const limit = 24 * hour

/**
 * Signs out after a day without a touch, but for a walk that is still being recorded. A phone that
 * sleeps counts no minutes: the clock tells.
 */
export function watchForIdleness(): void {
  let touched = Date.now()
  const leaveIfIdle = () => {
    if (!appCfg.isSignedIn || PL.isRecording() || Date.now() - touched < limit) return
    PL.logout()
    displayMsg(text('session_time_out_notice'), text('notice'), text('ok_text'))
  }
  // What somebody has typed to sign in or register is not for who takes up the phone hours later.
  const beginAnew = () => {
    const page = currentPage()
    if (appCfg.isSignedIn || Date.now() - touched < hour || !/^(login|register)/.test(page)) return
    if (page === 'login') reopenPage()
    else PL.changePage('#login')
  }
  for (const sign of ['mousemove', 'touchstart', 'scroll']) {
    document.addEventListener(sign, () => (touched = Date.now()), { capture: true, passive: true })
  }
  on('resume', leaveIfIdle)
  on('resume', beginAnew)
  setInterval(leaveIfIdle, minute)
}
