import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { files } from '../platform/files'

/** The offline list belongs to one event: another event has a file of its own. */
function volunteerFile(): string {
  return `${appCfg.app_name}_${appCfg.event_esid ?? null}_volunteer.txt`
}

/** Loads the offline list of the current event; an empty or unreadable file changes nothing. */
export async function readFile(): Promise<void> {
  const name = volunteerFile()
  const stored = await files.read(name)
  if (!stored || name !== volunteerFile()) return
  try {
    const participants = JSON.parse(stored)
    if (Array.isArray(participants)) PL.admin_checkin_participants = participants
  } catch {
    PL.log('The offline participant list is unreadable')
  }
}
