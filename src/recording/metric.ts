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

/**
 * Shows a figure of the recording; long figures are smaller. The text node stays the same, because phones' screen
 * readers may lose their place when a new one comes each second.
 */
export function showFigure(places: string, figure: string): void {
  for (const place of all(places)) {
    if (place.textContent === figure) continue
    // The "0" makes the text node, which gets the figure below.
    if (!place.firstElementChild) draw(place, html`<span>0</span>`)
    const line = place.firstElementChild as HTMLElement
    line.style.setProperty('--length', String(figure.length))
    ;(line.firstChild as Text).data = figure
  }
}

/** Returns for example "0.69 mi", or the amount alone if the event's unit isn't loaded or is a duration. */
export function amountWithUnit(amount: string): string {
  const known = PL.get_active_activity_data?.total_activity_metric
  if (!known || known === 'duration') return localFigure(amount)
  const unit = plain(`mobile_get_active_my_activity_activities_${known}`)
  return `${localFigure(amountText(Number(amount)))} ${unit}`
}
