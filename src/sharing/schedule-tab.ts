import { hide, isShown, show } from '../core/drawing'
import { PL } from '../core/pl'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Offers the tab "Schedule" of the messages page before the event, unless the loaded posts are all over. */
export function showSchedule(isEventAhead = PL.isEventAhead): void {
  PL.isEventAhead = isEventAhead
  const posts = PL.scheduledChoices
  const mayHavePosts = !posts || posts.data?.some(({ ScheduleChoice }) => ScheduleChoice?.active)
  if (isEventAhead && mayHavePosts) return show(`${tabs}, ${tab}schedule`)
  // The open page keeps its tabs, or the messages below them would move under a tapping finger.
  if (isShown('#base-messages')) return
  hide(`${tab}schedule`)
  // The bar goes, too, if only "Fundraise" is left.
  if (!isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
