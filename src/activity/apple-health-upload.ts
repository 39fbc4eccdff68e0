import { appCfg } from '../core/config'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import {
  address,
  type FormValues,
  fetchReply,
  isUnsentOrDropped,
  tellPlatform,
} from '../core/server/request'
import { toPlatform } from '../core/server/save'
import { type HealthKind, health, type Workout } from '../device/health'
import { tellUnanswered } from './sources'
import { getMotionActivityData } from './summary'

/** A week of health data, or less if it ends now. */
type Week = { start: Date; end: Date; isLast: boolean }

/**
 * Sends the platform the phone's health data since the moment that the platform asks for, week by week. After a
 * failure the next visit of home continues with the same week.
 */
export async function getAppleHealthData(): Promise<void> {
  if (PL.appleHealthRunning) return
  PL.appleHealthRunning = true
  const period = currentPeriod()
  await sendWeeks().catch(reportFailure)
  if (!period.aborted) PL.appleHealthRunning = false
}

async function sendWeeks(): Promise<void> {
  let start = await beginDate()
  // The platform names a moment in the future if the event's activity period hasn't begun.
  while (start && start < new Date()) {
    const week = weekFrom(start)
    if (!(await sendWeek(week))) return
    if (week.isLast) return void getMotionActivityData()
    const next = await beginDate()
    // Stops unless the platform's date has moved on, since the same week would be sent forever.
    start = next && next > start ? next : undefined
  }
}

/** From when on the platform needs data; undefined if it needs none or doesn't answer. */
async function beginDate(): Promise<Date | undefined> {
  const url = address('getAppleHealthBeginDate')
  type Reply = { startDate?: string | null }
  const { outcome, reply } = await fetchReply<Reply>(url, { silent: true })
  if (outcome !== 'success' && !isUnsentOrDropped(outcome)) tellUnanswered('apple')
  const date = new Date(reply?.startDate?.replace(' ', 'T') ?? Number.NaN)
  if (Number.isNaN(date.getTime())) return undefined
  // Only summaries move the platform's date. Where just workouts are sent, the app remembers how far it got.
  const saved = PL.motion_workouts_only ? PL.workoutsSavedUntil : undefined
  return saved && saved > date ? saved : date
}

function weekFrom(start: Date): Week {
  const end = new Date(start)
  end.setDate(end.getDate() + 7)
  const now = new Date()
  return { start, end: end > now ? now : end, isLast: end > now }
}

/** Sends the workouts of a week, then its summary, which moves the platform's date past all of them. */
async function sendWeek(week: Week): Promise<boolean> {
  const period = currentPeriod()
  const workouts = await workoutsOf(week)
  const summary = PL.motion_workouts_only ? undefined : await summaryOf(week)
  for (const workout of workouts) {
    const steps = await stepsDuring(workout)
    const activity = workout.activity.toUpperCase()
    if (period.aborted) return false
    if (!(await send('saveAppleWorkout', { appleWorkout: { ...workout, activity, steps } }))) {
      return false
    }
  }
  if (period.aborted) return false
  if (summary) return send('saveAppleHealthData', { appleHealthData: summary })
  PL.workoutsSavedUntil = week.end
  return true
}

/** The workouts that ended in this week; one that began before it counts as a whole. */
async function workoutsOf({ start, end }: Week): Promise<Workout[]> {
  const dayBefore = new Date(start)
  dayBefore.setDate(dayBefore.getDate() - 1)
  const workouts = await health.workouts(dayBefore, end)
  return workouts.filter(({ endDate }) => new Date(endDate) > start && new Date(endDate) <= end)
}

async function stepsDuring({ startDate, endDate }: Workout): Promise<number> {
  const hours = await health.hourly('steps', new Date(startDate), new Date(endDate))
  return hours.reduce((sum, { quantity }) => sum + quantity, 0)
}

/** The lists of the summary: the platform's name, the phone's kind of data, and the prefix of each entry's id. */
const lists: [string, HealthKind, string][] = [
  ['stepCount', 'steps', 'GENERAL-WALKING-STEPS-'],
  ['distanceRunningWalking', 'walkingRunning', 'GENERAL-WALKING-DISTANCE-'],
  ['distanceCycling', 'cycling', 'GENERAL-CYCLING-'],
  ['distanceSwimming', 'swimming', 'GENERAL-SWIMMING-'],
]

async function summaryOf({ start, end }: Week): Promise<object> {
  // The last upload may have ended within this hour, which is sent again as a whole, under the same id.
  const fullHour = new Date(start)
  fullHour.setMinutes(0, 0, 0)
  const summary: Record<string, unknown> = { endDate: end.toISOString() }
  for (const [list, kind, prefix] of lists) {
    const hours = await health.hourly(kind, fullHour, end)
    summary[list] = hours
      .filter(({ quantity }) => quantity !== 0)
      .map((hour) => ({ ...hour, UUID: prefix + hour.startDate }))
  }
  return summary
}

async function send(endpoint: string, record: object): Promise<boolean> {
  const data = { ...inBrackets(record), ajax: 1 }
  const { outcome } = await toPlatform(address(endpoint), { data })()
  if (outcome === 'unanswered') tellUnanswered('apple')
  // A refused record counts as sent, because the platform would refuse it again at each visit.
  return outcome === 'taken' || outcome === 'refused'
}

/** Flattens nested values into form fields such as "appleHealthData[stepCount][0][quantity]". */
function inBrackets(record: object, path = ''): FormValues {
  const fields = Object.entries(record).map(([key, value]) => {
    const name = path ? `${path}[${key}]` : key
    return Object(value) === value ? inBrackets(value, name) : { [name]: value }
  })
  return Object.assign({}, ...fields)
}

/** Tells the platform why the phone's health data couldn't be read, so that its support can see it. */
function reportFailure(error: unknown): void {
  const data = { event_esid: appCfg.event_esid, error_message: String(error), ajax: 1 }
  tellPlatform('appleFailedMotionSync', undefined, data)
}
