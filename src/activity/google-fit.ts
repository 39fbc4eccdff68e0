import { appCfg } from '../core/config'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { address } from '../core/server/request'
import { type Answer, save, toPlatform } from '../core/server/save'
import { type GoogleAnswer, google } from '../device/google'
import { showLinked } from './display'
import {
  claimHealthData,
  mayUseHealthData,
  takeOverHealthData,
  tellAndShowLink,
  tellLink,
} from './phone-link'
import { linkEntry } from './sources'

const scopes = ['activity.read', 'activity.write', 'location.read', 'location.write'].map(
  (scope) => `https://www.googleapis.com/auth/fitness.${scope}`,
)

const signIn = (silent: boolean) =>
  google.signIn({ webClientId: PL.motion_google_web_client_id ?? '', scopes, silent })

/**
 * Looks whether Google Fit is linked, by repeating an earlier sign-in to Google without showing anything, and
 * hands the platform the new tokens. A link that another participant has made on this phone doesn't count.
 */
export async function trySilentLoginGoogleUser(): Promise<void> {
  const period = currentPeriod()
  const answer = mayUseHealthData() ? await signIn(true) : undefined
  if (period.aborted) return
  if (answer) {
    // Data that nobody has linked yet are this participant's from now on.
    claimHealthData()
    updateGoogleToken(answer)
  }
  tellAndShowLink('google', Boolean(answer))
}

/**
 * Signs in to Google, and hands the tokens to the platform, which reads Google Fit itself. After that, tells the
 * platform that Google Fit is linked.
 */
export async function loginGoogleUser(): Promise<void> {
  if (!checkConnection()) return
  const answer = await whilePeriod(signIn(false))
  if (!answer) return
  // The phone has one Google Fit account, which this participant takes over from any other.
  takeOverHealthData()
  // Google's code works only once, so a second try doesn't send it again.
  let token: Answer | undefined
  const send = async () => {
    if (token?.outcome !== 'taken') token = await updateGoogleToken(answer)
    return token.outcome === 'taken' ? tellLink('google', true) : token
  }
  const { isTaken } = await save({ ...linkEntry('google'), send })
  if (isTaken) showLinked()
}

/** Sends the tokens. The platform expects each under two names, and calls the id token an access token. */
const updateGoogleToken = ({ idToken = '', serverAuthCode = '' }: GoogleAnswer) =>
  toPlatform(address('googleAuthToken'), {
    data: {
      google_access_token: idToken,
      token: idToken,
      google_auth_token: serverAuthCode,
      authCode: serverAuthCode,
      esid: appCfg.user_esid,
      // Odd, but kept: the address has this value, too.
      dataAjax: 1,
    },
  })()
