import { browsers } from '../../device/browsers'
import { appCfg } from '../config'
import { PL } from '../pl'
import { noteChange } from '../second-taps'
import { fillPlaceholders } from '../texts/placeholders'

/** Fills the colon placeholders of a text with the values of the edition, session and event. */
export function replaceString(template: string): string {
  return fillPlaceholders(template, String)
}

/** The same for an address: a value is percent-encoded, unless it is the address itself. */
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

/** Opens a web page: on iOS in the Safari view, elsewhere in the system's browser. */
export async function openUrl(url: string): Promise<void> {
  const link = safeLink(url.replace(/\s/g, ''))
  if (!link) return
  const inSafariView = appCfg.mobileOS === 'ios' && (await browsers.openSafariView(link))
  if (!inSafariView) openIn(link, true)
}

/** Opens a link of the link set, after its placeholders are filled. */
export function openChildBrowser(template: string, external = false): void {
  const link = safeLink(fillLink(template))
  if (link) openIn(link, external)
}

/** Opens one of the edition's links by its name. */
export function openNamedLink(name: string): void {
  openChildBrowser(appCfg.urls[name] ?? '', true)
}

/** Opens a link in the system's browser. */
export function openLink(url: string | undefined): void {
  const link = safeLink(url)
  if (link) openIn(link, true)
}

function openIn(link: string, external: boolean): void {
  noteChange(true)
  if (external) browsers.openSystem(link)
  else browsers.openInApp(link)
}
