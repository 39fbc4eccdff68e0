import { find, hide, show } from './drawing'
import { currentPage } from './pages'
import { backEnd } from './settings'
import { plain } from './text'

/** Shows the busy indicator, at the latest until its time is over. */
export function showLoader(pagename?: string): void {
  noTimeoutShowLoader(pagename)
  setTimeout(hideLoader, 7500)
}

export function noTimeoutShowLoader(pagename = currentPage()): void {
  const classy = pagename === 'login' && backEnd() === 'ClassyClass'
  show(indicator(classy ? 'pl-ui-classy-loader' : 'pl-ui-reg-loader'))
  if (!classy) hide('#pl-ui-classy-loader')
}

export function hideLoader(): void {
  hide('.pl-ui-loader')
}

export function noTimeoutHideLoader(): void {
  hide('#pl-ui-reg-loader')
}

/** Ends a load: the caller goes on at once, the indicator a moment later. */
export function triggerSuccess(load: { pagename?: string; callback?: () => void }): void {
  if (load.pagename) setTimeout(hideLoader, 3000)
  load.callback?.()
}

function indicator(id: string): HTMLElement {
  const existing = find(`#${id}`)
  if (existing) return existing
  const created = document.createElement('div')
  created.id = id
  created.className = 'pl-ui-loader'
  created.role = 'progressbar'
  created.ariaLabel = plain('loading_text')
  document.body.append(created)
  return created
}
