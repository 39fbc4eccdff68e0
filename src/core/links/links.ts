import { browsers } from '../../device/browsers'
import { appCfg } from '../config'
import { kinds } from '../edition/editions'
import { PL } from '../pl'
import { noteChange } from '../second-taps'
import { fillPlaceholders } from '../texts/placeholders'

/** Fills the colon placeholders of a text with the values of the edition, session and event. */
export function replaceString(template: string): string {
  return fillPlaceholders(template, String)
}

/** Fills the placeholders of an address: a value is percent-encoded, unless it begins the address. */
export function fillLink(template: string): string {
  const filled = template.replaceAll(':first_name', encodeURIComponent(PL.getUserInfoFirstName))
  return fillPlaceholders(filled, (value, at) => (at === 0 ? value : encodeURIComponent(value)))
}

const openable = /^(https?|mailto|tel|sms|whatsapp|snapchat|fb):/i

/** An address as it may be opened: of a known kind and encoded once; anything else is none. */
export function safeLink(link: string | undefined): string | undefined {
  try {
    const { href } = new URL((link ?? '').replace(/^\/\//, 'https://'))
    return openable.test(href) ? href : undefined
  } catch {
    return undefined
  }
}

/** For a page to read and come back from, such as help: on an iPhone it opens over the app, else in the browser. */
export async function openUrl(url: string): Promise<void> {
  const link = safeLink(url.replace(/\s/g, ''))
  if (!link) return
  const inSafariView = appCfg.mobileOS === 'ios' && (await browsers.openSafariView(link))
  if (!inSafariView) openIn(link, true)
}

/** For an address with placeholders, as the platform keeps them: over the app, or, if `external`, in the browser. */
export function openChildBrowser(template: string, external = false): void {
  const link = safeLink(fillLink(template))
  if (link) openIn(link, external)
}

/** The link of this name: the platform's, else the app's own for the edition in use, else for all. */
export function namedLink(name: string): string {
  const { urls, media } = appCfg
  const sets = [urls, ...kinds().map((code) => media[code]), media.all]
  return sets.find((links) => links?.[name])?.[name] ?? ''
}

export function openNamedLink(name: string): void {
  openChildBrowser(namedLink(name), true)
}

/** For an address that is complete, such as one in a story: in the browser, or in the app that knows it. */
export function openLink(url: string | undefined): void {
  const link = safeLink(url)
  if (link) openIn(link, true)
}

function openIn(link: string, external: boolean): void {
  noteChange(true)
  if (external) browsers.openSystem(link)
  else browsers.openInApp(link)
}
