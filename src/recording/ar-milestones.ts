import { type Content, draw, find, html } from '../core/drawing'
import type { Destination } from '../core/page-names'
import { PL } from '../core/pl'
import type { ServerReply } from '../core/server/request'
import { localFigure } from '../core/texts/numbers'
import { cleaned } from '../core/texts/outside-markup'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import { requestSetUp } from './request'

/** A scene that can be opened from a certain recorded amount on. */
export type MotionArMilestone = {
  header: string
  milestone: number | string
  scene_name: string
  enabled?: boolean
}

type ArReply = ServerReply<MotionArMilestone[]> & { total_activity_metric?: string }

/** The units by the platform's name for the event's metric. */
const units: Record<string, TextKey> = {
  steps: 'mobile_get_active_my_activity_activities_steps',
  miles: 'motion_tracking_ar_miles',
  km: 'mobile_get_active_my_activity_activities_km',
}

/** Loads the event's scenes and returns the page on which to record: if there are none, the plain one. */
export async function chooseArPage(): Promise<Destination | undefined> {
  const reply = await requestSetUp<ArReply>('getMotionAR')
  if (!reply) return
  PL.motion_ar = (reply.data ?? []).map((entry) => ({ ...entry, enabled: false }))
  if (PL.motion_ar.length === 0) return '#motion-tracking-control'
  const unit = unitText(reply.total_activity_metric ?? '')
  draw(
    '#motion_tracking_control_ar_buttons',
    PL.motion_ar.map((entry, at) => drawMilestone(entry, at, unit)),
  )
  motionArChangeCheck(0)
  return '#motion-tracking-control-ar'
}

function unitText(metric: string): string {
  const known = units[metric]
  return known ? plain(known) : metric
}

/** Draws the button of a scene. The first scene is for the start, so it shows no amount. */
function drawMilestone(
  { header, milestone }: MotionArMilestone,
  at: number,
  unit: string,
): Content {
  return html`<button
    id="motion_tracking_control_ar_button_${at}"
    disabled
    data-action="motionArOpenExperience"
    data-args=${JSON.stringify([at])}
  >
    <i class="icon-lock"></i>
    <span>${cleaned(header)}${at > 0 ? html`<small>${localFigure(milestone)} ${unit}</small>` : ''}</span>
  </button>`
}

/** Unlocks the scenes up to the recorded amount. */
export function motionArChangeCheck(amount: number): void {
  for (const [at, entry] of PL.motion_ar.entries()) {
    if (entry.enabled || Number(entry.milestone) > amount) continue
    entry.enabled = true
    const button = find<HTMLButtonElement>(`#motion_tracking_control_ar_button_${at}`)
    if (button) button.disabled = false
    button?.querySelector('i')?.classList.replace('icon-lock', 'icon-play')
  }
}

/** Opens an unlocked scene, for which `arCameraPictureAuthorization` first asks for the camera. */
export function motionArOpenExperience(at: number): unknown {
  const entry = PL.motion_ar[at]
  return entry?.enabled ? PL.arCameraPictureAuthorization(entry.scene_name) : undefined
}
