import type { TextKey } from '../strings'
import { failureBox } from './connection'
import { displayMsg } from './dialogs'
import { all, type Content, draw, find, html } from './drawing'
import { address, ajaxRequest } from './request'
import { text } from './text'

/** A rule of a form: when it is broken, its text is shown and nothing is saved. */
export type Rule = { isBroken: boolean; message: TextKey }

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
