import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { closeDialog } from '../core/dialogs/dialogs'
import { type Content, draw, find, html, showIf } from '../core/drawing'
import { say } from '../core/parts/say'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { reasonOf } from '../core/server/refusal'
import { type Answer, toPlatform } from '../core/server/save'
import { stored } from '../core/store'
import { plain, text } from '../core/texts/text'
import { later, within } from '../core/time'
import { amountWithUnit } from './metric'
import { forgetMilestone } from './saved-progress'

/** An activity as the platform stores it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

/** A finished recording, which stays on the device until the platform has it. */
type Finished = {
  record: ActivityRecord
  /**
   * The number of similar activities that the platform listed before this one was sent; missing until then. One
   * more means that this one has arrived.
   */
  listed?: number
  /**
   * After a timeout the platform may still be saving the activity. Until this time the app doesn't send it again,
   * but only looks whether the platform lists it.
   */
  soughtUntil?: number
  /** Why the platform has refused the activity, which then only `saveWaiting` sends again. */
  refusal?: string
}

const onDevice = stored<Finished[]>('finished_', 'registration', { type: 'list' })
const waiting = (): Finished[] => onDevice.read() ?? []

function keep(activities: Finished[]): void {
  onDevice.keep(activities)
  drawWaiting()
}

/** Replaces the activity at an index, or removes it if there is no new one. */
const replace = (at: number, ...now: Finished[]) =>
  keep(waiting().flatMap((one, place) => (place === at ? now : one)))

export const addFinished = (record: ActivityRecord): void => keep([...waiting(), { record }])

export const isAnyWaiting = (): boolean => waiting().length > 0

/** Whether two activities can't be told apart in the platform's list, which may round lengths. */
const areAlike = (one: ActivityRecord, other: ActivityRecord) =>
  one.date === other.date && Math.abs(Number(one.amount) - Number(other.amount)) < 0.2

/** Whether an unsent activity waits for a similar one without an answer, for which it would be mistaken. */
const isHeld = ({ record, listed }: Finished): boolean =>
  listed === undefined &&
  waiting().some((other) => other.listed !== undefined && areAlike(other.record, record))

/** Returns the index of the first activity to send from an index on, or -1. */
const next = (from = 0) =>
  waiting().findIndex((one, at) => at >= from && !one.refusal && !isHeld(one))

/** How long a slow platform may need to save an activity, in milliseconds. */
const slowness = 120_000

/** Sends the finished recordings. All callers share one run, so that none is sent twice. */
export function saveRecorded(): Promise<void> {
  const period = currentPeriod()
  drawWaiting()
  PL.savingRecorded ??= saveAll().finally(() => {
    if (period.aborted) return
    PL.savingRecorded = undefined
    if (next() < 0) closeDialog(unsavedDialog())
  })
  return PL.savingRecorded
}

/** Settles once the dialogs about refused activities are closed; `saveOrTell` waits for that. */
let refusalsRead: Promise<unknown> | undefined

/** Sends the activities in order, until one gets no answer or the participant leaves the event. */
async function saveAll(): Promise<void> {
  const period = currentPeriod()
  // The index behind the activities that the platform may still be saving: those are skipped in this run.
  let from = 0
  for (let at = next(); at >= 0; at = next(from)) {
    const { outcome, isLate, reply } = await sendActivity(at)
    if (period.aborted) return
    if (isLate) {
      from = at + 1
      continue
    }
    if (!['taken', 'refused'].includes(outcome)) return
    if (outcome === 'refused') {
      const refusal = reasonOf(reply) || plain('not_taken')
      const refused = { record: waiting()[at].record, refusal }
      replace(at, refused)
      const read = ask({
        title: text('notice'),
        message: describe(refused),
        answers: [['ok_text', true]],
        onlyTells: true,
      })
      refusalsRead = Promise.all([refusalsRead, read])
      continue
    }
    replace(at)
    // The platform notes the last milestone of a recording, and would offer to continue from there.
    forgetMilestone()
    PL.getMotionActivityData()
    // The platform may add a notification about the activity a moment later, which the bell then counts.
    later(2000, PL.getRecentNotifications)
    say(plain('mobile_get_active_my_activity_add_new_activity_success'))
  }
}

/** Sends an activity, unless the platform already lists it from an earlier try. */
async function sendActivity(at: number): Promise<Answer> {
  const period = currentPeriod()
  // An activity that was never sent can't be in the list, however many similar ones that has.
  const { record, listed = Number.POSITIVE_INFINITY, soughtUntil = 0 } = waiting()[at]
  const known = PL.get_active_activity_data
  // Read before the list loads, because the phone may sleep meanwhile.
  const timeLeft = soughtUntil - Date.now()
  await PL.getMotionActivityData()
  // The same object as before means that the list couldn't be loaded.
  if (period.aborted || PL.get_active_activity_data === known) return { outcome: 'not sent' }
  const alike = PL.countAlike(record)
  if (alike > listed) return { outcome: 'taken' }
  // A longer time left means that the clock was set back.
  if (timeLeft > 0 && timeLeft <= slowness) return { outcome: 'unanswered', isLate: true }
  // Stored before sending, because the app may end before the answer.
  replace(at, { record, listed: alike, soughtUntil: Date.now() + slowness })
  const url = `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`
  const send = toPlatform(url)
  const answer = await send()
  // Without a timeout the platform isn't saving any more, and the next run may send the activity again.
  if (!answer.isLate && !period.aborted) replace(at, { record, listed: alike })
  return answer
}

/** How long the loader shows at most, in milliseconds; saving continues after that. */
const patience = 15_000

/** The open dialog about unsaved activities: a new one replaces it. */
const unsavedDialog = () => find<HTMLDialogElement>('.unsaved')

/** Saves the finished recordings and tells in a dialog which of them aren't saved yet. */
export async function saveOrTell(): Promise<void> {
  const period = currentPeriod()
  await showLoaderUntil(within(patience, saveRecorded()))
  await refusalsRead
  // An ended session shows a dialog of its own.
  if (period.aborted || next() < 0 || find('.session-box')) return
  closeDialog(unsavedDialog())
  const choice = ask({
    className: 'unsaved',
    title: text('notice'),
    message: waiting().map(describe),
    answers: [
      ['retry_text', 'retry'],
      ['ok_text', undefined],
    ],
    onlyTells: true,
  })
  if (await choice) return saveOrTell()
}

/** Sends all activities again, including the refused ones: the "Retry" button of the activity page. */
export function saveWaiting(): Promise<void> {
  keep(waiting().map((one) => ({ ...one, refusal: undefined })))
  return saveOrTell()
}

function drawWaiting(): void {
  showIf(isAnyWaiting(), '.waiting-activity')
  const retry = html`<button class="btn small" data-action="saveWaiting">${text('retry_text')}</button>`
  draw('.waiting-activity', [...waiting().map(describe), retry])
}

function describe({ record, refusal }: Finished): Content {
  // Storing the list once more tells whether the device has room for it; "unkept" says that it has none.
  const state = refusal ? 'refused' : onDevice.keep(waiting()) ? 'unsaved' : 'unkept'
  const values = { '<amount>': amountOf(record), '<reason>': refusal }
  return html`<p>${text(`motion_tracking_control_${state}`, values)}</p>`
}

/** Returns for example "0.69 mi", or the minutes if no distance or steps were counted. */
function amountOf({ amount, duration }: ActivityRecord): string {
  const [hours, minutes] = duration.split(':').map(Number)
  return Number(amount) > 0
    ? amountWithUnit(amount)
    : `${hours * 60 + minutes} ${plain('duration_minutes')}`
}
