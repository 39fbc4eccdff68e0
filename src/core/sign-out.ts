import { PL } from './pl'

/** At the participant's own wish: a recording is finished first, or goes on. */
export async function signOut(): Promise<void> {
  if (await PL.finishRecording()) PL.logout()
}
