import { all, type Content, html, nothing } from '../core/drawing'
import { loadSVGBadgeWithColor } from '../core/parts/badge-picture'
import { picture } from '../core/parts/picture'
import type { ActionName } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'

type Tap = { action: ActionName; value: unknown }

/** A badge with its name, as one cell of a grid; a tap runs the action with the value. */
export function badgeItem(
  picture: Content,
  title: string | null | undefined,
  tap: Tap | undefined,
  classes = '',
): Content {
  const content = html`<span>${picture}</span>${cleaned(title ?? '')}`
  if (!tap) return html`<div class=${classes}>${content}</div>`
  const values = JSON.stringify([tap.value])
  return html`<button class=${classes} data-action=${tap.action} data-args=${values}>${content}</button>`
}

/** The picture of a badge; `loadSvgBadges` loads the SVG ones later, in the edition's colours. */
export function badgePicture(url = '', description?: string | null): Content {
  if (!url.endsWith('.svg')) return picture(url, description)
  const role = description ? 'img' : nothing
  return html`<div data-picture=${url} role=${role} aria-label=${description || nothing}></div>`
}

/** Loads the SVG pictures of an area into shadow roots, except those of badges that are still hidden. */
export function loadSvgBadges(area: string): void {
  for (const place of all(`${area} [data-picture]`)) {
    const isLoaded = place.shadowRoot !== null
    if (isLoaded || place.closest('.extra_badges.hidden')) continue
    loadSVGBadgeWithColor(place, place.dataset.picture ?? '')
  }
}
