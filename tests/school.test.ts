import { expect, test } from 'vitest'
import { openApp, signIn } from './app'

// The students, with their names and sums, are those of `demo/school.ts`.
test('a teacher finds a student among 400, enters their $20, hands out a prize and takes it back', async () => {
  const page = await openApp()
  const button = (name: string) => page.getByRole('button', { name })
  await signIn(page, 'kim')
  await button('Pine School').click()
  await page.getByRole('heading', { name: 'My School' }).waitFor()
  await page.getByText('Students: 400').waitFor()
  await page.getByRole('searchbox', { name: 'Search by last name' }).fill('Lopez')
  await page.keyboard.press('Enter')
  await page.getByText('Students: 30').waitFor()

  const student = page.locator('#team-members-list li', { hasText: 'Kira Lopez' }).first()
  await student.getByText('$75.00').waitFor()
  await student.getByRole('button', { name: 'Add offline donation' }).click()
  await page.getByRole('textbox', { name: 'Total Offline Cash' }).fill('20')
  // A double tap, too, enters the $20 once.
  await button('Save').dblclick()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Close' }).click()
  await student.getByText('$95.00').waitFor()

  const gift = student.getByRole('button', { name: /^Gift 1/ })
  for (const isDelivered of ['true', 'false']) {
    // The second tap of a double tap is ignored: otherwise it would take the first one back.
    await gift.evaluate((button: HTMLElement) => {
      button.click()
      button.click()
    })
    await expect.poll(() => gift.getAttribute('aria-pressed')).toBe(isDelivered)
  }

  await page.getByRole('link', { name: 'Home' }).click()
  // For schools this link opens the school's page.
  await page.getByRole('link', { name: 'Team' }).click()
  await page.getByRole('heading', { name: 'My School' }).waitFor()
})
