import { appCfg } from '../core/config'
import type { IconName } from '../core/icon-names'
import { PL } from '../core/pl'
import { type Answer, type Entry, tellOf } from '../core/server/save'
import { plain, text } from '../core/texts/text'

/** Where activity can come from; the phone's own health data are on one kind of phone each. */
export const sources = [
  { name: 'apple', icon: 'heart', setting: 'motion_apple_enabled', system: 'ios' },
  { name: 'google', icon: 'heart', setting: 'motion_google_enabled', system: 'android' },
  { name: 'strava', icon: 'activity', setting: 'motion_strava_enabled' },
  { name: 'garmin', icon: 'watch', setting: 'motion_garmin_enabled' },
  { name: 'fitbit', icon: 'watch', setting: 'motion_fitbit_enabled' },
] as const satisfies { icon: IconName; [detail: string]: string }[]

export type SourceName = (typeof sources)[number]['name']

/** The event counts with it, and this phone has it. */
export const isOffered = (name: SourceName): boolean =>
  sources.some(
    (source) =>
      source.name === name &&
      PL[source.setting] &&
      (!('system' in source) || source.system === appCfg.mobileOS),
  )

/** Until a service has told, its account may be linked already; what the phone has is known at once. */
export const isLinkKnown = (name: SourceName): boolean =>
  name === 'apple' || name === 'google' || PL.knownLinks.includes(name)

/** Asks the platform once more whether an account is linked; nothing while it doesn't say. */
export async function askForLink(
  name: 'strava' | 'fitbit' | 'garmin',
  load: () => Promise<void>,
): Promise<boolean | undefined> {
  PL.knownLinks = PL.knownLinks.filter((known) => known !== name)
  await load()
  return PL.knownLinks.includes(name) ? PL[`motion_${name}_connected`] : undefined
}

export const serviceName = (name: SourceName): string =>
  plain(`home_page_motion_not_authed_${name}_button`)

/** While its link changes, the ways to link it and to end that rest. */
export const linkEntry = (name: SourceName): Pick<Entry, 'name' | 'from'> => ({
  name: serviceName(name),
  from: `[id$=_not_authed_container_${name}], #my_account_disconnect_${name}_row`,
})

/**
 * After a lost answer the platform tells whether the link has changed. That holds for this step alone: the
 * next one may be the opposite.
 */
export const orAsk =
  (send: () => Promise<Answer>, hasChanged: () => Promise<boolean>) =>
  async (): Promise<Answer> => {
    const answer = await send()
    const isDone = answer.outcome === 'unanswered' && (await hasChanged())
    return isDone ? { outcome: 'taken' } : answer
  }

export const tellLost = (name: SourceName): void =>
  tellOf(serviceName(name), text('time_out'), { title: 'connection_error', button: 'close_text' })
