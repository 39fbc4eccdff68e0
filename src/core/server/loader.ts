import { all, find, hide, isShown, show } from '../drawing'
import { backEndCan } from '../edition/back-end'
import { currentPage } from '../pages'
import { say } from '../parts/say'
import { untilEnd } from '../period'
import { plain } from '../texts/text'
import { later } from '../time'
import { isVisible } from '../visible'

/** The steps for which a page shows the busy indicator, by page. */
const waitedFor = new Map<string, Set<Promise<unknown>>>()

/** Shows the busy indicator for as long as a step runs that the user waits for. */
export function showLoaderUntil<Result>(step: Promise<Result>): Promise<Result> {
  const page = currentPage()
  const steps = waitedFor.get(page) ?? new Set()
  waitedFor.set(page, steps.add(step))
  showLoader()
  // Where a form rests meanwhile, who listens has no focus, and would hear nothing.
  let beSilent = later(2000, () => {
    beSilent = say(plain('loading_text'))
  })
  const end = () => {
    beSilent()
    steps.delete(step)
    // Another page may wait for a step of its own by then, or this one for another.
    if (steps.size === 0 && isShown(`.pl-ui-loader[data-page="${page}"]`)) hideLoader()
  }
  // The next person waits for nothing of it.
  const forget = untilEnd(end)
  return step.finally(() => {
    forget()
    end()
  })
}

/** Shows the busy indicator until `hideLoader`, for what is no single step. */
export function showLoader(pagename = currentPage()): void {
  const isElsewhere = pagename === 'login' && backEndCan('signPeopleIn')
  const shown = indicator(isElsewhere ? 'pl-ui-classy-loader' : 'pl-ui-reg-loader')
  shown.dataset.page = pagename
  show(shown)
  // A box lies above all that is no box or popover; older phones show it in the pressed button alone.
  shown.popover = null
  if (find('.modal')) {
    shown.popover = 'manual'
    shown.showPopover?.()
  }
  markPressed()
  if (!isElsewhere) hide('#pl-ui-classy-loader')
}

/** While an event is entered no page is open, and nothing else shows: the next page takes it away. */
export function hideLoader(): void {
  if (find('.page:not(.hidden)')) hide('.pl-ui-loader[data-page]')
}

let pressed: Element | undefined

export function notePressed({ target }: Event): void {
  pressed = target as Element
}

/** The busy indicator turns in the button that was pressed for the step, where one is in sight. */
function markPressed(): void {
  for (const button of all('.waits')) button.classList.remove('waits')
  // What has closed or was drawn anew has left the focus to the button that matters now.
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
