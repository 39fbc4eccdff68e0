import { fieldValue } from '../core/drawing'
import type { Rule } from '../core/parts/forms'
import { typedAmount } from '../core/texts/money'
import { plain } from '../core/texts/text'

/** The kinds of offline donations, which students bring to school. */
export const kinds = ['checks', 'cash'] as const
type FieldOf = (kind: (typeof kinds)[number]) => string

type Options = {
  /** The fewest digits after a point. Odd, but kept: one form takes "10.5" (1), the other only "10.50" (2). */
  fewestDecimals: 1 | 2
}

/** Reads and checks the two amounts of a form. */
export function offlineMoney(fieldOf: FieldOf, { fewestDecimals }: Options) {
  /** The amounts for checks and cash: 0 for an empty field, `NaN` for text that is no amount. */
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
