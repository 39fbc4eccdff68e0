import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { pause } from '../core/time'
import { files } from '../device/files'

/** A participant in the list that volunteers have on their device. */
export type VolunteerParticipant = {
  /** Missing if the device only has an unsent check-in of this participant, and no list. */
  name?: string | null
  team_name?: string | null
  user_esid: string
  event_esid: string
  checked_in: string | number
  /** "VOLUNTEERQR" after a scan, "VOLUNTEER" after a tap in the list. */
  checkin_type?: string | null
  /** "1" until a change on this device has reached the platform. */
  modified?: '0' | '1'
}

/** Whether the platform's last answer calls the participant a volunteer, or gives them the volunteers' card. */
export function isVolunteer(): boolean {
  const { volunteer_user, volunteer_checkin_event_day_display } = PL.volunteer_checkin_status
  return Boolean(volunteer_user || volunteer_checkin_event_day_display)
}

/** The file with the current event's participants. Phones know it by this name, with "null" for no event. */
const volunteerFile = () => `${appCfg.app_name}_${appCfg.event_esid ?? null}_volunteer.txt`

/**
 * The name of the file with the check-ins that the platform hasn't got yet. It is written at once, in case the app
 * ends, and stays after a sign-out. So it contains no names.
 */
const unsentFile = (name: string) => `unsent_${name}`
const withoutNames = ({ name, team_name, ...checkin }: VolunteerParticipant) => checkin

/** Loads the list of the current event from the device, unless it is already in memory. */
export async function readFile(): Promise<void> {
  const name = volunteerFile()
  await Promise.all([writingList, writingUnsent])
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

/** Whether the device has the list, which may be empty, and not only unsent check-ins, which have no names. */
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

/** The latest write of each file, which the next one waits for; it resolves to whether it succeeded. */
let writingUnsent = Promise.resolve(true)
let writingList = Promise.resolve(true)
/** The lists to write next, by the names of their files. */
const toWrite = new Map<string, VolunteerParticipant[]>()

/** Writes the list to the device. Several changes in a short time are written together. */
export function writeFile(): Promise<boolean> {
  const name = volunteerFile()
  const list = PL.admin_checkin_participants
  // After a change of event the new event's list isn't loaded yet, and must not be overwritten.
  if (!list) return writingList
  const unsent = JSON.stringify(list.filter(isUnsent).map(withoutNames))
  writingUnsent = writingUnsent.then(() => files.write(unsentFile(name), unsent))
  if (!toWrite.has(name)) writingList = writingList.then(untilDrawn).then(() => write(name))
  toWrite.set(name, list)
  return writingList
}

/** Resolves to whether the last write of the list succeeded. */
export const isStored = (): Promise<boolean> => writingList

/** Resolves to whether the unsent check-ins are stored on the device. */
export const areUnsentStored = (): Promise<boolean> => writingUnsent

/** Delays the write, which blocks the app for a moment if the list is long, until the tapped row is drawn. */
const untilDrawn = () => pause(200)

function write(name: string): Promise<boolean> {
  const list = toWrite.get(name)
  toWrite.delete(name)
  return files.write(name, JSON.stringify(list))
}

/** Deletes the lists of all events, which contain names, when the volunteer signs out. */
export function forgetParticipants(): void {
  writingList = writingList.then(async () => {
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

/** Identifies a registration: a person may take part in several events. */
export const registrationKey = ({ user_esid, event_esid }: Ids): string =>
  `${user_esid} ${event_esid}`

/** Checks somebody in or out for one event; returns whether the device's list has them. */
export function changeCheckin(who: Ids, checkedIn: boolean, checkin_type?: string): boolean {
  const key = registrationKey(who)
  // All matching rows change, in case the platform lists a registration twice.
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
  // Check-ins that a full device can't keep are sent at once.
  writingUnsent.then((isKept) => {
    if (!isKept) PL.sendUnkept()
  })
  return true
}
