import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { becomeLatest, fetchReply, type ServerReply, withValues } from '../core/server/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { grades } from './grades'

export type StudentPrize = {
  /** Some replies have the id as a number, others as text. */
  prize_id: number | string
  /** "standard" and "bonus" gifts come by post; coordinators hand out all others at school. */
  prize_type: string
  /** 1 earned, 2 delivered. */
  prize_status: number | string
  badgename: string
  non_delivered_image_url: string
  delivered_image_url: string
  prize_earned_datetime?: string
}

export type StudentEntry = {
  /** The student's id: for the platform the students of a school are "offline participants". */
  offline_user_esid: number | string
  first_name?: string | null
  last_name?: string | null
  teacher?: string | null
  grade_name?: string | null
  grade_code?: string | null
  total_collected?: number | string | null
  email?: string | null
  prizes?: StudentPrize[] | null
}

export type SchoolRoster = { data: StudentEntry[]; coordinator_email?: string }

/** The fields of a search, by the platform's names; an empty record finds all students. */
export type SchoolSearchCriteria = Record<string, string>

/** The search for students with a gift that was not handed out yet. */
export const undelivered: SchoolSearchCriteria = {
  instant_prize_status: '1',
  delivery: 'undelivered_instants',
}

let changes = 0

/**
 * Notes a change. `findStudents` then repeats the requests that were sent before it, whose lists lack the change.
 */
export const repeatOpenSearches = (): void => void changes++

/** Searches for students, and by default returns all of the school; undefined if the platform sends no list. */
export async function findStudents(
  criteria: SchoolSearchCriteria = {},
): Promise<SchoolRoster | undefined> {
  const before = changes
  const found = await requestStudents(criteria)
  return found && changes !== before ? findStudents(criteria) : found
}

/** One search, without the repetition of `findStudents`. */
export async function requestStudents(
  criteria: SchoolSearchCriteria,
): Promise<SchoolRoster | undefined> {
  const { team_esid, event_esid } = appCfg
  const url = withValues(`${appCfg.server_url}/offlineSearch`, { team_esid, event_esid })
  const { reply } = await fetchReply<Partial<SchoolRoster> & ServerReply>(url, {
    type: 'POST',
    data: criteria,
    dataType: 'json',
    silent: true,
  })
  const { data, coordinator_email } = reply ?? {}
  if (Array.isArray(data)) return { data, coordinator_email }
}

/** Loads all students, and repeats the current search. "dropped" means that a newer call has taken over. */
export async function reloadSchool(): Promise<'loaded' | 'failed' | 'dropped'> {
  const stillCounts = becomeLatest('the whole school')
  const criteria = PL.searchTeam && PL.lastSearchCriteria
  const [school, found] = await Promise.all([findStudents(), criteria && findStudents(criteria)])
  if (!stillCounts()) return 'dropped'
  if (school) PL.schoolTeam = school
  if (found && PL.lastSearchCriteria === criteria) PL.searchTeam = found
  return school ? 'loaded' : 'failed'
}

export type SortKey = 'lastName' | 'teacherName' | 'grade' | 'amountRaised'
export type SortDirection = 'ascending' | 'descending'

const grade = ({ grade_code }: StudentEntry) =>
  grade_code ? (grades as string[]).indexOf(String(grade_code)) : grades.length

/** The values by which students are compared; ascending, those without a teacher come last. */
const keys: Record<SortKey, (student: StudentEntry) => (string | number)[]> = {
  lastName: ({ last_name }) => [(last_name ?? '').toLowerCase()],
  teacherName: ({ teacher }) => [teacher ? 0 : 1, (teacher ?? '').toLowerCase()],
  grade: (student) => [grade(student)],
  amountRaised: ({ total_collected }) => [Number(total_collected ?? 0) || 0],
}

/** The order that was chosen last on this device. `PL` has it even if the device couldn't store it. */
export const chosenSort = (): { key?: SortKey; direction?: SortDirection } => ({
  key: PL.lastClickedSortByItem ?? getLocalStorageObj('lastClickedSortByItem'),
  direction: PL.lastSortDirection ?? getLocalStorageObj('lastSortDirection'),
})

export function chooseSort(key: SortKey, direction: SortDirection): void {
  PL.lastClickedSortByItem = key
  PL.lastSortDirection = direction
  setLocalStorageObj('lastClickedSortByItem', key)
  setLocalStorageObj('lastSortDirection', direction)
}

/** The students whom the page lists, in the order that people see: those found by a search, or the whole school. */
export const listedRoster = (): SchoolRoster | undefined => PL.searchTeam ?? PL.schoolTeam

/** Returns the students in the chosen order. Equal ones keep theirs, so "Last name" and then "Grade" sorts by both. */
export function inChosenOrder(students: StudentEntry[]): StudentEntry[] {
  const { key, direction } = chosenSort()
  if (!key || !(key in keys)) return students
  const sign = direction === 'descending' ? -1 : 1
  const compare = (one: StudentEntry, other: StudentEntry) => {
    const [first, second] = [keys[key](one), keys[key](other)]
    const at = first.findIndex((value, index) => value !== second[index])
    return at < 0 ? 0 : (first[at] < second[at] ? -1 : 1) * sign
  }
  return [...students].sort(compare)
}

/** A student's entries: one in the results of the search, one in the list of all students. */
export const entriesOf = (id: number | string): StudentEntry[] =>
  [PL.searchTeam, PL.schoolTeam]
    .flatMap((roster) => roster?.data ?? [])
    .filter(({ offline_user_esid }) => String(offline_user_esid) === String(id))

export const studentOf = (id: number | string): StudentEntry | undefined => entriesOf(id)[0]
