import { PL } from '../core/pl'
import { isStaff } from './deposit'

/** The analytics category of staff. */
export const staffCategory = 'admin check'
/** Odd, but kept: many events of staff have this one, with a non-breaking space. Analytics counts the two separately. */
export const staffCategoryNbsp = 'admin\u00a0check'

type AnalyticsEvent = [category: string, action: string, label: string]

/** Reports a step of the deposit, with different events for staff and participants. */
export function report(forStaff: AnalyticsEvent, forParticipant?: string): void {
  if (isStaff()) PL.gaTrackEvent(...forStaff)
  else if (forParticipant) reportCheck(forParticipant)
}

/** Reports a step of the deposit in the category of participants. */
export const reportCheck = (label: string): void =>
  PL.gaTrackEvent('mobile fundraise', 'enter donations check', label)
