/** How one or two fingers have moved since the last event; `turn` is in radians. */
export type Gesture = { x: number; y: number; scale: number; turn: number }

type Point = { x: number; y: number }

/**
 * Turns the movements of fingers on an element into gestures. `begin` is called with the element under the first
 * finger, and returns the centre if a single finger shall turn something around it.
 */
export function followFingers(
  element: HTMLElement,
  begin: (touched: HTMLElement) => Point | undefined,
  move: (gesture: Gesture) => void,
): void {
  const fingers = new Map<number, Point>()
  let centre: Point | undefined

  element.addEventListener('pointerdown', (event) => {
    const touched = event.target as HTMLElement
    // The capture below would keep the click from the button that removes a sticker.
    if (touched.closest('[data-remove]')) return
    if (fingers.size === 0) centre = begin(touched)
    if (fingers.size === 2 || (centre && fingers.size === 1)) return
    element.setPointerCapture(event.pointerId)
    fingers.set(event.pointerId, { x: event.clientX, y: event.clientY })
  })
  element.addEventListener('pointermove', (event) => {
    if (!fingers.has(event.pointerId)) return
    const before = span(fingers, centre)
    fingers.set(event.pointerId, { x: event.clientX, y: event.clientY })
    const after = span(fingers, centre)
    move({
      x: centre ? 0 : after.x - before.x,
      y: centre ? 0 : after.y - before.y,
      // The line of a single finger has no length.
      scale: after.length / before.length || 1,
      turn: after.angle - before.angle,
    })
  })
  const release = ({ pointerId }: PointerEvent) => fingers.delete(pointerId)
  element.addEventListener('pointerup', release)
  element.addEventListener('pointercancel', release)
}

/** The middle, length and angle of the line from the first finger, or the fixed centre, to the last finger. */
function span(fingers: Map<number, Point>, centre?: Point) {
  const points = [...fingers.values()]
  const [from, to] = [centre ?? points[0], points.at(-1) as Point]
  const [width, height] = [to.x - from.x, to.y - from.y]
  return {
    x: (from.x + to.x) / 2,
    y: (from.y + to.y) / 2,
    length: Math.hypot(width, height),
    angle: Math.atan2(height, width),
  }
}
