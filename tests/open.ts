import { vi } from 'vitest'
import { app } from '../apps/halden/app'
import { appCfg } from '../src/core/config'
import { awaitEdition } from '../src/core/edition/load'
import type { PageName } from '../src/core/page-names'
import { currentPage, openPage } from '../src/core/pages'
import { PL } from '../src/core/pl'
import { startApp } from '../src/shell/start'
import { look } from './shown'

export { textIn } from './shown'

let isStarted = false

/** Opens a page of the app as on a phone, and returns its element. */
export async function open(page: string): Promise<HTMLElement> {
  if (!isStarted) startApp(app, 'mobile')
  isStarted = true
  // On a device in French the app loads its texts before it sets `loadRooms`.
  await vi.waitUntil(() => PL.loadRooms !== undefined)
  await PL.loadRooms()
  // The login page opens only for people who are signed out.
  appCfg.isSignedIn = page !== 'login'
  openPage(page as PageName)
  await opens(page)
  // From the login page, too, a test can go on to pages for people who are signed in.
  appCfg.isSignedIn = true
  // Otherwise the settings of the login page would arrive in the middle of a test.
  await awaitEdition()
  return document.querySelector(`#${page}`) as HTMLElement
}

/** Waits until the app has opened a page by itself. */
export const opens = (page: string) => vi.waitUntil(() => currentPage() === page)

/**
 * Waits until an element is visible, and returns it. For a hidden element wait by `find`. One without a box of
 * its own, such as `.segments`, never counts as visible: name something within it.
 */
export const appears = (selector: string) =>
  vi.waitUntil(() => {
    const element = look(selector)
    return element?.checkVisibility() && element
  })

/** Waits until a screen reader is told this text. */
export const hears = (message: string) => vi.waitUntil(() => look('#said')?.textContent === message)

/** Waits for three frames, so that the page has its final layout on the screen. */
export async function painted(): Promise<void> {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}

/** Sets the values of a participant who has signed in and chosen an event. */
export function signedIn(fields: Partial<typeof appCfg> = {}): void {
  Object.assign(appCfg, {
    isSignedIn: true,
    sessionId: 'session-1',
    hash: 'token-1',
    user_esid: '4410201',
    event_esid: '2701',
    event_name: 'Harbour Walk',
    ...fields,
  })
}

/**
 * Clicks an element even if it is hidden, so check by `appears` or `isShown` first. Blocked forms and switches
 * ignore the click.
 */
export const click = (selector: string): void =>
  (document.querySelector(selector) as HTMLElement).click()

/** Clicks the button with this text in the open dialog. */
export function press(label: string): void {
  const buttons = [...document.querySelectorAll<HTMLElement>('.modal .btn')]
  const button = buttons.findLast(({ textContent }) => textContent?.trim() === label)
  ;(button as HTMLElement).click()
}

export function type(selector: string, value: string): void {
  const field = document.querySelector(selector) as HTMLInputElement
  field.value = value
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
