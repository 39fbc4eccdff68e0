import { facebook } from '../device/facebook'
import { forgetBegun } from './begun'
import { appCfg } from './config'
import { whilePeriod } from './period'
import { PL } from './pl'
import { finishEntries } from './server/leaving'
import { address, exchange, onNextAnswer } from './server/request'

/** At the participant's own wish. */
export async function signOut(): Promise<void> {
  if (await finishEvent()) PL.logout()
}

/** An ended session takes nothing more: what waits on the device goes out after the next sign-in. */
export async function signInAgain(): Promise<void> {
  if (await PL.finishRecording()) PL.logout()
}

/**
 * What was entered, recorded or checked in is seen to first; answers whether the participant can leave, for
 * another event if it is named. Who has left by another way meanwhile leaves nothing more.
 */
export const finishEvent = (nextEvent?: string): Promise<boolean | undefined> =>
  whilePeriod(finish(nextEvent))

async function finish(nextEvent?: string): Promise<boolean> {
  if (!(await finishEntries(nextEvent)) || !(await PL.finishRecording())) return false
  await PL.sendCheckins()
  // Who signs out has answered for what is still on its way.
  return !nextEvent || finishEntries(nextEvent)
}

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
  forgetBegun()
  facebook.signOut(appCfg.installed)
}
