import { draw } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { openPage, type Page, replacePage } from '../core/pages'
import { showLoader } from '../core/server/loader'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit, isStaff } from './deposit'
import './deposit.css'

export const hasBegun = (): boolean => deposit().page !== undefined

/**
 * Makes a page of the deposit. If the deposit is at another page when this one opens, that page opens instead.
 */
export const depositPage = (page: Page): Page => ({
  withoutBars: true,
  mayOpen: hasBegun,
  show: () => showDeposit(),
  ...page,
})

/** The page that shows while the platform works on a step, without controls or a way back. */
export const waitingPage = depositPage({
  id: 'check-deposit-waiting',
  markup: '<h1 id="check_deposit_waiting_message" role="status"></h1>',
  beforeShow() {
    const { waiting } = deposit()
    if (waiting) draw('#check_deposit_waiting_message', text(waiting))
  },
  // The busy indicator belongs to the page before, on which the step began, so this page shows its own.
  show() {
    showLoader()
    showDeposit()
  },
  back() {},
})

/** Whether staff are still choosing to whom the deposit is credited. */
export const isChoosing = (): boolean => isStaff() && !hasBegun()

/** The page at which the deposit is; while the platform works, the waiting page. */
const pageToShow = () => (deposit().waiting ? waitingPage.id : deposit().page)

/** Whether a page of the deposit is open or about to open, apart from the help and the searches of staff. */
export const isAtDeposit = (): boolean => /^#check-deposit-(?!admin|help)/.test(location.hash)

export const openDeposit = (): void => openPage(pageToShow() as PageName)

/**
 * Moves the deposit to a page, if one is given, and opens it if people are on one of the deposit's pages. It replaces
 * the page before, so that Back never leads to a check that was already sent.
 */
export function showDeposit(page = deposit().page): void {
  deposit().page = page
  // Waits a moment: code that awaits a step often moves the deposit on right after it, and only that page opens.
  setTimeout(() => {
    const id = pageToShow()
    // Nothing happens if this page is already open.
    if (id && isAtDeposit()) replacePage(id)
  })
}

/** Shows the waiting page with a message while the platform works on a step. */
export async function whileWaiting<Result>(
  message: TextKey,
  step: () => Promise<Result>,
): Promise<Result> {
  const current = deposit()
  current.waiting = message
  showDeposit()
  return step().finally(() => {
    current.waiting = undefined
    showDeposit()
  })
}
