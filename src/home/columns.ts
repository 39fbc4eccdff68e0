import { appCfg } from '../core/config'
import { all, find } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'
import { stored } from '../core/store'

/** The column (0 or 1) of each card that was moved from the one that `home-places.ts` gives it, by the card's name. */
type Moved = Record<string, number>
/** In schools these cards begin in the second column. */
const ofSchools: Moved = { personalPage: 1, leaderboards: 1, schoolLeaderboards: 1 }

const storedMoves = stored<Moved>('movedCards', 'registration', { type: 'record' })
const moved = () => storedMoves.read() ?? (isSchoolEdition() ? ofSchools : {})

/** Moves cards between the two columns of home on a tablet, so that both end near the same height. */
export function keepColumnsEven(): void {
  observer.disconnect()
  if (appCfg.app_mode !== 'tablet') return
  const columns = all('#home .columns > div')
  // Cards moved during earlier visits get their column before the page shows.
  for (const [name, at] of Object.entries(moved())) {
    const place = find(`#home [data-card=${name}]`)
    if (place && place.parentElement !== columns[at]) columns[at].append(place)
  }
  for (const column of columns) observer.observe(column)
}

let settling: ReturnType<typeof setTimeout>

const observer = new ResizeObserver(settle)

/** Compares the columns once all cards have loaded, and none has changed its height for four seconds. */
function settle(): void {
  clearTimeout(settling)
  settling = setTimeout(() => (find('#home .coming') ? settle() : moveLastCard()), 4000)
}

/** Moves the last card of the longer column to the shorter one: a visible card only at the next visit. */
function moveLastCard(): void {
  const columns = all('#home .columns > div')
  // In a narrow window one column is below the other.
  if (columns[0]?.offsetTop !== columns[1]?.offsetTop) return
  const [shorter, longer] = columns
    .map((column) => {
      const places = all(column.children).flatMap(measure)
      return { column, places, end: places.at(-1)?.bottom ?? column.getBoundingClientRect().top }
    })
    .sort((one, other) => one.end - other.end)
  const last = longer?.places.at(-1)
  if (!last) return
  // The gap above the card moves with it.
  const height = last.bottom - (longer.places.at(-2)?.bottom ?? last.top)
  // Unless a move clearly evens the columns, the card could move to and fro for ever.
  if (height >= (longer.end - shorter.end) * 0.9) return
  const { card } = last.place.dataset
  const at = columns.indexOf(shorter.column)
  if (card) storedMoves.keep({ ...moved(), [card]: at })
  if (last.top < innerHeight) return
  shorter.column.append(last.place)
  moveLastCard()
}

type Place = { place: HTMLElement; top: number; bottom: number }

/**
 * Measures a place by its cards, because `display: contents` leaves it without a size of its own. The list is
 * empty if no card shows.
 */
export function measure(place: HTMLElement): Place[] {
  const boxes = [...place.children]
    .map((one) => one.getBoundingClientRect())
    .filter(({ height }) => height > 0)
  if (boxes.length === 0) return []
  const [top, bottom] = [boxes[0].top, Math.max(...boxes.map((box) => box.bottom))]
  return [{ place, top, bottom }]
}
