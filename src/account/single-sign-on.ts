import { appCfg, platformUrl } from '../core/config'
import { hide, show } from '../core/drawing'
import { countAsLeft, currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { deviceIdentity } from '../core/server/device-identity'
import { hideLoader, showLoader } from '../core/server/loader'
import { address, fetchReply, isUnsentOrDropped } from '../core/server/request'
import { browsers } from '../device/browsers'
import { type LoginReply, loginFailed, loginSubmitCb } from './sign-in'

/**
 * Opens the sign-in page of the Classy back end, to which the platform's `oktaExit` leads. The login page is
 * hidden until the token is exchanged.
 */
export function createClassyLogin(): void {
  PL.gaTrackEvent('mobile login', 'click', 'classy log in')
  signInOnPage(`/mobiles/${appCfg.app_name}/oktaExit`, 'accessToken=', (token) => {
    hide('#login')
    exchangeToken(token)
  })
}

/** Opens the platform's page to sign in with an account of a social network. */
export function createSocialLogin(): void {
  PL.gaTrackEvent('mobile login', 'click', 'social log in')
  signInOnPage(`/janrain/${appCfg.app_name}/socialLoginWidget.html`, 'consid=', exchangeToken)
}

/** Opens a sign-in page, and watches the addresses that load there for a refusal or a token after `mark`. */
function signInOnPage(path: string, mark: string, onToken: (token: string) => void): void {
  countAsLeft()
  // The developers' platform has "http:" addresses, but `maySignIn` only trusts "https:" pages.
  const start = platformUrl(path).replace(/^http:/, 'https:')
  browsers.watchInApp(start, (loaded) => {
    if (loaded.includes(mark) && maySignIn(loaded)) {
      browsers.close()
      // Odd, but kept: parameters that follow the token are sent with it.
      onToken(loaded.slice(loaded.indexOf(mark) + mark.length))
    } else if (loaded.includes('error=access_denied')) browsers.close()
  })
}

/** Whether a page may deliver a token: only the platform and the edition's sign-on hosts may. */
function maySignIn(page: string): boolean {
  const { protocol, hostname } = new URL(page)
  const platform = new URL(platformUrl('')).hostname
  return protocol === 'https:' && [platform, ...appCfg.sign_on_hosts].includes(hostname)
}

/** Signs in with the token, which the platform calls `consID` for all services. */
async function exchangeToken(consID: string): Promise<void> {
  showLoader('login')
  const { outcome, reply } = await fetchReply<LoginReply>(address('loginWithConsID'), {
    type: 'POST',
    data: { consID, ajax: 1, ...deviceIdentity() },
    dataType: 'json',
  })
  // If another page has opened meanwhile, the login page stays hidden.
  if (currentPage() === 'login') show('#login')
  if (reply) await loginSubmitCb(reply)
  else if (isUnsentOrDropped(outcome)) hideLoader()
  else loginFailed()
}
