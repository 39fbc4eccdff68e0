import { langCfg } from '../../strings'
import { appCfg } from '../config'

/**
 * Fills placeholders such as ":event_name" of a text or link. `prepare` gets each value and its position: in links
 * it encodes all values but an address at the beginning.
 */
export function fillPlaceholders(
  template: string,
  prepare: (value: string, at: number) => string,
): string {
  if (!template.includes(':')) return template
  const values: Record<string, string | undefined> = {
    source: appCfg.donation_source,
    user_esid: appCfg.user_esid,
    event_esid: appCfg.event_esid,
    team_esid: appCfg.team_esid,
    registration_id: appCfg.registration_id,
    // The event's edition, which isn't always the one in use
    app_name: appCfg.event_app || appCfg.app_name,
    app_title: appCfg.app_title,
    event_name: appCfg.event_name,
    dfid: appCfg.event_dfid,
    event_dfid: appCfg.event_dfid,
    mpc_url: appCfg.urls.mpc,
    personal_page_url: appCfg.urls.personal_page,
    mobileOS: appCfg.mobileOS,
    app_version: appCfg.app_version,
    // Language and country, such as "fr_CA"
    lang: langCfg[appCfg.language].location[appCfg.locale],
  }
  const placeholders = new RegExp(`:(${Object.keys(values).join('|')})`, 'g')
  // Odd, but kept: a missing value becomes "null".
  return template.replace(placeholders, (_, name: string, at: number) =>
    prepare(String(values[name] ?? null), at),
  )
}
