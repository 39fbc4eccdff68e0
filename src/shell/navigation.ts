import { closeModal } from '../core/dialogs/dialogs'
import type { Destination, PageName } from '../core/page-names'
import { currentPage, leaveForm, openPage, reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { collapseMyEvents, showOrHideNavBar } from './bars'

/** Opens a page after a tap; asks first if a form would be lost. */
export const leaveFor = (page: Destination): unknown => leaveForm(() => changePage(page))

/** Opens a page after the current task. If it is open already, only home, activity and donations load again. */
export function changePage(page: Destination): void {
  collapseMyEvents()
  const id = page.slice(1) as PageName | 'logout'
  // Only a charity's own script passes "#logout", to close all dialogs.
  if (id === 'logout') closeModal()
  else if (id !== currentPage()) openPage(id)
  else if (id === 'home') {
    scrollTo(0, 0)
    reopenPage()
    // Also gives home the background colour of the event.
    showOrHideNavBar()
  } else if (id === 'get-active') PL.renewActivity()
  else if (id === 'base-fundraise') PL.renewDonations()
  // The activity page always begins with the tab of the participant.
  if (id === 'get-active') PL.getActiveSelectionMyActivityClick()
}
