import { type Content, draw, fieldValue, find, html } from '../core/drawing'
import { type Page, whileOpen } from '../core/pages'
import { type Rule, rest, rule } from '../core/parts/forms'
import { foreignLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import { isVoid } from '../core/server/request'
import { exactFigure } from '../core/texts/money'
import { text } from '../core/texts/text'
import { askForAmount } from './amounts'
import { askToCancel, mayLeaveDeposit } from './cancel'
import { reviewedCheck } from './check-card'
import { checkName, creditTarget, draftName } from './checks'
import { confirmation, detailLines, finishDeposit, yesOrNo } from './done'
import { donorField, plainName } from './donor-field'
import { anonymousSwitch } from './donor-form'
import { titleWithHelp } from './help'
import { giftArrives } from './listed-gifts'
import { readPayer } from './payer'
import { showPosted } from './posting'
import { reportPressed } from './pressed'
import { reportCheck } from './report'
import { takeStep } from './session'
import { showStep } from './steps'
import { firstProblem, type RuleGroup } from './told'

// The Kylmar editions deposit one check at a time: only its donor's name is asked for.

const firstName = '#check_deposit_kyl_first_name'
const lastName = '#check_deposit_kyl_last_name'

export const kylmarReview: Page = {
  id: 'check-deposit-review-kyl',
  withoutBars: true,
  markup: `
    ${titleWithHelp('mobile_check_deposit_review_title', 'mobile_check_deposit_review_subtitle')}
    <div class="columns">
      <div><section id="check_deposit_kyl_check" class="card hero"></section></div>
      <form id="check_deposit_kyl_form" class="card" novalidate></form>
    </div>`,
  back: askToCancel,
  mayLeave: mayLeaveDeposit,
}

/** A payer who can't be read off the check is typed. */
export async function openKylmarReview(amount: string): Promise<void> {
  const isOpen = whileOpen()
  // What is read belongs to the check as it stood there; one can still give it up.
  const wake = rest('#check-deposit-scan form > :not(.ghost)')
  const { outcome, payer } = await readPayer()
  wake()
  if (isVoid(outcome) || !isOpen()) return
  PL.checkPayerInformationData = payer
  PL.shownCheckAmount = amount
  drawCheck()
  drawForm()
  showStep(kylmarReview.id)
}

const drawCheck = () =>
  draw(
    '#check_deposit_kyl_check',
    reviewedCheck({
      front: PL.checkFront,
      back: PL.checkBack,
      changeAmount: 'changeKylmarAmount',
    }),
  )

function drawForm(): void {
  const { first_name, last_name } = PL.checkPayerInformationData ?? {}
  const form = find('#check_deposit_kyl_form')
  if (form) {
    form.onchange = reportChange
    form.dataset.draft = draftName()
  }
  draw(
    form,
    html`
      <h2>${text('mobile_check_deposit_review_donor_name_new')}</h2>
      ${nameField('first', first_name)} ${nameField('last', last_name)}
      ${anonymousSwitch('check_deposit_kyl_anonymous', false, (event) =>
        reportCheck(`${event} check deposit`),
      )}
      <button class="btn" data-action="submitKylmarReview">${text('mobile_check_deposit_review_submit_new')}</button>
      <button type="button" class="btn ghost" data-action="cancelKylmarReview">
        ${text('mobile_check_deposit_review_cancel')}
      </button>`,
  )
}

function nameField(which: 'first' | 'last', value = ''): Content {
  const label = `mobile_check_deposit_review_${which}_name_new` as const
  const about = { id: `check_deposit_kyl_${which}_name`, label, name: `donor ${which} name` }
  return donorField({ ...about, isRequired: true, tidy: plainName, limit: 50 }, value)
}

function reportChange({ target }: Event): void {
  const { name } = (target as HTMLElement).dataset
  if (name) reportCheck(`capture edit ${name} check deposit`)
}

export function changeKylmarAmount(): void {
  reportCheck('capture edit donor amount check deposit')
  askForAmount((amount) => {
    PL.shownCheckAmount = amount
    drawCheck()
  })
}

const acceptedName = /^[A-Za-z0-9\s'‘’-]+$/

function nameRules(): RuleGroup[] {
  const title = 'notice'
  const both = (rules: (field: string, name: string) => Rule[]) =>
    [firstName, lastName].flatMap((field) => rules(field, fieldValue(field)))
  const unusual = 'mobile_check_deposit_review_name_invalid'
  return [
    {
      title,
      rules: both((field, name) => [
        rule(field, !name, 'mobile_check_deposit_review_name_required'),
      ]),
    },
    {
      title,
      message: unusual,
      rules: both((field, name) => [
        foreignLetters(field),
        rule(field, !acceptedName.test(name), unusual),
      ]),
    },
    {
      title,
      rules: both((field, name) => [
        rule(field, name.length > 50, 'mobile_check_deposit_review_name_length'),
      ]),
    },
  ]
}

export async function submitKylmarReview(): Promise<void> {
  reportPressed(() => reportCheck('capture donor next button check deposit'))
  const names = { donorFirstName: fieldValue(firstName), donorLastName: fieldValue(lastName) }
  if (firstProblem(nameRules())) return

  PL.kyLCheck = {
    ...names,
    anonymous: Boolean(find<HTMLInputElement>('#check_deposit_kyl_anonymous')?.checked),
    frontImage: PL.checkFront,
    backImage: PL.checkBack,
    giftAmount: PL.shownCheckAmount,
  }
  const { anonymous, giftAmount } = PL.kyLCheck
  const donor = `${names.donorFirstName} ${names.donorLastName}`
  const name = checkName(giftAmount, donor)
  const reply = await takeStep({
    name,
    endpoint: 'addCheckDepositKylmar',
    values: () => ({ ...PL.kyLCheck, ...creditTarget() }),
    message: 'mobile_check_deposit_initializing_message',
    hasArrived: giftArrives(anonymous ? '' : donor, Number(giftAmount)),
    explain: () => text('mobile_check_deposit_error'),
  })
  if (!reply) return
  reportCheck('review submit check deposit')
  showPosted(kylmarConfirmation.id, name)
}

export function cancelKylmarReview(): void {
  reportCheck('capture donor cancel button check deposit')
  askToCancel()
}

export const kylmarConfirmation: Page = {
  id: 'check-deposit-confirmation-kyl',
  withoutBars: true,
  markup: confirmation('check_deposit_kyl_details'),
  beforeShow() {
    const { donorFirstName, donorLastName, anonymous, giftAmount } = PL.kyLCheck ?? {}
    const values = {
      first_name: donorFirstName,
      last_name: donorLastName,
      anonymous: yesOrNo(Boolean(anonymous)),
      amount: exactFigure(Number(giftAmount)),
    }
    draw('#check_deposit_kyl_details', detailLines(values, 'check_deposit_confirmation_kyl'))
  },
  back: finishDeposit,
}
