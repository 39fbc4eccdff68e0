import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { countAsLeft } from '../core/pages'
import { block } from '../core/parts/forms'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { type DeviceIdentity, deviceIdentity } from '../core/server/device-identity'
import { hideLoader, showLoader } from '../core/server/loader'
import { exchange, isRefused, type ServerReply } from '../core/server/request'
import { stored } from '../core/store'
import { text } from '../core/texts/text'

export type LoginRequest = DeviceIdentity & {
  /** The id of the event that people have chosen before the sign-in; empty in most editions. */
  korvoEventID: string
  username: string
  password: string
  dataAjax: 1
}

export type LoginReply = ServerReply & {
  sessionId?: string
  registration_id?: string
  /** Whether the account belongs to staff, who deposit checks. */
  admin?: boolean
  admin_check_general_donations?: boolean
  user_esid?: string | number
}

/** Whether people choose their event before they sign in, as in some editions. */
export const choosesEventFirst = (): boolean => appCfg.theme.enable_login_pre_event_list

const timeLimit = 15_000

export function loginRequest(username: string, password: string, event = ''): LoginRequest {
  return { korvoEventID: event, username, password, dataAjax: 1, ...deviceIdentity() }
}

/** Sends a sign-in; the form is blocked until the answer. */
export async function loginSubmit(request: LoginRequest): Promise<void> {
  if (!checkConnection()) return
  countAsLeft()
  showLoader('login')
  const unblock = block('#loginForm')
  const url = `${appCfg.server_url}/login`
  const form = { type: 'POST', data: request, dataType: 'json' } as const
  const answer = await whilePeriod(exchange(url, form, timeLimit)).finally(unblock)
  // Another sign-in or a sign-out has ended the period, so this answer must not sign in anybody.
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

/** Tells of a failed sign-in, in a dialog that screen readers read out as an alert. */
export function showConnectionFailure(): void {
  createOLMbox({
    role: 'alertdialog',
    focus: 'title',
    title: text('connection_error'),
    message: text('time_out'),
    buttons: [{ text: text('ok_text') }],
  })
}

/**
 * Tells of a refused sign-in; after an accepted one, begins the session once the other rooms have loaded.
 * `request` is missing if people have signed in on a web page.
 */
export async function loginSubmitCb(reply: LoginReply, request?: LoginRequest): Promise<void> {
  if (isRefused(reply) || !reply.sessionId) return refuse()
  const period = currentPeriod()
  const unblock = block('#loginForm')
  if (!(await PL.loadRooms().finally(unblock))) return loginFailed()
  await PL.enterSession(reply, period, request)
}

const logins = stored<number>('amountOfLogins', 'edition')

/** Counts sign-ins for `home/store-review.ts`. Odd, but kept: refused ones count, too. */
const countAnswer = () => logins.keep((Number(logins.read()) || 0) + 1)

function refuse(): void {
  hideLoader()
  createOLMbox({
    title: text('invalid_login_title'),
    message: text('invalid_login_message'),
    buttons: [
      {
        class: 'ghost',
        text: text('forgot_info'),
        onclick: () => find('#forgot-password-link')?.click(),
      },
      { text: text('try_again'), onclick: () => find('#password')?.focus(), class: 'main' },
    ],
  })
}
