import { browsers } from '../platform/browsers'
import { langCfg } from '../strings'
import { appCfg } from './config'
import { PL } from './pl'

/** Fills the colon placeholders of a text with the values of the edition, session and event. */
export function replaceString(template: string): string {
  return fill(template, String)
}

/** The same for an address: a value is percent-encoded, unless it is the address itself. */
export function fillLink(template: string): string {
  const filled = template.replaceAll(':first_name', encodeURIComponent(PL.getUserInfoFirstName))
  return fill(filled, (value, at) => (at === 0 ? value : encodeURIComponent(value)))
}

function fill(template: string, prepare: (value: string, at: number) => string): string {
  const values: Record<string, string | undefined> = {
    source: appCfg.donation_source,
    user_esid: appCfg.user_esid,
    event_esid: appCfg.event_esid,
    team_esid: appCfg.team_esid,
    registration_id: appCfg.registration_id,
    app_name: appCfg.event_app || appCfg.app_name,
    app_title: appCfg.app_title,
    event_name: appCfg.event_name,
    dfid: appCfg.event_dfid,
    event_dfid: appCfg.event_dfid,
    mpc_url: appCfg.urls.mpc,
    personal_page_url: appCfg.urls.personal_page,
    mobileOS: appCfg.mobileOS,
    app_version: appCfg.app_version,
    lang: langCfg[appCfg.language].location[appCfg.locale],
  }
  const placeholders = new RegExp(`:(${Object.keys(values).join('|')})`, 'g')
  return template.replace(placeholders, (_, name: string, at: number) =>
    prepare(String(values[name] ?? null), at),
  )
}

const openable = /^(https?|mailto|tel|sms|whatsapp|snapchat|fb):/i

/** An address as it may be opened: of a known kind and encoded once; anything else is none. */
export function safeLink(link: string | undefined): string | undefined {
  try {
    const { href } = new URL(link ?? '')
    return openable.test(href) ? href : undefined
  } catch {
    return undefined
  }
}

/** Opens a web page: on iOS in the Safari view, elsewhere in the app's or the system's browser. */
export async function openUrl(url: string, readerMode = false, external = false): Promise<void> {
  const link = safeLink(url.replace(/\s/g, ''))
  if (!link) return
  const inSafariView =
    appCfg.mobileOS === 'ios' && (await browsers.openSafariView(link, readerMode))
  if (!inSafariView) openIn(link, external)
}

/** Opens a link of the link set, after its placeholders are filled. */
export function openChildBrowser(template: string, external = false): void {
  const link = safeLink(fillLink(template))
  if (link) openIn(link, external)
}

/** Opens a link in the system's browser. */
export function openLink(url: string | undefined): void {
  const link = safeLink(url)
  if (link) openIn(link, true)
}

function openIn(link: string, external: boolean): void {
  if (external) browsers.openSystem(link)
  else browsers.openInApp(link)
}
