import { appCfg } from '../core/config'
import { fieldValue, find } from '../core/drawing'
import { currentPage } from '../core/pages'
import { block, setValue } from '../core/parts/forms'
import { PL, resetSession } from '../core/pl'
import { tellRefusal } from '../core/server/refusal'
import { clearDevice, endSession } from '../core/sign-out'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { credentials } from './credentials'
import { activateAhead, goToEvent } from './event-activation'
import { getEvents, isListRefused, latestChoice, loadEventsIntoPL } from './event-choice'
import { keepAlive } from './keep-alive'
import { greyOutLogin } from './login'
import { chosenLoginEvent } from './login-event'
import { type LoginReply, type LoginRequest, loginFailed } from './sign-in'
import { leadStaffToSearch, setNavigation } from './staff-mode'

/** Begins the session after an accepted sign-in, then loads the participant's events. */
export async function enterSession(
  reply: LoginReply,
  period: AbortSignal,
  request?: LoginRequest,
): Promise<void> {
  // People may have left the login page meanwhile, for example to register: then the new session is ended.
  if (currentPage() !== 'login' || period.aborted) return endSession(reply.sessionId)

  PL.track('Login Success')
  const chosen = chosenLoginEvent()
  const account = accountOf(reply)
  beginSession(reply, account)
  // A single sign-on has no password with which the session could be renewed.
  if (request) keepAlive(request)

  // `korvoEventID` is the event of the sign-in: after a registration that may be another than the chosen one.
  const isForChosen = !request || request.korvoEventID === chosen?.event_esid
  const event = chosen && isForChosen && { ...chosen, user_esid: account ?? '' }
  // Names the list of the account's own events: some editions would load that of the login page by default.
  const loading = loadEventsIntoPL('myEvents')
  // While the list loads, the platform already changes to the event that people will most likely enter.
  const likely = event || (isLatestAccount(account) && latestChoice())
  if (likely && !appCfg.checkAdmin) activateAhead(likely)
  // The form stays blocked, because a second sign-in would end this session.
  const unblock = block('#loginForm')
  const outcome = await loading.finally(unblock)
  if (outcome === 'dropped') return
  const events = PL.myEventsResponse
  // A refused list matters only to people who still have to choose an event from it.
  const needsList = !event && !appCfg.checkAdmin
  const isRefused = needsList && events !== undefined && isListRefused(events)
  if (outcome !== 'success' || isRefused) {
    PL.logout()
    return isRefused ? tellRefusal(events) : loginFailed()
  }
  // The pages that open from the login page, such as the registration, have no bars, so people couldn't sign out.
  if (currentPage() !== 'login') return PL.logout()
  endFormerUse(account)
  PL.registerForPushNotifications()
  rememberSignIn(request)
  // People can close the list of events and leave, so the form loses the password, and "Log In" is greyed out.
  setValue('#password')
  greyOutLogin()
  if (appCfg.checkAdmin) leadStaffToSearch()
  setNavigation(appCfg.checkAdmin)
  if (event && !appCfg.checkAdmin) await goToEvent(event)
  // Participants enter or choose one of the loaded events; for staff the app notes whether they have any.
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

/** Returns the id of the account. The platform sends "tmp_user" for accounts without an id. */
const accountOf = ({ user_esid = 'tmp_user' }: LoginReply) =>
  user_esid === 'tmp_user' ? undefined : String(user_esid)

const isLatestAccount = (account?: string) =>
  Boolean(account) && String(getLocalStorageObj('latest_account')) === account

/** Clears the device if another person has used it before without signing out. */
function endFormerUse(account?: string): void {
  if (!isLatestAccount(account)) clearDevice()
  setLocalStorageObj('latest_account', account ?? '')
}

/** Remembers name and password if the checkboxes of the login page are ticked. */
function rememberSignIn(request?: LoginRequest): void {
  // A charity's own script can read here whether people have signed out; the app itself doesn't.
  setLocalStorageObj('logoutFunctionCalled', false)
  if (request) credentials.offerToPhone(request)
  const username = fieldValue('#username')
  // After a registration the form may hold another name, to which the checkboxes belong.
  if (request && request.username !== username) return
  const isTicked = (checkbox: string) => find<HTMLInputElement>(checkbox)?.checked
  if (!isTicked('#remember')) credentials.forgetName()
  else credentials.rememberName(username)
  if (!isTicked('#biometric_input')) credentials.forgetBiometrics()
  else if (request) credentials.saveBiometrics(request)
}
