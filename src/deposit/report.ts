import { PL } from '../core/pl'
import { isStaff } from './deposit'

/** The category of staff; analytics count its two spellings apart. */
export const staff = 'admin\u00a0check'
export const staffSpace = 'admin check'

type Event = [category: string, action: string, label: string]

/** A step of a deposit has one name for staff and one for participants, which may be missing. */
export function report(forStaff: Event, forParticipant?: string): void {
  if (isStaff()) PL.gaTrackEvent(...forStaff)
  else if (forParticipant) reportCheck(forParticipant)
}

/** A step of a deposit, in the category of participants. */
export const reportCheck = (label: string): void =>
  PL.gaTrackEvent('mobile fundraise', 'enter donations check', label)
