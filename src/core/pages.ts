import { appCfg } from './config'
import { ask } from './dialogs/ask'
import { closeBox, unfinishedBoxes } from './dialogs/dialog-box'
import { all, find, hide, show } from './drawing'
import { type EditionCode, isOffered } from './edition/editions'
import type { PageName } from './page-names'
import { isFormAtRisk, isFormBegun, returnForm } from './parts/entry'
import { currentPeriod } from './period'
import { beginAt, holdPlace } from './place'
import { noteChange } from './second-taps'
import { drawTexts, text } from './texts/text'

/** A screen: all are in the document from the start, and one shows, named by the address fragment. */
export type Page = {
  id: PageName
  markup: string
  phoneOnly?: boolean
  /** It stands alone, without the bar at the top and the sections at the bottom. */
  withoutBars?: boolean
  /** The editions that have it: without any, all. */
  editions?: EditionCode[]
  /** Also for people who have not signed in. */
  isPublic?: boolean
  /** The app can start here; all other pages need what came before them. */
  isStart?: boolean
  /** It comes in between on the way to another page, as terms to accept do. */
  isDetour?: boolean
  /** For some roles alone: asks as the menu does whether it is offered. Without it, everybody may open it. */
  mayOpen?(): boolean
  beforeShow?(): void
  show?(): void
  beforeHide?(): void
  hide?(): void
  /** What the device's back control does here, in place of turning back. */
  back?(): void
}

const pages = new Map<string, Page>()
/** The pages that led here, from the first one on; `comeBack` leads to where people left one. */
let trail: { page: Page; comeBack?: () => void }[] = []
/** The page that shows. */
const here = () => trail.at(-1)?.page
/** Until the page turns, a second tap must not lead further back. */
let isGoingBack = false
/** How many have turned: whoever was on one can tell whether it still shows. */
let turned = 0
let shown: (id: string) => void = () => {}
let awaited: { id: PageName; action: () => void } | undefined

export function addPages(container: Element, added: Page[]): void {
  for (const page of added) {
    pages.set(page.id, page)
    const element = document.createElement('section')
    element.id = page.id
    element.className = 'page hidden'
    element.tabIndex = -1
    element.innerHTML = page.markup
    drawTexts(element)
    container.append(element)
  }
}

/**
 * Returns every page to its markup, so that nothing of the ended session or event remains on it.
 * The login page stays: it fills its own fields whenever it shows.
 */
export function resetUI(): void {
  forgetPlaces()
  for (const { id, markup } of pages.values()) {
    const element = find(`#${id}`)
    if (element && id !== 'login') element.innerHTML = markup
  }
  // The bars stay, but what they count is the participant's.
  hide('.count')
  removeDeadLinks()
  drawTexts()
}

const forgetPlaces = () => {
  for (const entry of trail) entry.comeBack = undefined
}

/** Takes away the links that lead to pages which this build does not have. */
export function removeDeadLinks(): void {
  // Until home is there, the other pages are still on their way.
  if (!hasPage('home')) return
  for (const link of all('a[href^="#"]')) {
    if (!hasPage((link as HTMLAnchorElement).hash.slice(1))) link.remove()
  }
}

/** Shows the page that the address names, now and whenever it changes. */
export function startPages(onShown: (id: string) => void): void {
  shown = onShown
  history.scrollRestoration = 'manual'
  if (!pages.get(location.hash.slice(1))?.isStart) history.replaceState(null, '', '#login')
  window.addEventListener('hashchange', turnPage)
  turnPage()
}

/** None until the first one shows. */
export function currentPage(): PageName {
  return here()?.id ?? ('' as PageName)
}

/** Whether the open page stands between the bars. */
export const hasBars = (): boolean => trail.length > 0 && !here()?.withoutBars

export function hasPage(id: string): id is PageName {
  return pages.has(id)
}

/** The page changes after the caller has finished; an unknown page leaves all as it is. */
export function openPage(id: PageName): void {
  if (!pages.has(id)) return
  if (isReturning) return returnToPage(id)
  // A link to the page before is a way back: else the device's back control would return here.
  const [before, entry] = [trail.at(-2), trail.at(-1)]
  if (before?.page.id === id) {
    // But only back restores the place where one was, and whatever ends a page that stands alone.
    if (!entry?.page.withoutBars) before.comeBack = undefined
    return goBack(1)
  }
  isGoingBack = false
  // With the address the browser lets go of the focus.
  if (entry) entry.comeBack = holdPlace()
  location.hash = id
}

let isReturning = false

/**
 * What a page's own back button opens lies behind that page, never ahead of it: else the device's back
 * control would lead here again, for ever.
 */
export function returning(step: () => unknown): void {
  isReturning = true
  try {
    step()
  } finally {
    isReturning = false
  }
}

/** However often it is tapped: once, until the page has turned. */
function goBack(steps: number): void {
  if (!isGoingBack) history.go(-steps)
  isGoingBack = true
}

/** Back to the page that led here. */
export function turnBack(): void {
  if (trail.length > 1) goBack(1)
}

/** The page takes the place of the one that shows: back leads past that one from now on. */
export function replacePage(id: PageName): void {
  if (!pages.has(id)) return
  history.replaceState(history.state, '', `#${id}`)
  setTimeout(turnPage)
}

