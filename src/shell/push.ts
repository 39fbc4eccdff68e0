import { appCfg } from '../core/config'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { hasAccounts } from '../core/edition/editions'
import type { Destination } from '../core/page-names'
import { isUnfinished, leavePage, whenNextPageIs } from '../core/pages'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { getLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { on } from '../device/events'
import { type PushMessage, push } from '../device/push'
import { updateUrls } from './link-set'

/** The pages that a push message can open, by its `callFunction`. */
const pushPages = new Map<string | undefined, Destination>([
  ['openHome', '#home'],
  ['openMyAccount', '#my-account'],
])

export function listenForPush(): void {
  on('push', receivePush)
  push.listen()
}

/**
 * Shows a push message in a dialog. Its page opens when that is closed, after a question if something is
 * unfinished.
 */
async function receivePush({ message, extras, isTapped }: PushMessage): Promise<void> {
  if (hasAccounts() && !appCfg.isSignedIn) {
    // The phone still receives the messages of people who have signed out.
    if (!isTapped) return
    openAfterSignIn(pushPages.get(extras.callFunction))
  }
  // Pages and links belong to an event; before the sign-in `event_esid` is that of the last visit.
  const action = appCfg.isSignedIn && appCfg.event_esid ? extras.callFunction : undefined
  if (action === 'updateUrls') updateUrls()
  const page = pushPages.get(action)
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

/** Opens the page of a message right after home, unless another person than the last one signs in. */
function openAfterSignIn(page?: Destination): void {
  if (!page || page === '#home') return
  const latestAccount = () => getLocalStorageObj('latest_account')
  const recipient = latestAccount()
  whenNextPageIs('home', () => {
    if (!recipient || latestAccount() === recipient) PL.changePage(page)
  })
}
