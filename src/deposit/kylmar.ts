import { type Content, draw, fieldValue, html, nothing } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { block, type Rule, rule } from '../core/parts/forms'
import { foreignLetters } from '../core/parts/plain-letters'
import { isUnsentOrDropped } from '../core/server/request'
import { exactFigure } from '../core/texts/money'
import { text } from '../core/texts/text'
import { askForAmount } from './amounts'
import { askToCancel } from './cancel'
import { reviewedCheck } from './check-card'
import { takeStep } from './course'
import { creditValues } from './credit'
import { checkName, deposit } from './deposit'
import { depositPage, showDeposit } from './deposit-pages'
import { confirmation, detailLines, finishDeposit, yesOrNo } from './done'
import { readPayer } from './donor'
import { donorField, plainName } from './donor-field'
import { anonymousSwitch, keepDonor, scanningIssue } from './donor-form'
import { titleWithHelp } from './help'
import { giftArrives } from './listed-gifts'
import { showPosted } from './posting'
import { reportUnlessEnter } from './pressed'
import { reportCheck } from './report'
import { firstProblem, type RuleGroup } from './rule-groups'
import { toVendor } from './vendor-session'

// The Kylmar editions deposit one check at a time, and only ask for the name of its donor.

const firstNameField = '#check_deposit_kyl_first_name'
const lastNameField = '#check_deposit_kyl_last_name'

export const kylmarReview = depositPage({
  id: 'check-deposit-review-kyl',
  markup: `
    ${titleWithHelp('mobile_check_deposit_review_title', 'mobile_check_deposit_review_subtitle')}
    <div class="columns">
      <div><section id="check_deposit_kyl_check" class="card hero"></section></div>
      <div id="check_deposit_kyl_donor"></div>
    </div>`,
  beforeShow() {
    drawCheck()
    drawForm()
  },
  back: askToCancel,
})

/** Reads the payer off the check, then opens the review. */
export async function openKylmarReview(): Promise<void> {
  const isOpen = whileOpen()
  const { check } = deposit()
  // The form is blocked while the check is read, except for the button that cancels.
  const unblock = block('#check-deposit-scan form > :not(.ghost)')
  const outcome = await readPayer()
  // The form may belong to the next check or to a newer reading by now.
  if (outcome !== 'dropped' && check === deposit().check) unblock()
  // After a failure, too, the review opens: people then type the name themselves.
  if (!isUnsentOrDropped(outcome) && isOpen()) showDeposit(kylmarReview.id)
}

const drawCheck = () =>
  draw(
    '#check_deposit_kyl_check',
    reviewedCheck({ ...deposit().check, changeAmount: 'changeKylmarAmount' }),
  )

function drawForm(): void {
  const { check } = deposit()
  const { first_name, last_name } = check.donor ?? {}
  const onChange = (change: Event) => {
    keepDonor(check, change)
    reportChange(change)
  }
  // `data-remembered` says that each input is stored at once, so people can leave the form without a question.
  // `data-entry` makes a push message ask before it opens another page.
  draw(
    '#check_deposit_kyl_donor',
    html`<form class="card" data-remembered data-entry="begun" novalidate @change=${onChange}
      @input=${(input: Event) => keepDonor(check, input)}>
      <h2>${text('mobile_check_deposit_review_donor_name_new')}</h2>
      ${first_name && last_name ? nothing : scanningIssue('check_deposit_kyl_issue')}
      ${nameField('first', first_name)} ${nameField('last', last_name)}
      ${anonymousSwitch('check_deposit_kyl_anonymous', check.donor, (label) =>
        reportCheck(`${label} check deposit`),
      )}
      <button class="btn" data-action="submitKylmarReview">${text('mobile_check_deposit_review_submit_new')}</button>
      <button type="button" class="btn ghost" data-action="cancelKylmarReview">
        ${text('mobile_check_deposit_review_cancel')}
      </button>
    </form>`,
  )
}

function nameField(which: 'first' | 'last', value?: string): Content {
  return donorField({
    id: `check_deposit_kyl_${which}_name`,
    field: `${which}_name`,
    value,
    label: `mobile_check_deposit_review_${which}_name_new`,
    name: `donor ${which} name`,
    isRequired: true,
    tidy: plainName,
    limit: 50,
  })
}

function reportChange({ target }: Event): void {
  const { name } = (target as HTMLElement).dataset
  if (name) reportCheck(`capture edit ${name} check deposit`)
}

export function changeKylmarAmount(): void {
  reportCheck('capture edit donor amount check deposit')
  askForAmount(drawCheck)
}

const acceptedName = /^[A-Za-z0-9\s'‘’-]+$/

function nameRules(): RuleGroup[] {
  const title = 'notice'
  const both = (rules: (field: string, name: string) => Rule[]) =>
    [firstNameField, lastNameField].flatMap((field) => rules(field, fieldValue(field)))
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
      // For the dialog; beside a field stands the message of its rule.
      message: unusual,
      rules: both((field, name) => [
        foreignLetters(field),
        rule(field, !acceptedName.test(name), unusual),
      ]),
    },
    {
      title,
      // A name that was read off the check can be longer than people can type.
      rules: both((field, name) => [
        rule(field, name.length > 50, 'mobile_check_deposit_review_name_length'),
      ]),
    },
  ]
}

export async function submitKylmarReview(): Promise<void> {
  // Analytics counts taps on the button, but not Enter in a field.
  reportUnlessEnter(() => reportCheck('capture donor next button check deposit'))
  if (firstProblem(nameRules())) return

  const { check, credit } = deposit()
  const { front, back, amount } = check
  const donorFirstName = fieldValue(firstNameField)
  const donorLastName = fieldValue(lastNameField)
  const isAnonymous = check.donor?.anonymous === 'YES'
  const donor = `${donorFirstName} ${donorLastName}`
  const name = checkName(amount, donor)
  const reply = await takeStep({
    name,
    send: () =>
      toVendor('addCheckDepositKylmar', {
        donorFirstName,
        donorLastName,
        giftAmount: amount,
        anonymous: isAnonymous,
        frontImage: front,
        backImage: back,
        ...creditValues(credit),
      }),
    message: 'mobile_check_deposit_initializing_message',
    // Anonymous gifts are listed without a name.
    hasArrived: giftArrives(isAnonymous ? '' : donor, Number(amount)),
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

export const kylmarConfirmation = depositPage({
  id: 'check-deposit-confirmation-kyl',
  markup: confirmation('check_deposit_kyl_details'),
  beforeShow() {
    const { donor, amount } = deposit().check
    const values = {
      first_name: donor?.first_name,
      last_name: donor?.last_name,
      anonymous: yesOrNo(donor?.anonymous === 'YES'),
      amount: exactFigure(Number(amount)),
    }
    draw('#check_deposit_kyl_details', detailLines(values, 'check_deposit_confirmation_kyl'))
  },
  back: finishDeposit,
})
