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

/** Whether so many go by the name of one thing: in French, none do too. */
export const isSingular = (count: number): boolean =>
  count === 1 || (count === 0 && appCfg.language === 'fr')

/** "0,25" in French. */
export const localFigure = (figure: string | number): string =>
  appCfg.language === 'fr' ? String(figure).replace('.', ',') : String(figure)

/** "62%", in French "62 %". */
export const percentText = (percent: number): string =>
  `${localFigure(percent)}${appCfg.language === 'fr' ? '\u00a0' : ''}%`

/**
 * What somebody typed for steps or a distance, as the platform reads it; nothing for what is no figure. A
 * comma is the decimal mark of many keypads; in English, and in steps, it also groups thousands. Nobody makes
 * half a step: "8.400" is no figure there.
 */
export function typedFigure(typed: string, metric: string): string | undefined {
  const groups =
    appCfg.language !== 'fr' || metric === 'steps'
      ? /^[1-9]\d{0,2}([\s,]\d{3})+(?=[.,]|$)/
      : /^[1-9]\d{0,2}(\s\d{3})+(?=[.,]|$)/
  const plain = typed
    .trim()
    .replace(groups, (whole) => whole.replace(/\D/g, ''))
    .replace(',', '.')
  const figure = metric === 'steps' ? /^\d+$/ : /^(\d+\.?\d*|\.\d+)$/
  return figure.test(plain) ? plain : undefined
}
