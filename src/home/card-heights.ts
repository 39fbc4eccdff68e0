import { all, find } from '../core/drawing'
import { currentPage } from '../core/pages'
import { stored } from '../core/store'
import { isVisible } from '../core/visible'
import { measure } from './columns'

/** The last measured height of each card of home, by the card's name; kept for each person and event. */
const heights = stored<Record<string, number>>('homeCards', 'registration', { type: 'record' })

/** Finds the place of a card, the element that contains it and can reserve its height. */
export const placeOf = (card: string) => find(`#home [data-card=${card}]`)
const nameOf = (place: HTMLElement) => place.dataset.card ?? ''

/** How long cards wait for one above them whose height is unknown, in milliseconds. */
export const patience = 4000

/**
 * Reserves the last height of each card while it loads, so that nothing below it moves. All places begin with
 * the class `unknown`. A place whose height isn't known keeps this class, and `home.css` hides the places below
 * until the card has loaded.
 */
export function keepHeights(): void {
  const known = heights.read() ?? {}
  for (const place of all('#home .place:not(.hidden)')) {
    // When people return to the app, a card that shows already stays until it is drawn again.
    if (measure(place).length > 0) continue
    const height = known[nameOf(place)]
    place.classList.add('coming')
    if (height !== undefined) place.classList.remove('unknown')
    place.style.minHeight = height ? `${height}px` : ''
  }
  setTimeout(() => {
    // If the top card still comes, those below hardly move, because its usual height is reserved.
    const top = find('#home [data-card=top].unknown')
    if (top) top.style.minHeight = '240px'
    for (const place of all('#home .unknown')) place.classList.remove('unknown')
  }, patience)
}

/** Ends the reservation when a card has loaded, and stores the card's height. */
export async function releaseHeight(place: HTMLElement | undefined): Promise<void> {
  if (!place) return
  place.classList.remove('unknown')
  // Pictures in sight can still change the card's height; those below the screen only load when people scroll.
  const pictures = [...place.querySelectorAll('img')].filter(isInSight)
  await Promise.allSettled(pictures.map((picture) => picture.decode()))
  // After a change of event home has new places.
  if (!place.isConnected) return
  place.classList.remove('coming')
  // If there is no card this time, the height set to 0 makes the reserved space shrink in a transition.
  const isVacant = place.style.minHeight && measure(place).length === 0
  place.style.minHeight = isVacant ? '0px' : ''
  remember([place])
}

const isInSight = (picture: HTMLElement) =>
  isVisible(picture) && picture.getBoundingClientRect().top < innerHeight

/** Stores the heights of all loaded cards again, because they may have grown since. */
export const rememberHeights = (): void => remember(all('#home .place:not(.coming)'))

function remember(places: HTMLElement[]): void {
  // On a hidden page all heights are 0.
  if (currentPage() !== 'home') return
  const measured = places.map((place) => {
    // Without a card `measure` returns an empty list, and the height is 0.
    const [{ top, bottom } = { top: 0, bottom: 0 }] = measure(place)
    return [nameOf(place), Math.round(bottom - top)]
  })
  heights.keep({ ...heights.read(), ...Object.fromEntries(measured) })
}
