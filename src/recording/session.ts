import { activityCategory } from '../core/analytics'
import { ask } from '../core/dialogs/ask'
import { boxContent, closeBox, createOLMbox } from '../core/dialogs/dialogs'
import { draw, find, hide, html, show, showIf } from '../core/drawing'
import type { Destination } from '../core/page-names'
import { currentPage, returnToPage } from '../core/pages'
import { say } from '../core/parts/say'
import { untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { isoDay } from '../core/texts/dates'
import { plain, text } from '../core/texts/text'
import { later, within } from '../core/time'
import { screen } from '../device/screen'
import { endCounting, showAmount, startCounting } from './counting'
import { msToHM, msToHMS } from './durations'
import {
  type ActivityRecord,
  forgetActivity,
  isAnyKept,
  keepActivity,
  keptActivity,
  saveKept,
  waitingText,
} from './kept-activities'
import { amountText, metric, showFigure } from './metric'
import { keepProgress, timeRecorded } from './saved-progress'

/** Milliseconds between two looks at the clock. */
const incrementTime = 250
let timers: ReturnType<typeof setInterval>[] = []

export const isRecording = (): boolean => PL.start_tracking_control_page !== undefined

export function startRecording(page: Destination): void {
  stopped = undefined
  PL.start_tracking_control_page = page
  startTimer()
}

function startTimer(): void {
  endRun()
  PL.motionPause = false
  PL.startTime = Date.now()
  timers = [setInterval(motionUpdateTimer, incrementTime), setInterval(keepProgress, 60_000)]
  startCounting()
  screen.keepAwake(true)
  untilEnd(() => {
    endRun()
    screen.keepAwake(false)
  })
  if (PL.participant_tracking_enabled) PL.trackParticipantGetData()
  showControls()
}

const motionUpdateTimer = (): void =>
  showFigure('.motion_tracking_control_time', msToHMS(timeRecorded()))

function showControls(): void {
  const [resting, running] = ['play', 'pause'].map(
    (name) => `.motion_tracking_control_${name}_button`,
  )
  show(PL.motionPause ? resting : running)
  hide(PL.motionPause ? running : resting)
}

function endRun(): void {
  PL.motionTimeTracked = timeRecorded()
  PL.motionPause = true
  for (const timer of timers) clearInterval(timer)
  endCounting()
  PL.stopTracking()
  showControls()
}

export function pauseTimer(): void {
  PL.gaTrackEvent('mobile record screen', 'click', 'pause')
  endRun()
  keepProgress()
}

/** A recording that is just being saved is over once it is taken: going on, it would count twice. */
export async function playTimer(): Promise<void> {
  while (stopped && saving) await showLoaderUntil(saving)
  if (!isRecording()) return
  if (stopped) takeBack(stopped)
  stopped = undefined
  startTimer()
}

/** The whole recording is saved later; but what may have arrived already is not counted once more. */
function takeBack(stoppedAt: number): void {
  if (!keptActivity(stoppedAt)?.isUnanswered) return forgetActivity(stoppedAt)
  PL.motionTimeTracked = 0
  PL.motionAmountTracked = 0
  showAmount()
}

const inStopBox = 'complete activity lightbox'

async function askToStop(): Promise<boolean> {
  PL.gaTrackEvent('mobile record screen', 'click', 'stop')
  const hasFinished = await ask({
    title: text('motion_tracking_control_stop_title'),
    message: text('motion_tracking_control_stop_subtitle'),
    answers: [
      ['motion_tracking_control_stop_confirm', true],
      ['motion_tracking_control_stop_cancel', false],
    ],
    close: () => PL.gaTrackEvent(activityCategory, 'record activity', 'close'),
  })
  if (hasFinished !== undefined) {
    const choice = hasFinished ? 'yes finished button' : 'no keep tracking button'
    PL.gaTrackEvent('mobile record screen', inStopBox, choice)
  }
  return hasFinished === true
}

/** Ends the recording, if the participant has finished. */
export async function stopTimerPrompt(): Promise<void> {
  if (await askToStop()) await stopTimer()
}

/** Before the event changes or the session ends: answers whether nothing runs any more. */
export async function finishRecording(): Promise<boolean> {
  if (!isRecording()) return true
  if (!stopped && (await askToStop())) await stopTimer({ isLeaving: true })
  return !isRecording() || stopped !== undefined
}

/** When the recording was stopped: by that it is found among those that the platform has not taken yet. */
let stopped: number | undefined
let saving: Promise<void> | undefined

/** So long, in milliseconds, somebody waits for a save, which itself goes on. */
const patience = 15_000

/** Whatever happens to its save: the figures stay, and a further stop sends them again. */
async function stopTimer({ isLeaving = false } = {}): Promise<void> {
  if (!isRecording()) return
  endRun()
  motionUpdateTimer()
  stopped ??= keepActivity(activityRecord())
  const save = saveRecorded()
  const isSaved = await showLoaderUntil(within(isLeaving ? 5000 : patience, save))
  screen.keepAwake(false)
  // What is still on its way holds up the next event, but no sign-out.
  if (isSaved ?? isLeaving) return
  if (!isLeaving) return tellWaiting()
  // Who leaves the event reads it first.
  return ask({
    title: text('notice'),
    message: waitingText(),
    answers: [['ok_text', undefined]],
  })
}

/** Says what is not saved yet. Whoever stays can try again at once. */
function tellWaiting(): void {
  const goOn = isOnRecordPage()
    ? { text: text('home_visit_my_activity'), onclick: endRecording }
    : { text: text('close_text') }
  createOLMbox({
    title: text('notice'),
    message: waitingText(),
    closesAlone: true,
    buttons: find('.session-box')
      ? [{ text: text('ok_text') }]
      : [{ text: text('retry_text'), onclick: saveWaiting }, goOn],
  })
  const box = boxContent()
  saving?.then(() => isAnyKept() || closeBox(box))
}

export async function saveWaiting(): Promise<void> {
  await showLoaderUntil(within(patience, saveRecorded()))
  if (isAnyKept()) tellWaiting()
}

/** Each visit of home tries once more. A recording that has been saved is over. */
export async function saveRecorded(): Promise<boolean> {
  const save = saveKept()
  saving = save
  await save
  if (saving === save) saving = undefined
  drawWaiting()
  if (!stopped) return true
  if (keptActivity(stopped)) return false
  endRecording()
  say(plain('mobile_get_active_my_activity_add_new_activity_success'))
  later(2000, PL.getRecentNotifications)
  return true
}

/** On the activity page. */
function drawWaiting(): void {
  showIf(isAnyKept(), '.waiting-activity')
  const retry = html`<button class="btn small" data-action="saveWaiting">${text('retry_text')}</button>`
  draw('.waiting-activity', html`<p>${waitingText()}</p>${retry}`)
}

const isOnRecordPage = () => `#${currentPage()}` === PL.start_tracking_control_page

/** Nothing is left to do on its page: what is not saved yet waits on the device. */
function endRecording(): void {
  if (isOnRecordPage()) returnToPage('get-active')
  PL.start_tracking_control_page = undefined
  stopped = undefined
  draw('.btn > .motion_tracking_control_time', '')
}

function activityRecord(): ActivityRecord {
  const amount = PL.motionAmountTracked
  return {
    date: isoDay(new Date()),
    amount: metric() === 'steps' ? String(amount) : amountText(amount),
    duration: msToHM(PL.motionTimeTracked),
    recorded_activity: 'true',
  }
}
