import {
  all,
  type Content,
  draw,
  drawEach,
  fieldValue,
  find,
  html,
  nothing,
  showIf,
} from '../core/drawing'
import { currentPage, type Page, turnBack } from '../core/pages'
import { emptyNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { labelFor, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import './find-participant.css'
import markup from './find-participant.html?raw'
import {
  changeCheckin,
  isCheckedIn,
  isVolunteer,
  registrationKey,
  type VolunteerParticipant,
} from './offline-list'

/** How many rows "Show more" adds. */
const step = 10

/** The page on which volunteers look for participants in the device's list, and check them in. */
export const findParticipant: Page = {
  id: 'admin-checkin',
  markup,
  mayOpen: isVolunteer,
  beforeShow() {
    const field = find<HTMLInputElement>('#admin_checkin_search_field')
    if (field) field.oninput = searchCheckinParticipants
    searchCheckinParticipants()
  },
  // Without a network Back usually only says that volunteers can't leave the event-day pages. Here it goes back,
  // because the page before this one is another of them.
  back: turnBack,
}

export function searchCheckinParticipants(): void {
  PL.admin_checkin_display_count = step
  PL.admin_checkin_display_participants = matches()
  showParticipants()
}

export function adminCheckinLoadMore(): void {
  const first = PL.admin_checkin_display_count
  PL.admin_checkin_display_count += step
  showParticipants()
  // For people who use a keyboard, the focus moves to the first of the new rows.
  all('#admin_checkin_participants_table [data-row] button')[first]?.focus({ preventScroll: true })
}

type Column = NonNullable<typeof PL.adminCheckinSortType>

/** Sorts by a column in ascending order; a second tap on the same column turns the order round. */
export function sortCheckinParticipants(column: Column): void {
  PL.adminCheckinSortDir = PL.adminCheckinSortType !== column || !PL.adminCheckinSortDir
  PL.adminCheckinSortType = column
  PL.admin_checkin_display_participants = matches()
  showParticipants()
}

/** Checks somebody in or out. The list isn't sorted again, so that the next tap doesn't hit another person. */
export function adminCheckinParticipant(
  user_esid: string,
  event_esid: string,
  checkin: boolean,
): void {
  // "VOLUNTEER" tells the platform that somebody was checked in from the list, and not by a scan.
  changeCheckin({ user_esid, event_esid }, checkin, checkin ? 'VOLUNTEER' : undefined)
  showParticipants()
}

/** Lower-case text with plain quotes and dashes, since phones type typographic ones. */
const simplified = (words: string) =>
  words
    .toLowerCase()
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/[–—]/g, '-')
    .replaceAll('…', '...')

function matches(): VolunteerParticipant[] {
  const wanted = simplified(fieldValue('#admin_checkin_search_field'))
  const found = (PL.admin_checkin_participants ?? []).filter(
    ({ name, team_name }) =>
      simplified(name ?? '').includes(wanted) || simplified(team_name ?? '').includes(wanted),
  )
  const column = PL.adminCheckinSortType
  if (!column) return found
  const direction = PL.adminCheckinSortDir ? 1 : -1
  const value = (one: VolunteerParticipant) => String(one[column] ?? '')
  return found.sort((one, other) => {
    const [a, b] = [value(one), value(other)]
    return a === b ? 0 : (a < b ? -1 : 1) * direction
  })
}

/** Takes over a newly loaded list. If the page is closed, it will open without a search, sorted by name. */
export function updateListPage(): void {
  if (currentPage() === findParticipant.id) return takeNewRows()
  PL.adminCheckinSortType = 'name'
  PL.adminCheckinSortDir = true
  const field = find<HTMLInputElement>('#admin_checkin_search_field')
  if (field) field.value = ''
}

/** Updates the open list; new participants are added at its end. */
function takeNewRows(): void {
  const former = PL.admin_checkin_display_participants
  const formerRows = new Map(former.map((one, at) => [registrationKey(one), at]))
  const place = (one: VolunteerParticipant) => formerRows.get(registrationKey(one)) ?? former.length
  PL.admin_checkin_display_participants = matches().sort((one, other) => place(one) - place(other))
  showParticipants()
}

function showParticipants(): void {
  const found = PL.admin_checkin_display_participants
  const shown = found.slice(0, PL.admin_checkin_display_count)
  draw(
    '#admin_checkin_results_text',
    text('admin_checkin_results_text', {
      '<display_count>': shown.length,
      '<total_results>': found.length,
    }),
  )
  showIf(shown.length < found.length, '#admin_checking_show_more')
  showIf(shown.length > 0, '#admin_checkin_participants_table')
  draw(
    '#admin_checkin_none',
    shown.length > 0 ? nothing : emptyNotice('search', 'admin_checkin_no_results'),
  )
  draw('#admin_checkin_participants_table', [head(), html`<tbody>${drawEach(shown, row)}</tbody>`])
}

const columns: [Column, TextKey][] = [
  ['name', 'admin_checkin_table_name_label'],
  ['team_name', 'admin_checkin_table_team_label'],
  ['checked_in', 'admin_checkin_table_status_label'],
]

const head = (): Content =>
  html`<thead><tr>${columns.map(([column, label]) => {
    const isChosen = column === PL.adminCheckinSortType
    const order = PL.adminCheckinSortDir ? 'ascending' : 'descending'
    const icon = isChosen ? `arrow-up ${order}` : 'chevrons-up-down'
    return html`<th scope="col" aria-sort=${isChosen ? order : nothing}>
    <button data-action="sortCheckinParticipants" data-args=${JSON.stringify([column])}>
      ${text(label)}<i class="icon-${icon}"></i>
    </button>
  </th>`
  })}</tr></thead>`

function row(participant: VolunteerParticipant): Content {
  const { name, team_name, user_esid, event_esid } = participant
  const args = (checkin: boolean) => JSON.stringify([user_esid, event_esid, checkin])
  const status = isCheckedIn(participant)
    ? html`<td class="confirmed">
        <i class="icon-check"></i>${text('admin_checkin_checked_in_label')}
        <button class="icon-button" data-undo data-action="adminCheckinParticipant" data-args=${args(false)}
          aria-label=${labelFor(name, 'admin_checkin_undo')}><i class="icon-undo-2"></i></button>
      </td>`
    : html`<td>
        <button class="btn small ghost" data-action="adminCheckinParticipant" data-args=${args(true)}
          aria-label=${labelFor(name, 'admin_checkin_checkin_label')}>
          ${text('admin_checkin_checkin_label')}
        </button>
      </td>`
  return html`<tr data-row=${user_esid}><td>${name}</td><td>${team_name ?? ''}</td>${status}</tr>`
}
