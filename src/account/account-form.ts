import { appCfg } from '../core/config'
import { failureBox } from '../core/connection'
import { displayMsg } from '../core/dialogs'
import { all, type Content, draw, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'
import { text } from '../core/text'
import type { TextKey } from '../strings'

/** What the participant's record holds of the person, as far as the account pages show it. */
export type AccountRecord = {
  first_name?: string
  last_name?: string
  email?: string
  mobile_phone?: string
  address?: Partial<Record<'street1' | 'street2' | 'city' | 'state' | 'zip' | 'country', string>>
}

/** A rule of a form: when it is broken, its text is shown and nothing is saved. */
export type Rule = { isBroken: boolean; message: TextKey }

const name = /^[A-Za-z0-9\s'‘’-]+$/
export const isName = (value: string) => name.test(value)

export function loadAccountRecord(fill: (record: AccountRecord) => void): void {
  ajaxRequest<AccountRecord>({
    url: address('getUserInfo', { event_esid: appCfg.event_esid }),
    type: 'GET',
    dataType: 'json',
    success(record) {
      PL.getUserInfoFirstName = record.first_name ?? ''
      fill(record)
    },
    error: () => failureBox(),
  })
}

/** Fills a field; a value that a choice lacks stays as one more. */
export function setValue(field: string, value = ''): void {
  const input = find<HTMLInputElement | HTMLSelectElement>(field)
  if (!input) return
  input.value = value
  if (input instanceof HTMLSelectElement && input.value !== value) {
    input.add(new Option(value, value, false, true))
  }
}

/** Back to an empty form that has not been checked yet. */
export function emptyForm(page: string): void {
  const form = find<HTMLFormElement>(`#${page} form`)
  form?.reset()
  form?.classList.remove('checked')
  for (const field of all(`#${page} form [aria-invalid]`)) field.ariaInvalid = null
}

/** Offers choices behind a placeholder that can't be chosen again. */
export function offerChoices(field: string, choices: Content[]): void {
  const placeholder = text('registration_relation_option_select')
  draw(field, [html`<option value="" disabled selected>${placeholder}</option>`, ...choices])
}

export function setChoice(field: string, choices: string[], value = ''): void {
  draw(
    field,
    ['', ...choices].map((choice) => html`<option>${choice}</option>`),
  )
  setValue(field, value)
}

/** Shows the first broken rule; answers whether all are kept. */
export function check(title: TextKey, rules: Rule[]): boolean {
  const broken = rules.find((rule) => rule.isBroken)
  if (broken) showProblem(title, broken.message)
  return !broken
}

export async function save(
  endpoint: string,
  data: Record<string, string>,
  problem: { title: TextKey; message: TextKey },
  onSaved: () => void,
): Promise<void> {
  await ajaxRequest<{ updateStatus?: string }>({
    url: address(endpoint),
    type: 'POST',
    data,
    dataType: 'json',
    success(reply) {
      if (reply.updateStatus === 'success') onSaved()
      else showProblem(problem.title, problem.message)
    },
    error: () => failureBox(),
  })
}

function showProblem(title: TextKey, message: TextKey): void {
  displayMsg(text(message), text(title), text('ok_text'))
}

export function cancelAccountForm(label: string): void {
  PL.gaTrackEvent('mobile settings', 'my account', label)
  PL.changePage('#my-account')
}
