import { appCfg } from '../core/config'
import { draw, drawDashes } from '../core/drawing'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'

type EventInfo = ServerReply<{
  /** Year, month and day: "2027-05-15". */
  date?: string
  name?: string | null
  display_name?: string | null
}>

export async function getEventInfo(): Promise<void> {
  const { reply, outcome } = await fetchReply<EventInfo>(address('myEventInfo'))
  if (outcome === 'dropped') return
  const { date, name, display_name } = reply?.data ?? {}
  if (!date) return drawDashes('#time-container')
  appCfg.event_name = name ?? ''
  draw('#topnavbar_event_name_text', display_name || appCfg.event_name)
  const [year, month, day] = date.split('-')
  PL.updateCounter(month, day, year)
}
