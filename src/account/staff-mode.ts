import { appCfg } from '../core/config'
import { forgetWay, reopenPage, replacePage } from '../core/pages'
import { PL, resetEvent } from '../core/pl'
import { leave } from '../core/sign-out'
import { followEdition } from './event-activation'
import { getEvents } from './event-choice'
import { hideEvents } from './event-switcher'
import { leadToTeam } from './team-link'

const staffSearch = 'check-deposit-admin-find-event'

/** Leads staff to where they deposit checks: they choose no event, with which the links would come. */
export function leadStaffToSearch(): void {
  if (!appCfg.checkAdmin) return
  PL.updateUrls()
  PL.changePage(`#${staffSearch}`)
}

/** Sets the shared navigation for staff or for participants. */
export function setNavigation(isStaff: boolean): void {
  if (isStaff) {
    PL.eventQuestionsEmail = ''
    hideEvents()
  }
  leadToTeam()
}

/** Staff are in no event, and in the edition to which they have signed in. */
export const enterStaffMode = (): Promise<void> =>
  leave(() => {
    resetEvent()
    PL.forceParticipantMode = false
    PL.checkAdminAndNormal = true
    appCfg.checkAdmin = true
    setNavigation(true)
    forgetWay()
    replacePage(staffSearch)
    PL.resetStaticMenuColors()
    followEdition()
  })

export async function enterParticipantMode(): Promise<void> {
  PL.forceParticipantMode = true
  appCfg.checkAdmin = false
  setNavigation(false)
  // Whoever closes the choice of events finds the participant's settings, with the way back.
  reopenPage()
  PL.resetStaticMenuColors()
  await getEvents({ showDialog: PL.eventsLength !== 1 })
}
