import { showIf } from '../drawing'
import { PL } from '../pl'

/** A card at the top of home that people can fold. */
export type Tile = {
  /** The beginning of the ids of the two buttons. */
  id: string
  /** The selector of the card's bar, whose parts with the class `if-folded` stand for the hidden content. */
  menu: string
  /** The selector of the card's content. */
  body: string
  report: { tile: string; open: string; fold: string }
}

export const foldTile = (tile: Tile): void => setOpen(tile, false)
export const unfoldTile = (tile: Tile): void => setOpen(tile, true)

function setOpen({ id, menu, body, report }: Tile, isOpen: boolean): void {
  PL.gaTrackEvent('home', report.tile, isOpen ? report.open : report.fold)
  showIf(isOpen, `#${id}_collapse, ${body}`)
  showIf(!isOpen, `#${id}_expand, ${menu} .if-folded`)
}
