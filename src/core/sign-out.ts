import { facebook } from '../device/facebook'
import { appCfg } from './config'
import { PL } from './pl'

/** At the participant's own wish. */
export async function signOut(): Promise<void> {
  if (await finishEvent()) PL.logout()
}

/** What was recorded or checked in is seen to first; answers whether the participant can leave. */
export async function finishEvent(): Promise<boolean> {
  if (!(await PL.finishRecording())) return false
  await PL.sendCheckins()
  return true
}

/** What one person's use leaves on the device is not for the next: names of others, Facebook's session. */
export function clearDevice(): void {
  PL.forgetParticipants()
  facebook.signOut(appCfg.installed)
}
