import { appCfg } from '../core/config'
import { type Content, html } from '../core/drawing'
import { plain, text } from '../core/texts/text'

const years = ['PK', 'K', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12'] as const

/** The platform's codes of the grades, from the youngest students to college ("C"); "O" is for others. */
export const grades = [...years, 'C' as const, 'O' as const]

/** The options of a choice of grades. */
export const gradeChoices = (): Content[] =>
  grades.map((code) => html`<option value=${code}>${text(`school_grade_${code}`)}</option>`)

/** The name of a grade; translated here, because the platform only has English names. */
export function localGrade(code?: string | null, name?: string | null): string {
  const known = appCfg.language === 'fr' && grades.find((one) => one === code)
  return known ? plain(`school_grade_${known}`) : (name ?? '')
}
