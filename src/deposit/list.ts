import { type Content, draw, html, nothing } from '../core/drawing'
import { PL } from '../core/pl'
import { exactFigure } from '../core/texts/money'
import { labelFor, text } from '../core/texts/text'
import { askToCancel } from './cancel'
import { nameOfCredit } from './credit'
import { type Check, checkName, deposit, donorOf, newCheck } from './deposit'
import { depositPage, showDeposit } from './deposit-pages'
import { postChecks } from './posting'
import { reportCheck, staffCategoryNbsp } from './report'
import { isEps } from './vendor-session'

/** The action of this page's analytics events. */
const action = 'review deposit'

/** The page with the checks that staff have entered, before they are posted together. */
export const listPage = depositPage({
  id: 'check-deposit-review-deposits',
  markup: `
    <h1><i class="icon-triangle-alert"></i> <span langId="mobile_check_deposit_rd_title"></span></h1>
    <p id="check_deposit_list_subtitle" class="sub"></p>
    <section class="card">
      <h2 id="check_deposit_list_credit"></h2>
      <table id="check_deposit_list" class="deposited"></table>
    </section>
    <button class="btn" data-action="submitDeposits" langId="mobile_check_deposit_rd_submit"></button>
    <button class="btn ghost" data-action="depositAnother"
      langId="mobile_check_deposit_rd_deposit_another"></button>
    <button class="btn ghost" data-action="cancelDeposits"
      langId="mobile_check_deposit_rd_cancel"></button>`,
  beforeShow() {
    const several = deposit().checks.length > 1 ? '_multiple' : ''
    draw('#check_deposit_list_subtitle', text(`mobile_check_deposit_rd_subtitle${several}`))
    drawCredit('#check_deposit_list_credit', 'mobile_check_deposit_rd_title_2')
    draw('#check_deposit_list', checkTable(editPencil))
  },
  back: cancelDeposits,
})

/** Shows to whom the deposit is credited. */
export function drawCredit(
  heading: string,
  label: 'mobile_check_deposit_rd_title_2' | 'mobile_check_deposit_complete_title_2',
): void {
  const name = nameOfCredit(deposit().credit)
  draw(heading, name ? text(label, { '<PartTeamEvent>': name }) : '')
}

/** The table of the checks; `control` draws the last cell of each row. */
export function checkTable(control?: (check: Check, at: number) => Content): Content {
  // The ends of the headings' text keys: name, amount, number (with the vendor "eps" a reference), "Edit".
  const heads = ['0', '1', isEps() ? '2_eps' : '2', '3'] as const
  const head = (name: (typeof heads)[number]) =>
    html`<th scope="col">${text(`mobile_check_deposit_rd_header_${name}`)}</th>`
  const row = (check: Check, at: number) => html`<tr>
    <td>${donorOf(check)}</td>
    <td>${exactFigure(Number(check.amount))}</td>
    <td>${check.reading?.number}</td>
    ${control ? html`<td>${control(check, at)}</td>` : nothing}
  </tr>`
  return html`<thead><tr>${heads.slice(0, control ? 4 : 3).map(head)}</tr></thead><tbody>${deposit().checks.map(row)}</tbody>`
}

const editPencil = (check: Check, at: number): Content =>
  html`<button class="icon-button" data-action="reviewDepositsEditClick"
    data-args="[${at}]"
    aria-label=${labelFor(checkName(check.amount, donorOf(check)), 'mobile_check_deposit_rd_header_3')}>
    <i class="icon-pencil"></i>
  </button>`

export function reviewDepositsEditClick(at: number): void {
  reportTwice('review check edit arrow', 'review edit check deposit')
  deposit().check = deposit().checks[at]
  showDeposit('check-deposit-review')
}

export function depositAnother(): void {
  reportTwice('enter another check deposit button', 'review enter another check deposit')
  deposit().check = newCheck()
  showDeposit('check-deposit-scan')
}

/** Reports a tap in the category of participants, too. Odd, but kept: the page's other buttons don't do that. */
function reportTwice(staffLabel: string, label: string): void {
  PL.gaTrackEvent(staffCategoryNbsp, action, staffLabel)
  reportCheck(label)
}

export function submitDeposits(): Promise<void> {
  PL.gaTrackEvent(staffCategoryNbsp, action, 'submit check deposit button')
  return postChecks()
}

export function cancelDeposits(): void {
  PL.gaTrackEvent(staffCategoryNbsp, action, 'cancel check deposit button')
  askToCancel()
}
