import { appCfg } from '../config'
import { all, type Target } from '../drawing'

type Field = HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement

/** By who wrote it, in which event and form: the values of its fields. */
const drafts = new Map<string, Map<string, string>>()

const keyOf = (form: HTMLElement) =>
  `${appCfg.user_esid} ${appCfg.event_esid} ${form.dataset.draft}`

/** A password or a file is never kept. */
const fieldsOf = (form: HTMLElement) =>
  [...form.querySelectorAll<Field>('input, select, textarea')].filter(
    ({ id, type }) => id && !['password', 'file', 'hidden', 'button'].includes(type),
  )
const hasTick = (field: Field): field is HTMLInputElement =>
  ['checkbox', 'radio'].includes(field.type)
const read = (field: Field) => (hasTick(field) ? String(field.checked) : field.value)

/**
 * What is half written in a form with `data-draft` waits for its writer until the app ends: their
 * session has ended, they have gone to another event, or the form is for something else now.
 */
export function keepDrafts(forms: Target = all('[data-draft]').filter(isIdle)): void {
  if (!appCfg.user_esid) return
  for (const form of all(forms)) {
    const fields = fieldsOf(form)
    if (!fields.some(isTyped)) continue
    drafts.set(keyOf(form), new Map(fields.map((field) => [field.id, read(field)])))
  }
}

/** What is on its way may arrive: it must not be there twice. */
const isIdle = (form: HTMLElement) =>
  !form.closest('[aria-busy]') && !form.querySelector('[aria-busy]')

const isTyped = (field: Field) =>
  !hasTick(field) && 'defaultValue' in field && field.value.trim() !== field.defaultValue.trim()

/** Whatever shows a form calls this once its fields are there; pages and boxes do by themselves. */
export function restoreDrafts(within: Target): void {
  const places = all(within)
  for (const form of all('[data-draft]')) {
    const values = drafts.get(keyOf(form))
    if (!values || !places.some((place) => place.contains(form)) || !fieldsOf(form).length) continue
    drafts.delete(keyOf(form))
    for (const field of fieldsOf(form)) fill(field, values.get(field.id))
  }
}

function fill(field: Field, value = read(field)): void {
  if (value === read(field)) return
  if (hasTick(field)) field.checked = value === 'true'
  else field.value = value
  // Others may follow what is typed.
  for (const type of ['input', 'change']) field.dispatchEvent(new Event(type, { bubbles: true }))
}
