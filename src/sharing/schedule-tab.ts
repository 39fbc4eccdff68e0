import { hide, isShown, show } from '../core/drawing'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Shows or hides the tab "Schedule" of the messages page. The bar goes, too, if only "Fundraise" is left. */
export function showSchedule(isOffered: boolean): void {
  if (isOffered) return show(`${tabs}, ${tab}schedule`)
  hide(`${tab}schedule`)
  if (!isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
