import { appCfg } from '../core/config'
import { returnToSignInEdition } from '../core/edition/logo'
import { PL, resetSession } from '../core/pl'
import { address, exchange } from '../core/server/request'
import { clearDevice } from '../core/sign-out'

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
  returnToSignInEdition()
  exchange(address('logout', { sessionId: appCfg.sessionId }), { type: 'GET', silent: true })
  PL.streamChat?.disconnectUser()
  resetSession()
  clearDevice()
  // The replies it waits for are dropped.
  PL.hideLoader()
  PL.setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
