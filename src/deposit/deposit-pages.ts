import { draw } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { openPage, type Page, replacePage } from '../core/pages'
import { showLoader } from '../core/server/loader'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit, isStaff } from './deposit'
import './deposit.css'

export const hasBegun = (): boolean => deposit().page !== undefined

/** A page of the deposit; whoever comes back to it finds where that stands by now. */
export const depositPage = (page: Page): Page => ({
  withoutBars: true,
  mayOpen: hasBegun,
  show: showDeposit,
  ...page,
})

/** Shows while the platform works on a step: there is nothing to tap, and no way back. */
export const waitingPage = depositPage({
  id: 'check-deposit-waiting',
  markup: '<h1 id="check_deposit_waiting_message" role="status"></h1>',
  beforeShow() {
    const { waiting } = deposit()
    if (waiting) draw('#check_deposit_waiting_message', text(waiting))
  },
  // The step began on the page before, which has taken its busy indicator along.
  show() {
    showLoader()
    showDeposit()
  },
  back() {},
})

/** Staff still choose what it is credited to. */
export const isChoosing = (): boolean => isStaff() && !hasBegun()

const place = () => (deposit().waiting ? waitingPage.id : deposit().page)

/** Where people are, or already on their way to. */
export const isAtDeposit = (): boolean => /^#check-deposit-(?!admin|help)/.test(location.hash)

export const openDeposit = (): void => openPage(place() as PageName)

/**
 * The page follows the deposit, for those who are at it; all of it is one step of the way, so that nothing
 * leads back to what has been sent. Of quick changes only the last one shows.
 */
export function showDeposit(page = deposit().page): void {
  deposit().page = page
  setTimeout(() => {
    const id = place()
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
