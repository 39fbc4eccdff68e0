import { all, find, isShown, showIf } from '../core/drawing'
import { currentPage, nameByHeading, whileOpen } from '../core/pages'
import { beginAt, holdPlace } from '../core/place'
import { isVisible } from '../core/visible'

let changes = 0
/** The views that led to the one that shows, with what leads back to where people left them. */
let trail: { id: string; goBack(): void }[] = []

/** Shows one of the views of a page, in place of the others: from its top, or where people left it. */
export function showView(id: string): void {
  const view = find(`#${id}`)
  if (isShown(view)) return
  changes++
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

/** Tells later whether the participant has stayed at the view that shows now. */
export function whileViewed(): () => boolean {
  const isPageOpen = whileOpen()
  const since = changes
  return () => isPageOpen() && since === changes
}

/** The device's back control leads from a view to the first one of its page; answers whether there was a way. */
export function leaveView(): boolean {
  const wayBack = all(`#${currentPage()} .back`).find(isVisible)
  wayBack?.click()
  return wayBack !== undefined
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
