import { all, draw, find, showIf } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { turnBack } from '../core/pages'
import { amountField } from '../core/parts/amount-field'
import { setBlocked } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { acceptedAmount } from './amounts'
import { captureSide } from './capture'
import { endDeposit, leaveDeposit, takeStep } from './course'
import { checkName, deposit, isStaff, newCheck } from './deposit'
import { depositPage, showDeposit } from './deposit-pages'
import { takeReading } from './findings'
import { openKylmarReview } from './kylmar'
import { askToDelete } from './removal'
import { report, staffCategory, staffCategoryNbsp } from './report'
import markup from './scan.html?raw'
import { addCheck } from './vendor-session'

/**
 * The action of this page's analytics events. `report` takes the event of staff first, and then the label of
 * participants.
 */
const action = 'enter donations check'

/** The page on which people photograph a check and type its amount. */
export const scanPage = depositPage({
  id: 'check-deposit-scan',
  markup,
  beforeShow() {
    draw('#check_deposit_scan_amount', amountInput())
    find('#check_deposit_scan_amount_field')?.addEventListener('click', reportAmountTap)
    // The Kylmar editions don't distinguish companies from persons.
    const offersCompany = PL.check_deposit_company_donations && !isKylmarEdition()
    showIf(offersCompany, '#check_deposit_donor_entity')
    showIf(isStaff() && !hasOtherChecks(), '#check_deposit_scan_back_button')
    showScanned()
  },
  // The Kylmar editions block the form while they read a check. People who leave meanwhile may enter another one.
  hide: () => setBlocked(all('#check-deposit-scan form > *'), false),
  back() {
    if (hasOtherChecks()) giveUpCheck(cancelScan)
    else (isStaff() ? leaveScanForSearch : leaveDeposit)()
  },
})

/** Leaves the check; asks first if there are pictures or an amount. */
function giveUpCheck(leave: () => void): void {
  const { front, back, amount } = deposit().check
  if (front || back || amount) askToDelete(leave)
  else leave()
}

/** Whether staff have already entered other checks of this deposit. */
const hasOtherChecks = () => deposit().checks.length > 0

const amountInput = () =>
  amountField({
    id: 'check_deposit_scan_amount_field',
    label: text('mobile_check_deposit_scan_check_amount_label'),
    value: deposit().check.amount,
    keep(typed) {
      deposit().check.amount = typed
    },
  })

function reportAmountTap(): void {
  const label = 'scan enter amount check deposit'
  report([staffCategory, action, label], label)
}

/** Marks the photographed sides, and shows the button "Next" once there are both. */
function showScanned(): void {
  const { front, back, isCompany } = deposit().check
  for (const [side, picture] of Object.entries({ front, back })) {
    const button = find(`#check_deposit_scan_${side}`)
    if (button) button.ariaPressed = String(Boolean(picture))
    for (const icon of all(`#check_deposit_scan_${side} i`)) {
      icon.className = picture ? 'icon-check' : 'icon-camera'
    }
  }
  const isScanned = Boolean(front && back)
  const subtitle = isScanned
    ? 'mobile_check_deposit_scan_subtitle_success'
    : 'mobile_check_deposit_scan_subtitle'
  draw('#check_deposit_scan_subtitle', text(subtitle))
  // The subtitle mentions the button, so it also shows without an amount, which a tap then asks for.
  showIf(isScanned, '#check_deposit_scan_next')
  all('#check_deposit_donor_entity button').forEach((button, at) => {
    const isForCompany = at === 1
    button.ariaPressed = String(isCompany === isForCompany)
  })
}

export const checkDepositScanFront = (): Promise<void> => scan('front')
export const checkDepositScanBack = (): Promise<void> => scan('back')

async function scan(side: 'front' | 'back'): Promise<void> {
  const event = `scan ${side} check deposit`
  report([staffCategory, action, event], event)
  await captureSide(side)
  showScanned()
  // With both pictures only the amount is missing, so its field gets the focus.
  const { front, back, amount } = deposit().check
  if (front && back && amount === '') find('#check_deposit_scan_amount_field')?.focus()
}

export function chooseDonorEntity(isCompany: boolean): void {
  if (deposit().check.isCompany === isCompany) return
  deposit().check.isCompany = isCompany
  showScanned()
  // Odd, but kept: the labels of participants speak of teams and pages instead.
  if (isCompany)
    report([staffCategoryNbsp, action, 'scan company check deposit'], 'capture credit my team')
  else {
    report(
      [staffCategoryNbsp, action, 'scan individual check deposit'],
      'capture credit my participant page',
    )
  }
}

export async function sendScanned(): Promise<void> {
  const { check, checks } = deposit()
  if (!check.front || !check.back) return
  report(
    [staffCategoryNbsp, action, 'scan next button check deposit'],
    'scan next button check deposit',
  )
  const amount = acceptedAmount(
    '#check_deposit_scan_amount_field',
    check.amount,
    'mobile_check_deposit_scan_invalid_amount_prompt',
    () => report([staffCategoryNbsp, action, 'enter amount error']),
  )
  if (!amount) return
  check.amount = amount
  if (isKylmarEdition()) return openKylmarReview()

  const reply = await takeStep({
    name: checkName(amount),
    send: () => addCheck(check),
  })
  if (!reply) return
  // The vendor has the check now, so it is corrected or removed there, and not added again.
  checks.push(check)
  // Opens the review of the check, or first the page with the problems that the vendor has found.
  await takeReading(reply, { isFirst: true })
}

/**
 * Leads staff back to the search, in which they choose who gets the credit for their checks. The next check
 * begins empty, in a new session with the vendor; the former one has no checks, so nobody needs to end it.
 */
export function leaveScanForSearch(): void {
  report(
    [staffCategory, action, 'scan back button check deposit'],
    'scan back button check deposit',
  )
  giveUpCheck(() => {
    Object.assign(deposit(), { page: undefined, check: newCheck(), session: { added: 0 } })
    turnBack()
  })
}

/**
 * Gives up this check; staff return to their list if it has others, and else the whole deposit ends. Odd, but kept:
 * the button "Cancel" calls this without the question that Back asks.
 */
export function cancelScan(): void {
  if (hasOtherChecks()) {
    PL.gaTrackEvent(staffCategory, action, 'scan cancel button review deposits')
    deposit().check = newCheck()
    return showDeposit('check-deposit-review-deposits')
  }
  report(
    [staffCategory, action, 'scan cancel button returns home'],
    'scan cancel button check deposit',
  )
  endDeposit()
}
