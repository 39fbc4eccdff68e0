import { appCfg } from '../core/config'
import { draw, drawMissing } from '../core/drawing'
import { PL } from '../core/pl'
import { loadRecord } from '../core/server/load-record'
import type { Outcome, ServerReply } from '../core/server/request'

type EventInfo = ServerReply<{
  /** Year, month and day: "2027-05-15". */
  date?: string
  name?: string | null
  display_name?: string | null
}>

export async function getEventInfo(): Promise<Outcome> {
  const outcome = await loadRecord<EventInfo>('myEventInfo', getEventInfoCb)
  if (outcome !== 'dropped') drawMissing('#time-container')
  return outcome
}

function getEventInfoCb(reply: EventInfo): void {
  const { date, name, display_name } = reply.data ?? {}
  if (!date) return
  appCfg.event_name = name ?? ''
  draw('#topnavbar_event_name_text', display_name || appCfg.event_name)
  const [year, month, day] = date.split('-')
  PL.updateCounter(month, day, year)
}
