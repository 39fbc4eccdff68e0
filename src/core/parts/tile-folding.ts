import { showIf } from '../drawing'
import { PL } from '../pl'

/** One of the tiles at the top of home, which participants can fold. */
export type Tile = {
  /** Begins the ids of its two controls. */
  id: string
  menu: string
  body: string
  report: { tile: string; open: string; fold: string }
}

export function foldTile({ id, menu, body, report }: Tile, isOpen: boolean): void {
  PL.gaTrackEvent('home', report.tile, isOpen ? report.open : report.fold)
  showIf(isOpen, `#${id}_collapse, ${body}`)
  showIf(!isOpen, `#${id}_expand, ${menu} .if-folded`)
}
