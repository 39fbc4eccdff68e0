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

/** A place on a board, in its circle. */
export const place = (rank: string | number): Content => html`<b>${rank}</b>`

/** Boards come with amounts as numbers and as texts, such as "$1,500". */
export const readAmount = (sent: string | number | undefined): number =>
  Number(String(sent ?? '').replace(/[^\d.-]/g, '')) || 0
