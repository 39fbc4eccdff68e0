import { emit } from '../device/events'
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
  /** What the device's back control does here, in place of turning back; `false` where there is nothing to do. */
  back?(): unknown
}

const pages = new Map<string, Page>()
/** The page that shows. */
let here: Page | undefined
/** A page on the way here; `comeBack` leads to where people left it. */
type Step = { page: Page; comeBack?: () => void }
/** All that led here, from the first one on, and the page that shows: without that one once its event has ended. */
let trail: Step[] = []
/** What the trail becomes when the caller has finished: of several wishes the last counts. */
let wish: (() => Step[]) | undefined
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
  for (const { id, markup } of pages.values()) {
    const element = find(`#${id}`)
    if (element && id !== 'login') element.innerHTML = markup
  }
  // The bars stay, but what they count is the participant's.
  hide('.count')
  removeDeadLinks()
  drawTexts()
}

/** Takes away the links that lead to pages which this build does not have. */
export function removeDeadLinks(): void {
  // Until home is there, the other pages are still on their way.
  if (!hasPage('home')) return
  for (const link of all('a[href^="#"]')) {
    if (!hasPage((link as HTMLAnchorElement).hash.slice(1))) link.remove()
  }
}

/**
 * The app stays at one place of the browser's history, and names it by the page that shows. Who presses the
 * browser's own back gets to the place behind it, is brought forward again, and turns back as by the device's.
 */
let place = 0

/** Begins with the page that the address names, if the app can start there. */
export function startPages(onShown: (id: string) => void): void {
  shown = onShown
  history.scrollRestoration = 'manual'
  // A page that was loaded anew is at its place already.
  place = history.state ?? 0
  if (place === 0) window.addEventListener('click', takePlace, { once: true, capture: true })
  window.addEventListener('popstate', followBrowser)
  const named = pages.get(location.hash.slice(1))
  const page = named?.isStart ? named : pages.get('login')
  if (page) turnTo([{ page }])
  nameAddress(here, place)
}

/** Only with a tap: a browser's back control leads past places that a page has made by itself, and out of the app. */
function takePlace(): void {
  place += 1
  history.pushState(place, '')
}

function followBrowser(): void {
  const { state } = history
  if (state === null) return followAddress()
  if (state === place) return nameAddress()
  window.addEventListener('popstate', () => emit('back', undefined), { once: true })
  history.go(place - state)
}

/** One that was typed leads on as a link does, from a place of its own. */
function followAddress(): void {
  const id = location.hash.slice(1) as PageName
  place += 1
  nameAddress(here, place)
  leaveForm(() => openPage(id))
}

function nameAddress(page = here, state = history.state): void {
  try {
    history.replaceState(state, '', `#${page?.id}`)
  } catch {
    // Some browsers refuse it after a hundred times in a row: the page turns all the same.
  }
}

/** For a browser: a phone ends the app. */
export const leaveSite = (): void => history.go(-place - 1)

/** None until the first one shows. */
export const currentPage = (): PageName => here?.id ?? ('' as PageName)

/** Whether the open page stands between the bars. */
export const hasBars = (): boolean => here !== undefined && !here.withoutBars

export function hasPage(id: string): id is PageName {
  return pages.has(id)
}

/** The page changes after the caller has finished. */
function turn(way: () => Step[]): void {
  wish = way
  setTimeout(turnPage)
  nameAddress(way().at(-1)?.page)
}

/** An unknown page leaves all as it is. */
export function openPage(id: PageName): void {
  const page = pages.get(id)
  if (!page) return
  if (isReturning) return returnToPage(id)
  turn(() => {
    const before = trail.at(-2)
    if (before?.page !== page) return [...trail, { page }]
    // A link to the page before is a way back: else the device's back control would return here. But only
    // back restores the place where one was, and whatever ends a page that stands alone.
    return [...trail.slice(0, -2), here?.withoutBars ? before : { page }]
  })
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

/** What back leads to: the page that shows, and those that are closed to people by now, are passed over. */
const wayBack = (): Step[] => trail.slice(0, trail.findLastIndex(leadsBack) + 1)

const leadsBack = ({ page }: Step) =>
  page !== here &&
  (page.isPublic || appCfg.isSignedIn) &&
  isOffered(page) &&
  page.mayOpen?.() !== false

/** No way leads back into an event that has ended, nor to the page of it that still shows. */
export function forgetWay(): void {
  trail = trail.slice(-1).filter(({ page }) => page.isStart)
}

/** From here back leads out of the app. */
export const isFirstPage = (): boolean => wayBack().length === 0

/** Back to the page that led here. */
export const turnBack = (): void => turn(wayBack)

/** The page takes the place of the one that shows, or was about to: back leads past that one from now on. */
export function replacePage(id: PageName): void {
  const page = pages.get(id)
  const way = wish ?? (() => trail)
  if (page) turn(() => [...way().slice(0, -1), { page }])
}

/** Back to a page that led here, past all that followed it. */
export function returnToPage(id: PageName): void {
  const isThere = ({ page }: Step) => page.id === id
  if (!trail.some(isThere)) replacePage(id)
  else turn(() => trail.slice(0, trail.findLastIndex(isThere) + 1))
}

/** Whether the page that shows goes back by itself. */
export const hasGoneBack = (): boolean => here?.back !== undefined && here.back() !== false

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

/** Turns the page at people's own wish: no box can be open then, so only a form may need a question. */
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
  if (!here) return
  // After a change of event it belongs to the next one.
  if (trail.length === 0) trail = [{ page: here }]
  run(here.beforeShow)
  show(`#${here.id}`)
  run(here.show)
}

/** Not everybody can enter a page from everywhere. */
function turnPage(): void {
  const way = wish?.() ?? []
  const next = way.at(-1)?.page
  // It belongs to another edition than the one in use.
  if (next && !isOffered(next)) return replacePage('home')
  wish = undefined
  if (!next || next === here) return nameAddress()
  if (!next.isPublic && !appCfg.isSignedIn) return openPage('login')
  if (next.mayOpen?.() === false) return nameAddress()
  turnTo(way)
}

function turnTo(way: Step[]): void {
  const previous = here
  const [{ page: next, comeBack }] = way.slice(-1)
  const left = trail.at(-1)
  if (left) left.comeBack = holdPlace()

  turned += 1
  // What they offer belongs to the page that is left.
  for (const box of all('.of-page')) closeBox(box as HTMLDialogElement)
  run(previous?.beforeHide)
  for (const film of all(`#${previous?.id} video`)) (film as HTMLVideoElement).pause()
  // A film that fills the screen would keep the next page from taking taps.
  if (document.fullscreenElement) document.exitFullscreen()
  trail = next.isStart ? way.slice(-1) : way
  here = next
  returnForm(next.id)
  run(next.beforeShow)
  if (previous) hide(`#${previous.id}`)
  // While all pages rest people wait on this one, too.
  if (!find('.page[inert]')) hide(`.pl-ui-loader[data-page]:not([data-page="${next.id}"])`)
  show(`#${next.id}`)
  nameByHeading(next.id)
  // The bars are part of how far down one was.
  shown(next.id)
  if (comeBack) comeBack()
  else if (previous) beginAt(find(`#${next.id}`))
  noteChange()
  run(previous?.hide)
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
