import { all, find } from '../drawing'
import { personHere, registrationHere } from '../store'
import { clearProblems } from './forms'

// How far an entry is, its form alone says, by `data-entry`:
// - "begun": somebody has typed, or is in the middle from the start, as with a check;
// - "resting": it is on its way;
// - "kept": it was not taken, and waits for its writer;
// - "unsure": it may have been taken, and its writer looks for it elsewhere. The next visit begins anew.
// Without one it is as it was, or has been taken.

/** Where people write something that they send; a search is none. */
const forms = ':is(form:not([role=search]), .writing)'
/** What is chosen or ticked is soon set again. */
const typed = 'input:not([type=checkbox], [type=radio]), textarea, [contenteditable]'

export function watchForms(): void {
  document.addEventListener('input', ({ target }) => {
    if ((target as Element).matches(typed)) beginEntry(target as Element)
  })
  document.addEventListener('reset', ({ target }) => {
    delete (target as HTMLElement).dataset.entry
    clearProblems(target as HTMLElement)
  })
}

/** Somebody has written in this field. */
export function beginEntry(field: Element): void {
  const form = field.closest<HTMLElement>(forms)
  // What is typed after the word to look for an entry is the next one.
  if (form && !form.matches(held)) form.dataset.entry = 'begun'
}

/** What shows and is in the middle; what is on its way needs nobody, and what is unsure is looked for elsewhere. */
const begun = `${forms}:is([data-entry=begun], [data-entry=kept]):not(.hidden, .hidden *)`
export const isFormBegun = (): boolean => find(begun) !== undefined

/** Whether people would lose it by leaving: some rooms keep each input themselves. */
export const isFormAtRisk = (): boolean => find(`${begun}:not([data-remembered])`) !== undefined

/** Such a form is emptied only once its entry was taken, or when its writer gives it up. */
const held = ':is([data-entry=resting], [data-entry=kept])'
export const isHeld = (page: string): boolean => find(`#${page} form${held}`) !== undefined

/** Each visit begins with an empty form. */
export const emptyForm = (page: string): void => reset(`#${page} form:not(${held})`)

/** The writer gives up what was not taken; what is on its way they can only leave. */
export const discardForm = (page: string): void => reset(`#${page} form:not([data-entry=resting])`)

function reset(target: string): void {
  for (const form of all(target)) (form as HTMLFormElement).reset()
}

/** What is left of an ended session or event, by who wrote there, in which event and on which page. */
const waiting = new Map<string, Set<HTMLElement>>()
const keyOf = (page?: string) => `${registrationHere()} ${page}`

/**
 * Where a loss would hurt, `data-waits` says so, on the form or what is around several: it waits as it is until
 * its writer is back. A begun one that was left has been given up.
 */
export function keepForms(): void {
  if (!personHere()) return
  const left = `:is(${held}, [data-entry=begun]:not(.hidden *))`
  for (const form of all(`[data-waits]${left}, [data-waits] ${left}`)) {
    form.dataset.entry = 'kept'
    const place = form.closest<HTMLElement>('[data-waits]')
    if (place) bringBack(place, place.closest('.page')?.id)
  }
}

/** Whoever is here now finds this form on the page when they open it next, of several one at a time. */
export const bringBack = (form: HTMLElement, page?: string): unknown =>
  waiting.set(keyOf(page), (waiting.get(keyOf(page)) ?? new Set()).add(form))

export function returnForm(page: string): void {
  const forms = waiting.get(keyOf(page))
  const [form] = forms ?? []
  if (!form) return
  forms?.delete(form)
  find(`#${page} [data-waits]`)?.replaceWith(form)
}
