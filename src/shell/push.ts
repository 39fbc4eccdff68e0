import { appCfg } from '../core/config'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { hasAccounts } from '../core/edition/editions'
import type { Destination } from '../core/page-names'
import { isUnfinished, leavePage } from '../core/pages'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { on } from '../device/events'
import { type PushMessage, push } from '../device/push'
import { updateUrls } from './link-set'

/** The pages that a push message can open, by its `callFunction`. */
const pushPages: Record<string, Destination> = { openHome: '#home', openMyAccount: '#my-account' }

export function listenForPush(): void {
  on('push', receivePush)
  push.listen()
}

/**
 * Shows a push message in a dialog. Its page opens when that is closed, after a question if something is
 * unfinished.
 */
async function receivePush({ message, extras }: PushMessage): Promise<void> {
  // The phone still receives the messages of people who have signed out.
  if (hasAccounts() && !appCfg.isSignedIn) return
  // Pages and links belong to an event.
  const action = appCfg.event_esid ? (extras.callFunction ?? '') : ''
  if (action === 'updateUrls') updateUrls()
  const page = Object.hasOwn(pushPages, action) ? pushPages[action] : undefined
  const openPage = () => page && PL.changePage(page)
  // A silent message only opens its page.
  if (!message || 'silentMode' in extras) {
    if (!isUnfinished()) openPage()
    return
  }
  // Nothing shows if people sign out while the module loads.
  const { cleaned } = (await whilePeriod(import('../core/texts/outside-markup'))) ?? {}
  if (!cleaned) return
  // The message opens over other dialogs, which may hold a form.
  displayMsgTwo(cleaned(message), appCfg.app_title, text('close_text'), () => {
    if (page) leavePage(openPage)
  })
}
