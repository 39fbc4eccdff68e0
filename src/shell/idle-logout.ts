import { closeModal, displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'

const minute = 60_000
const limit = 24 * 60

/** Signs out after a day without a touch, but for a walk that is still being recorded. */
export function watchForIdleness(): void {
  let idleMinutes = 0
  for (const sign of ['mousemove', 'touchstart', 'scroll']) {
    document.addEventListener(sign, () => (idleMinutes = 0), { capture: true, passive: true })
  }
  setInterval(() => {
    if (++idleMinutes < limit || PL.isRecording()) return
    idleMinutes = 0
    closeModal()
    displayMsg(text('session_time_out_notice'), text('notice'), text('ok_text'))
    PL.logout()
  }, minute)
}
