import { appCfg } from '../core/config'
import { createOLMboxTwo } from '../core/dialogs/dialogs'
import { hasAccounts } from '../core/edition/editions'
import type { Destination } from '../core/page-names'
import { currentPage, isUnfinished, leavePage, whenNextPageIs } from '../core/pages'
import { PL } from '../core/pl'
import { getLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { on, type PushMessage } from '../device/events'
import { push } from '../device/push'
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
  // The phone still receives the messages of people who have signed out.
  if (hasAccounts() && !appCfg.isSignedIn && !isTapped) return
  if (hasEvent() && extras.callFunction === 'updateUrls') updateUrls()
  const page = pushPages.get(extras.callFunction)
  const recipient = latestAccount()
  // A silent message only opens its page.
  if (!message || 'silentMode' in extras) {
    if (isBeforeHome()) openAfterHome(recipient, page)
    else if (page && hasEvent() && !isUnfinished()) PL.changePage(page)
    return
  }
  const { cleaned } = await import('../core/texts/outside-markup')
  // The message opens over other dialogs, which may hold a form.
  createOLMboxTwo({
    title: appCfg.app_title,
    message: cleaned(message),
    buttons: [{ text: text('close_text') }],
    onlyTells: true,
    className: 'until-sign-out',
    goOn() {
      if (isBeforeHome()) openAfterHome(recipient, page)
      else if (page && hasEvent()) leavePage(() => PL.changePage(page))
    },
  })
}

/** Whether people are in an event, to which links and pages belong. Staff have none. */
const hasEvent = () => appCfg.isSignedIn && appCfg.event_esid !== undefined

const latestAccount = () => getLocalStorageObj('latest_account')

/** Whether people are still signing in, choosing their event or reading its welcome screens. */
const isBeforeHome = () => !appCfg.isSignedIn || ['login', 'welcome-page'].includes(currentPage())

/** Opens the page of a message right after home, unless another person than the recipient has signed in. */
function openAfterHome(recipient: unknown, page?: Destination): void {
  if (!page || page === '#home') return
  whenNextPageIs('home', () => {
    if (!recipient || latestAccount() === recipient) PL.changePage(page)
  })
}
