import { draw, html, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { plain, text } from '../core/texts/text'
import { reportSchool } from './report'
import { chooseSort, chosenSort, type SortDirection, type SortKey } from './school-roster'
import { printTeamContent } from './student-list'

const report = (label: string) => reportSchool('sort student list', label)

const arrows = [
  ['ascending', 'up'],
  ['descending', 'down'],
] as const

/** The sort keys, each with the end of its text's name and its analytics label. */
const keys: [SortKey, 'last_name' | 'teacher' | 'grade' | 'amount', string][] = [
  ['lastName', 'last_name', 'last name'],
  ['teacherName', 'teacher', 'teacher'],
  ['grade', 'grade', 'grade'],
  ['amountRaised', 'amount', 'amount raised'],
]

/** Draws the controls for the order, and folds them. */
export function prepareSort(): void {
  drawSort()
  showSort(false)
}

function drawSort(): void {
  const { key: chosen = 'lastName', direction } = chosenSort()
  draw('#school_sort', [
    ...arrows.map(
      ([one, name]) => html`<button
        id="team-search-sort-${name}"
        aria-label=${plain(`school_sort_${one}`)}
        aria-pressed=${String(one === direction)}
        data-action="turnSort"
        data-args=${JSON.stringify([one])}
      ><i class="icon-arrow-up ${one}"></i></button>`,
    ),
    ...keys.map(
      ([key, label]) => html`<button
        aria-pressed=${String(key === chosen)}
        data-action="sortStudents"
        data-args=${JSON.stringify([key])}
      >${text(`school_sort_${label}`)}</button>`,
    ),
  ])
}

function showSort(isOpen: boolean): void {
  showIf(isOpen, '#school_sort, #team-search-sort-hide')
  showIf(!isOpen, '#team-search-sort-show')
}

export function openSort(): void {
  report('open')
  showSort(true)
}

export function closeSort(): void {
  report('close')
  showSort(false)
}

export function sortStudents(key: SortKey): void {
  report(keys.find(([one]) => one === key)?.[2] ?? '')
  sort(key, 'ascending')
}

export function turnSort(direction: SortDirection): void {
  report(`${direction} sort`)
  // Odd, but kept: after a restart an arrow sorts by last name, even if the list has another order.
  sort(PL.lastClickedSortByItem ?? 'lastName', direction)
}

function sort(key: SortKey, direction: SortDirection): void {
  chooseSort(key, direction)
  drawSort()
  printTeamContent()
}
