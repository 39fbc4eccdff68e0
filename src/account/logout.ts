import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { clearDevice, endSession } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { keyValueStore } from '../device/key-value-store'
import { hideEvents } from './event-switcher'

/** The taps that analytics counts at each sign-out, because home's cards return to their first tabs. */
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
  // The event is remembered if people only close the app.
  for (const key of ['event_esid', 'user_esid']) keyValueStore.remove(key)
  clearDevice()
  hideEvents()
  hideLoader()
  // This app writes the value, but doesn't read it.
  setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
