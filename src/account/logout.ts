import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { clearDevice, endSession } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { keyValueStore } from '../device/key-value-store'
import { hideEvents } from './event-switcher'

/** Taps that analytics counts at each sign-out, though nobody makes them: home returns to its first tabs. */
const tapsOnFirstTabs = [
  ['home', 'whats next tile', 'expand card'],
  ['mobile home', 'click', 'my progress'],
  ['home', 'activity', 'my activity tab'],
] as const

/** Signs out on this device, without waiting for the server. */
export function logout(): void {
  for (const [category, action, label] of tapsOnFirstTabs) PL.gaTrackEvent(category, action, label)
  returnToSignInEdition()
  endSession()
  resetSession()
  // After a sign-out the next sign-in doesn't open the event of the last visit.
  for (const key of ['event_esid', 'user_esid']) keyValueStore.remove(key)
  clearDevice()
  hideEvents()
  hideLoader()
  // Notes on the device that people have signed out. The app itself never reads this.
  setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
