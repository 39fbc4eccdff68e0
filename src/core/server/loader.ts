import { all, find, hide, isShown, show } from '../drawing'
import { backEndCan } from '../edition/back-end'
import { currentPage } from '../pages'
import { say } from '../parts/say'
import { untilEnd } from '../period'
import { plain } from '../texts/text'
import { later } from '../time'
import { isVisible } from '../visible'

/** The running steps for which pages show the busy indicator. */
const waitedFor = new Map<string, Set<Promise<unknown>>>()

/** Shows the busy indicator until a step has ended. */
export function showLoaderUntil<Result>(step: Promise<Result>): Promise<Result> {
  const page = currentPage()
  const steps = waitedFor.get(page) ?? new Set()
  waitedFor.set(page, steps.add(step))
  showLoader()
  // Screen readers announce a long wait, because they don't notice the indicator.
  let cancelAnnouncement = later(2000, () => {
    // `say` returns the function that takes the announcement back.
    cancelAnnouncement = say(plain('loading_text'))
  })
  const end = () => {
    cancelAnnouncement()
    steps.delete(step)
    // The indicator stays if the page waits for another step or a sign-in, or if it belongs to another page by now.
    const isSigningIn = page === 'login' && find('#loginForm')?.inert
    if (steps.size > 0 || isSigningIn) return
    if (isShown(`.pl-ui-loader[data-page="${page}"]`)) hideLoader()
  }
  // The indicator ends with the period, too.
  const forget = untilEnd(end)
  return step.finally(() => {
    forget()
    end()
  })
}

/** Shows the busy indicator until `hideLoader` is called. */
export function showLoader(pagename = currentPage()): void {
  // A sign-in on a web page has an indicator of its own, which an app's styles can draw differently.
  const isWebSignIn = pagename === 'login' && backEndCan('signInOnWebPage')
  const shown = indicator(isWebSignIn ? 'pl-ui-classy-loader' : 'pl-ui-reg-loader')
  shown.dataset.page = pagename
  show(shown)
  // Only a popover shows above a dialog. Older phones have none; there only the pressed button shows a spinner.
  shown.popover = null
  if (find('.modal')) {
    shown.popover = 'manual'
    shown.showPopover?.()
  }
  markPressed()
  // The indicator of the sign-in mustn't stay beside that of the next page.
  if (!isWebSignIn) hide('#pl-ui-classy-loader')
}

/**
 * Hides the busy indicator, except while an event opens: then no page is visible, and the next one hides it. The
 * indicators of loading lists have no `data-page`, and stay.
 */
export function hideLoader(): void {
  if (find('.page:not(.hidden)')) hide('.pl-ui-loader[data-page]')
}

let pressed: Element | undefined

export function notePressed({ target }: Event): void {
  pressed = target as Element
}

/**
 * Marks the pressed button, if it is visible. The styles show a spinner in it as long as the busy indicator isn't
 * hidden, so `hideLoader` ends the spinner, too. The class itself stays until the next call.
 */
function markPressed(): void {
  for (const button of all('.waits')) button.classList.remove('waits')
  // If the pressed button was drawn again or its dialog has closed, the focus is on its replacement.
  const control = pressed?.isConnected ? pressed : document.activeElement
  const button = control?.closest('.btn, .icon-button, .react, .add')
  const box = all('.modal').at(-1)
  if (button && isVisible(button) && (!box || box.contains(button))) button.classList.add('waits')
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
