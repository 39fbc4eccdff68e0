import { isShown, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'

type CheckProcessingSettings = ServerReply & {
  /** Whether checks can be deposited. */
  enabled?: boolean
  cash_gifts_enabled?: boolean
  email?: string
  email_subject?: string
  email_body?: string
}

/** Loads whether the event takes checks and cash gifts, and its address for questions. */
export async function loadCheckProcessing(): Promise<void> {
  const url = address('checkProcessingEnabled')
  const { reply } = await fetchReply<CheckProcessingSettings>(url, { silent: true })
  if (!reply || isRefused(reply)) return
  PL.eventQuestionsEmail = reply.email ?? ''
  PL.eventQuestionsSubject = reply.email_subject ?? ''
  PL.eventQuestionsBody = reply.email_body ?? ''
  offerGifts(reply.enabled === true, reply.cash_gifts_enabled === true)
}

function offerGifts(checks: boolean, cash: boolean): void {
  showIf(checks, '.custom_deposit_checks_button, #process-donations-check')
  showIf(cash, '#process-donations-cash')
  showIf(checks || cash, '#mobile_base_fundraise_selection_enter_donations')
  // Without both, a button opens the online donation form to enter what others gave.
  showIf(!checks && !cash, '#mobile_donations_donations_collect')
  offerFundraiseTabs()
}

/** Shows the tabs of the donations page if there is more than the participant's own list. */
export function offerFundraiseTabs(): void {
  const others = ['team_donations', 'enter_donations'].map(
    (name) => `#mobile_base_fundraise_selection_${name}`,
  )
  // A tab that isn't hidden itself counts as shown, even while the bar around it is hidden.
  showIf(others.some(isShown), '#base_fundraise_selection_table')
}
