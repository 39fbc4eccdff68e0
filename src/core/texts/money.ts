import { appCfg } from '../config'
import { latinDigits, numberFormat } from './numbers'

export const dollars = numberFormat('en-US', { style: 'currency', currency: 'USD' })
const frenchDollars = numberFormat('fr-CA', { style: 'currency', currency: 'CAD' })

/** Amounts go by the language of the edition, which can differ from that of the texts (`language`). */
const isFrench = () => appCfg.db_language === 'fr'

/** "$25.00", even for whole dollars. */
export function exactMoneyText(amount: number): string {
  return isFrench() ? moneyText(amount) : dollars(amount)
}

/** "25.00", without the dollar sign. */
export const exactFigure = (amount: number): string =>
  exactMoneyText(amount).replace(/^\$|\u00a0\$$/, '')

/** "$1,234.50" and, for whole dollars, "$1,500"; in French "1 234,50 $", always with cents. */
export function moneyText(amount: number): string {
  if (isFrench()) return frenchDollars(amount)
  return dollars(amount).replace('.00', '')
}

/** An amount for editing, without sign and groups: "2550.50", in French "2550,50"; empty for zero. */
export function figureText(amount: number): string {
  const figure = amount ? amount.toFixed(2).replace('.00', '') : ''
  return isFrench() ? figure.replace('.', ',') : figure
}

/** Adds the dollar sign to an amount, whose figure stays as it was sent: "$25.00", in French "25.00 $". */
export const withSign = (figure: number | string = 0): string =>
  isFrench() ? `${figure}\u00a0$` : `$${figure}`

/**
 * Converts a typed amount for the platform: "2550" and "$2,550.00" become "2550.00". In English commas group
 * thousands; in French blanks do, and a comma is a decimal mark, as a point is. `fewestDecimals` is the least
 * number of digits after the mark. Returns undefined if the text isn't an amount.
 */
export function typedAmount(typed: string, fewestDecimals: 1 | 2 = 2): string | undefined {
  const figure = latinDigits(typed.trim()).replace(/^\$\s*|\s*\$$/, '')
  const groups = isFrench() ? /^[1-9]\d{0,2}(\s\d{3})+(?=[.,]|$)/ : /^[1-9]\d{0,2}(,\d{3})+(?=\.|$)/
  const plain = figure.replace(groups, (whole) => whole.replace(/\D/g, ''))
  const mark = isFrench() ? '[.,]' : '[.]'
  const amount = new RegExp(`^\\d{1,7}(${mark}\\d{${fewestDecimals},2})?$`)
  if (!amount.test(plain)) return undefined
  return Number(plain.replace(',', '.')).toFixed(2)
}
