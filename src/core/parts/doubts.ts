/** What looks whether an entry is there; nothing where nobody can tell. */
export type Look = () => Promise<boolean | undefined>

/** Entries that were sent without an answer, and may be there, by their names. */
export type Doubts = Map<string, Look>

const doubts = new WeakMap<Element, Doubts>()

/** The doubts end with what was entered: with its form, or when that was emptied. */
export function doubtsOf(form: HTMLElement): Doubts {
  const isEmptied = form.matches('.page form') && form.dataset.held === undefined
  const found = (!isEmptied && doubts.get(form)) || new Map()
  doubts.set(form, found)
  return found
}

/** A form that gets its words back is the same entry still. */
export function holdDoubts(form: HTMLElement, held: Doubts): void {
  if (held.size === 0) return
  doubts.set(form, held)
  form.dataset.held = ''
}
