import { appCfg, isSchoolEdition } from '../core/config'
import { all, find } from '../core/drawing'

/** On a tablet both columns of home end near the same height, whatever cards the event has. */
export function keepColumnsEven(): void {
  observer.disconnect()
  find('#home .columns')?.classList.toggle('few', isSchoolEdition())
  if (appCfg.app_mode !== 'tablet' || isSchoolEdition()) return
  for (const column of all('#home .columns > div')) observer.observe(column)
}

let settling: ReturnType<typeof setTimeout>

/** Once no card has come or grown for a while, also with a slow server. */
const observer = new ResizeObserver(() => {
  clearTimeout(settling)
  settling = setTimeout(moveLastCard, 4000)
})

/** Only what lies below the screen moves: nobody sees it go. */
function moveLastCard(): void {
  const [shorter, longer] = all('#home .columns > div')
    .map((column) => ({ column, places: [...column.children].flatMap(measure) }))
    .sort((one, other) => endOf(one.places) - endOf(other.places))
  const last = longer?.places.at(-1)
  if (!last || last.top < innerHeight) return
  const difference = endOf(longer.places) - endOf(shorter.places)
  if (last.bottom - last.top >= difference * 0.9) return
  shorter.column.append(last.place)
  moveLastCard()
}

type Place = { place: Element; top: number; bottom: number }

const endOf = (places: Place[]): number => places.at(-1)?.bottom ?? 0

/** A place has no box of its own: its cards have. */
function measure(place: Element): Place[] {
  const boxes = [place, ...place.children]
    .map((one) => one.getBoundingClientRect())
    .filter(({ height }) => height > 0)
  if (boxes.length === 0) return []
  const [top, bottom] = [boxes[0].top, Math.max(...boxes.map((box) => box.bottom))]
  return [{ place, top, bottom }]
}
