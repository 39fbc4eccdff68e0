import { displayMsg } from '../core/dialogs/dialogs'
import { isKylmarEdition } from '../core/edition/editions'
import { currentPage, returnToPage } from '../core/pages'
import { PL } from '../core/pl'
import { unansweredBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { address, ajaxRequest, type FormValues } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { device } from '../device/device'
import { type DepositCheck, type DepositItemReply, newDeposit, noCredit } from './state'
import { beginDeposit, isEps, showStep, takeStep, turnDeposit, vendorCall } from './steps'

/** Opens a deposit: a participant's own, or one that staff credit to what they have chosen. */
export async function InitializeDeposit(
  check: Partial<ReturnType<typeof newDeposit>> = {},
): Promise<void> {
  if (!beginDeposit()) return
  Object.assign(PL, newDeposit(), check)
  // What somebody has chosen as staff has no part in a deposit of their own.
  if (!PL.adminCheck) Object.assign(PL, noCredit())
  PL.resetStaticMenuColors()
  const scan = () => showStep('check-deposit-scan')
  if (isKylmarEdition() && !isEps()) return void scan()
  await takeStep({
    endpoint: vendorCall('createCheckDeposit'),
    values: { ...creditTarget(), event_deposit: creditsEvent() ? 1 : undefined, ...deviceFields() },
    message: 'mobile_check_deposit_initializing_message',
    goOn: scan,
    fail: tellVendorRefusal,
  })
}

const deviceFields = (): FormValues =>
  isEps()
    ? {
        DeviceSystemName: device.platform,
        DeviceSystemVersion: device.version,
        DeviceModel: device.model,
      }
    : {}

const creditsEvent = () => PL.adminCheck && !PL.checkDonationForm && PL.partteam === 'Event'

/** What staff credit a check to. A donation form goes with each check instead. */
export function creditTarget(): FormValues {
  if (!PL.adminCheck || PL.checkDonationForm) return {}
  return {
    event_esid: PL.checkEvent?.esid,
    user_esid: PL.partteam === 'Participant' ? PL.checkParticipant?.Participant.ConsId : undefined,
    team_esid: PL.partteam === 'Team' ? PL.checkTeam?.TeamId : undefined,
  }
}

export const currentCheck = (): DepositCheck | undefined =>
  PL.arrayOfChecks[PL.currentCheckAdminCheckItemNumber ?? -1]

export const remainingChecks = (): DepositCheck[] =>
  PL.arrayOfChecks.filter(({ checkDeleted }) => !checkDeleted)

/** The vendor "eps" explains itself in a place of its own. */
export function tellVendorRefusal(reply?: DepositItemReply): void {
  if (!reply || !isEps()) return checkDepositError(reply)
  const reason = reply.message?.ValidationResults?.[0]?.Message ?? ''
  checkDepositError(reply, `${plain('mobile_check_deposit_error_eps')} ${reason}`.trim())
}

/** A step that fails ends the whole deposit: nobody knows how much of it the vendor has. */
export function checkDepositError(reply?: DepositItemReply, reason = reply?.status): void {
  if (!reply || !hasSessionEnded(reply)) {
    // The platform's own "failed" explains nothing.
    const message = reason === 'failed' ? '' : reason
    displayMsg(
      message || text('mobile_check_deposit_error'),
      text('error_text'),
      text('close_text'),
    )
  }
  endDeposit()
}

/** Leads back to where the deposit began; what has been posted stays so. */
export function endDeposit(isPosted = false): void {
  Object.assign(PL, newDeposit())
  if (!isKylmarEdition()) {
    endCheckDepositSession(isPosted)
    PL.routeEnterDonations = !PL.adminCheck
  }
  turnDeposit(() =>
    returnToPage(PL.adminCheck ? 'check-deposit-admin-find-event' : 'base-fundraise'),
  )
}

/** No answer came to what was posted: the platform may have it, and a participant's donations tell. */
export function leaveUnanswered(): void {
  endDeposit(true)
  PL.routeEnterDonations = !PL.adminCheck
  unansweredBox(() => {
    if (currentPage() === 'base-fundraise') PL.baseFundraiseSelectionMyDonationsClick()
  })
}

function endCheckDepositSession(isPosted: boolean): void {
  ajaxRequest({
    url: address(
      isPosted && isEps()
        ? 'endCheckDepositSessionNoDeleteEps'
        : vendorCall('endCheckDepositSession'),
    ),
    type: 'POST',
    data: { ajax: 1 },
    silent: true,
  })
}
