import { find } from '../core/drawing'
import { PL } from '../core/pl'

/** Reports a tap on the school's page. Odd, but kept: the category has a non-breaking space. */
export const reportSchool = (action: string, label: string): void =>
  PL.gaTrackEvent('mobile\u00a0teams', action, label)

/**
 * Tells analytics which fields of a form people fill in, and what they choose. `fields` has each field's label by its
 * id; every `<select>` needs one, to which the chosen text is added.
 */
export function reportChanges(
  form: string,
  fields: Record<string, string>,
  report: (label: string) => void,
): void {
  const element = find(form)
  if (!element) return
  element.onchange = ({ target }) => {
    const field = target as HTMLInputElement | HTMLSelectElement
    const label = fields[field.id]
    if (field instanceof HTMLSelectElement) report(label + field.selectedOptions[0]?.label)
    else if (label) report(label)
  }
}
