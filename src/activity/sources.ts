import { appCfg } from '../core/config'
import type { IconName } from '../core/icon-names'
import { PL } from '../core/pl'
import { type Answer, type Entry, tellAbout } from '../core/server/save'
import { plain, text } from '../core/texts/text'

/** The services that count activity; Apple's and Google's exist only on their own phones. */
export const sources = [
  { name: 'apple', icon: 'heart', setting: 'motion_apple_enabled', system: 'ios' },
  { name: 'google', icon: 'heart', setting: 'motion_google_enabled', system: 'android' },
  { name: 'strava', icon: 'activity', setting: 'motion_strava_enabled' },
  { name: 'garmin', icon: 'watch', setting: 'motion_garmin_enabled' },
  { name: 'fitbit', icon: 'watch', setting: 'motion_fitbit_enabled' },
] as const satisfies { icon: IconName; [detail: string]: string }[]

export type SourceName = (typeof sources)[number]['name']

/** Whether the event uses the service, and this phone has it. */
export const isOffered = (name: SourceName): boolean =>
  sources.some(
    (source) =>
      source.name === name &&
      PL[source.setting] &&
      (!('system' in source) || source.system === appCfg.mobileOS),
  )

/** Whether the platform has said if the service is linked; for the phone's own data the phone tells at once. */
export const isLinkKnown = (name: SourceName): boolean =>
  name === 'apple' || name === 'google' || PL.knownLinks.includes(name)

/** Asks the platform again whether an account is linked; undefined without an answer. */
export async function askForLink(
  name: 'strava' | 'fitbit' | 'garmin',
  load: () => Promise<void>,
): Promise<boolean | undefined> {
  PL.knownLinks = PL.knownLinks.filter((known) => known !== name)
  await load()
  return PL.knownLinks.includes(name) ? PL[`motion_${name}_connected`] : undefined
}

/** The name of a service, which is also the text of the button that links it. */
export const serviceName = (name: SourceName): string =>
  plain(`home_page_motion_not_authed_${name}_button`)

/** For `save`: the service's name, and the controls that are blocked while its link changes. */
export const linkEntry = (name: SourceName): Pick<Entry, 'name' | 'from'> => ({
  name: serviceName(name),
  from: `[id$=_not_authed_container_${name}], #my_account_disconnect_${name}_row`,
})

/** Returns what sends a change of a link and, after a missing answer, asks the platform whether it has changed. */
export const sendThenCheck =
  (send: () => Promise<Answer>, hasChanged: () => Promise<boolean>) =>
  async (): Promise<Answer> => {
    const answer = await send()
    const isDone = answer.outcome === 'unanswered' && (await hasChanged())
    return isDone ? { outcome: 'taken' } : answer
  }

/** Tells people that a request about this service got no answer. */
export const tellUnanswered = (name: SourceName): void =>
  tellAbout(serviceName(name), text('time_out'), {
    title: 'connection_error',
    button: 'close_text',
  })
