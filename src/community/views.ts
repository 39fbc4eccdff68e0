import { all, find, isShown, showIf } from '../core/drawing'
import { currentPage, nameByHeading, whileOpen } from '../core/pages'
import { beginAt, holdPlace } from '../core/place'
import { isVisible } from '../core/visible'

/** The number of times that a view was opened, by which `whileViewed` notices another one. */
let openings = 0
/** The views opened before the current one, each with a function that restores its scroll position. */
let trail: { id: string; goBack(): void }[] = []

/** Shows one view of a page and hides the others. On the way back it shows at its former scroll position. */
export function showView(id: string): void {
  const view = find(`#${id}`)
  if (isShown(view)) return
  openings++
  const views = all(view?.parentElement?.children)
  const former = views.find(isShown)
  const earlier = trail.findLast((one) => one.id === id)
  if (earlier) trail = trail.slice(0, trail.indexOf(earlier))
  else if (former) trail.push({ id: former.id, goBack: holdPlace() })
  for (const one of views) showIf(one === view, one)
  nameByHeading()
  if (earlier) earlier.goBack()
  else beginAt(view?.closest<HTMLElement>('.page'))
}

/** Returns a function that tells later whether the current view is still open. */
export function whileViewed(): () => boolean {
  const isPageOpen = whileOpen()
  const since = openings
  return () => isPageOpen() && since === openings
}

/** Taps the view's back button, for the device's back control; returns whether there was one. */
export function leaveView(): boolean {
  const wayBack = all(`#${currentPage()} .back`).find(isVisible)
  wayBack?.click()
  return wayBack !== undefined
}

/** Returns whether this view of this page is open. */
export const isViewed = (page: string, view: string): boolean =>
  currentPage() === page && isShown(`#${view}`)

/** Returns the markup of the tabs that lead to the posts and the private chats. */
export const communityTabs = (current: 'all' | 'private'): string => {
  const tab = (name: 'all' | 'private', section: string) => `
    <button id="${current}_posts_tab_${name}" aria-pressed="${name === current}"
      data-action="openCommunitySection" data-args='["${section}"]'
      langId="mobile_base_community_${name}"></button>`
  return `<div class="tabs" role="group">${tab('all', 'base')}${tab('private', 'private')}</div>`
}
