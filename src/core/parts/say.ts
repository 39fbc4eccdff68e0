import { all, draw, find } from '../drawing'
import { untilEnd } from '../period'
import { later } from '../time'

/**
 * Tells who listens what others see happen, such as a saved figure: it covers nothing, and takes no focus.
 * Answers what takes that back, once it no longer holds.
 */
export function say(message: string): () => void {
  find('#said')?.remove()
  const place = newPlace()
  const fallSilent = () => draw(place, '')
  untilEnd(fallSilent)
  // Only what changes in a place that they know is read out.
  const keepQuiet = later(150, () => draw(place, message))
  return () => {
    keepQuiet()
    fallSilent()
  }
}

function newPlace(): HTMLElement {
  const place = document.createElement('p')
  Object.assign(place, { id: 'said', className: 'visually-hidden', role: 'status' })
  // Nobody hears what lies outside a box.
  const front = all('.modal').at(-1) ?? document.body
  front.append(place)
  return place
}
