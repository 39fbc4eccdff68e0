import { untilEnd } from '../period'
import { later } from '../time'

let place: HTMLElement | undefined

/** Says to those who listen what others see happen: it covers nothing, and takes no focus. */
export function tellListeners(message: string): void {
  place ??= createPlace()
  place.textContent = ''
  // Only what changes in a place that they know is read out.
  later(150, () => place?.append(message))
}

function createPlace(): HTMLElement {
  const created = document.createElement('p')
  created.className = 'visually-hidden'
  created.role = 'status'
  document.body.append(created)
  untilEnd(() => {
    created.remove()
    place = undefined
  })
  return created
}
