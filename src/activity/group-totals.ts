import { draw, find } from '../core/drawing'
import { failureNotice } from '../core/parts/notice'
import { type ActivityMetric, activityFigure, totalLabel } from './figures'

type Ids = `mobile_get_active_${'team' | 'company'}_activity`

/** The total activity of a team or company, and the number of its members. */
export const groupTotals = (ids: Ids): string => `
  <div class="row">
    <div>
      <small id="${ids}_total_label"></small>
      <strong id="${ids}_total_number" class="awaited"></strong>
    </div>
    <div>
      <small langId="${ids}_total_members_label"></small>
      <strong id="${ids}_total_members_number" class="dim awaited"></strong>
    </div>
  </div>`

export function drawTotals(ids: Ids, total: number, members: number, metric: ActivityMetric): void {
  draw(`#${ids}_total_label`, totalLabel(`${ids}_total_label`, metric))
  draw(`#${ids}_total_number`, activityFigure(total, metric))
  draw(`#${ids}_total_members_number`, members)
}

/** Shows "Retry" in place of a list that has never loaded (its title is empty), and dashes for the totals. */
export function offerRetryIfEmpty(ids: Ids, list: string, retry: () => unknown): void {
  if (find(`#${ids}_${list}_title`)?.hasChildNodes()) return
  draw(`.awaited:empty[id^=${ids}]`, '–')
  draw(`#${ids}_${list}`, failureNotice(retry))
}
