import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { clearDevice, endSession } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { keyValueStore } from '../device/key-value-store'
import { hideEvents } from './event-switcher'

/** To these the cards of home go back, which counts like a tap. */
const firstTabs = [
  ['home', 'whats next tile', 'expand card'],
  ['mobile home', 'click', 'my progress'],
  ['home', 'activity', 'my activity tab'],
] as const

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
  for (const [card, part, tab] of firstTabs) PL.gaTrackEvent(card, part, tab)
  returnToSignInEdition()
  endSession()
  resetSession()
  // Who only closes the app returns to the same event.
  for (const key of ['event_esid', 'user_esid']) keyValueStore.remove(key)
  clearDevice()
  hideEvents()
  hideLoader()
  setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
