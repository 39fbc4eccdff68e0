import { appCfg } from '../core/config'
import { keepFieldFree, noteWriting } from '../core/dialogs/dialogs'
import { openLink } from '../core/links/links'
import type { Destination } from '../core/page-names'
import { currentPage, leaveForm, returning, whileOpen } from '../core/pages'
import { markTopIcon } from '../core/parts/sections'
import { PL, type Room } from '../core/pl'
import { ignoreSecondTaps } from '../core/second-taps'
import { isConfinedToEventDay } from '../core/server/connection'
import { notePressed } from '../core/server/loader'
import { resetStaticMenuColors } from './bars'
import { shareTaps } from './share-taps'

const actions: NonNullable<Room['actions']> = {}

/** What markup may name with `data-action`. */
export function allowActions(rooms: Room[]): void {
  for (const room of rooms) Object.assign(actions, room.actions)
}

/** One listener serves every tap: elements say by class and attribute what they do. */
export function listenForTaps(): void {
  ignoreSecondTaps()
  document.addEventListener('click', ignoreWhatRests, true)
  document.addEventListener('submit', ignoreWhatRests, true)
  document.addEventListener('click', focusTapped, true)
  document.addEventListener('click', notePressed, true)
  for (const sign of ['input', 'click', 'submit']) {
    document.addEventListener(sign, noteWriting, true)
  }
  for (const sign of ['focusin', 'selectionchange']) {
    document.addEventListener(sign, keepFieldFree)
  }
  document.addEventListener('pointerdown', () => showRings(false), true)
  document.addEventListener('keydown', () => showRings(true), true)
  document.addEventListener('click', (event) => {
    const isWayBack = (event.target as Element).closest('.back')
    if (isWayBack) returning(() => dispatch(event))
    else dispatch(event)
  })
  // What a form sends goes through its button's action.
  document.addEventListener('submit', (event) => event.preventDefault())
}

/** Only who uses keys needs the ring around the control that has the focus. */
const showRings = (shown: boolean) =>
  void document.documentElement.classList.toggle('by-touch', !shown)

/** The focus leaves a form that rests only with the next frame: until then a quick Enter still gets there. */
function ignoreWhatRests(event: Event): void {
  if (!(event.target as Element).closest('[inert][aria-busy]')) return
  event.stopImmediatePropagation()
  event.preventDefault()
}

/** An iPhone gives the focus to what lies around a tapped button: a box that it opens could not give it back. */
function focusTapped({ target }: Event): void {
  const control = (target as Element).closest<HTMLElement>('a[href], button, summary, input')
  if (document.activeElement?.contains(control)) control?.focus({ preventScroll: true })
}

function dispatch(event: MouseEvent): void {
  for (const element of event.composedPath()) {
    if (!(element instanceof HTMLElement)) continue
    // Whoever plays a film opens nothing around it.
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

/**
 * A link leads to a page of the app or out of it, never to another document; with an empty one the action does
 * all.
 */
function followLink(link: HTMLAnchorElement, event: Event): void {
  event.preventDefault()
  // Where one writes, a tap sets the cursor.
  if (link.isContentEditable) return
  const target = link.getAttribute('href') ?? ''
  if (target.startsWith('#')) leadOn(link)
  else openLink(target)
}

/** Tells by control whether the page still shows for which it works. */
const atWork = new WeakMap<HTMLElement, () => boolean>()

async function runAction(element: HTMLElement, name: string): Promise<void> {
  // Until its work is done, a control does not start it again; on a page opened anew it is for something else.
  if (atWork.get(element)?.()) return
  const isOpen = whileOpen()
  atWork.set(element, isOpen)
  element.ariaBusy = 'true'
  try {
    // Right after the start some are still on their way.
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

function leadOn(link: HTMLAnchorElement): void {
  if (isConfinedToEventDay()) return
  leaveForm(() => {
    if (link.matches('#topnavbarsettings, #topnavbarbell')) markTopIcon(`#${link.id}`)
    if (appCfg.checkAdmin && currentPage() === 'my-account') {
      resetStaticMenuColors()
      PL.changePage('#check-deposit-admin-find-event')
    } else {
      PL.changePage(link.hash as Destination)
    }
  })
}

function reportTap(element: HTMLElement): void {
  const [category, action, label] = ['gaCategory', 'gaAction', 'gaLabel'].map(
    (name) => element.getAttribute(name) ?? undefined,
  )
  if (category && action) PL.gaTrackEvent(category, action, label)
}
