import { showIf } from '../drawing'
import { PL } from '../pl'

/** A card at the top of home that people can fold. */
export type Tile = {
  /** The beginning of the ids of the two buttons. */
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
