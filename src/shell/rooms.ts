import { appCfg } from '../core/config'
import { find } from '../core/drawing'
import { addPages, type Page, removeDeadLinks } from '../core/pages'
import { assemble, type Room } from '../core/pl'
import { loadTexts } from '../strings'
import { allowActions } from './taps'

/** Adds rooms to the app, with their functions of `PL`, pages and actions. */
export function enter(rooms: Room[]): void {
  assemble(rooms)
  addPages(container(), pagesOf(rooms))
  allowActions(rooms)
}

/** `enter` in short steps, so that the login page stays responsive meanwhile. */
async function enterInSteps(rooms: Room[]): Promise<void> {
  assemble(rooms)
  let since = performance.now()
  for (const page of pagesOf(rooms)) {
    addPages(container(), [page])
    if (performance.now() - since < 20) continue
    await nextTask()
    since = performance.now()
  }
  allowActions(rooms)
  // Only now all pages are known.
  removeDeadLinks()
}

const container = () => find('#main_content_div') as HTMLElement

function pagesOf(rooms: Room[]): Page[] {
  const isPhone = appCfg.app_mode === 'mobile'
  return rooms.flatMap((room) => room.pages ?? []).filter((page) => isPhone || !page.phoneOnly)
}

/** Lets pending taps and keys through. A message, unlike a timer, isn't slowed down in a background app. */
function nextTask(): Promise<unknown> {
  const { port1, port2 } = new MessageChannel()
  return new Promise((resolve) => {
    port1.onmessage = resolve
    port2.postMessage(undefined)
  })
}

let loading: Promise<boolean> | undefined

/** Loads the rooms after the login page; returns whether that worked. */
export function loadRooms(): Promise<boolean> {
  loading ??= bringRooms().then(
    () => true,
    () => {
      // The next call tries again.
      loading = undefined
      return false
    },
  )
  return loading
}

async function bringRooms(): Promise<void> {
  const [{ laterRooms, watchAmountFields, keepTextInPlace, watchForReturns, listenForPush }] =
    await Promise.all([import('./later-rooms'), loadTexts()])
  watchAmountFields()
  keepTextInPlace()
  watchForReturns()
  listenForPush()
  await enterInSteps(laterRooms)
}
