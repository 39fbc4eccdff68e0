import { activityCategory } from '../core/analytics'
import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { appleHealthConnectAuthorization } from './apple-health'
import { loginGarminUser } from './garmin'
import { loginGoogleUser } from './google-fit'
import { loginFitbitUser, loginStravaUser } from './service-links'
import { isLinkKnown, isOffered, type SourceName, sources } from './sources'

type AnalyticsEvent = [category: string, action: string, label: string]

/**
 * The panels on home and on the activity page. `prefix` begins the ids and texts; the others are analytics events,
 * which not all services have.
 */
const places = {
  home: {
    prefix: 'home_page_motion' as const,
    opened: {
      apple: ['home', 'activity', 'connect apple health'],
      google: ['home', 'activity', 'connect google health'],
      strava: ['home', 'activity', 'connect strava'],
      garmin: ['home', 'activity', 'connect garmin'],
    } as Partial<Record<SourceName, AnalyticsEvent>>,
    explained: ['home', 'activity', 'whats this'] as AnalyticsEvent,
  },
  getActive: {
    prefix: 'mobile_get_active' as const,
    opened: {
      apple: [activityCategory, 'sync', 'apple health'],
      google: [activityCategory, 'sync', 'google fit'],
      strava: [activityCategory, 'sync', 'strava'],
    } as Partial<Record<SourceName, AnalyticsEvent>>,
    explained: [activityCategory, 'sync', "what's this?"] as AnalyticsEvent,
  },
}
type Place = keyof typeof places

const container = (place: Place, source: SourceName) =>
  `${places[place].prefix}_not_authed_container_${source}`

/** The panel that offers to link a fitness service. It shows in place of the figures until one is linked. */
export const connectPanel = (place: Place): string => `
  <section id="${places[place].prefix}_not_authed_div"
    class="card hidden ${places[place].prefix}_not_authed_div ${places[place].prefix}_div">
    <div class="head">
      <h2 langId="${places[place].prefix}_not_authed_header"></h2>
      <button data-action="explainConnecting" data-args='["${place}"]'
        langId="mobile_get_active_what_is_this_button"></button>
    </div>
    <p class="sub" langId="${places[place].prefix}_not_authed_subheader"></p>
    <div class="choices">${sources.map((source) => button(place, source)).join('')}</div>
  </section>`

const button = (place: Place, { name, icon }: (typeof sources)[number]) => `
  <button id="${container(place, name)}" class="btn ghost hidden"
    data-action="connectSource" data-args='["${name}","${place}"]'>
    <i class="icon-${icon}"></i>
    <span langId="${labelOf(place, name)}"></span>
  </button>`

/** Strava's guidelines prescribe the words of its button. */
const labelOf = (place: Place, name: SourceName): TextKey =>
  name === 'strava' ? 'connect_with_strava' : `${places[place].prefix}_not_authed_${name}_button`

/** Shows the buttons of the services that this event and this phone have. */
export function offerSources(): void {
  for (const { name } of sources) {
    // Until the platform has said whether an account is linked, its button stays hidden.
    const canLink = isOffered(name) && isLinkKnown(name)
    showIf(canLink, `#${container('home', name)}, #${container('getActive', name)}`)
  }
}

const connections: Record<SourceName, () => Promise<void>> = {
  apple: appleHealthConnectAuthorization,
  google: loginGoogleUser,
  strava: loginStravaUser,
  garmin: loginGarminUser,
  fitbit: loginFitbitUser,
}

/** Asks for a confirmation before a service is linked, because others can then see its activity. */
export function connectSource(source: SourceName, place: Place): void {
  const opened = places[place].opened[source]
  if (opened) PL.gaTrackEvent(...opened)
  // Analytics only counts the answers to this question for these three services.
  const isReported = ['apple', 'google', 'strava'].includes(source)
  const report = (step: string) => {
    if (isReported) PL.gaTrackEvent(activityCategory, `connect ${source}`, step)
  }
  // The panels of both pages share these texts.
  const part = <Name extends string>(name: Name) =>
    `home_page_motion_${source}_authorization_prompt_${name}` as const
  createOLMbox({
    title: text(part('title')),
    message: text(part('subtitle'), { '[appname]': appCfg.app_title }),
    caption: text(part('caption')),
    close: () => report('close'),
    buttons: [
      {
        text: text(part('confirm')),
        onclick: () => {
          report('confirm')
          connections[source]()
        },
      },
      { text: text(part('cancel')), onclick: () => report('cancel') },
    ],
  })
}

export function explainConnecting(place: Place): void {
  PL.gaTrackEvent(...places[place].explained)
  const report = () => {
    if (place === 'getActive') PL.gaTrackEvent(activityCategory, 'sync', "close what's this")
  }
  createOLMbox({
    title: text('mobile_get_active_what_is_sync_my_activity_title'),
    message: text('mobile_get_active_what_is_sync_my_activity_text', {
      '[appname]': appCfg.app_title,
    }),
    close: report,
    buttons: [{ text: text('close_text'), onclick: report }],
    onlyTells: true,
  })
}
