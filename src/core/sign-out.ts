import { facebook } from '../device/facebook'
import { appCfg } from './config'
import { ask } from './dialogs/ask'
import { displayMsgTwo } from './dialogs/dialogs'
import { find } from './drawing'
import { rest } from './parts/forms'
import { currentPeriod, whilePeriod } from './period'
import { forgetPurpose } from './picture-purpose'
import { PL } from './pl'
import { showLoaderUntil } from './server/loader'
import { once } from './server/one-step'
import { address, exchange, onNextAnswer } from './server/request'
import { type Answer, entryName, underWay } from './server/save'
import { text } from './texts/text'
import { within } from './time'

/** Signs out at the participant's own wish. */
export const signOut = (): Promise<void> => leave(() => PL.logout())

/** An ended session takes nothing more: what waits on the device goes out after the next sign-in. */
export async function signInAgain(): Promise<void> {
  if (await PL.finishRecording()) PL.logout()
}

/**
 * Leaves for the login page or another event, once all that was entered, recorded or checked in is seen to.
 * Meanwhile nothing more is entered, and of two ways to leave the first counts.
 */
export async function leave(go: () => unknown): Promise<void> {
  await once('leaving', () => {
    const wake = rest('.page, .choices, #eventList')
    const leaving = finish().then((isFinished) => isFinished && go())
    return whilePeriod(leaving).finally(wake)
  })
}

async function finish(): Promise<boolean> {
  const period = currentPeriod()
  if (!(await finishEntries()) || !(await PL.finishRecording())) return false
  if (!(await PL.sendCheckins())) return false
  // Who has left by another way meanwhile leaves nothing more.
  return !period.aborted
}

/** Nobody leaves anything on its way unawares. */
async function finishEntries(): Promise<boolean> {
  if (underWay.size === 0) return true
  const period = currentPeriod()
  const names = [...underWay.values()].map(entryName)
  const answers = await showLoaderUntil(within(5000, Promise.all(underWay.keys())))
  if (period.aborted) return false
  // More may have been entered meanwhile.
  if (answers?.every(isSettled)) return finishEntries()
  // Refused, or somebody is asked whether to send it once more.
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

/** Tells the platform, which may hear of it only once the network is back. */
export async function endSession(
  sessionId = appCfg.sessionId,
  url = address('logout', { sessionId }),
): Promise<void> {
  if (!sessionId) return
  const { outcome, body } = await exchange(url, { type: 'GET' })
  if (outcome !== 'success' && body === undefined) onNextAnswer(() => endSession(sessionId, url))
}

/** What one person's use leaves on the device is not for the next: names of others, Facebook's session. */
export function clearDevice(): void {
  PL.forgetParticipants()
  forgetPurpose()
  facebook.signOut(appCfg.installed)
}
