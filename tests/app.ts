import { type BrowserContext, chromium, type Page } from 'playwright-core'
import { afterAll, beforeAll, inject } from 'vitest'
import { findChromium } from '../scripts/browser.mjs'

const phoneAgent =
  'Mozilla/5.0 (Linux; Android 14; Pixel) AppleWebKit/537.36 Chrome/156 Mobile Safari/537.36'

let browser: Awaited<ReturnType<typeof chromium.launch>>

beforeAll(async () => {
  const args = process.getuid?.() === 0 ? ['--no-sandbox'] : []
  browser = await chromium.launch({ executablePath: findChromium(), args })
})
afterAll(() => browser.close())

/** Opens the built app on a phone, at its login page; `prepare` can change the phone's browser first. */
export async function openApp(
  locale = 'en-CA',
  prepare?: (phone: BrowserContext) => unknown,
): Promise<Page> {
  const context = await browser.newContext({
    locale,
    userAgent: phoneAgent,
    viewport: { width: 390, height: 844 },
  })
  context.setDefaultTimeout(60_000)
  await prepare?.(context)
  const page = await context.newPage()
  await page.goto(inject('address'))
  await page.waitForURL('**/mobile.html#login')
  return page
}

/** Signs in to an account of the demo, whose password is the same as its name. */
export async function signIn(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Username' }).fill(name)
  await page.getByRole('textbox', { name: 'Password' }).fill(name)
  await page.getByRole('button', { name: 'Log In', exact: true }).click()
}

/** Makes the app wait longer than 4 s for the welcome page, which can take that long on a busy machine. */
export const waitForWelcome = (phone: BrowserContext) =>
  phone.addInitScript(() => {
    const wait = window.setTimeout
    const patient = (step: TimerHandler, time?: number) => wait(step, time === 4000 ? 60_000 : time)
    window.setTimeout = patient as typeof setTimeout
  })

/**
 * Closes the welcome page, which shows at a first visit unless it loads too slowly. Its last screen has no
 * "Skip".
 */
export async function skipWelcome(page: Page): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await Promise.race([button('Next').waitFor(), page.waitForURL('**#home')])
  for (const name of ['Skip', 'Next']) {
    if (await button(name).isVisible()) return button(name).click()
  }
}

export type Device = {
  steps(count: number): void
  network(type: string): void
  handedOver: { kind: string; [detail: string]: unknown }[]
}

/** Returns what other apps have got since the last call. */
export const handedOver = (page: Page) =>
  page.evaluate(() => (window as unknown as { device: Device }).device.handedOver.splice(0))
