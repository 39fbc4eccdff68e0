import { appCfg } from '../core/config'
import { displayError, displayMsg } from '../core/dialogs'
import { fieldValue, html } from '../core/drawing'
import { PL } from '../core/pl'
import { backEnd, configOf } from '../core/settings'
import { text } from '../core/text'
import { push } from '../platform/push'
import type { TextKey } from '../strings'
import { refreshInactivityWatch } from './keep-alive'
import { loginRequest, loginSubmit } from './sign-in'
import { createClassyLogin } from './single-sign-on'

/** A tap on Log In. */
export async function signIn(): Promise<void> {
  PL.gaTrackEvent('mobile login', 'click', 'login')
  const isClassy = backEnd() === 'ClassyClass'
  const username = fieldValue('#username')
  if (!isClassy) {
    const problem = findProblem(username)
    if (problem)
      return displayError({ title: text('moblie_login_error_title'), content: text(problem) })
    if (username === appCfg.diagnostic_username) return showBuildInformation()
  }
  if (configOf(PL.login_unavailable_prompt_info)?.trim() === 'true') return showLoginUnavailable()
  if (isClassy) return createClassyLogin()

  const request = loginRequest(username, fieldValue('#password'))
  PL.refresh_post_data = request
  PL.auth_refresh_flag = true
  refreshInactivityWatch()
  await loginSubmit(request)
}

function findProblem(username: string): TextKey | undefined {
  if (!username) return 'mobile_login_enter_username'
  if (!fieldValue('#password')) return 'mobile_login_enter_password'
  const mustBeEmail = PL.mobile_login_email_address && username !== appCfg.diagnostic_username
  if (mustBeEmail && !(username.includes('@') && username.includes('.'))) {
    return 'mobile_login_username_must_be_email'
  }
}

function showLoginUnavailable(): void {
  displayMsg(text('login_unavailable_detail'), text('login_unavailable'), text('ok_text'))
}

async function showBuildInformation(): Promise<void> {
  const channel = await push.channelId().catch(() => '')
  const lines = {
    env: appCfg.env,
    db: appCfg.app_name,
    version: `${appCfg.app_version} (${appCfg.build_number})`,
    fbWeb: appCfg.app_id,
    ga: appCfg.ga_account,
    UA: channel || 'Not available',
    PL: appCfg.client_version,
  }
  displayMsg(
    Object.entries(lines).map(([name, value]) => html`${name}: ${value}<br />`),
    appCfg.app_title,
    text('ok_text'),
  )
}
