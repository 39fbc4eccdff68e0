import { hasAccounts } from './config'
import { createOLMbox } from './dialogs'
import { find } from './drawing'
import type { ServerReply } from './request'
import { signOut } from './sign-out'
import { text } from './text'

/**
 * Says that the platform has ended the session, where a reply tells so; answers whether it does.
 * However many replies tell it at once, one box says it.
 */
export function tellExpiredSession(reply?: Pick<ServerReply, 'expiredToken'> | null): boolean {
  if (!reply?.expiredToken || !hasAccounts()) return false
  if (find('.session-box')) return true
  createOLMbox({
    className: 'session-box',
    closesAlone: true,
    title: text('session_timeout_title'),
    message: text('session_timeout_msg'),
    buttons: [
      { text: text('mobile_login_login_button'), onclick: signOut },
      { class: 'ghost', text: text('ok_text') },
    ],
  })
  return true
}
