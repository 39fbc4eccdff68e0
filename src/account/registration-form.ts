import { all, fieldValue, find, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { check, offerChoices, type Rule, rule } from '../core/parts/forms'
import { states } from '../core/parts/states'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { countries } from './countries'
import { breaksEmailRule } from './login-form'

/** The attributes of fields in which phones must not correct anything. */
const asTyped = 'autocapitalize="none" autocorrect="off" spellcheck="false"'

const passwordField = `
  <div class="field">
    <label for="register-password" class="required"><span langId="registration_form_password"></span></label>
    <span class="password">
      <input id="register-password" name="password" type="password" required autocomplete="new-password"
        ${asTyped}>
      <button type="button" class="icon-button" data-action="showOrHidePassword"
        data-args='["register-password"]' langLabel="login_show_password" aria-pressed="false"><i class="icon-eye"></i></button>
    </span>
  </div>`

const credentialFields =
  field('username', 'registration_form_username', 'username', asTyped) + passwordField

/**
 * Returns the registration form, for a new or an existing account. Volunteers also register people by the one for
 * new accounts: its `data-waits` keeps their entry if their session ends.
 */
export function registrationForm(options: { isNew: boolean }): string {
  const { isNew } = options
  return `
    <header class="page-header">
      <button class="back" data-action="changePage" langLabel="register_back_arrow_text"
        data-args='["${isNew ? '#register-info' : '#register-login'}"]'></button>
      <h1 langId="registration_form_title"></h1>
    </header>
    <form class="card" ${isNew ? 'data-waits' : ''} novalidate>
      <div class="registration-event"></div>
      ${field('first_name', 'registration_form_first_name', 'given-name')}
      ${field('last_name', 'registration_form_last_name', 'family-name')}
      ${field('email', 'registration_form_email', 'email', 'inputmode="email" autocapitalize="none"')}
      ${choice('country', 'registration_form_country', 'country-name')}
      ${field('street1', 'registration_form_street', 'address-line1')}
      ${field('city', 'registration_form_city', 'address-level2')}
      ${choice('state', 'registration_form_state', 'address-level1')}
      ${field('zip', 'registration_form_zip', 'postal-code', 'autocapitalize="characters"')}
      ${isNew ? credentialFields : ''}
      <div class="patient-questions hidden">
        ${choice('patient_or_family', 'registration_form_family_member_text')}
        <div class="field">
          <label class="check">
            <input type="checkbox" name="acknowledgement" required>
            <span langId="registration_form_accept_checkbox"></span>
          </label>
        </div>
      </div>
      <button class="btn" data-action="${isNew ? 'registerUser' : 'finishLoginRegistration'}"
        langId="${isNew ? 'login_register_now' : 'registration_button'}"></button>
    </form>`
}

function field(name: string, label: TextKey, autocomplete: string, more = ''): string {
  return `<label class="required">
    <span langId="${label}"></span>
    <input name="${name}" required autocomplete="${autocomplete}" ${more}>
  </label>`
}

function choice(name: string, label: TextKey, autocomplete = 'off'): string {
  return `<label class="required">
    <span langId="${label}"></span>
    <select name="${name}" required autocomplete="${autocomplete}"></select>
  </label>`
}

const relations: Record<string, TextKey> = {
  Patient: 'registration_relation_option_patient',
  Parent: 'registration_relation_option_parent',
  Spouse: 'registration_relation_option_spouse',
  Sibling: 'registration_relation_option_sibling',
  Grandparent: 'registration_relation_option_grandparent',
  'Aunt/Uncle': 'registration_relation_option_aunt_uncle',
  'N/A': 'registration_relation_option_na',
}

/** Whether the edition asks about patients in the family. */
const asksPatients = () => isEdition('kylop')

/** Fills the choices of the form, and shows the questions about patients if the edition asks them. */
export function prepareForm(page: string): void {
  for (const [name, choices] of Object.entries({ country: countries, state: states })) {
    const select = find<HTMLSelectElement>(`#${page} [name=${name}]`)
    // A filled list stays, because the country and state of the account may already be chosen in it.
    if (select && !select.options.length) {
      offerChoices(
        `#${page} [name=${name}]`,
        choices.map((choice) => html`<option>${choice}</option>`),
      )
    }
  }
  setRelationOptions(`#${page} [name=patient_or_family]`)
  showIf(asksPatients(), `#${page} .patient-questions`)
}

/** Offers the choices in the user's language; the sent values are always English. */
function setRelationOptions(select: string): void {
  offerChoices(
    select,
    Object.entries(relations).map(
      ([value, label]) => html`<option value=${value}>${text(label)}</option>`,
    ),
  )
}

/** Checks the form and returns its values; undefined if something is missing. */
export function readForm(page: string): Record<string, string> | undefined {
  const fields = all(`#${page} form [required]`) as HTMLInputElement[]
  const asked = fields.filter((one) => asksPatients() || !one.closest('.patient-questions'))
  const rules: Rule[] = asked.map((one) => ({
    field: `#${page} [name=${one.name}]`,
    isBroken: !one.checkValidity() || !one.value.trim(),
    message: 'registration_form_validation_text',
  }))
  // The form for an existing account has no user name, and so can't break this rule.
  const name = `#${page} [name=username]`
  rules.push(rule(name, breaksEmailRule(fieldValue(name)), 'mobile_login_username_must_be_email'))
  // "moblie" is a slip in the platform's name of the text, and has to stay.
  const isComplete = check(rules, { title: 'moblie_login_error_title', button: 'try_again' })
  if (!isComplete) return undefined
  // The platform doesn't need the ticked checkbox. The sign-in trims passwords, too.
  const { acknowledgement, ...values } = Object.fromEntries(
    asked.map((one) => [one.name, one.value.trim()]),
  )
  return asksPatients() ? values : { ...values, patient_or_family: 'N/A' }
}
