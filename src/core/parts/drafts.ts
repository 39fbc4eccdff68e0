import { appCfg } from '../config'
import { all, type Target } from '../drawing'
import { type Doubts, doubtsOf, holdDoubts } from './doubts'

type Field = HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement

/**
 * A form of a page is for one thing. Where it isn't, and in a box, `data-draft` says what it is for; an
 * empty one is left to its room.
 */
const forms = ':is(.page form.card, [data-draft]):not([data-draft=""], [data-remembered])'
const purpose = ({ dataset, id, parentElement }: HTMLElement) =>
  dataset.draft ?? `${parentElement?.closest('.page')?.id} ${id}`

/** By who wrote it, in which event and form: what they have changed there. The rest may be newer by then. */
export const drafts = new Map<string, { values: Map<string, string>; doubts: Doubts }>()

const keyOf = (form: HTMLElement) => `${appCfg.user_esid} ${appCfg.event_esid} ${purpose(form)}`

/** A password, readable or not, or a file is never kept. */
const fieldsOf = (form: HTMLElement) =>
  [...form.querySelectorAll<Field>('input, select, textarea')].filter(
    ({ id, type, autocomplete }) =>
      id &&
      !/password/.test(autocomplete) &&
      !['password', 'file', 'hidden', 'button'].includes(type),
  )
const hasTick = (field: Field): field is HTMLInputElement & { type: 'checkbox' | 'radio' } =>
  ['checkbox', 'radio'].includes(field.type)
const read = (field: Field) => (hasTick(field) ? String(field.checked) : field.value)

/**
 * What is half written waits for its writer until the app ends: their session has ended, they have gone
 * to another event, or the form is for something else now.
 */
export function keepDrafts(left: Target = all(forms).filter(isIdle)): void {
  if (!appCfg.user_esid) return
  for (const form of all(left)) {
    const fields = fieldsOf(form)
    if (!fields.some(isTyped)) continue
    const changed = fields.filter((field) => read(field) !== given(field))
    const values = new Map(changed.map((field) => [field.id, read(field)]))
    drafts.set(keyOf(form), { values, doubts: doubtsOf(form) })
  }
}

/** What the app itself has filled in is no draft. */
export function takeAsGiven(form: string): void {
  const fields = all(`${form} :is(input, textarea)`) as HTMLInputElement[]
  for (const field of fields.filter((one) => !hasTick(one))) field.defaultValue = field.value
  const options = all(`${form} option`) as HTMLOptionElement[]
  for (const option of options) option.defaultSelected = option.selected
}

function given(field: Field): string | undefined {
  if (hasTick(field)) return String(field.defaultChecked)
  if ('defaultValue' in field) return field.defaultValue
  const options = [...field.options]
  return (options.find(({ defaultSelected }) => defaultSelected) ?? options[0])?.value
}

/** What is on its way may arrive: it must not be there twice. */
const isIdle = (form: HTMLElement) =>
  !form.closest('[aria-busy]') && !form.querySelector('[aria-busy]')

const isTyped = (field: Field) =>
  !hasTick(field) && 'defaultValue' in field && field.value.trim() !== field.defaultValue.trim()

/** Whatever shows a form calls this once its fields are there; pages and boxes do by themselves. */
export function restoreDrafts(within: Target): void {
  const places = all(within)
  for (const form of all(forms)) {
    const draft = drafts.get(keyOf(form))
    const isReady = fieldsOf(form).length > 0 && !form.closest('.hidden')
    if (!draft || !isReady || !places.some((place) => place.contains(form))) continue
    drafts.delete(keyOf(form))
    for (const field of fieldsOf(form)) fill(field, draft.values.get(field.id))
    holdDoubts(form, draft.doubts)
  }
}

function fill(field: Field, value = read(field)): void {
  if (value === read(field)) return
  if (hasTick(field)) field.checked = value === 'true'
  else field.value = value
  // Others may follow what is typed.
  for (const type of ['input', 'change']) field.dispatchEvent(new Event(type, { bubbles: true }))
}
