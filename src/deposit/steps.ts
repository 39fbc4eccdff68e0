import { checkConnection } from '../core/connection'
import { draw } from '../core/drawing'
import { showLoaderUntil } from '../core/loader'
import { currentPage, openPage, type Page, replacePage } from '../core/pages'
import { PL } from '../core/pl'
import { address, ajaxRequest, type FormValues, succeeded } from '../core/request'
import { text } from '../core/text'
import type { TextKey } from '../strings'
import './deposit.css'
import type { DepositItemReply } from './state'

/** Shows while the platform works on a step: there is nothing to tap, and no way back. */
export const waitingPage: Page = {
  id: 'check-deposit-waiting',
  markup: '<h1 id="check_deposit_waiting_message" role="status"></h1>',
  back() {},
}

/** One of the two vendors has calls of its own. */
export const isEps = (): boolean => PL.check_deposit_vendor === 'eps'
export const vendorCall = (name: string): string => (isEps() ? `${name}Eps` : name)

const searchPages = /^check-deposit-admin-/
const depositPages = /^check-deposit-/

/** A deposit is one step of the way, whatever it shows: nothing leads back to what has been sent. */
export function showStep(id: string): void {
  const page = currentPage()
  if (depositPages.test(page) && !searchPages.test(page)) replacePage(id)
  else openPage(id)
}

export function showWaiting(message: TextKey = 'mobile_check_deposit_loading_message'): void {
  draw('#check_deposit_waiting_message', text(message))
  showStep(waitingPage.id)
}

type Step = {
  endpoint: string
  values?: FormValues
  message?: TextKey
  goOn(reply: DepositItemReply): void
  fail(reply?: DepositItemReply): void
}

let isUnderWay = false
/** Where somebody last could do something: what can't be sent leads back there. */
let workplace = ''

/** Sends what may cost money: one thing at a time, however often it is tapped. */
export async function takeStep({ endpoint, values, message, goOn, fail }: Step): Promise<void> {
  if (isUnderWay) return
  if (currentPage() !== waitingPage.id) workplace = currentPage()
  if (!checkConnection()) return showStep(workplace)

  isUnderWay = true
  showWaiting(message)
  const sending = ajaxRequest<DepositItemReply>({
    url: address(endpoint),
    type: 'POST',
    data: { ...values, ajax: 1 },
    dataType: 'json',
    success(reply) {
      isUnderWay = false
      if (succeeded(reply as object)) goOn(reply)
      else fail(reply)
    },
    error() {
      isUnderWay = false
      fail()
    },
  })
  if ((await showLoaderUntil(sending)) === 'dropped') isUnderWay = false
}
