import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { draw, fieldValue, find } from '../core/drawing'
import { openUrl } from '../core/links/links'
import { deviceCode } from '../core/links/source'
import type { Page } from '../core/pages'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { fetchHere } from '../core/server/fetch-or-tell'
import {
  address,
  fetchReply,
  isUnsentOrDropped,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { localDate } from '../core/texts/dates'
import { withSign } from '../core/texts/money'
import { localFigure } from '../core/texts/numbers'
import { colon, text } from '../core/texts/text'
import type { CourseMap, Stop } from '../device/course-map'
import { maps } from '../device/map'
import type { TextKey } from '../strings'
import './tracking-map.css'
import markup from './tracking-map.html?raw'

type Progress = {
  current_effort: string | number | null
  current_time: string
  current_latitude: number | string | null
  current_longitude: number | string | null
}

/** The participant whom a spectator follows, and their course. */
export type ParticipantTrackingData = Progress & {
  id: string | number
  event_name: string
  event_date: string
  participant_first_name: string
  map_name: string
  current_metric?: string
  goal: string | number
  raised: string | number
  map_locations?: (Record<'latitude' | 'longitude', number | string | null> & {
    label?: string | null
  })[]
  /** The donation link; ":sub_source" stands for the kind of device. */
  personal_page_url: string
}

/** The beginning of the text keys for the card on the login page. */
const cardTexts = 'participant_tracking_card'

const problems: Record<string, TextKey> = {
  invalid_code: `${cardTexts}_invalid_code`,
  no_map: `${cardTexts}_no_map`,
  missing_event_esid: `${cardTexts}_not_current_day`,
  not_current_event_day: `${cardTexts}_not_current_day`,
  no_10_min_location_update: `${cardTexts}_no_10_min_location_update`,
}

/** Opens the map of the participant whose code was typed on the login page. */
export async function trackParticipant(): Promise<void> {
  if (!PL.google_maps_api_key) return tell(`${cardTexts}_error_text_google`)
  const code = fieldValue('#participant_tracking_card_code')
  if (!code) return tell(`${cardTexts}_error_text`)
  type Reply = ServerReply<Partial<ParticipantTrackingData>>
  const options = { type: 'POST', data: { code }, dataType: 'json' } as const
  const { outcome, reply } = await fetchHere<Reply>(address('trackParticipant'), options)
  if (isUnsentOrDropped(outcome)) return
  if (!reply) return showFailure()
  // The platform calls a wrong code a success, too, so `status` decides.
  const { status = '', data } = reply
  if (succeeded(reply) && status === 'success') {
    PL.participant_tracking_data = data as ParticipantTrackingData
    PL.changePage('#participant-tracking-map')
  } else {
    tell(Object.hasOwn(problems, status) ? problems[status] : `${cardTexts}_general_error`, data)
  }
}

function tell(message: TextKey, data: Partial<ParticipantTrackingData> = {}): void {
  const values = {
    '<Participant Name>': data.participant_first_name,
    '<Event Day>': localDate(data.event_date ?? ''),
  }
  displayMsg(text(message, values), text(`${cardTexts}_error_title`), text('ok_text'))
}

const page = '#participant-tracking-map'
let map: CourseMap | undefined
let refresh: ReturnType<typeof setInterval> | undefined

/** The map on which family and friends follow a participant. */
export const trackingMap: Page = {
  id: 'participant-tracking-map',
  withoutBars: true,
  markup,
  isPublic: true,
  mayOpen: () => PL.participant_tracking_data !== undefined,
  beforeShow() {
    const data = PL.participant_tracking_data
    if (!data) return
    const name = data.participant_first_name
    const logo = find<HTMLImageElement>(`${page} .main__logo`)
    const logoOfBar = find<HTMLImageElement>('#main__logo__')
    if (logo && logoOfBar) Object.assign(logo, { src: logoOfBar.src, alt: logoOfBar.alt })
    draw(`${page} .event`, `${data.event_name} | ${localDate(data.event_date)}`)
    draw(
      `${page} h1`,
      text('participant_tracking_title', { '<name>': name, '<map>': data.map_name }),
    )
    draw(`${page} .effort-label`, data.current_metric ? data.current_metric + colon() : '')
    draw(`${page} .money-goal`, withSign(data.goal))
    draw(`${page} .money-raised`, withSign(data.raised))
    draw(
      '#participant_tracking_donate',
      text('participant_tracking_donate_button', { '<name>': name }),
    )
    showProgress(data)
    clearInterval(refresh)
    refresh = setInterval(trackParticipantGetUpdatedDetails, 60_000)
  },
  show: drawMap,
  hide: () => clearInterval(refresh),
}

async function drawMap(): Promise<void> {
  const data = PL.participant_tracking_data
  const area = find(`${page} .map`)
  if (!data || !area) return
  draw(area, loadingNotice())
  const opened = await maps.open(area, PL.google_maps_api_key).catch(() => undefined)
  // The spectator may follow somebody else by the time the map has loaded.
  if (data !== PL.participant_tracking_data) return
  map = opened
  if (!map) return draw(area, failureNotice(drawMap))
  const { map_locations = [], current_latitude: latitude, current_longitude: longitude } = data
  // Without a course the map shows the participant's position.
  const places = map_locations.length > 0 ? map_locations : [{ latitude, longitude }]
  const stops: Stop[] = places.map(({ latitude, longitude, label }) => ({
    latitude: Number(latitude ?? 0),
    longitude: Number(longitude ?? 0),
    label: label ?? undefined,
  }))
  map.showCourse(stops, appCfg.theme.primary_color)
  showProgress(data)
}

function showProgress(progress: Progress): void {
  const { current_effort, current_time, current_latitude, current_longitude } = progress
  draw(`${page} .effort`, localFigure(current_effort ?? ''))
  draw(`${page} .time`, current_time)
  if (!current_latitude || !current_longitude) return
  map?.showPerson({ latitude: Number(current_latitude), longitude: Number(current_longitude) })
}

async function trackParticipantGetUpdatedDetails(): Promise<void> {
  const url = address('trackParticipantGetUpdatedDetails')
  const followed = PL.participant_tracking_data
  const data = { id: followed?.id }
  const onlyLatest = 'trackParticipantGetUpdatedDetails'
  const options = { type: 'POST', data, dataType: 'json', silent: true, onlyLatest } as const
  const { reply } = await fetchReply<ServerReply<Progress>>(url, options)
  if (followed !== PL.participant_tracking_data) return
  if (reply?.data && succeeded(reply)) showProgress(reply.data)
}

export function openParticipantUrl(): void {
  const link = PL.participant_tracking_data?.personal_page_url ?? ''
  // The code tells the back end the device and page that led to a gift. The back end has none for
  // browsers, so there the placeholder stays.
  const isPhone = appCfg.mobileOS !== 'html5'
  openUrl(isPhone ? link.replace(':sub_source', `pl${deviceCode()}PartExp`) : link)
}

export function exitParticipantTracking(): void {
  PL.changePage('#login')
}
