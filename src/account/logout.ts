import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { clearDevice, endSession } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { keyValueStore } from '../device/key-value-store'
import { hideEvents } from './event-switcher'

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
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
