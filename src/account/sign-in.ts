import { appCfg } from '../core/config'
import {
  closeModal,
  closing,
  connectionFailureModal,
  loginFailureModal,
} from '../core/dialogs/dialogs'
import { fieldValue, find } from '../core/drawing'
import { setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { type DeviceIdentity, deviceIdentity } from '../core/server/device-identity'
import { hideLoader, noTimeoutShowLoader } from '../core/server/loader'
import { exchange, type ServerReply, succeeded } from '../core/server/request'
import { clearDevice } from '../core/sign-out'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { secureStore } from '../device/secure-store'
import { forgetBiometrics } from './biometrics'
import { credentials } from './credentials'
import { ajaxRedirectPage } from './event-activation'
import { getEvents, requestEvents } from './event-choice'
import { chosenLoginEvent } from './login-event'
import { enableDisableCheckAdmin, setNavigationMenu } from './staff-mode'

export type LoginRequest = DeviceIdentity & {
  korvoEventID: string
  username: string
  password: string
  dataAjax: 1
}

export type LoginReply = ServerReply & {
  sessionId?: string
  registration_id?: string
  /** Staff with check-deposit rights. */
  admin?: boolean
  admin_check_general_donations?: boolean
  user_esid?: string
}

const timeLimit = 15_000

export function loginRequest(username: string, password: string, event = ''): LoginRequest {
  return { korvoEventID: event, username, password, dataAjax: 1, ...deviceIdentity() }
}

/** Sends a sign-in and goes on with its answer. */
export async function loginSubmit(request: LoginRequest): Promise<void> {
  if (!checkConnection()) return
  noTimeoutShowLoader('login')
  find('#username')?.blur()
  find('#password')?.blur()
  const url = `${appCfg.server_url}/login`
  const form = { type: 'POST', data: request, dataType: 'json' }
  const { outcome, body } = await exchange(url, form, timeLimit)
  if (outcome !== 'success') return loginFailed()
  PL.track('Login Success')
  const counter = `amountOfLogins${appCfg.app_name}`
  setLocalStorageObj(counter, (Number(getLocalStorageObj(counter)) || 0) + 1)
  await loginSubmitCb(body as LoginReply, request)
}

export function loginFailed(): void {
  PL.track('Login Failure')
  hideLoader()
  showConnectionFailure()
}

export function showConnectionFailure(): void {
  connectionFailureModal({ title: text('connection_error'), message: text('time_out') })
}

/** Takes over the session of an accepted sign-in, then loads the participant's events. */
export async function loginSubmitCb(reply: LoginReply, request?: LoginRequest): Promise<void> {
  if (!succeeded(reply) || !reply.sessionId) return refuse()
  if (!(await PL.loadRooms())) return loginFailed()

  appCfg.isSignedIn = true
  appCfg.sessionId = reply.sessionId
  appCfg.hash = reply.hash
  appCfg.registration_id = reply.registration_id
  appCfg.checkAdmin = reply.admin === true
  appCfg.admin_check_general_donations = reply.admin_check_general_donations === true
  const account = accountOf(reply)
  if (account) appCfg.user_esid = account
  PL.forceParticipantMode = false
  // Without a password nothing is renewed, least of all the session of somebody before.
  PL.refresh_post_data = request

  if ((await requestEvents(loginFailed)) !== 'success') return
  endFormerUse(account)
  PL.registerForPushNotifications()
  rememberSignIn(request)
  // Whoever closes the list of events and goes leaves the form to the next person.
  setValue('#password')
  setNavigationMenu()
  enableDisableCheckAdmin(appCfg.checkAdmin)
  const chosen = chosenLoginEvent()
  // Whoever has just registered comes with another event; staff choose none.
  const isMeant = !request || request.korvoEventID === chosen?.event_esid
  if (chosen && isMeant && !appCfg.checkAdmin) await ajaxRedirectPage(chosen)
  else await getEvents()
}

/** The id that stands for none is the same for everybody. */
const accountOf = ({ user_esid }: LoginReply) => (user_esid === 'tmp_user' ? undefined : user_esid)

/** Whoever used the device before may have left without signing out. */
function endFormerUse(account?: string): void {
  const isSame = account && String(getLocalStorageObj('latest_account')) === account
  setLocalStorageObj('latest_account', account ?? '')
  if (!isSame) clearDevice()
}

/** What was refused is neither sent again nor kept. */
function refuse(): void {
  PL.refresh_post_data = undefined
  PL.auth_refresh_flag = false
  hideLoader()
  loginFailureModal({
    title: text('invalid_login_title'),
    message: text('invalid_login_message'),
    buttons: [
      closing(text('try_again'), () => find('#password')?.focus()),
      {
        class: 'ghost',
        text: text('forgot_info'),
        onclick() {
          find('.forgot-password-link-class')?.click()
          closeModal()
        },
      },
    ],
  })
}

/** The boxes of the login page decide; a single sign-on brings no password to remember. */
function rememberSignIn(request?: LoginRequest): void {
  secureStore.set('sessionId', appCfg.sessionId ?? '')
  setLocalStorageObj('logoutFunctionCalled', false)
  const isTicked = (box: string) => find<HTMLInputElement>(box)?.checked
  if (!isTicked('#remember')) credentials.forgetName()
  else credentials.rememberName(request?.username ?? fieldValue('#username'))
  if (!isTicked('#biometric_input')) forgetBiometrics()
  else if (request) credentials.saveBiometrics(request)
}
