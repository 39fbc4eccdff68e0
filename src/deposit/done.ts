import { type Content, draw, html } from '../core/drawing'
import { PL } from '../core/pl'
import { exactMoneyText } from '../core/texts/money'
import { plain, text } from '../core/texts/text'
import { endDeposit } from './course'
import { translatedCredit } from './credit'
import { deposit } from './deposit'
import { depositPage } from './deposit-pages'
import { checkTable, drawCredit } from './list'
import { report, reportCheck, staffCategoryNbsp } from './report'
import { isEps } from './vendor-session'

/** The top of each page that confirms a deposit. */
const processed = (title: string, subtitle: string, advice: string) => `
  <section class="card done">
    <i class="icon-circle-check"></i>
    <h1 langId="${title}"></h1>
    <p langId="${subtitle}"></p>
    <p class="notice" langId="${advice}"></p>
  </section>`

/** The page that confirms a deposit to staff. */
export const completePage = depositPage({
  id: 'check-deposit-complete',
  markup: `
    ${processed(
      'mobile_check_deposit_complete_title',
      'mobile_check_deposit_complete_subtitle',
      'mobile_check_deposit_complete_subtitle_2',
    )}
    <section class="card">
      <h2 id="check_deposit_complete_credit"></h2>
      <table id="check_deposit_complete_list" class="deposited"></table>
    </section>
    <button class="btn" data-action="finishStaffDeposit"
      langId="mobile_check_deposit_complete_done"></button>`,
  beforeShow() {
    drawCredit('#check_deposit_complete_credit', 'mobile_check_deposit_complete_title_2')
    draw('#check_deposit_complete_list', checkTable())
  },
  back: finishStaffDeposit,
})

export function finishStaffDeposit(): void {
  report([staffCategoryNbsp, 'deposit complete', 'done button'])
  endDeposit()
}

/** The page that confirms a deposit to participants. */
export const confirmationPage = depositPage({
  id: 'check-deposit-confirmation',
  markup: confirmation('check_deposit_confirmation_details'),
  beforeShow: () => draw('#check_deposit_confirmation_details', details()),
  back: finishDeposit,
})

/** Returns the markup of `confirmationPage`, and of the page that the Kylmar editions have instead. */
export function confirmation(detailsId: string): string {
  return `
    ${processed(
      'mobile_check_deposit_confirmation_title',
      'mobile_check_deposit_confirmation_subtitle',
      'mobile_check_deposit_confirmation_void',
    )}
    <section class="card">
      <h2 langId="mobile_check_deposit_confirmation_donation_details"></h2>
      <dl id="${detailsId}" class="facts"></dl>
    </section>
    <button class="btn" data-action="finishDeposit"
      langId="mobile_check_deposit_confirmation_done"></button>`
}

export function finishDeposit(): void {
  reportCheck('done return to app button check deposit')
  endDeposit()
}

const facts = [
  'donation_credit',
  'first_name',
  'last_name',
  'recognition_name',
  'company',
  'anonymous',
  'email',
  'street',
  'street2',
  'city',
  'state',
  'zip',
  'check_number',
  'amount',
] as const
type Fact = (typeof facts)[number]

/** A line for each value that isn't empty. */
export const detailLines = (values: Partial<Record<Fact, string>>, id: string): Content =>
  facts
    .filter((name) => values[name])
    .map(
      (name) => html`<div>
        <dt id="mobile_${id}_${name}">${text(`mobile_check_deposit_confirmation_${name}`)}</dt>
        <dd id="${id}_${name}">${values[name]}</dd>
      </div>`,
    )

export const yesOrNo = (isSo: boolean): string =>
  plain(isSo ? 'mobile_offline_participant_yes' : 'mobile_offline_participant_no')

function details(): Content {
  const { saved, reading } = deposit().check
  const hasChoice = PL.check_deposit_team_donations && PL.isOnTeam
  const values = {
    ...saved,
    donation_credit: hasChoice && saved ? translatedCredit(saved.donation_credit) : '',
    anonymous: yesOrNo(saved?.anonymous === 'YES'),
    email: saved?.billing_email,
    street: saved?.billing_street1,
    street2: saved?.billing_street2,
    city: saved?.billing_city,
    state: saved?.billing_state,
    zip: saved?.billing_zip,
    // The vendor "eps" returns a reference of its own, not the number on the check.
    check_number: isEps() ? '' : reading?.number,
    amount: exactMoneyText(Number(reading?.amount)),
  }
  return detailLines(values, 'check_deposit_confirmation')
}
