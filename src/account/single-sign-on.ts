import { appCfg, platformUrl } from '../core/config'
import { deviceIdentity } from '../core/device-identity'
import { hide, show } from '../core/drawing'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'
import { browsers } from '../platform/browsers'
import { type LoginReply, loginFailed, loginSubmitCb } from './sign-in'

/** Signs in on the page of the Classy back end. */
export function createClassyLogin(): void {
  PL.gaTrackEvent('mobile login', 'click', 'classy log in')
  signInOnPage(`/mobiles/${appCfg.app_name}/oktaExit`, 'accessToken=', () => {
    PL.showLoader('login')
    hide('#login')
  })
}

/** Signs in with an account of a social network. */
export function createSocialLogin(): void {
  PL.gaTrackEvent('mobile login', 'click', 'social log in')
  signInOnPage(`/janrain/${appCfg.app_name}/socialLoginWidget.html`, 'consid=')
}

/** Watches the pages that load until one carries the token, then exchanges it for a session. */
function signInOnPage(path: string, mark: string, onToken?: () => void): void {
  const start = platformUrl(path).replace(/^http:/, 'https:')
  browsers.watchInApp(start, (loaded) => {
    if (!maySignIn(loaded)) return
    if (loaded.includes(mark)) {
      browsers.close()
      onToken?.()
      exchangeToken(loaded.slice(loaded.indexOf(mark) + mark.length))
    } else if (loaded.includes('error=access_denied')) browsers.close()
  })
}

/** Only the platform and the edition's own sign-on hosts may say who somebody is. */
function maySignIn(page: string): boolean {
  const { protocol, hostname } = new URL(page)
  const platform = new URL(platformUrl('')).hostname
  return protocol === 'https:' && [platform, ...appCfg.sign_on_hosts].includes(hostname)
}

async function exchangeToken(consID: string): Promise<void> {
  const outcome = await ajaxRequest<LoginReply>({
    url: address('loginWithConsID'),
    type: 'POST',
    data: { consID, ajax: 1, ...deviceIdentity() },
    dataType: 'json',
    success(reply) {
      PL.track('Login Success')
      loginSubmitCb(reply)
    },
    error: loginFailed,
  })
  if (outcome === 'not sent') show('#login')
}
