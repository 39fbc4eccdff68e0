import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { fieldValue, html } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { awaitSettings, outdateSettings } from '../core/edition/load'
import { isOn } from '../core/edition/settings'
import { check, type Rule, rule } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { push } from '../device/push'
import { choosesEventFirst, loginRequest, loginSubmit } from './sign-in'
import { createClassyLogin } from './single-sign-on'

/** Runs after a tap on "Log In". */
export const signIn = (): Promise<void> => signInWith(fieldValue('#password'))

/**
 * Signs in. The password of a biometric sign-in is passed here without the field, where others could make it
 * readable.
 */
export async function signInWith(password: string): Promise<void> {
  PL.gaTrackEvent('mobile login', 'click', 'login')
  // The settings tell how people sign in, and to which edition.
  await awaitSettings()

  const isOnWebPage = backEndCan('signInOnWebPage')
  const username = fieldValue('#username')
  if (!isOnWebPage) {
    if (!check(rules(username, password), refusal)) return
    if (username === appCfg.diagnostic_username) return showBuildInformation()
  }
  if (isOn(PL.login_unavailable_prompt_info)) return showLoginUnavailable()
  // Classy is the back end that has such a web page.
  if (isOnWebPage) return createClassyLogin()

  await loginSubmit(loginRequest(username, password, fieldValue('#eventId')))
}

// "moblie" is a slip in the platform's name of the text, and has to stay.
const refusal = { title: 'moblie_login_error_title', button: 'try_again' } as const

/** Whether the name has to be an e-mail address, but isn't one. */
export const breaksEmailRule = (username: string): boolean =>
  PL.mobile_login_email_address &&
  !['', appCfg.diagnostic_username].includes(username) &&
  !(username.includes('@') && username.includes('.'))

function rules(username: string, password: string): Rule[] {
  return [
    rule('#login-select-event', choosesEventFirst() && !fieldValue('#eventId'), 'select_event'),
    rule('#username', !username, 'mobile_login_enter_username'),
    rule('#password', !password, 'mobile_login_enter_password'),
    rule('#username', breaksEmailRule(username), 'mobile_login_username_must_be_email'),
  ]
}

function showLoginUnavailable(): void {
  // The message asks people to try again later, and by then the platform may allow it.
  outdateSettings()
  displayMsg(text('login_unavailable_detail'), text('login_unavailable'), text('ok_text'))
}

/**
 * Shows technical data of the app: `db` is its edition, `fbWeb` its id at Facebook, `UA` the phone's id for push
 * messages, `PL` the version of the code.
 */
async function showBuildInformation(): Promise<void> {
  const airshipChannel = await push.channelId().catch(() => '')
  const lines = {
    env: appCfg.env,
    db: appCfg.app_name,
    version: `${appCfg.app_version} (${appCfg.build_number})`,
    fbWeb: appCfg.app_id,
    ga: appCfg.ga_account,
    UA: airshipChannel || 'Not available',
    PL: appCfg.client_version,
  }
  displayMsg(
    Object.entries(lines).map(([name, value]) => html`${name}: ${value}<br />`),
    appCfg.app_title,
    text('ok_text'),
  )
}
