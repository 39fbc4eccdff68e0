import { hide, isShown, show } from '../core/drawing'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Offers scheduled posts on the messages page, or takes them away; a lone tab needs no bar. */
export function showSchedule(isOffered: boolean): void {
  if (isOffered) return show(`${tabs}, ${tab}schedule`)
  hide(`${tab}schedule`)
  if (!isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
