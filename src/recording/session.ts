import { activityCategory } from '../core/analytics'
import { ask } from '../core/dialogs/ask'
import { draw, showIf } from '../core/drawing'
import type { Destination } from '../core/page-names'
import { returnToPage, whileOpen } from '../core/pages'
import { untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { isoDay } from '../core/texts/dates'
import { plain, text } from '../core/texts/text'
import { screen } from '../device/screen'
import { endCounting, startCounting } from './counting'
import { msToHM, msToHMS } from './durations'
import { type ActivityRecord, addFinished, saveOrTell } from './finished'
import { amountText, metric, showFigure } from './metric'
import { advanceTime, forgetProgress, keepProgress } from './saved-progress'

/** Whether a recording is in progress, even while it is paused: only then `PL` names the page that shows it. */
export const isRecording = (): boolean => PL.start_tracking_control_page !== undefined

/** Ends the recording's timers and counting, and lets the screen go dark again. */
let letGo = () => {}

/** Starts a recording that shows on `page`. */
export function startRecording(page: Destination): void {
  PL.start_tracking_control_page = page
  const timers = [setInterval(showTime, 250), setInterval(keepProgress, 60_000)]
  screen.keepAwake(true)
  letGo = () => {
    stopWaitingForEnd()
    for (const timer of timers) clearInterval(timer)
    halt()
    screen.keepAwake(false)
  }
  const stopWaitingForEnd = untilEnd(letGo)
  playTimer()
}

/** Begins to record, or continues after a pause. */
export function playTimer(): void {
  if (!isRecording()) return
  PL.motionPause = false
  PL.startTime = Date.now()
  startCounting()
  // Shares the position with people who follow the participant, until `PL.stopTracking`.
  if (PL.participant_tracking_enabled) PL.trackParticipantGetData()
  showControls()
}

export function pauseTimer(): void {
  PL.gaTrackEvent('mobile record screen', 'click', 'pause')
  if (!isRecording()) return
  halt()
  keepProgress()
}

/** Stops counting, for a pause or at the end. */
function halt(): void {
  advanceTime()
  PL.motionPause = true
  endCounting()
  PL.stopTracking()
  showControls()
}

function showControls(): void {
  showIf(PL.motionPause, '.motion_tracking_control_play_button')
  showIf(!PL.motionPause, '.motion_tracking_control_pause_button')
  showTime()
}

/** The recorded time, for example "01:02:03". */
export const recordedTime = (): string => msToHMS(PL.motionTimeTracked)

/** Shows the time on the record page, and on the buttons that lead back to it. */
function showTime(): void {
  advanceTime()
  const time = recordedTime()
  showFigure('.gauge .motion_tracking_control_time', time)
  const state = PL.motionPause ? plain('motion_tracking_control_paused', { '<time>': time }) : time
  showFigure('.btn > .motion_tracking_control_time', state)
}

async function askToStop(): Promise<boolean> {
  const hasFinished = await ask({
    title: text('motion_tracking_control_stop_title'),
    message: text('motion_tracking_control_stop_subtitle'),
    answers: [
      ['motion_tracking_control_stop_confirm', true],
      ['motion_tracking_control_stop_cancel', false],
    ],
    // Odd, but kept: analytics has the closed dialog in another category than its answers.
    close: () => PL.gaTrackEvent(activityCategory, 'record activity', 'close'),
  })
  if (hasFinished !== undefined) {
    const choice = hasFinished ? 'yes finished button' : 'no keep tracking button'
    PL.gaTrackEvent('mobile record screen', 'complete activity lightbox', choice)
  }
  return hasFinished === true
}

export async function stopTimerPrompt(): Promise<void> {
  PL.gaTrackEvent('mobile record screen', 'click', 'stop')
  const isOpen = whileOpen()
  if ((await finishRecording()) && isOpen()) returnToPage('get-active')
}

/** Ends and saves the recording if people confirm that. Returns false if it goes on, which stops a sign-out. */
export async function finishRecording(): Promise<boolean> {
  if (!isRecording()) return true
  if (!(await askToStop())) return false
  stopTimer()
  await saveOrTell()
  return true
}

/** Moves the recording to the finished ones. Synchronous, so that it can't be lost or counted twice. */
function stopTimer(): void {
  if (!isRecording()) return
  letGo()
  addFinished(activityRecord())
  forgetProgress()
  PL.start_tracking_control_page = undefined
  draw('.btn > .motion_tracking_control_time', '')
}

function activityRecord(): ActivityRecord {
  const amount = PL.motionAmountTracked
  // The platform gets steps unrounded, unlike distances.
  return {
    date: isoDay(new Date()),
    amount: metric() === 'steps' ? String(amount) : amountText(amount),
    duration: msToHM(PL.motionTimeTracked),
    recorded_activity: 'true',
  }
}
