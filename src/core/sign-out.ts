import { PL } from './pl'

/** At the participant's own wish: what they have recorded or checked in is seen to first. */
export async function signOut(): Promise<void> {
  if (!(await PL.finishRecording())) return
  await PL.sendCheckins()
  PL.logout()
}
