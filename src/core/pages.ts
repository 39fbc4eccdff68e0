import { emit } from '../device/events'
import { appCfg } from './config'
import { ask } from './dialogs/ask'
import { closeDialog, unfinishedDialogs } from './dialogs/dialog-box'
import { all, find, hide, show } from './drawing'
import { type EditionCode, isOffered } from './edition/editions'
import type { PageName } from './page-names'
import { isFormAtRisk, isFormBegun, restoreWaitingForm } from './parts/entry'
import { currentPeriod } from './period'
import { beginAt, holdPlace } from './place'
import { noteChange } from './second-taps'
import { drawTexts, text } from './texts/text'

/** A screen. All pages are in the document from the start, and only one is visible. */
export type Page = {
  id: PageName
  markup: string
  phoneOnly?: boolean
  /** The page shows without the bars at the top and bottom. */
  withoutBars?: boolean
  /** The editions that have the page; all if missing. */
  editions?: EditionCode[]
  /** People can open the page without signing in. */
  isPublic?: boolean
  /** The app can start with this page, and Back leaves the app there; all other pages need earlier ones. */
  isStart?: boolean
  /** The page interrupts the way to another one, as terms to accept do. */
  isDetour?: boolean
  /** Whether the page is open to the participant, for example by their role; everybody may open it if missing. */
  mayOpen?(): boolean
  beforeShow?(): void
  show?(): void
  beforeHide?(): void
  hide?(): void
  /** What the device's Back does on this page; if it returns `false`, the app goes back as usual. */
  back?(): unknown
}

const pages = new Map<string, Page>()
/** The open page. */
let here: Page | undefined
/** A page that people have visited; `comeBack` restores its scroll position and focus. */
type Step = { page: Page; comeBack?: () => void }
/** The visited pages from the first to the open one; the open one is missing after its event has ended. */
let trail: Step[] = []
/** Returns the next trail, which applies after the current task; of several calls the last one counts. */
let nextTrail: (() => Step[]) | undefined
/** The number of page changes and sign-ins, by which `whileOpen` notices that a page was left. */
let pageChanges = 0
/** The shell's handler for each page that has become visible; it also shows or hides the bars. */
let shown: (id: string) => void = () => {}
/** The page and action of `whenNextPageIs`. */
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
 * Resets the markup of all pages, so that nothing of the ended session or event remains. The login page isn't reset,
 * because it fills its fields each time it opens.
 */
export function resetUI(): void {
  for (const { id, markup } of pages.values()) {
    const element = find(`#${id}`)
    if (element && id !== 'login') element.innerHTML = markup
  }
  // The bars aren't reset, but their numbers belong to the participant.
  hide('.count')
  removeDeadLinks()
  drawTexts()
}

/** Removes links to pages that this build doesn't have. */
export function removeDeadLinks(): void {
  // Before home is added, most other pages are missing, too.
  if (!hasPage('home')) return
  for (const link of all('a[href^="#"]')) {
    if (!hasPage((link as HTMLAnchorElement).hash.slice(1))) link.remove()
  }
}

/**
 * The number of the app's entry in the browser's history, stored as its `history.state`. The app stays at this
 * entry, whose fragment names the open page. After the browser's Back it returns to the entry, and goes back by
 * its own trail, as after the device's Back. A fragment that people type adds an entry, which then is the app's.
 */
let entryNumber = 0

/** Opens the page of the address if the app can start with it, or else the login page. */
export function startPages(onShown: (id: string) => void): void {
  shown = onShown
  history.scrollRestoration = 'manual'
  // After a reload the history already has the entry.
  entryNumber = history.state ?? 0
  if (entryNumber === 0) window.addEventListener('click', addEntry, { once: true, capture: true })
  window.addEventListener('popstate', followBrowser)
  const named = pages.get(location.hash.slice(1))
  const page = named?.isStart ? named : pages.get('login')
  if (page) openLastOf([{ page }])
  nameAddress(here, entryNumber)
}

/** Adds the entry at the first tap, because browsers' Back skips entries that were added without one. */
function addEntry(): void {
  entryNumber += 1
  history.pushState(entryNumber, '')
}

/** Handles a move in the browser's history: to a typed fragment, to the app's entry, or away from it by Back. */
function followBrowser(): void {
  const { state } = history
  if (state === null) return followAddress()
  if (state === entryNumber) return nameAddress()
  // Returns to the app's entry, and goes back in the trail after that.
  window.addEventListener('popstate', () => emit('back', undefined), { once: true })
  history.go(entryNumber - state)
}

