import type { TextKey } from '../../strings'
import { displayMsgTwo } from '../dialogs/dialogs'
import { all, type Content, draw, find, html, type Target } from '../drawing'
import { holdFocusIn } from '../focus'
import { currentPeriod } from '../period'
import { text } from '../texts/text'
import { isVisible } from '../visible'

/** A rule for a field, which is given by its selector. If the rule is broken, its message shows under the field. */
export type Rule = {
  field: string
  isBroken: boolean
  message: TextKey
  values?: Record<string, string>
}

export const rule = (field: string, isBroken: boolean, message: TextKey): Rule => ({
  field,
  isBroken,
  message,
})

/** Whether forms take an e-mail address. Odd, but kept: "+" and endings like ".charity" are refused. */
export const isEmail = (value: string): boolean =>
  /^[\w.-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,4}$/.test(value)

/** Sets the value of a field; a choice without that value gets it as another option. */
export function setValue(field: string, value = ''): void {
  const input = find<HTMLInputElement | HTMLSelectElement>(field)
  if (!input) return
  // A field for one line drops line breaks, which would join the lines of a street. Some values are numbers or `null`.
  input.value = input.matches('input') ? String(value ?? '').replace(/\s*\n\s*/g, ' ') : value
  if (input instanceof HTMLSelectElement && input.value !== value) {
    input.add(new Option(value, value, false, true))
  }
}

/** Blocks or unblocks elements, but doesn't restore the focus as `block` does. */
export function setBlocked(places: HTMLElement[], isBlocked: boolean): void {
  for (const place of places) {
    place.inert = isBlocked
    place.ariaBusy = isBlocked ? 'true' : null
  }
}

/** Blocks typing and tapping in elements; returns what unblocks them and restores the focus. */
export function block(target: Target): () => void {
  const places = all(target)
  const giveBackFocus = holdFocusIn(places)
  const period = currentPeriod()
  setBlocked(places, true)
  return () => {
    setBlocked(places, false)
    // After a change of event the new event's first page takes the focus.
    if (!giveBackFocus || period.aborted) return
    // A dialog that has closed meanwhile may have moved the focus to the page or list around the elements.
    // `blur` takes the focus away from there, because `giveBackFocus` only replaces a lost focus.
    const now = document.activeElement as HTMLElement | null
    if (places.some((place) => now?.contains(place) && isVisible(place))) now?.blur()
    giveBackFocus()
  }
}

/** Fills a choice that people have to make: the word "Select" at its top can't be chosen. */
export function offerChoices(field: string, choices: Content[]): void {
  const placeholder = text('registration_relation_option_select')
  draw(field, [html`<option value="" disabled selected>${placeholder}</option>`, ...choices])
}

/** Fills a choice that may stay empty, and chooses a value. */
export function setChoice(field: string, choices: string[], value = ''): void {
  draw(
    field,
    ['', ...choices].map((choice) => html`<option>${choice}</option>`),
  )
  setValue(field, value)
}

/** The texts of the dialog about broken rules; without `message` it shows that of the first rule. */
type Refusal = { title?: TextKey; message?: TextKey; button?: TextKey }

/** Shows the message of each broken rule under its field; returns those rules. */
function showProblems(rules: Rule[]): Rule[] {
  for (const { field } of rules) all(field).forEach(clearProblem)
  const broken = rules.filter(({ isBroken }) => isBroken)
  broken.forEach(showProblem)
  return broken
}

/**
 * Checks a form, and returns whether all rules are met. If not, messages show under the fields, and a dialog tells of
 * the first problem and then moves the focus to its field.
 */
export function check(rules: Rule[], refusal: Refusal = {}): boolean {
  const broken = showProblems(rules)
  if (broken.length === 0) return true
  const { title = 'error_text', message, button = 'ok_text' } = refusal
  const [first] = broken
  const reason = text(message ?? first.message, first.values)
  displayMsgTwo(reason, text(title), text(button), () => leadTo([first]))
  return false
}

/** `check` without the dialog. */
export function checkQuietly(rules: Rule[]): boolean {
  const broken = showProblems(rules)
  leadTo(broken)
  return broken.length === 0
}

/** Moves the focus to the field of these rules that comes first on the page. */
function leadTo(broken: Rule[]): void {
  if (broken.length > 0) find(broken.map(({ field }) => field).join())?.focus()
}

function showProblem({ field, message, values }: Rule): void {
  const input = find(field)
  // Only the first problem of a field shows.
  if (!input || input.ariaInvalid) return
  input.ariaInvalid = 'true'
  input.addEventListener('input', () => clearProblem(input), { once: true })
  const line = document.createElement('span')
  line.className = 'problem'
  draw(line, text(message, values))
  const place = placeOf(input)
  place?.append(line)
  // Screen readers read what stands in a label with its field, but nothing else in a `.field`.
  if (place?.matches('.field')) {
    line.id = `${input.id}-problem`
    input.setAttribute('aria-describedby', line.id)
  }
}

export const clearProblems = (form: HTMLElement): void =>
  all(form.querySelectorAll('[aria-invalid]')).forEach(clearProblem)

function clearProblem(input: HTMLElement): void {
  input.ariaInvalid = null
  placeOf(input)?.querySelector('.problem')?.remove()
}

const placeOf = (input: HTMLElement) => input.closest('.field') ?? input.closest('label')
