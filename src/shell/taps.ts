import { appCfg } from '../core/config'
import { keepFieldFree, noteWriting } from '../core/dialogs/dialogs'
import { openLink } from '../core/links/links'
import type { Destination } from '../core/page-names'
import { currentPage, leaveForm, returning, whileOpen } from '../core/pages'
import { markTopIcon } from '../core/parts/sections'
import { PL, type Room } from '../core/pl'
import { ignoreSecondTaps } from '../core/second-taps'
import { keepOnEventDayOffline } from '../core/server/connection'
import { notePressed } from '../core/server/loader'
import { shareTaps } from './share-taps'

const actions: NonNullable<Room['actions']> = {}

/** Adds the actions of rooms, which markup names in `data-action`. */
export function allowActions(rooms: Room[]): void {
  for (const room of rooms) Object.assign(actions, room.actions)
}

/** Handles all taps by one listener; elements say by their classes and attributes what a tap does. */
export function listenForTaps(): void {
  ignoreSecondTaps()
  document.addEventListener('click', ignoreBlocked, true)
  document.addEventListener('submit', ignoreBlocked, true)
  document.addEventListener('click', focusTapped, true)
  // The busy indicator shows in the pressed button.
  document.addEventListener('click', notePressed, true)
  // Notices neither take the focus from the field in which people are typing, nor cover it.
  for (const type of ['input', 'click', 'submit']) {
    document.addEventListener(type, noteWriting, true)
  }
  for (const type of ['focusin', 'selectionchange']) {
    document.addEventListener(type, keepFieldFree)
  }
  document.addEventListener('pointerdown', () => showRings(false), true)
  document.addEventListener('keydown', () => showRings(true), true)
  document.addEventListener('click', (event) => {
    // After a tap on a page's own back button, the device's Back must not reopen the page that was closed.
    const isBackButton = (event.target as Element).closest('.back')
    if (isBackButton) returning(() => dispatch(event))
    else dispatch(event)
  })
  // Forms are sent by their button's action, not by the browser.
  document.addEventListener('submit', (event) => event.preventDefault())
}

/** Shows or hides the focus ring, which only people with a keyboard need. */
const showRings = (shown: boolean) =>
  void document.documentElement.classList.toggle('by-touch', !shown)

/** Ignores events in blocked forms: `inert` removes the focus a frame later, and Enter could come before. */
function ignoreBlocked(event: Event): void {
  if (!(event.target as Element).closest('[inert][aria-busy]')) return
  event.stopImmediatePropagation()
  event.preventDefault()
}

/** Focuses the tapped control, because iPhones focus the page around it; dialogs later return the focus there. */
function focusTapped({ target }: Event): void {
  const control = (target as Element).closest<HTMLElement>('a[href], button, summary, input')
  if (document.activeElement?.contains(control)) control?.focus({ preventScroll: true })
}

/** Does what the tapped element and those around it say. */
function dispatch(event: MouseEvent): void {
  for (const element of event.composedPath()) {
    if (!(element instanceof HTMLElement)) continue
    // A tap on a film's controls must not open the link around it.
    if (element.matches('video[controls]')) {
      if (element.closest('a')) event.preventDefault()
      return
    }
    if (element.matches('a[href]')) followLink(element as HTMLAnchorElement, event)
    if (element.matches('[gaCategory]')) reportTap(element)
    shareTaps(element)
    if (element.dataset.action) runAction(element, element.dataset.action)
  }
}

/** Opens a link: a page of the app, or an outside address in the browser. */
function followLink(link: HTMLAnchorElement, event: Event): void {
  event.preventDefault()
  // In an editor a tap on a link only sets the cursor.
  if (link.isContentEditable) return
  const target = link.getAttribute('href')
  if (target?.startsWith('#')) openPageOf(link)
  // A link with an empty address only runs its action.
  else if (target) openLink(target)
}

/** The controls whose action is running, with what tells whether people are still on the same page. */
const atWork = new WeakMap<HTMLElement, () => boolean>()

async function runAction(element: HTMLElement, name: string): Promise<void> {
  // A control doesn't react while its action is running, unless its page was left and opened again.
  if (atWork.get(element)?.()) return
  const isOpen = whileOpen()
  atWork.set(element, isOpen)
  element.ariaBusy = 'true'
  try {
    // Right after the start the action's room may still be loading.
    if (!Object.hasOwn(actions, name) && !(await PL.loadRooms())) return
    if (!Object.hasOwn(actions, name)) return console.error(`No room has an action called ${name}`)
    await actions[name](...JSON.parse(element.dataset.args ?? '[]'))
  } finally {
    if (atWork.get(element) === isOpen) {
      atWork.delete(element)
      element.ariaBusy = null
    }
  }
}

function openPageOf(link: HTMLAnchorElement): void {
  // Without a network volunteers can't leave the event-day pages; a dialog says so.
  if (keepOnEventDayOffline()) return
  leaveForm(() => {
    if (link.matches('#topnavbarsettings, #topnavbarbell')) markTopIcon(`#${link.id}`)
    // Staff see one link on My Account, the top bar's cog, which leads them back to the deposit of checks.
    const leavesAccount = appCfg.checkAdmin && currentPage() === 'my-account'
    PL.changePage(leavesAccount ? '#check-deposit-admin-find-event' : (link.hash as Destination))
  })
}

function reportTap(element: HTMLElement): void {
  const [category, action, label] = ['gaCategory', 'gaAction', 'gaLabel'].map(
    (name) => element.getAttribute(name) ?? undefined,
  )
  if (category && action) PL.gaTrackEvent(category, action, label)
}
