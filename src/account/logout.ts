import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { clearDevice, endSession } from '../core/sign-out'
import { keyValueStore } from '../device/key-value-store'
import { hideEvents } from './event-switcher'

/** Home returns to its first tabs at each sign-out, and analytics counts that as taps on them. */
const tapsOnFirstTabs = [
  ['home', 'whats next tile', 'expand card'],
  ['mobile home', 'click', 'my progress'],
  ['home', 'activity', 'my activity tab'],
] as const

/** Signs out on this device and on the platform, without waiting for an answer. */
export function logout(): void {
  for (const [category, action, label] of tapsOnFirstTabs) PL.gaTrackEvent(category, action, label)
  returnToSignInEdition()
  endSession()
  resetSession()
  // Only a sign-out forgets the event: without one, the next sign-in opens the last event again.
  for (const key of ['event_esid', 'user_esid']) keyValueStore.remove(key)
  clearDevice()
  hideEvents()
  hideLoader()
  // A charity's own script can read here that people have signed out; the app itself doesn't.
  keyValueStore.set('logoutFunctionCalled', 'true')
  PL.changePage('#login')
}
