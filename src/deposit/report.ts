import { PL } from '../core/pl'
import { isStaff } from './deposit'

/**
 * The analytics category of staff, with a non-breaking space and with a usual one. Analytics counts the two
 * separately, so each event keeps its own.
 */
export const staffCategoryNbsp = 'admin\u00a0check'
export const staffCategory = 'admin check'

type Event = [category: string, action: string, label: string]

/** Reports a step of the deposit, with different events for staff and participants. */
export function report(forStaff: Event, forParticipant?: string): void {
  if (isStaff()) PL.gaTrackEvent(...forStaff)
  else if (forParticipant) reportCheck(forParticipant)
}

/** Reports a step of the deposit in the category of participants. */
export const reportCheck = (label: string): void =>
  PL.gaTrackEvent('mobile fundraise', 'enter donations check', label)
