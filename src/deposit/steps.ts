import { draw } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, openPage, type Page, replacePage } from '../core/pages'
import { untilEnd } from '../core/period'
import { showLoader } from '../core/server/loader'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import './deposit.css'

/** Shows while the platform works on a step: there is nothing to tap, and no way back. */
export const waitingPage: Page = {
  id: 'check-deposit-waiting',
  withoutBars: true,
  markup: '<h1 id="check_deposit_waiting_message" role="status"></h1>',
  mayOpen: () => isUnderWay || next !== undefined,
  show() {
    // The step began on the page before, which has taken its busy indicator along.
    showLoader()
    next?.()
  },
  back() {},
  mayLeave: async () => !isUnderWay,
}

const searchPages = /^check-deposit-admin-/
const depositPages = /^check-deposit-/

let isUnderWay = false
let isBeginning = false
/** Where somebody last could do something. */
let workplace: PageName = 'home'
/** What waits for somebody who has gone elsewhere, as a message can lead them. */
let next: (() => void) | undefined

/** Whoever left a deposit that still waits for an answer is led back to it: then none begins. */
export function beginDeposit(): boolean {
  isBeginning = true
  if (isUnderWay) showStep(waitingPage.id)
  return !isUnderWay
}

/** A deposit turns the page only for those who are at it; answers whether it does. */
export function turnDeposit(turn: () => void): boolean {
  const page = currentPage()
  const isAtIt = depositPages.test(page) || isBeginning
  isBeginning = false
  next = isAtIt ? undefined : turn
  if (!isAtIt) {
    untilEnd(() => {
      next = undefined
    })
    return false
  }
  if (page !== waitingPage.id) workplace = page
  turn()
  return true
}

/** A deposit is one step of the way, whatever it shows: nothing leads back to what has been sent. */
export const showStep = (id: PageName): boolean =>
  turnDeposit(() => {
    const page = currentPage()
    if (depositPages.test(page) && !searchPages.test(page)) replacePage(id)
    else openPage(id)
  })

function showWaiting(message: TextKey = 'mobile_check_deposit_loading_message'): void {
  draw('#check_deposit_waiting_message', text(message))
  showStep(waitingPage.id)
}

/** Waits for what may cost money: one thing at a time, however often it is tapped. */
export async function whileWaiting<Result>(
  step: () => Promise<Result>,
  message?: TextKey,
): Promise<Result | undefined> {
  if (isUnderWay) return
  isUnderWay = true
  showWaiting(message)
  return step().finally(() => {
    isUnderWay = false
  })
}

/** What could not be sent leads back to where it was entered, with all that stands there. */
export const returnToWork = (): boolean => showStep(workplace)
