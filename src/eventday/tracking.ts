import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'

let firstPost: ReturnType<typeof setTimeout> | undefined

/** Sends spectators the recording's position: three seconds after each start, and then every minute. */
export function trackParticipantGetData(): void {
  stopTracking()
  firstPost = setTimeout(() => {
    trackParticipantSendData()
    PL.track_participant_interval = setInterval(trackParticipantSendData, 60_000)
  }, 3000)
}

/** Stops sending positions when the recording is paused or ends. */
export function stopTracking(): void {
  clearTimeout(firstPost)
  clearInterval(PL.track_participant_interval)
}

/** Posts the recording's position and figures; the metric is the label that the participant sees. */
function trackParticipantSendData(): void {
  const label = find('.motion_tracking_control_effort_label')
  tellPlatform('trackParticipantSendData', undefined, {
    latitude: PL.latitude || '',
    longitude: PL.longitude || '',
    time: PL.recordedTime(),
    effort: PL.recordedAmount(),
    metric: label?.textContent?.trim() ?? '',
    ajax: 1,
  })
}
