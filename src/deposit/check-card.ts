import { type Content, html, nothing } from '../core/drawing'
import type { ActionName } from '../core/pl'
import { exactMoneyText } from '../core/texts/money'
import { bare, plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit } from './deposit'
import { isEps } from './vendor-session'

type CheckCard = {
  /** The pictures, in base64; the alternative text stands in place of a missing one. */
  front?: string
  back?: string
  /** The action of the pencil beside the amount. */
  changeAmount?: ActionName
  /** The actions that photograph a side again. */
  retake?: { front: ActionName; back: ActionName }
}

/** The amount, the number and both sides of the current check. */
export function checkCard({ front, back, changeAmount, retake }: CheckCard): Content {
  const { amount, reading } = deposit().check
  return html`
    <div class="row">
      <div class="editable-figure">
        <small>${bare('mobile_check_deposit_review_amount')}</small>
        ${changeAmount ? pencil(changeAmount, 'check_deposit_edit_amount') : nothing}
        <strong class="check_deposit_amount">${exactMoneyText(Number(amount))}</strong>
      </div>
      ${
        // The vendor "eps" returns a reference of its own, not the number on the check.
        isEps() || !reading?.number
          ? nothing
          : html`<div>
            <small>${bare('mobile_check_deposit_review_check_number')}</small>
            <strong class="dim check_deposit_check_number">${reading.number}</strong>
          </div>`
      }
    </div>
    <div class="pair">
      ${side('front', front, retake?.front)}
      ${side('back', back, retake?.back)}
    </div>`
}

/** The current check under the heading "Check Information". */
export const reviewedCheck = (card: CheckCard): Content => [
  html`<h2>${text('mobile_check_deposit_review_title_2')}</h2>`,
  checkCard(card),
]

const side = (name: 'front' | 'back', picture = '', retake?: ActionName): Content => html`
  <figure class="editable-figure">
    <img src="data:image/jpeg;base64,${picture}" alt=${plain(`check_deposit_${name}`)} />
    <figcaption>
      <small>${text(`mobile_check_deposit_review_${name}`)}</small>
      ${retake ? pencil(retake, `check_deposit_edit_${name}`) : nothing}
    </figcaption>
  </figure>`

const pencil = (action: ActionName, label: TextKey): Content =>
  html`<button type="button" data-action=${action} aria-label=${plain(label)}>
    <i class="icon-pencil"></i>
  </button>`
