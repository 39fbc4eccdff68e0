import { facebook } from '../device/facebook'
import { appCfg } from './config'
import { ask } from './dialogs/ask'
import { closeDialog, displayMsgTwo } from './dialogs/dialogs'
import { all, find } from './drawing'
import { block } from './parts/forms'
import { currentPeriod, whilePeriod } from './period'
import { forgetPurpose } from './picture-purpose'
import { PL } from './pl'
import { showLoaderUntil } from './server/loader'
import { unlessRunning } from './server/one-step'
import { address, exchange, onNextAnswer } from './server/request'
import { type Answer, entryName, underWay } from './server/save'
import { text } from './texts/text'
import { within } from './time'

/** Signs out after a tap on "Log Out". */
export const signOut = (): Promise<void> => leave(() => PL.logout())

/**
 * Leaves the session or event, after everything that was entered, recorded or checked in has been sent. All pages
 * and the lists of events are blocked meanwhile, and a second call is ignored.
 */
export async function leave(go: () => unknown): Promise<void> {
  await unlessRunning('leaving', () => {
    const unblock = block('.page, .choices, #eventList')
    const leaving = finish().then((isFinished) => isFinished && go())
    return whilePeriod(leaving).finally(unblock)
  })
}

async function finish(): Promise<boolean> {
  const period = currentPeriod()
  if (!(await finishEntries()) || !(await PL.finishRecording())) return false
  if (!(await PL.sendCheckins())) return false
  // The session or event may have ended otherwise meanwhile.
  return !period.aborted
}

/** Waits for the entries that are being sent, and asks people whether to leave if that takes too long. */
async function finishEntries(): Promise<boolean> {
  if (underWay.size === 0) return true
  const period = currentPeriod()
  const names = [...underWay.values()].map(entryName)
  const answers = await showLoaderUntil(within(5000, Promise.all(underWay.keys())))
  if (period.aborted) return false
  // Looks again, because there may be new entries.
  if (answers?.every(isSettled)) return finishEntries()
  // An entry was refused, or a question about it is open: people stay to deal with that.
  if (answers || find('.question')) {
    displayMsgTwo(text('still_here'), text('notice'), text('ok_text'))
    return false
  }
  const mayGo = await ask({
    title: text('notice'),
    message: [...names, ' ', text('entries_under_way')],
    answers: [
      ['continue_text', true],
      ['cancel_text', false],
    ],
  })
  return mayGo === true
}

const isSettled = ({ outcome }: Answer<unknown>) => outcome === 'taken' || outcome === 'dropped'

/** Ends the session on the platform; without a network, after the next answer. */
export async function endSession(
  sessionId = appCfg.sessionId,
  url = address('logout', { sessionId }),
): Promise<void> {
  if (!sessionId) return
  const { outcome, body } = await exchange(url, { type: 'GET' })
  if (outcome !== 'success' && body === undefined) onNextAnswer(() => endSession(sessionId, url))
}

/**
 * Deletes what the next person on this device must not find: open push messages, other participants' names, what a
 * picture was being taken for, and the Facebook session.
 */
export function clearDevice(): void {
  for (const message of all('.until-sign-out')) closeDialog(message as HTMLDialogElement)
  PL.forgetParticipants()
  forgetPurpose()
  // Facebook's plugin needs the id of the installed app, not that of the edition which it has become.
  facebook.signOut(appCfg.installed)
}
