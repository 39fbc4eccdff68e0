import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp, signIn, skipWelcome } from './app'

// Buttons that send or add something get a double tap, which must not do it twice.

const button = (page: Page, name: string) => page.getByRole('button', { name })

async function openDonations(page: Page, event: string, account = 'demo'): Promise<void> {
  await signIn(page, account)
  await button(page, event).click()
  await skipWelcome(page)
  await page.getByRole('link', { name: 'Donations', exact: true }).click()
  await page.locator('#mobile_donations_grid').getByText('$').first().waitFor()
}

async function startDeposit(page: Page): Promise<void> {
  await button(page, 'Enter Donations').click()
  await button(page, 'Check Deposit').click()
}

async function scan(page: Page, amount: string): Promise<void> {
  await page.waitForURL('**#check-deposit-scan')
  await button(page, 'Front Scan').click()
  await button(page, 'Back Scan').click()
  // The digits of the amount enter from the cents.
  await page.getByRole('textbox', { name: 'Enter Amount' }).pressSequentially(`${amount}00`)
  await button(page, 'Next').dblclick()
}

test('a participant deposits a check, which counts for them once', async () => {
  const page = await openApp()
  await openDonations(page, 'Harbour Walk')
  await startDeposit(page)
  await scan(page, '250')
  await page.waitForURL('**#check-deposit-review')
  await button(page, 'Next').dblclick()
  await page.getByRole('heading', { name: 'Donation Confirmation' }).waitFor()
  await button(page, 'Done').click()
  await page.waitForURL('**#base-fundraise')
  await page.getByRole('link', { name: 'Home', exact: true }).click()
  // The $250 are added to the $1,234.50 of `demo/events.ts`.
  await page.locator('#my_progress_bar').getByText('$1,484.50').waitFor()
})

test('a participant confirms what the vendor EPS asks about a check', async () => {
  const page = await openApp()
  await openDonations(page, 'Valley Ride')
  await startDeposit(page)
  // The demo asks about each check of $13.
  await scan(page, '13')
  await page.getByText('Is the amount right?').waitFor()
  await button(page, 'Next').click()
  await page.waitForURL('**#check-deposit-review')
  // With this vendor the amount of a scanned check can't be changed.
  expect(await button(page, 'Edit the check amount').count()).toBe(0)
  await button(page, 'Next').click()
  await page.getByRole('heading', { name: 'Donation Confirmation' }).waitFor()
})

test('a check needs only the donor’s name in an event that asks for nothing else', async () => {
  const page = await openApp()
  await openDonations(page, 'Kylmar City Run', 'kim')
  await startDeposit(page)
  await scan(page, '25')
  await page.waitForURL('**#check-deposit-review-kyl')
  await page.getByRole('textbox', { name: 'Last Name' }).fill('Bell-Okafor')
  await button(page, 'Next').dblclick()
  await page.getByRole('heading', { name: 'Donation Confirmation' }).waitFor()
  await page.getByText('Bell-Okafor').waitFor()
  await button(page, 'Done').click()
  await page.waitForURL('**#base-fundraise')
})

test('staff enter two checks for a participant, remove one and post the other', async () => {
  const page = await openApp()
  await signIn(page, 'staff')
  await button(page, 'P2P Event').click()
  await page.getByRole('textbox', { name: 'Event Name' }).fill('harbour')
  await page.keyboard.press('Enter')
  await button(page, 'Select Event: Harbour Walk').first().click()
  await page.getByRole('textbox', { name: 'Last Name' }).fill('torres')
  await page.keyboard.press('Enter')
  await button(page, 'Select Participant: Ana Torres').click()
  // The check is from a new donor, so staff don't search for one.
  await button(page, 'Create Constituent').click()

  await scan(page, '250')
  await page.waitForURL('**#check-deposit-review')
  await button(page, 'Enter Another Check').dblclick()
  await scan(page, '40')
  await page.waitForURL('**#check-deposit-review')
  // In `demo/deposit.ts` the second check is Priya Nair's, and its zip can't be read.
  await page.getByRole('textbox', { name: 'Zip' }).fill('04401')
  await button(page, 'Next').click()
  await page.getByRole('heading', { name: 'Review Deposit for Ana Torres' }).waitFor()
  await button(page, 'Edit: ').first().click()
  await button(page, 'Delete Check').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete Check' }).click()
  await button(page, 'Submit').dblclick()
  await page.getByRole('heading', { name: 'Deposit Complete' }).waitFor()
  await page.locator('#check_deposit_complete_list').getByText('Priya Nair').waitFor()
  await button(page, 'Done').click()
  await page.waitForURL('**#check-deposit-admin-find-event')
})
