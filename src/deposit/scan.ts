import { all, draw, fieldValue, find, showIf } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { type Page, turnBack } from '../core/pages'
import { amountField } from '../core/parts/amount-field'
import { setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { acceptedAmount } from './amounts'
import { mayLeaveDeposit } from './cancel'
import { captureSide } from './capture'
import { checkName, creditTarget, remainingChecks } from './checks'
import { processCheckDepositCurrentInformation } from './findings'
import { openKylmarReview } from './kylmar'
import { askToDelete } from './removal'
import { report, staff, staffSpace } from './report'
import markup from './scan.html?raw'
import { endDeposit, takeStep } from './session'
import { type DepositItemReply, newCheck } from './state'
import { showStep } from './steps'
import { vendorCall } from './vendor'

const action = 'enter donations check'

/** Every check of a deposit begins here. */
export const scanPage: Page = {
  id: 'check-deposit-scan',
  withoutBars: true,
  markup,
  beforeShow() {
    // Who comes back after their session has ended finds the check, for whom it was meant.
    const credit = [...Object.values(creditTarget()), PL.checkDonationForm?.form_id]
    find('#check-deposit-scan form')?.setAttribute('data-draft', ['check', ...credit].join(' '))
    find(begun)?.addEventListener('input', takeBegun)
    draw('#check_deposit_scan_amount', amount())
    find('#check_deposit_scan_amount_field')?.addEventListener('click', reportAmountTap)
    showIf(PL.check_deposit_company_donations, '#check_deposit_donor_entity')
    showIf(canLeaveForSearch(), '#check_deposit_scan_back_button')
    showScanned()
  },
  back() {
    const leave = canLeaveForSearch() ? leaveScanForSearch : cancelScan
    if (hasBegun()) askToDelete(leave)
    else leave()
  },
  mayLeave: async () => !(hasBegun() || remainingChecks().length > 0) || mayLeaveDeposit(),
}

const hasBegun = () => Boolean(PL.checkFront || PL.checkBack || PL.initialCheckAmount)

/** What there is of the check besides its amount. */
const begun = '#check_deposit_scan_begun'

function takeBegun(): void {
  Object.assign(PL, JSON.parse(fieldValue(begun)))
  showScanned()
}

const amount = () =>
  amountField({
    id: 'check_deposit_scan_amount_field',
    label: text('mobile_check_deposit_scan_check_amount_label'),
    value: PL.initialCheckAmount,
    keep(typed) {
      PL.initialCheckAmount = typed
    },
  })

function reportAmountTap(): void {
  const label = 'scan enter amount check deposit'
  report([staffSpace, action, label], label)
}

/** What is there already, and whether that is enough to go on. */
function showScanned(): void {
  const sides = { front: PL.checkFront, back: PL.checkBack }
  for (const [side, picture] of Object.entries(sides)) {
    const button = find(`#check_deposit_scan_${side}`)
    if (button) button.ariaPressed = String(Boolean(picture))
    for (const icon of all(`#check_deposit_scan_${side} i`)) {
      icon.className = picture ? 'icon-check' : 'icon-camera'
    }
  }
  const { checkFront, checkBack, isCompanyCheck } = PL
  const isPictured = checkFront || checkBack
  setValue(begun, isPictured ? JSON.stringify({ checkFront, checkBack, isCompanyCheck }) : '')
  const isScanned = Boolean(PL.checkFront && PL.checkBack)
  const subtitle = isScanned
    ? 'mobile_check_deposit_scan_subtitle_success'
    : 'mobile_check_deposit_scan_subtitle'
  draw('#check_deposit_scan_subtitle', text(subtitle))
  // The line above names it: whoever taps it without an amount hears what is missing.
  showIf(isScanned, '#check_deposit_scan_next')
  all('#check_deposit_donor_entity button').forEach((button, at) => {
    button.ariaPressed = String(PL.isCompanyCheck === (at === 1))
  })
}

export const checkDepositScanFront = (): Promise<void> => scan('front', 'checkFront')
export const checkDepositScanBack = (): Promise<void> => scan('back', 'checkBack')

async function scan(name: string, side: 'checkFront' | 'checkBack'): Promise<void> {
  const event = `scan ${name} check deposit`
  report([staffSpace, action, event], event)
  await captureSide(side)
  showScanned()
  // Only the amount is missing now, without which nothing leads on.
  const isAmountMissing = PL.checkFront && PL.checkBack && PL.initialCheckAmount === ''
  if (isAmountMissing) find('#check_deposit_scan_amount_field')?.focus()
}

export function chooseDonorEntity(isCompany: boolean): void {
  PL.isCompanyCheck = isCompany
  showScanned()
  if (isCompany) report([staff, action, 'scan company check deposit'], 'capture credit my team')
  else {
    report([staff, action, 'scan individual check deposit'], 'capture credit my participant page')
  }
}

export async function CheckDepositScanNext(): Promise<void> {
  if (!PL.checkFront || !PL.checkBack) return
  report([staff, action, 'scan next button check deposit'], 'scan next button check deposit')
  const CheckAmount = acceptedAmount(
    '#check_deposit_scan_amount_field',
    PL.initialCheckAmount,
    'mobile_check_deposit_scan_invalid_amount_prompt',
    () => report([staff, action, 'enter amount error']),
  )
  if (!CheckAmount) return
  if (isKylmarEdition()) return openKylmarReview(CheckAmount)

  const reply = await takeStep({
    name: checkName(CheckAmount),
    endpoint: vendorCall('addDepositItem'),
    values: () => ({
      ItemNumber: PL.arrayOfChecks.length,
      CheckFront: PL.checkFront,
      CheckBack: PL.checkBack,
      CheckAmount,
    }),
  })
  if (reply) recordCheck(reply)
}

/** From here on the vendor has the check: it can be corrected and removed, but not added again. */
function recordCheck(reply: DepositItemReply): void {
  const ItemNumber = PL.arrayOfChecks.length
  PL.arrayOfChecks.push({
    ItemNumber,
    checkDeleted: false,
    firstTimeGoingThroughCheckDeposit: true,
    is_company: PL.check_deposit_company_donations && PL.isCompanyCheck ? 'YES' : 'NO',
    amount: '',
  })
  PL.currentCheckAdminCheckItemNumber = ItemNumber
  PL.addDepositItemResponse = reply
  processCheckDepositCurrentInformation(reply, { isFirst: true })
}

/** Staff can choose anew what the first check is credited to. */
const canLeaveForSearch = () => PL.adminCheck && !PL.enterAnotherCheckButton

export function leaveScanForSearch(): void {
  report([staffSpace, action, 'scan back button check deposit'], 'scan back button check deposit')
  turnBack()
}

/** Gives up this check, and with the first one the whole deposit. */
export function cancelScan(): void {
  if (PL.enterAnotherCheckButton) {
    PL.gaTrackEvent(staffSpace, action, 'scan cancel button review deposits')
    Object.assign(PL, newCheck())
    return void showStep('check-deposit-review-deposits')
  }
  report(
    [staffSpace, action, 'scan cancel button returns home'],
    'scan cancel button check deposit',
  )
  endDeposit()
}
