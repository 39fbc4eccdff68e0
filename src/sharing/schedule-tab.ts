import { hide, isShown, show, showIf } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Shows the tab "Schedule" of the messages page before the event, unless the loaded posts are all over. */
export function showSchedule(isEventAhead = PL.isEventAhead): void {
  PL.isEventAhead = isEventAhead
  const { data = [] } = PL.scheduledChoices ?? {}
  const mayHavePosts =
    !PL.scheduledChoices || data.some(({ ScheduleChoice }) => ScheduleChoice?.active)
  const isOffered = isEventAhead && mayHavePosts
  showIf(isOffered, `${tab}schedule`)
  if (isOffered) return show(tabs)
  // The bar goes, too, if only "Fundraise" is left, but not on the open page, whose messages would move.
  if (currentPage() !== 'base-messages' && !isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
