import { appCfg } from '../core/config'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { checkConnection, failureBox } from '../core/server/connection'
import { address, ajaxRequest, hasFailed } from '../core/server/request'
import { type GoogleAnswer, google } from '../device/google'
import { enableDisableMotionUI, isAccountLinked, showLinked } from './display'
import { claimHealthData, ownsHealthData } from './phone-owner'

const scopes = ['activity.read', 'activity.write', 'location.read', 'location.write'].map(
  (scope) => `https://www.googleapis.com/auth/fitness.${scope}`,
)

const signIn = (silent: boolean) =>
  google.signIn({ webClientId: PL.motion_google_web_client_id ?? '', scopes, silent })

/** Whether Google Fit is linked is known only to Google: takes up an earlier sign-in there. */
export async function trySilentLoginGoogleUser(): Promise<void> {
  const period = currentPeriod()
  const answer = ownsHealthData() ? await signIn(true) : undefined
  if (period.aborted) return
  if (answer) {
    claimHealthData()
    updateGoogleToken(answer)
  }
  userGoogleFitUpdate(Boolean(answer))
  enableDisableMotionUI(Boolean(answer) || isAccountLinked())
}

/** The platform reads Google Fit itself, with what the sign-in gives. */
export async function loginGoogleUser(): Promise<void> {
  if (!checkConnection()) return
  const period = currentPeriod()
  const answer = await signIn(false)
  if (!answer || period.aborted) return
  if (hasFailed(await updateGoogleToken(answer))) return failureBox()
  if (period.aborted) return
  // From now on Google answers for this person alone.
  claimHealthData([])
  userGoogleFitUpdate(true)
  showLinked()
}

function updateGoogleToken({ idToken = '', serverAuthCode = '' }: GoogleAnswer) {
  return ajaxRequest({
    url: address('googleAuthToken'),
    type: 'POST',
    data: {
      google_access_token: idToken,
      token: idToken,
      google_auth_token: serverAuthCode,
      authCode: serverAuthCode,
      esid: appCfg.user_esid,
      dataAjax: 1,
    },
    silent: true,
  })
}

function userGoogleFitUpdate(authorize: boolean): void {
  ajaxRequest({
    url: address('userGoogleFitUpdate'),
    type: 'POST',
    data: { authorize, ajax: 1 },
    silent: true,
    error: () => failureBox(),
  })
}
