import { appCfg, useEdition } from '../core/config'
import { showEditionLogo } from '../core/logo'
import { PL, resetSession } from '../core/pl'
import { address, exchange } from '../core/request'

/** Ends the participant's session on this device; it does not wait for the server. */
export function logout(): void {
  returnToLoginEdition()
  exchange(address('logout', { sessionId: appCfg.sessionId }), { type: 'GET' })
  PL.streamChat?.disconnectUser()
  resetSession()
  // The replies it waits for are dropped.
  PL.hideLoader()
  PL.setLocalStorageObj('logoutFunctionCalled', true)
  PL.changePage('#login')
}

/** An event of a linked edition may have been active. */
function returnToLoginEdition(): void {
  if (appCfg.app_name === appCfg.original_app) return
  useEdition(appCfg.original_app)
  showEditionLogo()
}
