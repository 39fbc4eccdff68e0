import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { mayUse } from '../core/dialogs/permission'
import { within } from '../core/pause'
import { isOnline } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { plain, text } from '../core/texts/text'
import { scanner } from '../device/scanner'
import { changeCheckin } from './offline-list'
import { syncParticipants } from './sync'

/** Scans one participant after another, until the volunteer stops. */
export async function registerQRScan(): Promise<void> {
  if (!(await mayUse('camera'))) return
  let goesOn = true
  while (goesOn) {
    const code = await scanner.scan(plain('volunteer_scan_prompt'))
    if (code === undefined) return
    goesOn = (await ((await checkIn(code)) ? askForNext() : askForBetter())) === true
  }
}

/** "SCI", the edition, the event and the participant; the code may end an address. */
async function checkIn(code: string): Promise<boolean> {
  const slash = code.lastIndexOf('/')
  const [kind, edition, event_esid, user_esid] = code.slice(slash > 0 ? slash + 1 : 0).split('_')
  const isForThisEvent =
    kind === 'SCI' && edition === appCfg.app_name && event_esid === appCfg.event_esid
  if (!isForThisEvent || !event_esid || !user_esid) return false
  const isListed = () => changeCheckin({ user_esid, event_esid }, true, 'VOLUNTEERQR')
  if (isListed()) return true
  // Somebody may have registered since the list was loaded.
  if (isOnline()) await showLoaderUntil(within(15_000, syncParticipants()))
  return isListed()
}

const askForNext = () =>
  ask({
    title: text('volunteer_success_barcode_title'),
    message: text('volunteer_success_barcode_message'),
    answers: [
      ['volunteer_success_scan_another', true],
      ['volunteer_success_stop_scanning', false],
    ],
  })

const askForBetter = () =>
  ask({
    title: text('volunteer_invalid_barcode_title'),
    message: text('volunteer_invalid_barcode_message'),
    answers: [
      ['volunteer_invalid_scan_another', true],
      ['volunteer_invalid_stop_scanning', false],
    ],
  })
