import { appCfg } from '../config'

/** Returns a function that formats numbers. The slow `Intl.NumberFormat` is created at its first use. */
export function numberFormat(
  language: string | undefined,
  options: Intl.NumberFormatOptions,
): (value: number) => string {
  let format: Intl.NumberFormat | undefined
  return (value) => {
    format ??= new Intl.NumberFormat(language, options)
    return format.format(value)
  }
}

/** Whether a count takes the singular, which French also uses for 0. */
export const isSingular = (count: number): boolean =>
  count === 1 || (count === 0 && appCfg.language === 'fr')

/** A number with the decimal mark of the language: "0.25", in French "0,25". */
export const localFigure = (figure: string | number): string =>
  appCfg.language === 'fr' ? String(figure).replace('.', ',') : String(figure)

/** "62%", in French "62 %". */
export const percentText = (percent: number): string =>
  `${localFigure(percent)}${appCfg.language === 'fr' ? '\u00a0' : ''}%`

/** Replaces Arabic and Persian digits, which some keyboards type, by Latin ones, and their decimal mark by a point. */
export const latinDigits = (typed: string): string =>
  // The codes of both sets end in the digit itself: "٣" is U+0663, and "۳" is U+06F3.
  typed.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16)).replace('٫', '.')

/**
 * Converts typed steps or a typed distance for the platform; undefined if the text isn't a number. A comma can be
 * a decimal mark, since many keypads have no point; in English, and for steps, it also groups thousands. Steps
 * are whole numbers.
 */
export function typedFigure(typed: string, metric: string): string | undefined {
  const groups =
    appCfg.language !== 'fr' || metric === 'steps'
      ? /^[1-9]\d{0,2}([\s,]\d{3})+(?=[.,]|$)/
      : /^[1-9]\d{0,2}(\s\d{3})+(?=[.,]|$)/
  const plain = latinDigits(typed.trim())
    .replace(groups, (whole) => whole.replace(/\D/g, ''))
    .replace(',', '.')
  const figure = metric === 'steps' ? /^\d+$/ : /^(\d+\.?\d*|\.\d+)$/
  return figure.test(plain) ? plain : undefined
}
