import { type Content, html, nothing } from '../core/drawing'
import { plainLetters } from '../core/parts/plain-letters'
import { usStates } from '../core/parts/states'
import { type ActionName, PL } from '../core/pl'
import { latinDigits } from '../core/texts/numbers'
import { bare, plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { donationCredits, translatedCredit } from './credit'
import { type Check, type Donor, deposit, isListed, isStaff } from './deposit'
import { clearButton, type DonorField, donorField, plainCity, plainName } from './donor-field'
import { donorIds, markProblems, nameLimits } from './donor-rules'
import { report, staffCategoryNbsp } from './report'

/** Reports a change in the form, for staff or for participants. */
const reportEdit = (event: string): void =>
  report([staffCategoryNbsp, 'review donation capture', event], `${event} check deposit`)

type Label =
  `${'first' | 'last' | 'company'}_name` | 'street' | 'street2' | 'city' | 'zip' | 'email'

const textField = (label: Label, name: string, more: Partial<DonorField>) => ({
  label: `mobile_check_deposit_review_${label}_new` as const,
  name,
  ...more,
})

/** The options of the text fields; `entity` is "donor" or "company" in analytics. */
function textFields(entity: string) {
  const { first_name, last_name } = nameLimits()
  const isRequired = true
  const requiredName = { isRequired, tidy: plainName }
  return {
    first_name: textField('first_name', 'donor first name', { ...requiredName, limit: first_name }),
    last_name: textField('last_name', 'donor last name', { ...requiredName, limit: last_name }),
    company: textField('company_name', 'company name', {
      ...requiredName,
      limit: 50,
      // Odd, but kept: Enter submits the form from all other text fields, but not from this one.
      sendsAtEnter: false,
    }),
    billing_street1: textField('street', `${entity} street 1`, { isRequired, tidy: plainLetters }),
    billing_city: textField('city', `${entity} city`, { isRequired, tidy: plainCity }),
    billing_zip: textField('zip', `${entity} zip`, {
      isRequired,
      tidy: latinDigits,
      inputmode: 'numeric',
    }),
    recognition_name: {
      label: 'mobile_check_deposit_review_recognition_name',
      tidy: plainName,
      limit: 50,
    },
    billing_street2: textField('street2', `${entity} street 2`, { tidy: plainLetters }),
    billing_email: textField('email', `${entity} email`, { inputmode: 'email' }),
  } as const
}

/**
 * The form for the donor of a check, filled with what is known. `data-remembered` says that each input is stored
 * at once; `data-entry` makes a push message ask before it opens another page.
 */
export function donorForm(check: Check): Content {
  const { donor, isCompany } = check
  const entity = isCompany ? 'company' : 'donor'
  const fields = textFields(entity)
  const field = (name: keyof typeof fields) =>
    donorField({ id: donorIds[name], field: name, value: donor?.[name], ...fields[name] })
  const onChange = (change: Event) => {
    keepDonor(check, change)
    markProblems(check)
    reportChange(change)
  }
  return html`<form class="card" data-remembered data-entry="begun" novalidate @change=${onChange}
    @input=${(input: Event) => keepDonor(check, input)}
    @focusout=${() => markProblems(check)}>
    <h2>${text('mobile_check_deposit_review_donor_name_new')}</h2>
    ${scanningIssue('mobile_check_deposit_review_issue_div')}
    ${creditChoice(donor?.donation_credit)}
    ${isCompany ? nothing : html`<div class="pair">${field('first_name')}${field('last_name')}</div>`}
    ${field('recognition_name')} ${isCompany ? field('company') : nothing}
    ${field('billing_street1')} ${field('billing_street2')} ${field('billing_city')}
    <div class="pair">${stateChoice(entity, donor?.billing_state)}${field('billing_zip')}</div>
    ${field('billing_email')}
    ${anonymousSwitch('anonymous_toggle', donor, (label) => reportEdit(label.replace('donor', entity)))}
    ${buttons(check)}
  </form>`
}

/** The notice that details of the check couldn't be read; pages hide it if none are missing. */
export const scanningIssue = (id: string): Content =>
  html`<p id=${id} class="notice">
    <i class="icon-triangle-alert"></i>${text('mobile_check_deposit_review_issue')}
  </p>`

/**
 * Stores each input at once in the check for which the form was drawn. "NO" is the value of the switch when it is
 * off, because the form's data then lacks it. The forms also call this at `change`, because a script that fills in
 * a field may send no `input`.
 */
export function keepDonor(check: Check, { currentTarget }: Event): void {
  const typed = Object.fromEntries(new FormData(currentTarget as HTMLFormElement))
  check.donor = { ...check.donor, anonymous: 'NO', ...typed } as Donor
}

/** The choice between the participant's page and their team; staff have chosen the credit before. */
function creditChoice(chosen?: string): Content {
  if (isStaff() || !PL.check_deposit_team_donations || !PL.isOnTeam) return nothing
  return html`<label>
    ${bare('mobile_check_deposit_review_donation_credit_new')}
    <select id="check_deposit_donation_credit" name="donation_credit">
      ${donationCredits.map(
        (credit) =>
          html`<option value=${credit} ?selected=${credit === chosen}>${translatedCredit(credit)}</option>`,
      )}
    </select>
  </label>`
}

const stateChoice = (entity: string, chosen?: string): Content => {
  const name = `${entity} state`
  return html`<div class="field">
    <label for=${donorIds.billing_state} class="required">
      <span>${bare('mobile_check_deposit_review_state_new')}</span>
    </label>
    <span class="clear">
      <select id=${donorIds.billing_state} name="billing_state" required data-name=${name}>
        ${['', ...usStates].map((state) => html`<option ?selected=${state === chosen}>${state}</option>`)}
      </select>
      ${clearButton(name)}
    </span>
  </div>`
}

/** The switch for an anonymous donor; `tell` gets the analytics label of each change. */
export const anonymousSwitch = (
  id: string,
  donor: Donor | undefined,
  tell: (label: string) => void,
): Content => {
  const onChange = ({ target }: Event) =>
    tell(`capture anonymous donor ${(target as HTMLInputElement).checked ? 'on' : 'off'}`)
  return html`<label class="switch">
    ${bare('mobile_check_deposit_review_anonymous_donor_new')}
    <input id=${id} name="anonymous" value="YES" type="checkbox" role="switch"
      data-on=${plain('switch_on').toUpperCase()} data-off=${plain('switch_off').toUpperCase()}
      ?checked=${donor?.anonymous === 'YES'} @change=${onChange} />
  </label>`
}

/** The buttons of the form: a listed check can be saved or deleted, a new one submitted or cancelled. */
function buttons(check: Check): Content {
  const listed = isListed(check)
  const submitText = listed ? 'save_changes' : 'submit_new'
  const button = (action: ActionName, label: TextKey) =>
    html`<button type="button" class="btn ghost" data-action=${action}>${text(label)}</button>`
  return html`
    <button id="mobile_check_deposit_review_submit" class="btn" data-action="submitReview">
      ${text(`mobile_check_deposit_review_${submitText}`)}
    </button>
    ${
      listed && deposit().checks.length > 1
        ? button('deleteReviewedCheck', 'mobile_check_deposit_review_delete_check')
        : nothing
    }
    ${
      isStaff() && !listed
        ? button('submitReviewForAnother', 'mobile_check_deposit_review_enter_another')
        : nothing
    }
    ${listed ? nothing : button('cancelReview', 'mobile_check_deposit_review_cancel')}`
}

/** Reports which field was changed, if analytics has a name for it. */
function reportChange({ target }: Event): void {
  const { name } = (target as HTMLElement).dataset
  if (name) reportEdit(`capture edit ${name}`)
}
