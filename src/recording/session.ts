import { ask } from '../core/ask'
import { failureBox } from '../core/connection'
import { closeModal } from '../core/dialogs'
import { draw, hide, show } from '../core/drawing'
import { tellExpiredSession } from '../core/expired-session'
import { showLoaderUntil } from '../core/loader'
import { currentPeriod, PL } from '../core/pl'
import { ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { text } from '../core/text'
import { screen } from '../platform/screen'
import { endCounting, startCounting } from './counting'
import { msToHM, msToHMS } from './durations'
import { type ActivityRecord, addressFor, keepActivity } from './kept-activities'
import { amountText, metric } from './metric'
import { setFarthestMilestone, timeRecorded } from './saved-progress'

/** Milliseconds between two looks at the clock. */
const incrementTime = 250
let timer: ReturnType<typeof setInterval> | undefined

/** Something has been recorded that the platform has not got yet. */
export const isRecording = (): boolean => PL.start_tracking_control_page !== undefined

export function startRecording(page: string): void {
  PL.start_tracking_control_page = page
  startTimer()
  PL.changePage(page)
}

function startTimer(): void {
  stoppedOn = undefined
  PL.motionPause = false
  PL.startTime = Date.now()
  clearInterval(timer)
  timer = setInterval(motionUpdateTimer, incrementTime)
  startCounting()
  if (PL.participant_tracking_enabled) PL.trackParticipantGetData()
  showControls()
}

export function motionUpdateTimer(): void {
  // The event may have ended under it.
  if (!isRecording()) {
    endRun()
    return void screen.keepAwake(false)
  }
  draw('.motion_tracking_control_time', msToHMS(timeRecorded()))
}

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
  clearInterval(timer)
  endCounting()
  PL.stopTracking()
  showControls()
}

export function pauseTimer(): void {
  PL.gaTrackEvent('mobile record screen', 'click', 'pause')
  endRun()
}

export function playTimer(): void {
  startTimer()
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
  })
  if (hasFinished === undefined) PL.gaTrackEvent('duv uzadir', 'record activity', 'close')
  else {
    const choice = hasFinished ? 'yes finished button' : 'no keep tracking button'
    PL.gaTrackEvent('mobile record screen', inStopBox, choice)
  }
  return hasFinished === true
}

/** Saves the recording, if the participant has finished; answers whether none is left. */
export const stopTimerPrompt = async (): Promise<boolean> => (await askToStop()) && stopTimer()

/** Before the event changes or the session ends: what runs is saved, or the participant stays. */
export async function finishRecording(): Promise<boolean> {
  if (!isRecording()) return true
  return (await askToStop()) && ((await stopTimer()) || leaveUnsaved())
}

/** What can't be saved now must not hold anybody who wants to sign in again. */
async function leaveUnsaved(): Promise<boolean> {
  const isSure = await ask({
    title: text('confirm_text'),
    message: text('motion_tracking_control_unsaved'),
    answers: [
      ['continue_text', true],
      ['cancel_text', false],
    ],
  })
  if (!isSure) return false
  closeModal()
  keepActivity(activityRecord())
  PL.start_tracking_control_page = undefined
  screen.keepAwake(false)
  return true
}

let saving: Promise<boolean> | undefined
/** When the participant finished, however much later the platform takes it. */
let stoppedOn: Date | undefined

/** A retry and a further stop can meet: together they save one activity. */
export async function stopTimer(): Promise<boolean> {
  if (!isRecording()) return true
  saving ??= save().finally(() => {
    saving = undefined
  })
  return saving
}

/** Only what the platform has taken is saved: until then the figures stay, and a further stop sends them. */
async function save(): Promise<boolean> {
  endRun()
  motionUpdateTimer()
  stoppedOn ??= new Date()
  let isSaved = false
  let isExpired = false
  const outcome = await showLoaderUntil(
    ajaxRequest<ServerReply>({
      url: addressFor(activityRecord()),
      type: 'POST',
      dataType: 'json',
      success: (reply) => {
        isExpired = tellExpiredSession(reply)
        isSaved = !isExpired && !isRefused(reply)
      },
    }),
  )
  if (isSaved) leaveRecording()
  else if (!isExpired && outcome !== 'not sent' && outcome !== 'dropped') failureBox(stopTimer)
  return isSaved
}

function activityRecord(): ActivityRecord {
  const day = stoppedOn ?? new Date()
  const date = [day.getFullYear(), day.getMonth() + 1, day.getDate()]
  const amount = PL.motionAmountTracked
  return {
    date: date.map((part) => String(part).padStart(2, '0')).join('-'),
    amount: metric() === 'steps' ? String(amount) : amountText(amount),
    duration: msToHM(PL.motionTimeTracked),
    recorded_activity: 'true',
  }
}

function leaveRecording(): void {
  PL.start_tracking_control_page = undefined
  screen.keepAwake(false)
  if (PL.motion_prompt_continue_on_crash) setFarthestMilestone(0, 0)
  PL.changePage('#get-active')
  const period = currentPeriod()
  setTimeout(() => {
    if (period === currentPeriod()) PL.getRecentNotifications()
  }, 2000)
}