/** Back to a page that led here, past all that followed it. */
export function returnToPage(id: PageName): void {
  const steps = trail.length - 1 - trail.findLastIndex(({ page }) => page.id === id)
  if (steps === trail.length) replacePage(id)
  else if (steps > 0) goBack(steps)
}

export const ownWayBack = (): Page['back'] => here()?.back

/** Whether people are in the middle of something: a form or a question. */
export const isUnfinished = (): boolean => unfinishedBoxes().length > 0 || isFormBegun()

export const askToLeave = () =>
  ask({
    title: text('notice'),
    message: text('leave_unfinished'),
    answers: [
      ['stay_text', false],
      ['leave_text', true],
    ],
  })

/** Turns the page, unless people want to finish there first. */
export async function leavePage(turn: () => unknown): Promise<void> {
  const isOpen = whileOpen()
  const isBack = isReturning
  if (isUnfinished() && !(await askToLeave())) return
  if (!isOpen()) return
  unfinishedBoxes().forEach(closeBox)
  if (isBack) returning(turn)
  else turn()
}

/** The same for people's own way to another page, which can leave nothing but a form. */
export const leaveForm = (turn: () => unknown): unknown =>
  isFormAtRisk() ? leavePage(turn) : turn()

/**
 * Tells later whether people are still where they were: on this page, in this box, in this event. What
 * comes after they have gone on must neither turn the page nor close what they have opened since.
 */
export function whileOpen(): () => boolean {
  const since = turned
  const box = ownBox()
  const period = currentPeriod()
  return () => !period.aborted && since === turned && (box ? box.isConnected : !ownBox())
}

/** A question about a lost answer comes by itself: nobody has gone to it. */
const ownBox = () => unfinishedBoxes().findLast((box) => !box.matches('.connection-box'))

/** Acts once the page shows, unless the participant goes elsewhere before. */
export function whenNextPageIs(id: PageName, action: () => void): void {
  awaited = { id, action }
}

/** Runs the handlers of the page that shows, as if it had just been opened. */
export function reopenPage(): void {
  const page = here()
  run(page?.beforeShow)
  if (page) show(`#${page.id}`)
  run(page?.show)
}

export function isFirstPage(): boolean {
  return (history.state?.index ?? 0) < 1
}

/** From here on, back no longer leads to the pages before. */
export function forgetEarlierPages(): void {
  trail = trail.slice(-1)
  forgetPlaces()
  if (!isFirstPage()) history.replaceState({ index: 0 }, '')
}

/** The address names another page, which not everybody can enter from everywhere. */
function turnPage(): void {
  isGoingBack = false
  const previous = here()
  const next = pages.get(location.hash.slice(1))
  if (!next || next === previous) return
  // The browser's own back control may lead into a session that has ended.
  if (!next.isPublic && !appCfg.isSignedIn) return openPage('login')
  // Nor into an event of another edition than the one in use.
  if (!isOffered(next)) return replacePage('home')
  if (previous && next.mayOpen?.() === false) return passOver(previous)
  turnTo(next, previous)
}

/** Back leads further back then; whoever comes another way, as by a typed address, stays where they are. */
function passOver({ id }: Page): void {
  const { index = trail.length } = history.state ?? {}
  const stepsBack = trail.length - 1 - index
  if (stepsBack === 0) replacePage(id)
  else history.go(stepsBack > 0 && index > 0 ? -1 : stepsBack)
}

function turnTo(next: Page, previous?: Page): void {
  if (history.state?.index === undefined) history.replaceState({ index: trail.length }, '')
  const { index } = history.state
  const comeBack = index < trail.length - 1 ? trail[index].comeBack : undefined

  turned += 1
  run(previous?.beforeHide)
  for (const film of all(`#${previous?.id} video`)) (film as HTMLVideoElement).pause()
  // A film that fills the screen would keep the next page from taking taps.
  if (document.fullscreenElement) document.exitFullscreen()
  trail = [...trail.slice(0, index), { page: next }]
  returnForm(next.id)
  run(next.beforeShow)
  if (previous) hide(`#${previous.id}`)
  // While all pages rest people wait on this one, too.
  if (!find('.page[inert]')) hide(`.pl-ui-loader[data-page]:not([data-page="${next.id}"])`)
  show(`#${next.id}`)
  nameByHeading(next.id)
  if (comeBack) comeBack()
  else if (previous) beginAt(find(`#${next.id}`))
  noteChange()
  run(previous?.hide)
  shown(next.id)
  run(next.show)
  takeUpAwaited(next)
}

function takeUpAwaited({ id, isDetour }: Page): void {
  if (isDetour && awaited?.id !== id) return
  const arrival = awaited
  awaited = undefined
  if (arrival?.id === id) run(arrival.action)
}

/** Else who listens would hear all that stands on the page as its name. */
export function nameByHeading(id = currentPage()): void {
  const heading = find(`#${id} h1:not(.hidden, .hidden *)`)
  if (!heading) return
  heading.id ||= `${id}-heading`
  find(`#${id}`)?.setAttribute('aria-labelledby', heading.id)
}

/** A handler that fails must not keep others from running, or leave the app between two pages. */
export function run(handler: (() => void) | undefined): void {
  try {
    handler?.()
  } catch (error) {
    reportError(error)
  }
}
