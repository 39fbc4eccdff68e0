import { appCfg } from '../core/config'
import { returnToSignInEdition } from '../core/edition/switch'
import { PL, resetSession } from '../core/pl'
import { hideLoader } from '../core/server/loader'
import { address, exchange } from '../core/server/request'
import { clearDevice } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
  returnToSignInEdition()
  exchange(address('logout', { sessionId: appCfg.sessionId }), { type: 'GET', silent: true })
  PL.streamChat?.disconnectUser()
  resetSession()
  clearDevice()
  // The replies it waits for are dropped.
  hideLoader()
  setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
