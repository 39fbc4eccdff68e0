import { appCfg } from '../core/config'
import { forgetWay, reopenPage, replacePage } from '../core/pages'
import { PL, resetEvent } from '../core/pl'
import { leave } from '../core/sign-out'
import { followEdition } from './event-activation'
import { getEvents } from './event-choice'
import { hideEvents } from './event-switcher'
import { leadToTeam } from './team-link'

const staffSearch = 'check-deposit-admin-find-event'

/** Opens the start page of staff, and loads their links. For participants a chosen event loads the links. */
export function leadStaffToSearch(): void {
  if (!appCfg.checkAdmin) return
  PL.updateUrls()
  PL.changePage(`#${staffSearch}`)
}

/** Prepares the bars for staff or participants. */
export function setNavigation(isStaff: boolean): void {
  // Participants see the switcher of events again when home opens.
  if (isStaff) hideEvents()
  // Sets the page that "Team" in the bottom bar opens: schools have their own.
  leadToTeam()
}

/** Leaves the event, and returns to the edition of the sign-in, where staff work. */
export const enterStaffMode = (): Promise<void> =>
  leave(() => {
    resetEvent()
    PL.forceParticipantMode = false
    // Makes My Account offer the way back.
    PL.checkAdminAndNormal = true
    appCfg.checkAdmin = true
    setNavigation(true)
    forgetWay()
    replacePage(staffSearch)
    // Unmarks the icon of My Account, where people have switched.
    PL.resetStaticMenuColors()
    followEdition()
  })

export async function enterParticipantMode(): Promise<void> {
  PL.forceParticipantMode = true
  appCfg.checkAdmin = false
  setNavigation(false)
  // My Account is drawn again: if people close the list of events, it offers the way back to staff mode.
  reopenPage()
  PL.resetStaticMenuColors()
  // People with several events choose one, instead of returning to the latest.
  await getEvents({ showDialog: PL.eventsLength !== 1 })
}
