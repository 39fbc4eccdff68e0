import { all, find } from '../drawing'
import { personHere, registrationHere } from '../store'
import { clearProblems } from './forms'

// The attribute `data-entry` of a form is the only place that holds the state of its entry:
// - "begun": people have typed something. The forms of a check deposit have this state from the start, so that a
//   push message asks before it opens another page;
// - "resting": the entry is being sent, and the form is blocked;
// - "kept": the entry wasn't taken, as far as the app knows, and stays in the form;
// - "unsure": the entry may have been taken, and people were told where to look. The next visit empties the form.
// Without the attribute the form is untouched, or its entry was taken.

/** The selector of all forms but searches. `.writing` is the story editor. */
const forms = ':is(form:not([role=search]), .writing)'
/**
 * The fields whose loss would hurt; choices and checkboxes are quickly set again. The choices of My Address count, too,
 * because that form loads again when people return to the app, unless it is begun.
 */
const typed =
  'input:not([type=checkbox], [type=radio]), #my-address select, textarea, [contenteditable]'

export function watchForms(): void {
  document.addEventListener('input', ({ target }) => {
    if ((target as Element).matches(typed)) beginEntry(target as Element)
  })
  document.addEventListener('reset', ({ target }) => {
    delete (target as HTMLElement).dataset.entry
    clearProblems(target as HTMLElement)
  })
}

/** Marks the form of a field as begun. */
export function beginEntry(field: Element): void {
  const form = field.closest<HTMLElement>(forms)
  // Typing in an "unsure" form begins the next entry.
  if (form && !form.matches(held)) form.dataset.entry = 'begun'
}

/** The selector of visible forms that people still have to finish. */
const begun = `${forms}:is([data-entry=begun], [data-entry=kept]):not(.hidden, .hidden *)`
export const isFormBegun = (): boolean => find(begun) !== undefined

/** Whether people have to be asked before they leave; forms with `data-remembered` never need that. */
export const isFormAtRisk = (): boolean => find(`${begun}:not([data-remembered])`) !== undefined

/** The selector of forms that must not be emptied before their entry is taken or given up. */
const held = ':is([data-entry=resting], [data-entry=kept])'
export const isHeld = (page: string): boolean => find(`#${page} form${held}`) !== undefined

/** Empties the forms of a page at the beginning of a visit. */
export const emptyForm = (page: string): void => reset(`#${page} form:not(${held})`)

/** Empties the forms of a page because people give up their entry, unless it is being sent. */
export const discardForm = (page: string): void => reset(`#${page} form:not([data-entry=resting])`)

function reset(target: string): void {
  for (const form of all(target)) (form as HTMLFormElement).reset()
}

/** Forms that were left unfinished by the end of a session or event, by person, event and page. */
const waiting = new Map<string, Set<HTMLElement>>()
const keyOf = (page?: string) => `${registrationHere()} ${page}`

/**
 * Puts unfinished forms aside at the end of a session or event, if they or an element around them have
 * `data-waits`. They are back when the same person opens their page again.
 */
export function keepForms(): void {
  if (!personHere()) return
  // A begun form on a page that people have left doesn't count: they agreed to lose its entry.
  const unfinished = `:is(${held}, [data-entry=begun]:not(.hidden *))`
  for (const form of all(`[data-waits]${unfinished}, [data-waits] ${unfinished}`)) {
    form.dataset.entry = 'kept'
    const place = form.closest<HTMLElement>('[data-waits]')
    if (place) bringBack(place, place.closest('.page')?.id)
  }
}

/** Makes a form appear at the signed-in person's next visit of a page. */
export const bringBack = (form: HTMLElement, page?: string): unknown =>
  waiting.set(keyOf(page), (waiting.get(keyOf(page)) ?? new Set()).add(form))

/** Puts one waiting form back at a visit of its page; a volunteer who registers people can have several. */
export function restoreWaitingForm(page: string): void {
  const ofPage = waiting.get(keyOf(page))
  const [form] = ofPage ?? []
  if (!form) return
  ofPage?.delete(form)
  find(`#${page} [data-waits]`)?.replaceWith(form)
}
