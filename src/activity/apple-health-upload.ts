import { appCfg } from '../core/config'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { address, type FormValues, fetchReply, isVoid, tellPlatform } from '../core/server/request'
import { toPlatform } from '../core/server/save'
import { type HealthKind, health, type Workout } from '../device/health'
import { tellLost } from './sources'
import { getMotionActivityData } from './summary'

/** A week of the participant's health data, or less when it reaches the present. */
type Window = { start: Date; end: Date; isLast: boolean }

/**
 * Sends the platform what the phone has counted since the moment that it names, window by window. A
 * window that fails ends the run; the next visit begins with it again.
 */
export async function getAppleHealthData(): Promise<void> {
  if (PL.appleHealthRunning) return
  PL.appleHealthRunning = true
  const period = currentPeriod()
  await sendWindows().catch(reportFailure)
  if (!period.aborted) PL.appleHealthRunning = false
}

async function sendWindows(): Promise<void> {
  let start = await beginDate()
  // Before the event begins to count there is nothing to send.
  while (start && start < new Date()) {
    const window = windowFrom(start)
    if (!(await sendWindow(window))) return
    if (window.isLast) return void getMotionActivityData()
    const next = await beginDate()
    // A platform that does not move on would get the same window for ever.
    start = next && next > start ? next : undefined
  }
}

/** Nothing where the platform needs no data, or does not answer. */
async function beginDate(): Promise<Date | undefined> {
  const url = address('getAppleHealthBeginDate')
  type Reply = { startDate?: string | null }
  const { outcome, reply } = await fetchReply<Reply>(url, { silent: true })
  if (outcome !== 'success' && !isVoid(outcome)) tellLost('apple')
  const date = new Date(reply?.startDate?.replace(' ', 'T') ?? Number.NaN)
  if (Number.isNaN(date.getTime())) return undefined
  // Workouts alone don't move the platform's date.
  const saved = PL.motion_workouts_only ? PL.workoutsSavedUntil : undefined
  return saved && saved > date ? saved : date
}

function windowFrom(start: Date): Window {
  const end = new Date(start)
  end.setDate(end.getDate() + 7)
  const now = new Date()
  return { start, end: end > now ? now : end, isLast: end > now }
}

/** The summary comes last: with it the platform's date moves on, and nothing before it is asked again. */
async function sendWindow(window: Window): Promise<boolean> {
  const period = currentPeriod()
  const workouts = await workoutsOf(window)
  const summary = PL.motion_workouts_only ? undefined : await summaryOf(window)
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
  PL.workoutsSavedUntil = window.end
  return true
}

/** A workout belongs to the window in which it ended; no window cuts one in two. */
async function workoutsOf({ start, end }: Window): Promise<Workout[]> {
  const dayBefore = new Date(start)
  dayBefore.setDate(dayBefore.getDate() - 1)
  const workouts = await health.workouts(dayBefore, end)
  return workouts.filter(({ endDate }) => new Date(endDate) > start && new Date(endDate) <= end)
}

async function stepsDuring({ startDate, endDate }: Workout): Promise<number> {
  const hours = await health.hourly('steps', new Date(startDate), new Date(endDate))
  return hours.reduce((sum, { quantity }) => sum + quantity, 0)
}

/** The lists of the summary, each with what begins the names of its hours. */
const lists: [string, HealthKind, string][] = [
  ['stepCount', 'steps', 'GENERAL-WALKING-STEPS-'],
  ['distanceRunningWalking', 'walkingRunning', 'GENERAL-WALKING-DISTANCE-'],
  ['distanceCycling', 'cycling', 'GENERAL-CYCLING-'],
  ['distanceSwimming', 'swimming', 'GENERAL-SWIMMING-'],
]

async function summaryOf({ start, end }: Window): Promise<object> {
  // The last window may have ended within this hour: it comes again whole, under the same name.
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
  if (outcome === 'unanswered') tellLost('apple')
  // What the platform refuses it would refuse again at each visit.
  return outcome === 'taken' || outcome === 'refused'
}

/** Nested values as a form names them: "appleHealthData[stepCount][0][quantity]". */
function inBrackets(record: object, path = ''): FormValues {
  const fields = Object.entries(record).map(([key, value]) => {
    const name = path ? `${path}[${key}]` : key
    return Object(value) === value ? inBrackets(value, name) : { [name]: value }
  })
  return Object.assign({}, ...fields)
}

/** The phone did not give its data: the platform's people can only see it if it is told. */
function reportFailure(error: unknown): void {
  const data = { event_esid: appCfg.event_esid, error_message: String(error), ajax: 1 }
  tellPlatform('appleFailedMotionSync', undefined, data)
}
