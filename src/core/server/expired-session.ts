import { appCfg } from '../config'
import { closeDialog, createOLMbox } from '../dialogs/dialogs'
import { find } from '../drawing'
import { hasAccounts } from '../edition/editions'
import { currentPage } from '../pages'
import { PL } from '../pl'
import { text } from '../texts/text'
import { checkConnection } from './connection'

type Reply = { expiredToken?: unknown }

/** Whether a reply says that the session has ended. `fetchReply` tells people, so its callers needn't. */
export const hasSessionEnded = (reply?: Reply | null): boolean =>
  Boolean(reply?.expiredToken) && hasAccounts() && appCfg.isSignedIn

/** Tells people that the session has ended, in one dialog even after several replies. */
export function tellExpiredSession(reply?: Reply | null): void {
  // A dialog beneath another one is closed and opened again on top.
  if (!hasSessionEnded(reply) || find('.session-box:not(:has(~ .modal))')) return
  closeDialog(find('.session-box'))
  createOLMbox({
    className: 'session-box',
    onlyTells: true,
    title: text('session_timeout_title'),
    message: text('session_timeout_msg'),
    buttons: [
      {
        text: text('mobile_login_login_button'),
        // Without a network nobody could sign in, so the page stays: volunteers can go on checking people in.
        onclick: () => checkConnection() && PL.signInAgain(),
      },
      { class: 'ghost', text: text('ok_text') },
    ],
    // On the login page "OK" signs out, too: people may have been choosing their event, and get back to the form.
    goOn: () => currentPage() === 'login' && PL.logout(),
  })
}

/**
 * Leads to the login page. Unsent activities stay on the device until the next sign-in. It is called through `PL`,
 * where a charity's own script can replace it.
 */
export async function signInAgain(): Promise<void> {
  if (await PL.finishRecording()) PL.logout()
}
