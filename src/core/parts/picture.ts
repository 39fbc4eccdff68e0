import { on } from '../../device/events'
import { all, type Content, html, nothing } from '../drawing'

/** Completes an address without a scheme, as servers send it for photos. */
export function fixProtocol(url: string): string {
  const link = document.createElement('a')
  // A link, unlike a `URL` object, also accepts a malformed address, whose picture then fails to load.
  link.href = url.replace(/^\/\//, 'https://')
  return link.href
}

/** The beginnings of allowed addresses: on the web, on this device or within the app. */
const allowed = /^(?:https?:|blob:|capacitor:|data:image\/|\.{0,2}\/)/i

/** Returns the complete address of a picture; undefined if it isn't an allowed one. */
export function pictureAddress(address?: string | null): string | undefined {
  return address && allowed.test(address) ? fixProtocol(address) : undefined
}

/** A picture, or nothing without an address; `description` is its alternative text. */
export function picture(
  address?: string | null,
  description?: string | null,
  className = '',
): Content {
  const known = pictureAddress(address)
  if (!known) return nothing
  return html`<img class=${className} src=${known} alt=${description ?? ''} loading="lazy" />`
}

/** The value for an element's `backgroundImage`, escaped so that no other styles get in. */
export function backgroundOf(address?: string | null): string {
  const known = pictureAddress(address)
  return known ? `url("${known.replace(/["\\\n]/g, encodeURIComponent)}")` : ''
}

/**
 * Marks pictures that can't be loaded with the class `missing`, which hides them, and loads them when the network is
 * back: one can be the code that people have to show at the check-in.
 */
export function hideMissingPictures(): void {
  const mark = (isMissing: boolean) => (event: Event) => {
    if (event.target instanceof HTMLImageElement)
      event.target.classList.toggle('missing', isMissing)
  }
  // Capturing listeners, because these events don't bubble.
  document.addEventListener('error', mark(true), true)
  document.addEventListener('load', mark(false), true)
  on('online', () => {
    for (const picture of all('img.missing') as HTMLImageElement[]) {
      const { src } = picture
      // iPhones load a failed address again only if the picture had none in between. A lazy picture would wait until it
      // is visible, which a missing one never is.
      picture.loading = 'eager'
      picture.removeAttribute('src')
      picture.src = src
    }
  })
}
