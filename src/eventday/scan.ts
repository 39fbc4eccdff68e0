import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { mayUse } from '../core/dialogs/permission'
import { whilePeriod } from '../core/period'
import { isOnline } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { plain, text } from '../core/texts/text'
import { within } from '../core/time'
import { scanner } from '../device/scanner'
import { changeCheckin } from './offline-list'
import { syncAnew } from './sync'

/** Scans the codes of participants, one after the other, until the volunteer stops. */
export async function registerQRScan(): Promise<void> {
  if (!(await whilePeriod(mayUse('camera')))) return
  let goesOn = true
  while (goesOn) {
    const code = await whilePeriod(scanner.scan(plain('volunteer_scan_prompt')))
    const result = code === undefined ? undefined : await whilePeriod(checkIn(code))
    goesOn = result !== undefined && (await askForNext(result)) === true
  }
}

/** "unlisted" means that the participant isn't on the device's list, and the latest list couldn't be loaded. */
type Result = 'success' | 'invalid' | 'unlisted'

/** Checks in the participant of a code: "SCI", edition, event and participant, perhaps after a web address. */
async function checkIn(code: string): Promise<Result> {
  const [kind, edition, event_esid, user_esid] = code.replace(/^.+\//s, '').split('_')
  const isForThisEvent =
    kind === 'SCI' && edition === appCfg.app_name && event_esid === appCfg.event_esid
  if (!isForThisEvent || !event_esid || !user_esid) return 'invalid'
  // "VOLUNTEERQR" tells the platform that a code was scanned, and not a name tapped in the list.
  const checkInIfListed = () => changeCheckin({ user_esid, event_esid }, true, 'VOLUNTEERQR')
  if (checkInIfListed()) return 'success'
  // Somebody may have registered since the list was loaded.
  const isNewest = isOnline() && (await showLoaderUntil(within(15_000, syncAnew())))
  if (checkInIfListed()) return 'success'
  return isNewest ? 'invalid' : 'unlisted'
}

function askForNext(result: Result): Promise<boolean | undefined> {
  const buttons = result === 'success' ? 'success' : 'invalid'
  return ask({
    title: text(`volunteer_${result}_barcode_title`),
    message: text(`volunteer_${result}_barcode_message`),
    answers: [
      [`volunteer_${buttons}_scan_another`, true],
      [`volunteer_${buttons}_stop_scanning`, false],
    ],
  })
}
