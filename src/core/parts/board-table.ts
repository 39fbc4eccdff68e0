import { type Content, draw, html } from '../drawing'

/** Fills the table of a leaderboard. */
export function drawBoard(table: string, headings: Content[], rows: Content[][]): void {
  draw(table, board(headings, rows))
}

export function board(headings: Content[], rows: Content[][]): Content {
  return html`
    <thead>
      <tr>${headings.map((heading) => html`<th scope="col">${heading}</th>`)}</tr>
    </thead>
    <tbody>${boardRows(rows)}</tbody>`
}

export const boardRows = (rows: Content[][]): Content =>
  rows.map((cells) => html`<tr>${cells.map((cell) => html`<td>${cell}</td>`)}</tr>`)

/** A rank, which the styles show in a circle. */
export const rankCell = (rank: string | number): Content => html`<b>${rank}</b>`

/** Reads an amount of a leaderboard, which may be a number or a text such as "$1,500". */
export const readAmount = (sent: string | number | undefined): number =>
  Number(String(sent ?? '').replace(/[^\d.-]/g, '')) || 0
