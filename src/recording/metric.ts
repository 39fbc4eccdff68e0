import { appCfg } from '../core/config'
import { PL } from '../core/pl'

/** In what the event counts: "steps", "miles", "km" or "duration". */
export const metric = () => PL.get_active_activity_data?.total_activity_metric ?? 'miles'

export const isOnFoot = (): boolean =>
  ['walk', 'run'].includes(PL.get_active_activity_data?.activity_type ?? '')

/** Whole steps, or miles and kilometres with two decimals. */
export function amountText(amount: number): string {
  if (metric() === 'steps') return String(Math.round(amount))
  return (Math.round(amount * 100) / 100).toFixed(2)
}

/** "0,25" in French. */
export const localFigure = (figure: string | number): string =>
  appCfg.language === 'fr' ? String(figure).replace('.', ',') : String(figure)
