import { type Content, html } from '../core/drawing'

const ordinal = (grade: number) => `${grade}${{ 1: 'st', 2: 'nd', 3: 'rd' }[grade] ?? 'th'}`

export const grades: [code: string, name: string][] = [
  ['PK', 'Pre-School'],
  ['K', 'Kindergarten'],
  ...Array.from({ length: 12 }, (_, at): [string, string] => [String(at + 1), ordinal(at + 1)]),
  ['C', 'College'],
  ['O', 'Other'],
]

/** The grades as the schools of this programme call them. */
export const gradeChoices = (): Content[] =>
  grades.map(([code, name]) => html`<option value=${code}>${name}</option>`)
