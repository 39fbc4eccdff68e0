import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { closeBox } from '../core/dialogs/dialogs'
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

/** An activity as the platform keeps it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

/** It waits on the device until the platform has it. */
type Finished = {
  record: ActivityRecord
  /** How many like it the platform listed before it was sent: one more, and it has arrived. */
  listed?: number
  /** Until then it is only looked for: the platform may still be at it. */
  soughtUntil?: number
  /** Why the platform refuses it: it goes out again only at its participant's wish. */
  refusal?: string
}

const onDevice = stored<Finished[]>('finished_', 'registration', [])
const waiting = (): Finished[] => onDevice.read() ?? []

function keep(activities: Finished[]): void {
  onDevice.keep(activities)
  drawWaiting()
}

const replace = (at: number, ...now: Finished[]) =>
  keep(waiting().flatMap((one, place) => (place === at ? now : one)))

export const addFinished = (record: ActivityRecord): void => keep([...waiting(), { record }])

export const isAnyWaiting = (): boolean => waiting().length > 0

/** Whether the platform's list, which may round lengths, could show one for the other. */
const areAlike = (one: ActivityRecord, other: ActivityRecord) =>
  one.date === other.date && Math.abs(Number(one.amount) - Number(other.amount)) < 0.2

/** What was not sent yet waits for one like it that got no answer: else it would be taken for that. */
const isHeld = ({ record, listed }: Finished): boolean =>
  listed === undefined &&
  waiting().some((other) => other.listed !== undefined && areAlike(other.record, record))

/** The first one to send; below 0 there is none. */
const next = (from = 0) =>
  waiting().findIndex((one, at) => at >= from && !one.refusal && !isHeld(one))

/** So long, in milliseconds, the platform may take to book what it was sent. */
const slowness = 120_000

/** Whoever asks for it shares the one run: else an activity would be sent twice. */
export function saveRecorded(): Promise<void> {
  const period = currentPeriod()
  drawWaiting()
  PL.savingRecorded ??= saveAll().finally(() => {
    if (period.aborted) return
    PL.savingRecorded = undefined
    if (next() < 0) closeBox(unsavedBox())
  })
  return PL.savingRecorded
}

/** Whoever signs out waits for it: else the reasons would go with them. */
let refusalsRead: Promise<unknown> | undefined

/** First to last. What gets no answer stays as it is, and so does what its participant has left. */
async function saveAll(): Promise<void> {
  const period = currentPeriod()
  // Past those that are only looked for.
  let from = 0
  for (let at = next(); at >= 0; at = next(from)) {
    const { outcome, isLate, reply } = await deliver(at)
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
    forgetMilestone()
    PL.getMotionActivityData()
    later(2000, PL.getRecentNotifications)
    say(plain('mobile_get_active_my_activity_add_new_activity_success'))
  }
}

async function deliver(at: number): Promise<Answer> {
  const period = currentPeriod()
  const { record, listed = Number.POSITIVE_INFINITY, soughtUntil = 0 } = waiting()[at]
  const known = PL.get_active_activity_data
  // Before the list, over which a phone may sleep.
  const timeLeft = soughtUntil - Date.now()
  await PL.getMotionActivityData()
  if (period.aborted || PL.get_active_activity_data === known) return { outcome: 'not sent' }
  const alike = PL.countAlike(record)
  if (alike > listed) return { outcome: 'taken' }
  // More than that is left only where the clock was set back.
  if (timeLeft > 0 && timeLeft <= slowness) return { outcome: 'unanswered', isLate: true }
  // Before the answer: whoever ends the app, or signs out, hears none.
  replace(at, { record, listed: alike, soughtUntil: Date.now() + slowness })
  const url = `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`
  const answer = await toPlatform(url)()
  if (!answer.isLate && !period.aborted) replace(at, { record, listed: alike })
  return answer
}

/** So long, in milliseconds, somebody waits for a save, which itself goes on. */
const patience = 15_000

/** However often people try again, one box says what is not saved yet. */
const unsavedBox = () => find<HTMLDialogElement>('.unsaved')

/** Whoever has finished goes on once all is saved, or once they have read what is not. */
export async function saveOrTell(): Promise<void> {
  const period = currentPeriod()
  await showLoaderUntil(within(patience, saveRecorded()))
  await refusalsRead
  // An ended session has a box of its own.
  if (period.aborted || next() < 0 || find('.session-box')) return
  closeBox(unsavedBox())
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

/** From the activity page. */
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
  // A full device may have room by now.
  const state = refusal ? 'refused' : onDevice.keep(waiting()) ? 'unsaved' : 'unkept'
  const values = { '<amount>': amountOf(record), '<reason>': refusal }
  return html`<p>${text(`motion_tracking_control_${state}`, values)}</p>`
}

/** "0.69 mi", or the minutes of what only took its time. */
function amountOf({ amount, duration }: ActivityRecord): string {
  const [hours, minutes] = duration.split(':').map(Number)
  return Number(amount) > 0
    ? amountWithUnit(amount)
    : `${hours * 60 + minutes} ${plain('duration_minutes')}`
}
