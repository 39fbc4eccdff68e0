import { expect, test } from 'vitest'
import { newerParts } from '../scripts/newer.ts'
import { openApp, signIn, skipWelcome } from './app'

/** Removes features that the oldest phones lack; runs in the page, before the app. */
function takeAway(parts: string[][]): void {
  const objects = window as unknown as Record<string, { prototype?: object } | undefined>
  for (const [owner, name] of parts) {
    if (!name) delete objects[owner]
    else
      for (const one of [objects[owner], objects[owner]?.prototype])
        if (one) Reflect.deleteProperty(one, name)
  }
}

test('on the oldest phone people sign in and see home', async () => {
  const page = await openApp('en-CA', (context) => context.addInitScript(takeAway, newerParts()))
  const problems: string[] = []
  page.on('pageerror', (error) => problems.push(String(error)))
  // One of the features that `takeAway` has to remove
  expect(await page.evaluate(() => 'checkVisibility' in document.body)).toBe(false)
  await signIn(page, 'demo')
  await page.getByRole('button', { name: 'Harbour Walk' }).click()
  await skipWelcome(page)
  // In the demo Ana has raised $1234.50 of $2000, which is 62%.
  await page.locator('#my_progress_bar').getByText('62').waitFor()
  expect(problems).toEqual([])
})
