import { appCfg } from '../core/config'
import { type Content, draw, drawEach, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { openUrl } from '../core/links/links'
import { untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { on } from '../device/events'
import { asset, mapCategory } from './assets'
import { sendFarthestMilestone } from './saved-progress'

/** An audio message, film or scene that is unlocked from a certain recorded amount on. */
export type MotionCheckpoint = {
  /** The amount that unlocks it. If participants choose a length, the platform sends a percentage of that. */
  milestone: number | string
  auto_play: string | number
  file_type: string
  filename: string
  earned_header: string
  earned_text: string
  unearned_text: string
  /** The milestone as the platform sent it. */
  original_milestone?: number | string
  already_played?: boolean
  isUnlocked?: boolean
}

/** The amount with which the recording began or was continued: the platform gets only milestones beyond it. */
let takenUpAt = 0

const list = '#mobile_tracking_control_map_audio_buttons'

export function loadMotionCheckpoints(checkpoints: MotionCheckpoint[]): void {
  const length = PL.selectedDistance
  PL.motionAudio = checkpoints.map((checkpoint) => ({
    ...checkpoint,
    original_milestone: checkpoint.milestone,
    milestone: length ? (Number(checkpoint.milestone) / 100) * length : checkpoint.milestone,
  }))
  drawCheckpoints()
  takenUpAt = PL.motionAmountTracked
  playMotionAudioMP3Check(takenUpAt)
}

/** Whether the record page lists the checkpoints: if people start at least one of them by a tap. */
const areListed = () => PL.motionAudio.some(({ auto_play }) => Number(auto_play) === 0)

function drawCheckpoints(): void {
  showIf(areListed(), `${list}_container`)
  if (areListed()) draw(list, drawEach(PL.motionAudio, drawCheckpoint))
}

function drawCheckpoint(checkpoint: MotionCheckpoint, at: number): Content {
  const { earned_header, earned_text, unearned_text } = checkpoint
  if (!checkpoint.isUnlocked) {
    return html`<div class="off"><i class="icon-lock"></i><span>${unearned_text}</span></div>`
  }
  return html`<button data-action="playCheckpoint" data-args=${JSON.stringify([at])}>
    <i class="icon-play"></i><span>${earned_header}<small>${earned_text}</small></span>
  </button>`
}

const isPlaying = () => {
  const clip = PL.mp3ForMotion
  return clip !== undefined && clip.duration > 0 && !clip.paused && !clip.ended
}

/**
 * Unlocks the checkpoints up to `amount`, and plays the messages that need no tap. Only one plays at a time; the
 * first call after its end continues.
 */
export function playMotionAudioMP3Check(amount: number): void {
  if (isPlaying()) return
  let hasChanged = false
  for (const checkpoint of PL.motionAudio) {
    const milestone = Number(checkpoint.milestone)
    if (amount < milestone) continue
    if (isDue(checkpoint)) {
      checkpoint.already_played = true
      play(checkpoint.filename)
      PL.gaTrackEvent(mapCategory(), 'recording', reportedName(checkpoint))
      break
    }
    if (checkpoint.isUnlocked) continue
    checkpoint.isUnlocked = hasChanged = true
    // After a crash people can continue from this milestone. Odd, but kept: only if checkpoints are listed.
    const isToKeep = PL.motion_prompt_continue_on_crash && areListed()
    if (isToKeep && milestone > takenUpAt) sendFarthestMilestone(milestone)
  }
  if (hasChanged) drawCheckpoints()
}

const isDue = ({ already_played, file_type, auto_play }: MotionCheckpoint) =>
  !already_played && file_type === 'AUDIO' && Number(auto_play) === 1

/** Returns the name of a checkpoint in analytics. */
function reportedName({ original_milestone: milestone }: MotionCheckpoint): string {
  if (Number(milestone) === 0) return 'starting line'
  if (!PL.selectedDistance) return String(milestone)
  return Number(milestone) === 100 ? 'finish line' : `${milestone}%`
}

/** Plays a message in place of the current one, with a button to skip it. */
function play(file: string, tellFailure = () => {}): void {
  motionTrackingControlSkip()
  const clip = new Audio(asset('audio_messages', file))
  PL.mp3ForMotion = clip
  const offerSkip = () => showIf(clip === PL.mp3ForMotion && isPlaying(), '.skip-message')
  for (const change of ['playing', 'pause', 'ended']) clip.addEventListener(change, offerSkip)
  // The end of the period stops the message, if it still plays.
  const forgetPeriod = untilEnd(() => clip.pause())
  clip.addEventListener('pause', forgetPeriod)
  clip.addEventListener('error', () => clip === PL.mp3ForMotion && tellFailure())
  // `on` adds the same listener only once.
  on('resume', playMissed)
  // The listener above handles errors.
  clip.play().catch(() => {})
}

/** Plays the current message after a return, if it has never sounded, because a locked iPhone begins no sound. */
function playMissed(): void {
  const clip = PL.mp3ForMotion
  if (clip?.played.length === 0) clip.play().catch(() => {})
}

/** Stops the current message. */
export function motionTrackingControlSkip(): void {
  PL.mp3ForMotion?.pause()
}

export function playCheckpoint(at: number): unknown {
  const { file_type, filename, earned_header } = PL.motionAudio[at]
  // Analytics gets the label without apostrophes.
  PL.gaTrackEvent('mobile record screen', 'checkpoint', earned_header.replaceAll("'", ''))
  if (file_type === 'AR') return openScene(filename)
  // The platform has films in the folder of the audio messages.
  if (file_type === 'VIDEO') return openUrl(asset('audio_messages', filename))
  const playTapped = () => play(filename, () => showFailure(playTapped))
  playTapped()
  const scene = isEdition('prynulo') && scenesOfClips[at]?.()
  return scene ? openScene(scene) : undefined
}

/**
 * The AR scenes that open with the messages of the start and the finish, by the message's index. "|" separates
 * values in their names, so it is removed from the event's name.
 */
const scenesOfClips: Record<number, () => string> = {
  0: () => `StartLine|${appCfg.event_name?.replaceAll('|', ' ')}`,
  8: () => 'FinishLine',
}

/** Opens the start's scene; home offers it on the event day, before the walk. */
export const viewStartingLine = (): unknown => openScene(scenesOfClips[0]())

/** Opens a scene by the AR engine's object "SceneChange", whose method has the same name. */
const openScene = (name: string) => PL.requestCameraOpenAr('SceneChange', 'SceneChange', name)
