import { fieldValue } from '../core/drawing'
import type { Rule } from '../core/parts/forms'
import { typedAmount } from '../core/texts/money'
import { plain } from '../core/texts/text'

/** How money reaches a school on paper. */
export const kinds = ['checks', 'cash'] as const
type FieldOf = (kind: (typeof kinds)[number]) => string

/** The two amounts of a form, each in a field of its own; a gift has both digits of its cents. */
export function offlineMoney(fieldOf: FieldOf, fewestDecimals: 1 | 2) {
  /** Nothing typed is nothing brought; what can't be understood is no number. */
  const amounts = (): number[] =>
    kinds.map((kind) => Number(typedAmount(fieldValue(fieldOf(kind)) || '0', fewestDecimals)))

  const rules = (): Rule[] =>
    kinds.map((kind, at) => ({
      field: fieldOf(kind),
      isBroken: Number.isNaN(amounts()[at]),
      message: 'school_numbers_only',
      values: { '<field>': plain(`mobile_offline_participant_${kind}`).toLowerCase() },
    }))

  return { amounts, rules }
}
