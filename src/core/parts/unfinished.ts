import { all } from '../drawing'
import { isVisible } from '../visible'

/** Where people write something that they send; a search is none, and some rooms keep each input at once. */
const written = 'form:not([role=search], [data-remembered]), .writing'

/** In which somebody has typed something since they were last empty; a tick is soon set again. */
const begun = new WeakSet<EventTarget>()

export function watchForms(): void {
  document.addEventListener('input', ({ target }) => {
    const form = (target as Element).closest(written)
    if (form && !(target as Element).matches('[type=checkbox], [type=radio]')) begun.add(form)
  })
  document.addEventListener('reset', ({ target }) => target && begun.delete(target))
}

/** What was taken is no longer unfinished, though it may still stand there. */
export const endForm = (form: Element): boolean => begun.delete(form)

/** Whether something that shows would be left in the middle. */
export const isFormBegun = (): boolean =>
  all(written).some((form) => begun.has(form) && isVisible(form))
