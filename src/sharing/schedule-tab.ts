import { hide, isShown, show } from '../core/drawing'
import { operation } from '../core/pl'

const tabs = '#base_messages_selection_table'
const tab = '#mobile_base_messages_selection_'

/** Offers scheduled posts on the messages page, or takes them away; a lone tab needs no bar. */
export function showSchedule(isOffered: boolean): void {
  const canSchedule = operation('refreshScheduleChoices') !== undefined
  if (isOffered && canSchedule) return show(`${tabs}, ${tab}schedule`)
  hide(`${tab}schedule`)
  if (!isShown(`${tab}recruit, ${tab}ecard`)) hide(tabs)
}
