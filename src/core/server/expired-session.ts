import { appCfg } from '../config'
import { closeBox, createOLMbox } from '../dialogs/dialogs'
import { find } from '../drawing'
import { hasAccounts } from '../edition/editions'
import { currentPage } from '../pages'
import { PL } from '../pl'
import { text } from '../texts/text'
import { checkConnection } from './connection'
import type { ServerReply } from './request'

/**
 * Whether a reply says that the session has ended. `fetchReply` tells people then: its callers have nothing
 * to add. On the login page nobody has a session that could end.
 */
export const hasSessionEnded = (reply?: Pick<ServerReply, 'expiredToken'> | null): boolean =>
  Boolean(reply?.expiredToken) && hasAccounts() && appCfg.isSignedIn

/** However many replies tell it at once, one box says it. */
export function tellExpiredSession(reply?: Pick<ServerReply, 'expiredToken'> | null): void {
  // Beneath another box nobody has read it.
  if (!hasSessionEnded(reply) || find('.session-box:not(:has(~ .modal))')) return
  closeBox(find('.session-box'))
  createOLMbox({
    className: 'session-box',
    onlyTells: true,
    title: text('session_timeout_title'),
    message: text('session_timeout_msg'),
    buttons: [
      {
        text: text('mobile_login_login_button'),
        // Without a network there is no way in again: volunteers go on with the list that they have.
        onclick: () => checkConnection() && PL.signInAgain(),
      },
      { class: 'ghost', text: text('ok_text') },
    ],
    // From there only a new sign-in leads on.
    goOn: () => currentPage() === 'login' && PL.logout(),
  })
}
