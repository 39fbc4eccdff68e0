import { appCfg } from '../core/config'
import { all, find } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'
import { stored } from '../core/store'

/** By their names, the cards that stand in another column than by their places. */
type Moved = Record<string, number>
const ofSchools: Moved = { personalPage: 1, leaderboards: 1, schoolLeaderboards: 1 }

const lastMoved = stored<Moved>('movedCards', 'registration', {})
const moved = () => lastMoved.read() ?? (isSchoolEdition() ? ofSchools : {})

/** On a tablet both columns of home end near the same height, whatever cards the event has. */
export function keepColumnsEven(): void {
  observer.disconnect()
  if (appCfg.app_mode !== 'tablet') return
  const columns = all('#home .columns > div')
  // They begin where they stood the last time: nobody sees them move.
  for (const [name, at] of Object.entries(moved())) {
    const place = find(`#home [data-card=${name}]`)
    if (place && place.parentElement !== columns[at]) columns[at].append(place)
  }
  for (const column of columns) observer.observe(column)
}

let settling: ReturnType<typeof setTimeout>

/** Once no card has come or grown for a while, also with a slow server. */
const observer = new ResizeObserver(settle)

function settle(): void {
  clearTimeout(settling)
  settling = setTimeout(() => (find('#home .coming') ? settle() : moveLastCard()), 4000)
}

/** What lies below the screen moves at once, a card in sight at the next visit. */
function moveLastCard(): void {
  const columns = all('#home .columns > div')
  // In half a screen they stand below each other.
  if (columns[0]?.offsetTop !== columns[1]?.offsetTop) return
  const [shorter, longer] = columns
    .map((column) => {
      const places = all(column.children).flatMap(measure)
      return { column, places, end: places.at(-1)?.bottom ?? column.getBoundingClientRect().top }
    })
    .sort((one, other) => one.end - other.end)
  const last = longer?.places.at(-1)
  if (!last) return
  // With the gap above it: else the columns could hand it to each other for ever.
  const room = last.bottom - (longer.places.at(-2)?.bottom ?? last.top)
  if (room >= (longer.end - shorter.end) * 0.9) return
  const { card } = last.place.dataset
  const at = shorter.column.previousElementSibling ? 1 : 0
  if (card) lastMoved.keep({ ...moved(), [card]: at })
  if (last.top < innerHeight) return
  shorter.column.append(last.place)
  moveLastCard()
}

type Place = { place: HTMLElement; top: number; bottom: number }

/** A place has no box of its own: its cards have. */
export function measure(place: HTMLElement): Place[] {
  const boxes = [...place.children]
    .map((one) => one.getBoundingClientRect())
    .filter(({ height }) => height > 0)
  if (boxes.length === 0) return []
  const [top, bottom] = [boxes[0].top, Math.max(...boxes.map((box) => box.bottom))]
  return [{ place, top, bottom }]
}
