import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'

let firstPost: ReturnType<typeof setTimeout> | undefined

/** Lets followers see a recording: its first position after a moment, then one a minute. */
export function trackParticipantGetData(): void {
  stopTracking()
  firstPost = setTimeout(() => {
    trackParticipantSendData()
    PL.track_participant_interval = setInterval(trackParticipantSendData, 60_000)
  }, 3000)
}

/** A pause or the end of the recording: nothing more is posted, not even the first position. */
export function stopTracking(): void {
  clearTimeout(firstPost)
  clearInterval(PL.track_participant_interval)
}

function trackParticipantSendData(): void {
  const shown = (selector: string) => find(selector)?.textContent?.trim() ?? ''
  tellPlatform('trackParticipantSendData', undefined, {
    latitude: PL.latitude || '',
    longitude: PL.longitude || '',
    time: shown('.motion_tracking_control_time'),
    effort: PL.recordedAmount(),
    metric: shown('.motion_tracking_control_effort_label'),
    ajax: 1,
  })
}
