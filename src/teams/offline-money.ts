import { fieldValue } from '../core/drawing'
import type { Rule } from '../core/parts/forms'
import { typedAmount } from '../core/texts/money'
import { plain } from '../core/texts/text'

/** How money reaches a school on paper. */
export const kinds = ['checks', 'cash'] as const
export type FieldOf = (kind: (typeof kinds)[number]) => string

/** Nothing typed is nothing brought; what can't be understood is no number. */
const amountIn = (field: string) => Number(typedAmount(fieldValue(field) || '0', 1))

export const amountsIn = (fieldOf: FieldOf): number[] =>
  kinds.map((kind) => amountIn(fieldOf(kind)))

export const amountRules = (fieldOf: FieldOf): Rule[] =>
  kinds.map((kind) => ({
    field: fieldOf(kind),
    isBroken: Number.isNaN(amountIn(fieldOf(kind))),
    message: 'school_numbers_only',
    values: { '<field>': plain(`mobile_offline_participant_${kind}`).toLowerCase() },
  }))
