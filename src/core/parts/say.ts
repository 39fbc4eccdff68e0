import { all, draw, find } from '../drawing'
import { untilEnd } from '../period'
import { later } from '../time'

/** Lets screen readers read a message out, without moving the focus; returns the function that takes it back. */
export function say(message: string): () => void {
  find('#said')?.remove()
  const place = newPlace()
  const fallSilent = () => draw(place, '')
  untilEnd(fallSilent)
  // Screen readers only read out changes of an element that they have already found.
  const cancel = later(150, () => {
    draw(place, message)
    // The text goes once it was read out, because screen readers would find it at the end of every page.
    later(10_000, fallSilent)
  })
  return () => {
    cancel()
    fallSilent()
  }
}

function newPlace(): HTMLElement {
  const place = document.createElement('p')
  Object.assign(place, { id: 'said', className: 'visually-hidden', role: 'status' })
  // Nothing beneath an open dialog is read out.
  const front = all('.modal').at(-1) ?? document.body
  front.append(place)
  return place
}
