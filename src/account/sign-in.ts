import { appCfg } from '../core/config'
import {
  closeModal,
  closing,
  connectionFailureModal,
  loginFailureModal,
} from '../core/dialogs/dialogs'
import { fieldValue, find } from '../core/drawing'
import { currentPage } from '../core/pages'
import { rest, setValue } from '../core/parts/forms'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL, resetSession } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { type DeviceIdentity, deviceIdentity } from '../core/server/device-identity'
import { hideLoader, showLoader } from '../core/server/loader'
import { tellRefusal } from '../core/server/refusal'
import { exchange, isRecord, type ServerReply } from '../core/server/request'
import { clearDevice, endSession } from '../core/sign-out'
import { getLocalStorageObj, setLocalStorageObj, stored } from '../core/store'
import { text } from '../core/texts/text'
import { credentials } from './credentials'
import { activateAhead, ajaxRedirectPage } from './event-activation'
import { getEvents, isUnknown, latestChoice, requestEvents } from './event-choice'
import { keepAlive } from './keep-alive'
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
  user_esid?: string | number
}

const timeLimit = 15_000

export function loginRequest(username: string, password: string, event = ''): LoginRequest {
  return { korvoEventID: event, username, password, dataAjax: 1, ...deviceIdentity() }
}

/** Sends a sign-in and goes on with its answer; until then the form rests. */
export async function loginSubmit(request: LoginRequest): Promise<void> {
  if (!checkConnection()) return
  showLoader('login')
  const wake = rest('#loginForm')
  const url = `${appCfg.server_url}/login`
  const form = { type: 'POST', data: request, dataType: 'json' } as const
  const answer = await whilePeriod(exchange(url, form, timeLimit)).finally(wake)
  // Somebody has signed in or out since: it would sign in whoever is not there any more.
  if (!answer) return
  if (answer.outcome !== 'success') return loginFailed()
  countAnswer()
  await loginSubmitCb(answer.body as LoginReply, request)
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
  if (!isRecord(reply) || !reply.sessionId) return refuse()
  const period = currentPeriod()
  if (!(await PL.loadRooms())) return loginFailed()
  // Whoever has gone on meanwhile, to register perhaps, is not pulled away.
  if (currentPage() !== 'login' || period.aborted) return endSession(reply.sessionId)

  PL.track('Login Success')
  const chosen = chosenLoginEvent()
  const account = accountOf(reply)
  beginSession(reply, account)
  // Without a password nothing is renewed.
  if (request) keepAlive(request)

  // Whoever has just registered comes with another event; staff choose none.
  const isMeant = !request || request.korvoEventID === chosen?.event_esid
  const event = chosen && isMeant && { ...chosen, user_esid: account ?? '' }
  const loading = requestEvents('myEvents')
  const next = event || (isLatestAccount(account) && latestChoice())
  if (next && !appCfg.checkAdmin) activateAhead(next)
  const outcome = await loading
  if (outcome === 'dropped') return
  const events = PL.myEventsResponse
  const isRefused = !event && !appCfg.checkAdmin && events !== undefined && isUnknown(events)
  if (outcome !== 'success' || isRefused) {
    PL.logout()
    return isRefused ? tellRefusal(events) : loginFailed()
  }
  // Nobody is signed in on a page for everybody: there would be no way out.
  if (currentPage() !== 'login') return PL.logout()
  endFormerUse(account)
  PL.registerForPushNotifications()
  rememberSignIn(request)
  // Whoever closes the list of events and goes leaves the form to the next person.
  setValue('#password')
  setNavigationMenu()
  enableDisableCheckAdmin(appCfg.checkAdmin)
  if (event && !appCfg.checkAdmin) await ajaxRedirectPage(event)
  else await getEvents()
}

function beginSession(reply: LoginReply, account?: string): void {
  resetSession()
  appCfg.isSignedIn = true
  appCfg.sessionId = reply.sessionId
  appCfg.hash = reply.hash
  appCfg.registration_id = reply.registration_id
  appCfg.checkAdmin = reply.admin === true
  appCfg.admin_check_general_donations = reply.admin_check_general_donations === true
  appCfg.user_esid = PL.account_esid = account
}

/** Who has no id of their own yet comes as "tmp_user". */
const accountOf = ({ user_esid = 'tmp_user' }: LoginReply) =>
  user_esid === 'tmp_user' ? undefined : String(user_esid)

const isLatestAccount = (account?: string) =>
  Boolean(account) && String(getLocalStorageObj('latest_account')) === account

/** Whoever used the device before may have left without signing out. */
function endFormerUse(account?: string): void {
  if (!isLatestAccount(account)) clearDevice()
  setLocalStorageObj('latest_account', account ?? '')
}

const logins = stored<number>('amountOfLogins', 'edition')

/** The store review waits for the second one, whether it was a refusal or not. */
const countAnswer = () => logins.keep((Number(logins.read()) || 0) + 1)

function refuse(): void {
  hideLoader()
  loginFailureModal({
    title: text('invalid_login_title'),
    message: text('invalid_login_message'),
    buttons: [
      {
        class: 'ghost',
        text: text('forgot_info'),
        onclick() {
          find('.forgot-password-link-class')?.click()
          closeModal()
        },
      },
      { ...closing(text('try_again'), () => find('#password')?.focus()), class: 'main' },
    ],
  })
}

/** The boxes of the login page decide; a single sign-on brings no password to remember. */
function rememberSignIn(request?: LoginRequest): void {
  setLocalStorageObj('logoutFunctionCalled', false)
  const username = fieldValue('#username')
  // Whoever has just registered has ticked none of them: they are for the name in the form.
  if (request && request.username !== username) return
  if (request) credentials.offerToPhone(request)
  const isTicked = (box: string) => find<HTMLInputElement>(box)?.checked
  if (!isTicked('#remember')) credentials.forgetName()
  else credentials.rememberName(username)
  if (!isTicked('#biometric_input')) credentials.forgetBiometrics()
  else if (request) credentials.saveBiometrics(request)
}
