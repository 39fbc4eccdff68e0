import { appCfg } from './config'

/** A comma is the decimal mark of many keypads; in English, and in steps, it also groups thousands. */
export function typedFigure(typed: string, metric: string): string {
  const figure = typed.replace(/\s/g, '')
  const isGrouped = appCfg.language !== 'fr' || metric === 'steps'
  return (isGrouped ? figure.replace(/,(?=\d{3}(?:\D|$))/g, '') : figure).replace(',', '.')
}
