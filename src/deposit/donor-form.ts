import { type Content, html, nothing } from '../core/drawing'
import { plainLetters } from '../core/parts/plain-letters'
import { usStates } from '../core/parts/states'
import { type ActionName, PL } from '../core/pl'
import { bare, plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { currentCheck, remainingChecks } from './checks'
import { donorFields, isCompanyCheck, knownDonor } from './donor'
import { clearButton, type DonorField, donorField, plainCity, plainName } from './donor-field'
import { checkDepositReviewCheckAllInputs, nameLimits } from './donor-rules'
import { creditName, credits } from './names'
import { report, staff } from './report'
import type { Donor } from './state'

const action = 'review donation capture'

type Label =
  `${'first' | 'last' | 'company'}_name` | 'street' | 'street2' | 'city' | 'zip' | 'email'

const textField = (label: Label, name: string, more: Partial<DonorField>) => ({
  label: `mobile_check_deposit_review_${label}_new` as const,
  name,
  ...more,
})

/** The text fields; `entity` is who gave the check, as analytics call it. */
function textFields(entity: string): Partial<Record<keyof Donor, Omit<DonorField, 'id'>>> {
  const { first_name, last_name } = nameLimits()
  const isRequired = true
  const person = { isRequired, tidy: plainName }
  return {
    first_name: textField('first_name', 'donor first name', { ...person, limit: first_name }),
    last_name: textField('last_name', 'donor last name', { ...person, limit: last_name }),
    company: textField('company_name', 'company name', {
      ...person,
      limit: 50,
      sendsAtEnter: false,
    }),
    billing_street1: textField('street', `${entity} street 1`, { isRequired, tidy: plainLetters }),
    billing_city: textField('city', `${entity} city`, { isRequired, tidy: plainCity }),
    billing_zip: textField('zip', `${entity} zip`, { isRequired, inputmode: 'numeric' }),
    recognition_name: {
      label: 'mobile_check_deposit_review_recognition_name',
      tidy: plainName,
      limit: 50,
    },
    billing_street2: textField('street2', `${entity} street 2`, { tidy: plainLetters }),
    billing_email: textField('email', `${entity} email`, { inputmode: 'email' }),
  }
}

/** The donor of the current check, as far as known, to be completed. */
export function donorForm(): Content {
  const check = currentCheck()
  if (!check) return nothing
  const donor = knownDonor(check)
  const entity = isCompanyCheck() ? 'company' : 'donor'
  const fields = textFields(entity)
  const field = (name: keyof Donor) => {
    const options = fields[name]
    return options ? donorField({ id: donorFields[name], ...options }, donor[name] ?? '') : nothing
  }
  /** A company's check keeps who was looked up for it. */
  const carried = (name: 'first_name' | 'last_name') =>
    html`<input type="hidden" id=${donorFields[name]} .value=${plainName(donor[name] ?? '')} />`
  return html`
    <h2>${text('mobile_check_deposit_review_donor_name_new')}</h2>
    <p id="mobile_check_deposit_review_issue_div" class="notice">
      <i class="icon-attention"></i>${text('mobile_check_deposit_review_issue')}
    </p>
    ${creditChoice(check.donation_credit)}
    ${
      isCompanyCheck()
        ? [carried('first_name'), carried('last_name')]
        : html`<div class="pair">${field('first_name')}${field('last_name')}</div>`
    }
    ${field('recognition_name')} ${isCompanyCheck() ? field('company') : nothing}
    ${field('billing_street1')} ${field('billing_street2')} ${field('billing_city')}
    <div class="pair">${stateChoice(donor.billing_state ?? '', entity)}${field('billing_zip')}</div>
    ${field('billing_email')}
    ${anonymousSwitch('anonymous_toggle', check.anonymous === 'YES', (event) =>
      report(
        [staff, action, event.replace('donor', entity)],
        `${event.replace('donor', entity)} check deposit`,
      ),
    )}
    ${buttons()}`
}

/** Participants on a team may let it have the gift; staff have chosen before. */
function creditChoice(chosen?: string): Content {
  if (PL.adminCheck || !PL.check_deposit_team_donations || !PL.isOnTeam) return nothing
  return html`<label>
    ${bare('mobile_check_deposit_review_donation_credit_new')}
    <select id="check_deposit_donation_credit">
      ${credits.map(
        (credit) =>
          html`<option value=${credit} ?selected=${credit === chosen}>${creditName(credit)}</option>`,
      )}
    </select>
  </label>`
}

const stateChoice = (chosen: string, entity: string): Content => {
  const name = `${entity} state`
  return html`<label class="required">
    <span>${bare('mobile_check_deposit_review_state_new')}</span>
    <span class="clear">
      <select id=${donorFields.billing_state} required data-name=${name}>
        ${['', ...usStates].map((state) => html`<option ?selected=${state === chosen}>${state}</option>`)}
      </select>
      ${clearButton(name)}
    </span>
  </label>`
}

/** `tell` gets what the change is called. */
export const anonymousSwitch = (
  id: string,
  isOn: boolean,
  tell: (event: string) => void,
): Content => {
  const onChange = ({ target }: Event) =>
    tell(`capture anonymous donor ${(target as HTMLInputElement).checked ? 'on' : 'off'}`)
  return html`<label class="switch">
    ${bare('mobile_check_deposit_review_anonymous_donor_new')}
    <input id=${id} type="checkbox" role="switch"
      data-on=${plain('switch_on').toUpperCase()} data-off=${plain('switch_off').toUpperCase()}
      ?checked=${isOn} @change=${onChange} />
  </label>`
}

/** A check from the list is saved or deleted; a new one goes on, for staff maybe to another one. */
function buttons(): Content {
  const isEdited = PL.comingFromEditClickCheckReviewDeposits
  const next = isEdited ? 'save_changes' : 'submit_new'
  const button = (action: ActionName, label: TextKey) =>
    html`<button type="button" class="btn ghost" data-action=${action}>${text(label)}</button>`
  return html`
    <button id="mobile_check_deposit_review_submit" class="btn" data-action="submitReview">
      ${text(`mobile_check_deposit_review_${next}`)}
    </button>
    ${
      isEdited && remainingChecks().length > 1
        ? button('deleteReviewedCheck', 'mobile_check_deposit_review_delete_check')
        : nothing
    }
    ${
      PL.adminCheck && !isEdited
        ? button('submitReviewForAnother', 'mobile_check_deposit_review_enter_another')
        : nothing
    }
    ${isEdited ? nothing : button('cancelReview', 'mobile_check_deposit_review_cancel')}`
}

/** A field that somebody has left: its mark follows, and analytics hear which it was. */
export function onDonorChange({ target }: Event): void {
  checkDepositReviewCheckAllInputs()
  const { name } = (target as HTMLElement).dataset
  if (!name) return
  const event = `capture edit ${name}`
  report([staff, action, event], `${event} check deposit`)
}
