import { appCfg } from '../core/config'
import { returnToSignInEdition } from '../core/edition'
import { PL, resetSession } from '../core/pl'
import { address, exchange } from '../core/request'
import { facebook } from '../platform/facebook'

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
  returnToSignInEdition()
  exchange(address('logout', { sessionId: appCfg.sessionId }), { type: 'GET', silent: true })
  PL.streamChat?.disconnectUser()
  resetSession()
  PL.forgetParticipants()
  facebook.signOut(appCfg.app_id, appCfg.facebook_client_token)
  // The replies it waits for are dropped.
  PL.hideLoader()
  PL.setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}
