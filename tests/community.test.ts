import { expect, test } from 'vitest'
import { openApp, signIn } from './app'

type Played = { device: { othersWrite: { privateMessage(): void }; keyboard(isUp: boolean): void } }

// The people and their messages are those of `demo/community.ts`.
test('a newcomer accepts the terms, writes a post and gets a private message', async () => {
  const page = await openApp()
  const button = (name: string) => page.getByRole('button', { name })
  await signIn(page, 'kim')
  await button('River Walk').click()
  await page.getByRole('link', { name: 'Community' }).click()
  await page.getByRole('checkbox', { name: 'Yes, I agree to the policy' }).check()
  // A double tap must not send anything twice.
  await button('I accept the policy').dblclick()
  await button("I'll upload my photo later.").click()

  await page.getByRole('heading', { name: 'Who is joining the long walk' }).waitFor()
  await button('Create a Post').click()
  await page.getByRole('textbox', { name: 'Add a subject' }).fill('Hello')
  await page.getByRole('combobox', { name: 'Forum' }).selectOption('Event')
  await page.getByRole('combobox', { name: 'Category' }).selectOption('Training')
  await page.getByRole('textbox', { name: 'Write Message' }).fill('I am new here.')
  await button('Post Topic').dblclick()
  await button('Return to Community').click()
  await expect.poll(() => page.getByRole('heading', { name: 'Hello', exact: true }).count()).toBe(1)

  await button('Private Chats').click()
  await button('Priya Nair').click()
  await page.evaluate(() => (window as unknown as Played).device.othersWrite.privateMessage())
  await page.locator('#private_topic_messages').getByText('See you at the ferry!').waitFor()

  // On phones the viewport ends above the keyboard.
  await page.locator('.reply textarea:visible').click()
  await page.evaluate(() => (window as unknown as Played).device.keyboard(true))
  await page.setViewportSize({ width: 390, height: 508 })
  const endOfReply = () =>
    page.locator('.reply:visible').evaluate((form) => form.getBoundingClientRect().bottom)
  // The form may end some pixels off, because Chromium rounds the height of the page.
  await expect.poll(endOfReply).toBeCloseTo(508, -1)
})
