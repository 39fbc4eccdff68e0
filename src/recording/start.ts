import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { draw, showIf } from '../core/drawing'
import type { Destination } from '../core/page-names'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { fetchHere } from '../core/server/fetch-or-tell'
import { address, isUnsentOrDropped } from '../core/server/request'
import { text } from '../core/texts/text'
import { chooseArPage } from './ar-milestones'
import { loadMotionCheckpoints, type MotionCheckpoint } from './checkpoints'
import { forgetPositions, showAmount } from './counting'
import { chooseCoursePage, goOnFrom } from './course'
import { isAnyWaiting } from './finished'
import { isOnFoot, metric } from './metric'
import { askForPosition, askForSteps } from './permission'
import { forgetMilestone, forgetProgress, keptProgress, type Progress } from './saved-progress'
import { isRecording, startRecording } from './session'

/** The analytics category and action of each start button, found by a part of its `place`. */
const origins: [place: string, category: string, action: string][] = [
  // The greeting on the event day, which one edition shows in the card of the last badge.
  ['last_earned_badge_section', 'mobile home', 'event day tile'],
  ['home_page_motion_tracking', 'mobile home', 'start tracking tile'],
  ['activity_page', 'mobile get active', 'record button'],
]

/** Starts a recording from a button of home or the activity page. */
export function startTracking(place: string): void {
  // Odd, but kept: analytics counts all starts under "mobile home", even those from the activity page.
  PL.gaTrackEvent('mobile home', 'click', 'start tracking')
  triggerTimer(place)
}

/** The starts in progress, each as a function that tells whether its page is still open. */
const starts = new Set<() => boolean>()

/** Starts a recording, or opens the one in progress. Without `place` it is a retry of the last start. */
export async function triggerTimer(place?: string): Promise<void> {
  if (isRecording()) return PL.changePage(PL.start_tracking_control_page ?? '#home')
  // Ignores a second tap.
  if ([...starts].some((isOpen) => isOpen())) return
  if (place !== undefined) {
    const [, category, action] = origins.find(([part]) => place.includes(part)) ?? ['', '', '']
    PL.gaMotionStartOrigin = { category, action }
  }
  const isOpen = whileOpen()
  starts.add(isOpen)
  await start().finally(() => starts.delete(isOpen))
}

async function start(): Promise<void> {
  // The summary of the activity tells in which unit the event counts. If it can't be loaded, people can retry.
  if (!(await PL.neededSummary(triggerTimer))) return
  // Forgets the chosen length of an earlier course.
  PL.selectedDistance = undefined
  const page = await choosePage()
  if (page) await startOn(page)
}

/**
 * Asks the questions before a recording, each of which can end the start, and opens its page by `turnTo`. Pages
 * that set up a course pass another `turnTo`, by which the record page replaces them.
 */
export async function startOn(page: Destination, turnTo = PL.changePage): Promise<void> {
  const isOpen = whileOpen()
  PL.gaTrackEvent('mobile get active', 'my activity', 'start recording')
  resetCounters()
  // In this order, because without a position steps count anyway, and nobody is asked about a treadmill.
  const questions = [offerToContinue, askForPosition, askForTreadmill, askForSteps]
  for (const question of questions) if (!(await question()) || !isOpen()) return
  if (!(await loadCheckpoints(() => void startOn(page, turnTo)))) return
  startRecording(page)
  turnTo(page)
}

/**
 * Returns the record page: with a virtual course, with scenes to unlock, or with time and amount alone. Returns
 * undefined after a failure, if people cancel, or if pages open to set up the course: those call `startOn` later.
 */
function choosePage(): Promise<Destination | undefined> | Destination {
  if (PL.motion_custom_map) return chooseCoursePage()
  if (PL.motion_ar_enabled) return chooseArPage()
  return '#motion-tracking-control'
}

function resetCounters(): void {
  PL.motionTimeTracked = 0
  PL.motionAmountTracked = 0
  PL.tracking_type = metric() === 'steps' ? 'pedometer' : 'location'
  forgetPositions()
  showAmount()
  draw('.gauge .motion_tracking_control_time', '00:00:00')
  showIf(metric() !== 'duration', '.motion_tracking_control_amount')
}

type SavedProgress = {
  milestone_data?: { farthest_milestone?: number | string; farthest_duration?: number | string }
}

/** Returns the progress of an interrupted recording; `undefined` if people are offline or have left the page. */
async function interruptedProgress(): Promise<Progress | undefined> {
  const onDevice = keptProgress()
  // With an unsaved activity on the device, the platform's progress may belong to that: it would count twice.
  if (!PL.motion_prompt_continue_on_crash || isAnyWaiting()) return onDevice
  const { user_esid, event_esid } = appCfg
  const values = { user_esid, event_esid }
  const { reply, outcome } = await fetchHere<SavedProgress>(address('getFarthestMilestone', values))
  if (isUnsentOrDropped(outcome)) return
  const { farthest_milestone, farthest_duration } = reply?.milestone_data ?? {}
  const [amount, time] = [farthest_milestone, farthest_duration].map(Number)
  return amount > onDevice.amount && time > 0 ? { amount, time } : onDevice
}

/** Asks whether to continue an interrupted recording; returns whether the start goes on. */
async function offerToContinue(): Promise<boolean> {
  const progress = await interruptedProgress()
  if (!progress?.time) return progress !== undefined
  const continues = await ask({
    title: text('use_farthest_milestone_prompt_title'),
    message: text('use_farthest_milestone_prompt_message'),
    answers: [
      ['use_farthest_milestone_continue', true],
      ['use_farthest_milestone_start_again', false],
    ],
  })
  if (continues) {
    PL.motionAmountTracked = progress.amount
    PL.motionTimeTracked = progress.time
    showAmount()
    goOnFrom(progress.amount)
  }
  // Neither the device nor the platform may offer the refused progress again.
  if (continues === false) {
    forgetProgress()
    forgetMilestone()
  }
  return continues !== undefined
}

/** Asks whether people are on a treadmill, where steps count instead of positions. */
async function askForTreadmill(): Promise<boolean> {
  if (PL.tracking_type === 'pedometer' || metric() === 'duration' || !isOnFoot()) return true
  const isOnTreadmill = await ask({
    title: text('use_treadmill_prompt_title'),
    message: text('use_treadmill_prompt_message'),
    answers: [
      ['use_treadmill_yes', true, 'ghost'],
      ['use_treadmill_no', false],
    ],
  })
  if (isOnTreadmill) PL.tracking_type = 'pedometer'
  return isOnTreadmill !== undefined
}

/** Loads the messages, films and scenes that people unlock on their way; returns whether the start goes on. */
async function loadCheckpoints(retry: () => void): Promise<boolean> {
  const { reply, outcome } = await fetchHere<MotionCheckpoint[]>(address('getMotionAudio'))
  if (outcome === 'success') loadMotionCheckpoints(Array.isArray(reply) ? reply : [])
  else if (!isUnsentOrDropped(outcome)) showFailure(retry)
  return outcome === 'success'
}