/** Opens a page whose fragment was typed into the address bar, which has added an entry. */
function followAddress(): void {
  const id = location.hash.slice(1) as PageName
  entryNumber += 1
  nameAddress(here, entryNumber)
  leaveForm(() => openPage(id))
}

function nameAddress(page = here, state = history.state): void {
  try {
    history.replaceState(state, '', `#${page?.id}`)
  } catch {
    // Some browsers refuse this after a hundred quick calls; the page changes all the same.
  }
}

/** Leaves the app in a browser, by going back past all of its entries in the history. */
export const leaveSite = (): void => history.go(-entryNumber - 1)

/** The name of the open page; empty before the first one. */
export const currentPage = (): PageName => here?.id ?? ('' as PageName)

/** Whether the open page has the bars. */
export const hasBars = (): boolean => here !== undefined && !here.withoutBars

export function hasPage(id: string): id is PageName {
  return pages.has(id)
}

/** Replaces the trail after the current task, and opens its last page. */
function setNextTrail(compute: () => Step[]): void {
  nextTrail = compute
  setTimeout(applyNextTrail)
  // The address changes at once, because other code reads there which page is about to open.
  nameAddress(compute().at(-1)?.page)
}

/** Opens a page; does nothing if it is unknown. */
export function openPage(id: PageName): void {
  const page = pages.get(id)
  if (!page) return
  if (isReturning) return returnToPage(id)
  setNextTrail(() => {
    const before = trail.at(-2)
    if (before?.page !== page) return [...trail, { page }]
    // A link to the previous page counts as Back, or Back would lead from there to this page again. The page
    // opens at its top, unless people leave a page without bars: that closes like a dialog over the previous page.
    return [...trail.slice(0, -2), here?.withoutBars ? before : { page }]
  })
}

let isReturning = false

/**
 * Runs the action of a page's own back button. The page that it opens counts as an earlier one. Otherwise the
 * device's Back would lead to the left page again, and people would go round in circles.
 */
export function returning(step: () => unknown): void {
  isReturning = true
  try {
    step()
  } finally {
    isReturning = false
  }
}

/** The trail after Back, without pages that people may not open any more. */
const wayBack = (): Step[] => trail.slice(0, trail.findLastIndex(leadsBack) + 1)

const leadsBack = ({ page }: Step) =>
  page !== here &&
  (page.isPublic || appCfg.isSignedIn) &&
  isOffered(page) &&
  page.mayOpen?.() !== false

/** Removes the pages of an ended event from the trail. */
export function forgetWay(): void {
  trail = trail.slice(-1).filter(({ page }) => page.isStart)
}

/** Whether Back would leave the app. */
export const isFirstPage = (): boolean => wayBack().length === 0

/** Opens the previous page. */
export const turnBack = (): void => setNextTrail(wayBack)

/** Opens a page in place of the current one, to which Back then no longer leads. */
export function replacePage(id: PageName): void {
  const page = pages.get(id)
  // If another page is about to open, this one takes its place.
  const latest = nextTrail ?? (() => trail)
  if (page) setNextTrail(() => [...latest().slice(0, -1), { page }])
}

/** Goes back to an earlier page, past those after it. */
export function returnToPage(id: PageName): void {
  const isThere = ({ page }: Step) => page.id === id
  if (!trail.some(isThere)) replacePage(id)
  else setNextTrail(() => trail.slice(0, trail.findLastIndex(isThere) + 1))
}

/** Runs the open page's own `back`; returns whether that was enough. */
export const runBackOfPage = (): boolean => here?.back !== undefined && here.back() !== false

/** Whether people have an unfinished form or an open question. */
export const isUnfinished = (): boolean => unfinishedDialogs().length > 0 || isFormBegun()

export const askToLeave = () =>
  ask({
    title: text('notice'),
    message: text('leave_unfinished'),
    answers: [
      ['stay_text', false],
      ['leave_text', true],
    ],
  })

/** Leaves the page and closes its dialogs; asks first if one of them or a form is unfinished. */
export async function leavePage(go: () => unknown): Promise<void> {
  const isOpen = whileOpen()
  const isBack = isReturning
  if (isUnfinished() && !(await askToLeave())) return
  if (!isOpen()) return
  unfinishedDialogs().forEach(closeDialog)
  if (isBack) returning(go)
  else go()
}

