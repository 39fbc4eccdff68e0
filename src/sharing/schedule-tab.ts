import { hide, isShown, show } from '../core/drawing'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Shows or hides the tab for scheduled posts, and hides the bar if only one tab is left. */
export function showSchedule(isOffered: boolean): void {
  if (isOffered) return show(`${tabs}, ${tab}schedule`)
  hide(`${tab}schedule`)
  if (!isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
