import { type Content, html, nothing } from '../drawing'

/** An address without a scheme, as servers send it for photos, is one of the web. */
export function fixProtocol(url: string): string {
  const link = document.createElement('a')
  // Unlike a URL object, a link also takes a malformed address: its picture just fails to load.
  link.href = url.replace(/^\/\//, 'https://')
  return link.href
}

/** A picture of the web, of this device or of the app itself. */
const pictures = /^(?:https?:|blob:|capacitor:|data:image\/|\.{0,2}\/)/i

/** The address of a picture as servers and people send it: whatever else stands there is none. */
export function pictureAddress(address?: string | null): string | undefined {
  return address && pictures.test(address) ? fixProtocol(address) : undefined
}

/** A picture, where there is one; `description` is for those who can't see it. */
export function picture(address?: string | null, description?: string | null, name = ''): Content {
  const known = pictureAddress(address)
  if (!known) return nothing
  return html`<img class=${name} src=${known} alt=${description ?? ''} loading="lazy" />`
}

/** The ground of an element: set as `backgroundImage`, so that it can't bring other styles along. */
export function backgroundOf(address?: string | null): string {
  const known = pictureAddress(address)
  return known ? `url("${known.replace(/["\\\n]/g, encodeURIComponent)}")` : ''
}

/** One that can't be loaded leaves neither a broken mark nor a hole. */
export function hideMissingPictures(): void {
  const mark = (isMissing: boolean) => (event: Event) => {
    if (event.target instanceof HTMLImageElement)
      event.target.classList.toggle('missing', isMissing)
  }
  // Neither event bubbles.
  document.addEventListener('error', mark(true), true)
  document.addEventListener('load', mark(false), true)
}
