import { vi } from 'vitest'
import { app } from '../apps/halden/app'
import { appCfg } from '../src/core/config'
import { editionSettled } from '../src/core/edition/load'
import type { PageName } from '../src/core/page-names'
import { currentPage, openPage } from '../src/core/pages'
import { PL } from '../src/core/pl'
import { startApp } from '../src/shell/start'
import { shown } from './shown'

export { shownText } from './shown'

let isStarted = false

/** Opens any page of the app, as the phone shell shows it, and gives its element. */
export async function open(page: string): Promise<HTMLElement> {
  if (!isStarted) startApp(app, 'mobile')
  isStarted = true
  // On a device in French the texts come first.
  await vi.waitUntil(() => PL.loadRooms !== undefined)
  await PL.loadRooms()
  // To the login page leads only a way out.
  appCfg.isSignedIn = page !== 'login'
  openPage(page as PageName)
  await opens(page)
  appCfg.isSignedIn = true
  // Else the settings that the login page asks for arrive in the middle of a test.
  await editionSettled()
  return document.querySelector(`#${page}`) as HTMLElement
}

/** The app itself leads to the page. */
export const opens = (page: string) => vi.waitUntil(() => currentPage() === page)

/**
 * People see it: neither it nor anything around it is hidden. For what is only in the document, wait by `find`; for
 * what has no box of its own, such as `.segments`, name something in it.
 */
export const appears = (selector: string) =>
  vi.waitUntil(() => {
    const element = shown(selector)
    return element?.checkVisibility() && element
  })

/** The page has its final shape, and people have seen it. */
export async function painted(): Promise<void> {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}

/** Puts somebody in place who has signed in and chosen an event. */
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

/** Also taps what is hidden, so let `appears` or `isShown` tell first; a form or switch that rests ignores it. */
export const click = (selector: string): void =>
  (document.querySelector(selector) as HTMLElement).click()

export function type(selector: string, value: string): void {
  const field = document.querySelector(selector) as HTMLInputElement
  field.value = value
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
