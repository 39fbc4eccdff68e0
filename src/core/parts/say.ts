import { draw, find } from '../drawing'

const id = 'said'

/** Tells who listens what others see change, such as a figure that was saved. */
export function say(message: string): void {
  const place = find(`#${id}`) ?? newPlace()
  // Screen readers tell of what changes in a place that they know already.
  setTimeout(() => draw(place, message), 100)
}

function newPlace(): HTMLElement {
  const place = document.createElement('p')
  Object.assign(place, { id, className: 'visually-hidden', role: 'status' })
  document.body.append(place)
  return place
}
