import { createOLMboxDetailsPopUps, displayMsg, isDialogOpen } from '../core/dialogs/dialogs'
import { type Content, draw, drawEach, html, nothing } from '../core/drawing'
import { emptyNotice, failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import {
  address,
  dropOlderAnswers,
  type FormValues,
  fetchReply,
  type ServerReply,
} from '../core/server/request'
import { labelFor, text } from '../core/texts/text'
import { later } from '../core/time'
import type { TextKey } from '../strings'
import { staffCategoryNbsp } from './report'

type Lines = (string | null | undefined)[]

type Column<Hit> = {
  label: TextKey
  value(hit: Hit): Lines[number]
  /** The value by which the column is sorted, if it isn't the shown one. */
  sortValue?(hit: Hit): Lines[number]
}

type Search<Hit> = {
  /** The id of the table. The element around it has the same id with "_place". */
  table: string
  endpoint: string
  columns: Column<Hit>[]
  /** More values that distinguish hits of the same name. */
  linesBelowName?(hit: Hit): Lines
  /** The dialog with details of a hit, which opens after a press of one second; '' is a blank line there. */
  longPressDialog?: { title: TextKey; gaLabel: string; lines(hit: Hit): Lines }
  /** The accessible name of the button that chooses a hit. */
  chooseLabel: TextKey
  choose(hit: Hit): void
  nothingFound: TextKey
  /** The analytics action for the page, and the label for an empty result. */
  report: [action: string, nothingFound: string]
}

/** Runs `act` after a press of one second, unless the finger is lifted or scrolls. */
const onHold = (act: () => void) => () => {
  const cancel = later(1000, act)
  for (const end of ['pointerup', 'pointercancel']) addEventListener(end, cancel, { once: true })
}

/** Keeps the finger that has opened a dialog by a long press from tapping something in it when it is lifted. */
const ignoreLift = (event: TouchEvent) => isDialogOpen() && event.preventDefault()

/** Tells staff that the platform has left out further hits. */
const tellCutShort = () =>
  displayMsg(text('mobile_check_deposit_admin_find_part_limited'), text('notice'), text('ok_text'))

/** "Action", above the buttons that choose a hit */
const actionHeading = 'mobile_check_deposit_admin_find_event_header_3'

/** The markup in which `staffSearch` shows its table. */
export const searchPlace = (table: string): string => `
  <p id="${table}_told" class="visually-hidden" role="status"></p>
  <div id="${table}_place" class="hits"></div>`

/** A search with a sortable table of its hits, by which staff find events, participants, donors and the like. */
export function staffSearch<Hit extends object>(search: Search<Hit>) {
  const place = `#${search.table}_place`
  let hits: Hit[] = []
  let order: { column: number; isDescending: boolean } | undefined

  /** Makes screen readers announce the result while the focus stays in the search field. */
  const tell = (words: Content) => draw(`#${search.table}_told`, words)

  async function find(values: FormValues): Promise<void> {
    tell('')
    draw(place, loadingNotice())
    const url = address(search.endpoint, values)
    const { reply, outcome } = await fetchReply<Hit[] | ServerReply>(url, {
      silent: true,
      onlyLatest: search.table,
    })
    if (outcome === 'dropped') return
    if (!Array.isArray(reply)) {
      tell(text('time_out'))
      return draw(
        place,
        failureNotice(() => find(values)),
      )
    }
    hits = reply
    order = undefined
    const count = { '<display_count>': hits.length, '<total_results>': hits.length }
    tell(text(hits.length > 0 ? 'admin_checkin_results_text' : search.nothingFound, count))
    if (hits.length > 0) {
      // The platform marks only the first hit.
      const { LimitedSql } = hits[0] as { LimitedSql?: boolean }
      if (LimitedSql) tellCutShort()
      return show()
    }
    PL.gaTrackEvent(staffCategoryNbsp, ...search.report)
    draw(place, emptyNotice('search', search.nothingFound))
  }

  function clear(): void {
    dropOlderAnswers(search.table)
    tell('')
    draw(place, nothing)
  }

  /** Sorts by a column, in descending order if the hits are already in ascending order. */
  function sort(column: number): void {
    const { value, sortValue = value } = search.columns[column]
    const key = (hit: Hit) => (sortValue(hit) ?? '').toLowerCase()
    const compare = (one: Hit, other: Hit) =>
      key(one) === key(other) ? 0 : key(one) < key(other) ? -1 : 1
    const ascending = [...hits].sort(compare)
    const isDescending = ascending.every((hit, at) => hit === hits[at])
    hits = isDescending ? ascending.sort((one, other) => compare(other, one)) : ascending
    order = { column, isDescending }
    show()
  }

  function show(): void {
    draw(
      place,
      html`
        <table id=${search.table} class="card matches">
          <thead>
            <tr>
              ${search.columns.map(heading)}
              <th scope="col">${text(actionHeading)}</th>
            </tr>
          </thead>
          <tbody>${drawEach(hits, row)}</tbody>
        </table>`,
    )
  }

  function heading({ label }: Column<Hit>, at: number): Content {
    const isChosen = order?.column === at
    const direction = order?.isDescending ? 'descending' : 'ascending'
    // The styles turn the arrow round for `descending`.
    const icon = isChosen ? `arrow-up ${direction}` : 'chevrons-up-down'
    return html`<th scope="col" aria-sort=${isChosen ? direction : nothing}>
      <button type="button" @click=${() => sort(at)}>${text(label)}<i class="icon-${icon}"></i></button>
    </th>`
  }

  function row(hit: Hit): Content {
    const [name, ...others] = search.columns.map(({ value }) => value(hit) ?? '')
    const details = search.linesBelowName?.(hit).filter(Boolean) ?? []
    // A screen reader may read the button alone, so for hits of the same name its label contains the whole row.
    const isNamesake = hits.filter((one) => search.columns[0].value(one) === name).length > 1
    const spokenName = isNamesake ? [name, ...others, ...details].filter(Boolean).join(', ') : name
    return html`<tr @pointerdown=${search.longPressDialog && onHold(() => showDetails(hit))} @touchend=${ignoreLift}>
      <td>${name}${details.map((detail) => html`<small>${detail}</small>`)}</td>
      ${others.map((value) => html`<td>${value}</td>`)}
      <td>
        <button type="button" class="icon-button" aria-label=${labelFor(spokenName, search.chooseLabel)}
          @click=${() => search.choose(hit)}><i class="icon-chevron-right"></i></button>
      </td>
    </tr>`
  }

  function showDetails(hit: Hit): void {
    const { longPressDialog, report } = search
    if (!longPressDialog) return
    PL.gaTrackEvent(staffCategoryNbsp, report[0], longPressDialog.gaLabel)
    const lines = longPressDialog.lines(hit).filter((line) => line !== undefined && line !== null)
    const message = lines.map((line) => html`${line}<br />`)
    createOLMboxDetailsPopUps({ title: text(longPressDialog.title), message })
  }

  return { find, clear }
}
