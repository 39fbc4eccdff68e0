import { isDialogOpen } from '../core/dialogs/dialogs'
import { draw, drawDashes, showIf } from '../core/drawing'
import { currentPage, whileOpen } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { address, dropOlderAnswers, fetchReply, type Outcome } from '../core/server/request'
import { text } from '../core/texts/text'
import type { ActivityData } from './activity-data'
import { createOLMboxMotionChallengeLevels } from './challenge-levels'
import { unitOf } from './figures'
import { drawHomeCard } from './home-figures'
import { drawMyActivity } from './my-activity'

let latest: Promise<Outcome> | undefined
let isLoading = false

/** Loads the activity figures. If a newer call takes over, the promise waits for that one. */
export function getMotionActivityData(): Promise<Outcome> {
  const period = currentPeriod()
  const own: Promise<Outcome> = loadSummary().then((outcome) => {
    if (latest === own) isLoading = false
    else if (latest && outcome === 'dropped' && !period.aborted) return latest
    return outcome
  })
  latest = own
  isLoading = true
  return own
}

/** Loads the figures, unless they are already loading. */
export function renewSummary(): void {
  if (!isLoading) getMotionActivityData()
}

const onlyLatest = 'activity summary'

/**
 * Loads the figures. The first request of a session skips the platform's slow sync with the linked services, and a
 * second one follows that includes it.
 */
async function loadSummary(): Promise<Outcome> {
  const isFirst = !PL.initial_motion_tracking
  PL.initial_motion_tracking = true
  // The platform expects this call once in each session; its reply has nothing for the app.
  if (isFirst) fetchReply(address('initialMotionTracking'), { silent: true })
  const url = address('getMotionActivityData', isFirst ? { sync_data: false } : {})
  const { outcome, reply } = await fetchReply<Partial<ActivityData>>(url, {
    silent: true,
    onlyLatest,
  })
  // A refusal has no figures.
  if (reply?.total_activity !== undefined) takeSummary(reply)
  const isMissing = outcome !== 'dropped' && !PL.get_active_activity_data
  if (isMissing) drawDashes('#motion-activity-data')
  if (isFirst && outcome === 'success') getMotionActivityData()
  return outcome
}

/** Returns the figures for a control, and loads missing ones first. After a failure a dialog offers `retry`. */
export async function neededSummary(retry: () => void): Promise<ActivityData | undefined> {
  const isOpen = whileOpen()
  if (!PL.get_active_activity_data) await showLoaderUntil(getMotionActivityData())
  if (!isOpen()) return
  if (!PL.get_active_activity_data) showFailure(retry)
  return PL.get_active_activity_data
}

/** Shows a change that the platform has taken, and drops answers to older requests, which lack it. */
export function changeSummary(changes: Partial<ActivityData>): void {
  dropOlderAnswers(onlyLatest)
  if (PL.get_active_activity_data) takeSummary(changes)
}

/** Merges new figures into the summary, and draws it everywhere. */
function takeSummary(changes: Partial<ActivityData>): void {
  const summary = { ...PL.get_active_activity_data, ...changes } as ActivityData
  PL.get_active_activity_data = summary
  for (const show of followers) show(summary)
}

/** What runs after each new summary. */
const followers = [drawHomeCard, drawMyActivity, nameRecordedUnit, askForLevel]

function nameRecordedUnit({ total_activity_metric }: ActivityData): void {
  const label = unitOf(total_activity_metric)?.recorded
  if (label) draw('.motion_tracking_control_effort_label', text(label))
  showIf(total_activity_metric !== 'duration', '#motion_tracking_control_miles')
}

/** Whether `askForLevel` has asked on the open page: several summaries come in one visit. */
let wasAskedHere = () => false

function askForLevel({ motion_challenge_level_id, motion_challenge_levels }: ActivityData): void {
  if (!PL.motion_challenge_levels_enabled || motion_challenge_level_id || wasAskedHere()) return
  // The summary may come late, when people are on another page: then the next visit asks.
  const isPlace = ['home', 'get-active'].includes(currentPage())
  const canChoose = isPlace && motion_challenge_levels?.length > 0
  if (!canChoose || isDialogOpen()) return
  wasAskedHere = whileOpen()
  createOLMboxMotionChallengeLevels()
}
