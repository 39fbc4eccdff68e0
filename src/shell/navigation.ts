import { closeModal } from '../core/dialogs/dialogs'
import type { Destination, PageName } from '../core/page-names'
import { currentPage, leaveForm, openPage, reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { collapseMyEvents, showOrHideNavBar } from './bars'

/** A tap on a way to another page. */
export const leaveFor = (page: Destination): unknown => leaveForm(() => changePage(page))

/** Moves to a page, once the caller has finished. "#logout" only closes the dialogs. */
export function changePage(page: Destination): void {
  collapseMyEvents()
  const id = page.slice(1) as PageName | 'logout'
  if (id === 'logout') closeModal()
  else if (id !== currentPage()) openPage(id)
  else if (id === 'home') {
    scrollTo(0, 0)
    reopenPage()
    // The new event may have a colour of its own.
    showOrHideNavBar()
  } else if (id === 'get-active') PL.renewActivity()
  else if (id === 'base-fundraise') PL.renewDonations()
  if (id === 'get-active') PL.getActiveSelectionMyActivityClick()
}
