import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { pause } from '../core/time'
import { files } from '../device/files'

/** One of all who take part, as volunteers have them on their device. */
export type VolunteerParticipant = {
  /** Missing while only the check-ins are known that somebody has left behind here. */
  name?: string | null
  team_name?: string | null
  user_esid: string
  event_esid: string
  checked_in: string | number
  /** How the check-in was made: "VOLUNTEERQR" by a scan, "VOLUNTEER" from the list. */
  checkin_type?: string | null
  /** "1" while the platform has not got a change made on this device. */
  modified?: '0' | '1'
}

/** Who helps at the event, as home offers it to them; without a network the last answer holds. */
export function isVolunteer(): boolean {
  const { volunteer_user, volunteer_checkin_event_day_display } = PL.volunteer_checkin_status
  return Boolean(volunteer_user || volunteer_checkin_event_day_display)
}

/** The offline list belongs to one event: another event has a file of its own. */
const volunteerFile = () => `${appCfg.app_name}_${appCfg.event_esid ?? null}_volunteer.txt`

/**
 * Holds only the check-ins that the platform has not got yet, stored at once, whatever ends the app. It
 * outlives the session, and names nobody.
 */
const unsentFile = (name: string) => `unsent_${name}`
const withoutNames = ({ name, team_name, ...checkin }: VolunteerParticipant) => checkin

/** Loads the list of the current event. One that is held already is newer than its file. */
export async function readFile(): Promise<void> {
  const name = volunteerFile()
  await Promise.all([writing, noting])
  const stored = await readList(name)
  const unsent = (await readList(unsentFile(name))) ?? []
  if (name !== volunteerFile() || PL.admin_checkin_participants) return
  if (!stored && unsent.length === 0) return
  const latest = new Map((stored ?? []).map((one) => [registrationKey(one), one]))
  for (const one of unsent) {
    const key = registrationKey(one)
    latest.set(key, { ...latest.get(key), ...one })
  }
  PL.admin_checkin_participants = [...latest.values()]
}

/** Whether it is known who takes part, and not only the check-ins that somebody has left behind here. */
export function hasList(): boolean {
  const list = PL.admin_checkin_participants
  return list?.length === 0 || list?.some(({ name }) => name !== undefined) === true
}

async function readList(name: string): Promise<VolunteerParticipant[] | undefined> {
  try {
    const participants = JSON.parse((await files.read(name)) || 'null')
    return Array.isArray(participants) ? participants : undefined
  } catch {
    PL.log(`${name} is unreadable`)
  }
}

let noting = Promise.resolve(true)
let writing = Promise.resolve(true)
const waiting = new Map<string, VolunteerParticipant[]>()

/** Keeps the list on the device. Quick changes share one write, which holds them all. */
export function writeFile(): Promise<boolean> {
  const name = volunteerFile()
  const list = PL.admin_checkin_participants
  // The event has changed: what its own files hold is not known yet.
  if (!list) return writing
  const unsent = JSON.stringify(list.filter(isUnsent).map(withoutNames))
  noting = noting.then(() => files.write(unsentFile(name), unsent))
  if (!waiting.has(name)) writing = writing.then(untilDrawn).then(() => write(name))
  waiting.set(name, list)
  return writing
}

/** Answers whether the device holds the list as it was last written. */
export const isStored = (): Promise<boolean> => writing

/** Answers whether the device holds the check-ins that the platform has not got yet. */
export const areUnsentStored = (): Promise<boolean> => noting

/** A long list takes a moment to write: what was tapped shows first, and so does a quick next tap. */
const untilDrawn = () => pause(200)

function write(name: string): Promise<boolean> {
  const list = waiting.get(name)
  waiting.delete(name)
  return files.write(name, JSON.stringify(list))
}

/** Who takes part is nobody's business once the volunteer has left, in whichever event. */
export function forgetParticipants(): void {
  writing = writing.then(async () => {
    const lists = (await files.names()).filter((name) =>
      /^(?!unsent_).*_volunteer\.txt$/.test(name),
    )
    await Promise.all(lists.map(files.remove))
    return true
  })
}

export const isCheckedIn = ({ checked_in }: { checked_in: string | number }): boolean =>
  Number(checked_in) === 1

export const isUnsent = ({ modified }: VolunteerParticipant): boolean => modified === '1'

type Ids = Pick<VolunteerParticipant, 'user_esid' | 'event_esid'>

/** Somebody may take part in several events. */
export const registrationKey = ({ user_esid, event_esid }: Ids): string =>
  `${user_esid} ${event_esid}`

/** Checks somebody in, or out again, on this device; answers whether they are on the list. */
export function changeCheckin(who: Ids, checkedIn: boolean, checkin_type?: string): boolean {
  const key = registrationKey(who)
  const records = (PL.admin_checkin_participants ?? []).filter(
    (one) => registrationKey(one) === key,
  )
  for (const record of records) {
    record.checked_in = checkedIn ? '1' : '0'
    record.modified = '1'
    if (checkin_type) record.checkin_type = checkin_type
  }
  if (records.length === 0) return false
  writeFile()
  noting.then((isKept) => {
    if (!isKept) PL.sendUnkept()
  })
  return true
}
