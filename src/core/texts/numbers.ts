import { appCfg } from '../config'

/** A way to write numbers, made when first used: to load that of a language takes as long as a page. */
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

/**
 * What somebody typed for steps or a distance, as the platform reads it; nothing for what is no figure. A
 * comma is the decimal mark of many keypads; in English, and in steps, it also groups thousands.
 */
export function typedFigure(typed: string, metric: string): string | undefined {
  const figure = typed.replace(/\s/g, '')
  const isGrouped = appCfg.language !== 'fr' || metric === 'steps'
  const whole = isGrouped ? figure.replace(/,(?=\d{3}(?:\D|$))/g, '') : figure
  const plain = whole.replace(',', '.')
  return /^(\d+\.?\d*|\.\d+)$/.test(plain) ? plain : undefined
}
