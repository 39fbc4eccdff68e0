import { all, find, isShown, showIf } from '../core/drawing'
import { currentPage, whileOpen } from '../core/pages'

let changes = 0

/** Shows one of the views of a page, in place of the others; who goes by keyboard begins at its top. */
export function showView(id: string): void {
  const view = find(`#${id}`)
  const isTurning = !isShown(view)
  for (const other of all(view?.parentElement?.children)) showIf(other === view, other)
  if (!isTurning) return
  changes++
  view?.closest<HTMLElement>('.page')?.focus({ preventScroll: true })
}

/** Tells later whether the participant has stayed at the view that shows now. */
export function whileViewed(): () => boolean {
  const isPageOpen = whileOpen()
  const since = changes
  return () => isPageOpen() && since === changes
}

/** The device's back control leads from a view to the first one of its page, and from there back. */
export function leaveView(): void {
  const wayBack = all(`#${currentPage()} .back`).find((one) => one.checkVisibility())
  if (wayBack) wayBack.click()
  else history.back()
}

/** Whether somebody looks at this view just now: what arrives leaves all others alone. */
export const isViewed = (page: string, view: string): boolean =>
  currentPage() === page && isShown(`#${view}`)

/** The two parts of the community. */
export const sections = (current: 'all' | 'private'): string => {
  const tab = (name: 'all' | 'private', section: string) => `
    <button id="${current}_posts_tab_${name}" aria-pressed="${name === current}"
      data-action="openCommunitySection" data-args='["${section}"]'
      langId="mobile_base_community_${name}"></button>`
  return `<div class="tabs" role="group">${tab('all', 'base')}${tab('private', 'private')}</div>`
}
