import { appCfg } from '../core/config'
import { PL } from '../core/pl'

/** Analytics count the two spellings of staff's category apart. */
export const joined = 'admin\u00a0check'
export const spaced = 'admin check'

type Event = [category: string, action: string, label: string]

/** A step of a deposit has one name for staff and one for participants; either may be missing. */
export function report(forStaff: Event | undefined, forParticipant?: string): void {
  if (!appCfg.checkAdmin) {
    if (forParticipant) reportCheck(forParticipant)
  } else if (forStaff) PL.gaTrackEvent(...forStaff)
}

/** A step of a deposit, in the category of participants. */
export const reportCheck = (label: string): void =>
  PL.gaTrackEvent('mobile fundraise', 'enter donations check', label)