/**
 * Leaves the page after a tap, when no dialog can be open. Asks first if a form is unfinished, except for forms
 * with `data-remembered`, whose input is stored or quickly made again.
 */
export const leaveForm = (go: () => unknown): unknown => (isFormAtRisk() ? leavePage(go) : go())

/**
 * Returns a function that tells whether people are still on the same page, in the same dialog and event. Code
 * that has waited for an answer calls it before it changes the page or closes something.
 */
export function whileOpen(): () => boolean {
  const since = pageChanges
  const dialog = ownDialog()
  const period = currentPeriod()
  return () =>
    !period.aborted && since === pageChanges && (dialog ? dialog.isConnected : !ownDialog())
}

/**
 * Counts the open page as left. A sign-in calls this, because a page that people have asked for before, such as the
 * registration, would end the new session if it opened late.
 */
export const countAsLeft = (): void => void pageChanges++

/** The dialog that people have opened; the one about a missing answer opens by itself, and doesn't count. */
const ownDialog = () => unfinishedDialogs().findLast((dialog) => !dialog.matches('.connection-box'))

/** Runs an action when this page opens next, unless people open another one before. */
export function whenNextPageIs(id: PageName, action: () => void): void {
  awaited = { id, action }
}

/** Runs the handlers of the open page, as if it had just been opened. */
export function reopenPage(): void {
  if (!here) return
  // After a change of event the trail is empty, and the open page belongs to the new event.
  if (trail.length === 0) trail = [{ page: here }]
  run(here.beforeShow)
  show(`#${here.id}`)
  run(here.show)
}

/** Opens the last page of the next trail, if people may open it. */
function applyNextTrail(): void {
  const newTrail = nextTrail?.() ?? []
  const next = newTrail.at(-1)?.page
  // Pages of other editions are replaced by home.
  if (next && !isOffered(next)) return replacePage('home')
  nextTrail = undefined
  if (!next || next === here) return nameAddress()
  if (!next.isPublic && !appCfg.isSignedIn) return openPage('login')
  if (next.mayOpen?.() === false) return nameAddress()
  openLastOf(newTrail)
}

function openLastOf(newTrail: Step[]): void {
  const previous = here
  const [{ page: next, comeBack }] = newTrail.slice(-1)
  const left = trail.at(-1)
  run(previous?.beforeHide)
  if (left) left.comeBack = holdPlace()

  pageChanges += 1
  // These dialogs offer to retry something on the page that people leave.
  for (const box of all('.of-page')) closeDialog(box as HTMLDialogElement)
  for (const film of all(`#${previous?.id} video`)) (film as HTMLVideoElement).pause()
  // A film in full screen would cover the next page.
  if (document.fullscreenElement) document.exitFullscreen()
  trail = next.isStart ? newTrail.slice(-1) : newTrail
  here = next
  restoreWaitingForm(next.id)
  run(next.beforeShow)
  if (previous) hide(`#${previous.id}`)
  // While people leave a session or event, all pages are blocked, and the busy indicator stays for the next one.
  if (!find('.page[inert]')) hide(`.pl-ui-loader[data-page]:not([data-page="${next.id}"])`)
  show(`#${next.id}`)
  nameByHeading(next.id)
  // The bars are shown before the scroll position is restored, because their height is part of it.
  shown(next.id)
  if (comeBack) comeBack()
  else if (previous) beginAt(find(`#${next.id}`))
  // The second tap of a double tap is ignored, because it would hit the new page.
  noteChange()
  run(previous?.hide)
  run(next.show)
  takeUpAwaited(next)
}

/** Runs the action that waits for this page, or cancels that of another page; a detour leaves it waiting. */
function takeUpAwaited({ id, isDetour }: Page): void {
  if (isDetour && awaited?.id !== id) return
  const arrival = awaited
  awaited = undefined
  if (arrival?.id === id) run(arrival.action)
}

/** Labels the page by its heading, or screen readers would read all its text as its name. */
export function nameByHeading(id = currentPage()): void {
  const heading = find(`#${id} h1:not(.hidden, .hidden *)`)
  if (!heading) return
  heading.id ||= `${id}-heading`
  find(`#${id}`)?.setAttribute('aria-labelledby', heading.id)
}

/** Runs a handler and reports its error, so that other handlers run and the page change is completed. */
export function run(handler: (() => void) | undefined): void {
  try {
    handler?.()
  } catch (error) {
    reportError(error)
  }
}
