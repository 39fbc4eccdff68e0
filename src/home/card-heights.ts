import { all, find } from '../core/drawing'
import { currentPage } from '../core/pages'
import { stored } from '../core/store'
import { isVisible } from '../core/visible'
import { measure } from './columns'

/** How high each card of home was the last time in this event. */
const heights = stored<Record<string, number>>('homeCards', 'registration', {})

export const placeOf = (card: string) => find(`#home [data-card=${card}]`)
const nameOf = (place: HTMLElement) => place.dataset.card ?? ''

/** With a slow server the first cards show before the last ones are there. */
export const patience = 4000

/**
 * Until its card is there a place stays as high as the last time, so that nothing below it moves. All
 * begin as "unknown": as long as nobody knows how high one will be, the places below wait for it.
 */
export function keepRoom(): void {
  const known = heights.read() ?? {}
  for (const place of all('#home .place:not(.hidden)')) {
    // Who comes back to the open page sees it until it is drawn anew.
    if (measure(place).length > 0) continue
    const height = known[nameOf(place)]
    place.classList.add('coming')
    if (height !== undefined) place.classList.remove('unknown')
    place.style.minHeight = height ? `${height}px` : ''
  }
  setTimeout(() => {
    // The cards that can stand at the top are mostly about this high.
    const top = find('#home [data-card=top].unknown')
    if (top) top.style.minHeight = '240px'
    for (const place of all('#home .unknown')) place.classList.remove('unknown')
  }, patience)
}

export async function giveRoomBack(place: HTMLElement | undefined): Promise<void> {
  if (!place) return
  place.classList.remove('unknown')
  // A card in sight grows once more when its pictures come; others load theirs later.
  const pictures = [...place.querySelectorAll('img')].filter(isInSight)
  await Promise.allSettled(pictures.map((picture) => picture.decode()))
  // The next event has places of its own.
  if (!place.isConnected) return
  place.classList.remove('coming')
  // The room of a card that has gone closes gently.
  const hasGone = place.style.minHeight && measure(place).length === 0
  place.style.minHeight = hasGone ? '0px' : ''
  remember([place])
}

const isInSight = (picture: HTMLElement) =>
  isVisible(picture) && picture.getBoundingClientRect().top < innerHeight

/** Cards can grow after they have come. */
export const rememberRoom = (): void => remember(all('#home .place:not(.coming)'))

function remember(places: HTMLElement[]): void {
  if (currentPage() !== 'home') return
  const measured = places.map((place) => {
    const [{ top, bottom } = { top: 0, bottom: 0 }] = measure(place)
    return [nameOf(place), Math.round(bottom - top)]
  })
  heights.keep({ ...heights.read(), ...Object.fromEntries(measured) })
}
