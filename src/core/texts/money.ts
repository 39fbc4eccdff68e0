import { appCfg } from '../config'
import { numberFormat } from './numbers'

export const dollars = numberFormat('en-US', { style: 'currency', currency: 'USD' })
const frenchDollars = numberFormat('fr-CA', { style: 'currency', currency: 'CAD' })

const isFrench = () => appCfg.db_language === 'fr'

/** "$25.00", also for whole dollars. */
export function exactMoneyText(amount: number): string {
  return isFrench() ? moneyText(amount) : dollars(amount)
}

/** "25.00", where a heading says what it is. */
export const exactFigure = (amount: number): string =>
  exactMoneyText(amount).replace(/^\$|\u00a0\$$/, '')

/** "$1,234.50" and, for whole dollars, "$1,500"; in French "1 234,50 $", always with cents. */
export function moneyText(amount: number): string {
  if (isFrench()) return frenchDollars(amount)
  return dollars(amount).replace('.00', '')
}

/** An amount as somebody corrects it, without signs and groups: "2550.50", in French "2550,50". */
export function figureText(amount: number): string {
  const figure = amount ? amount.toFixed(2).replace('.00', '') : ''
  return isFrench() ? figure.replace('.', ',') : figure
}

/** An amount as the platform has written it, with the sign where its language has that. */
export const withSign = (figure: number | string = 0): string =>
  isFrench() ? `${figure}\u00a0$` : `$${figure}`

/** Keyboards may write them as "٢٥" or "۲۵". */
export const latinDigits = (typed: string): string =>
  typed.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16))

/**
 * What somebody typed, in the form that the platform reads: "2550.00" for "2550" and for "$2,550.00".
 * Commas group thousands in English; in French blanks do, and a comma is a decimal mark, as a point is. Two
 * digits follow that, or one where `fewestDecimals` says so. What can't be understood is no amount.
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
