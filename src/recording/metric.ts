import { all, draw, html } from '../core/drawing'
import { PL } from '../core/pl'
import { localFigure } from '../core/texts/numbers'
import { plain } from '../core/texts/text'

/** The unit that the event counts in: "steps", "miles", "km" or "duration". */
export const metric = () => PL.get_active_activity_data?.total_activity_metric ?? 'miles'

export const isOnFoot = (): boolean =>
  ['walk', 'run'].includes(PL.get_active_activity_data?.activity_type ?? '')

/** Returns whole steps, or miles and kilometres with two decimals. */
export function amountText(amount: number): string {
  if (metric() === 'steps') return String(Math.round(amount))
  return (Math.round(amount * 100) / 100).toFixed(2)
}

export const recordedAmount = (): string => amountText(PL.motionAmountTracked)

/** Shows a figure of the recording, drawn only if it has changed; long figures are smaller. */
export function showFigure(places: string, figure: string): void {
  const changed = all(places).filter(({ textContent }) => textContent !== figure)
  draw(changed, html`<span style="--length: ${figure.length}">${figure}</span>`)
}

/** Returns for example "0.69 mi", or the amount alone while the event's unit isn't loaded. */
export function amountWithUnit(amount: string): string {
  const known = PL.get_active_activity_data?.total_activity_metric
  if (!known || known === 'duration') return localFigure(amount)
  const unit = plain(`mobile_get_active_my_activity_activities_${known}`)
  return `${localFigure(amountText(Number(amount)))} ${unit}`
}
