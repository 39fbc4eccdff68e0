import { browsers } from '../../device/browsers'
import { appCfg } from '../config'
import { currentCodes } from '../edition/editions'
import { PL } from '../pl'
import { noteChange } from '../second-taps'
import { fillPlaceholders } from '../texts/placeholders'

/** Fills placeholders such as ":event_name" of a text. */
export function replaceString(template: string): string {
  return fillPlaceholders(template, String)
}

/** Fills the placeholders of an address; values are percent-encoded, unless the address begins with them. */
export function fillLink(template: string): string {
  // Only links have this placeholder.
  const filled = template.replaceAll(':first_name', encodeURIComponent(PL.getUserInfoFirstName))
  return fillPlaceholders(filled, (value, at) => (at === 0 ? value : encodeURIComponent(value)))
}

const openable = /^(https?|mailto|tel|sms|whatsapp|snapchat|fb):/i

/** Returns an encoded address, or undefined if its scheme isn't allowed. */
export function safeLink(link: string | undefined): string | undefined {
  try {
    const { href } = new URL((link ?? '').replace(/^\/\//, 'https://'))
    return openable.test(href) ? href : undefined
  } catch {
    return undefined
  }
}

/** Opens a complete address, such as a help page's: on an iPhone over the app, otherwise in the browser. */
export async function openUrl(url: string): Promise<void> {
  // Stray blanks are removed: sent as "%20", they would lead elsewhere.
  const link = safeLink(url.replace(/\s/g, ''))
  if (!link) return
  const inSafariView = appCfg.mobileOS === 'ios' && (await browsers.openSafariView(link))
  if (!inSafariView) openLink(link)
}

/** Opens an address with placeholders over the app, which people close to return. */
export const openOverApp = (template: string): void =>
  openOnce(fillLink(template), browsers.openInApp)

/** Opens an address with placeholders in the browser, or in the app that handles it. */
export const openInBrowser = (template: string): void => openLink(fillLink(template))

/** The link with this name: the platform's, or else the app's own for the current edition, or for all. */
export function namedLink(name: string): string {
  const { urls, media } = appCfg
  const sets = [urls, ...currentCodes().map((code) => media[code]), media.all]
  return sets.find((links) => links?.[name])?.[name] ?? ''
}

export function openNamedLink(name: string): void {
  openInBrowser(namedLink(name))
}

/** Opens a complete address, such as one in a story, as `openInBrowser` does. */
export const openLink = (url: string | undefined): void => openOnce(url, browsers.openSystem)

/** Opens an address whose scheme is allowed. The second tap of a double tap doesn't open it again. */
function openOnce(url: string | undefined, open: (link: string) => void): void {
  const link = safeLink(url)
  if (!link) return
  noteChange({ isAway: true })
  open(link)
}
