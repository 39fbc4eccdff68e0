import { expect, test } from 'vitest'
import { type Device, handedOver, openApp, signIn, skipWelcome, waitForWelcome } from './app'

test('a participant signs in, chooses an event, sees home, changes their goal and signs out', async () => {
  // This test reads the welcome page, which the app would leave out if it loaded slowly.
  const page = await openApp('en-CA', waitForWelcome)
  const username = page.getByRole('textbox', { name: 'Username' })
  const password = page.getByRole('textbox', { name: 'Password' })
  await username.fill('demo')
  await password.fill('wrong')
  await page.getByRole('button', { name: 'Log In', exact: true }).click()
  await page.getByRole('button', { name: 'Try again' }).click()

  await password.fill('demo')
  await password.press('Enter')
  await page.getByRole('button', { name: 'Harbour Walk' }).click()
  await page.getByRole('heading', { name: 'Walk with us' }).waitFor()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('heading', { name: 'Ask and thank' }).waitFor()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.waitForURL('**#home')

  await page.getByRole('heading', { name: 'Hello Ana!' }).waitFor()
  // In the demo Ana has raised $1,234.50 of her $2,000.
  const own = page.locator('#my_progress_bar')
  await own.getByText('$1,234.50').waitFor()
  await own.getByText('62%').waitFor()
  await own.getByRole('button', { name: 'Edit Goal' }).click()
  // The last two digits that are typed are the cents.
  await page.getByRole('textbox', { name: 'Goal' }).pressSequentially('250000')
  await page.getByRole('button', { name: 'OK' }).click()
  await own.getByText('$2,500').waitFor()
  await own.getByText('49%').waitFor()

  await page.evaluate(() => scrollTo(0, 300))
  await page.getByRole('link', { name: 'Messages' }).click()
  // The address changes a moment before the page does.
  await page.locator('#base-messages').waitFor()
  expect(await page.evaluate(() => scrollY)).toBe(0)
  await page.goBack()
  await page.locator('#home').waitFor()
  expect(await page.evaluate(() => scrollY)).toBe(300)

  await page.locator('#mobile_home_header_switch_events').click()
  await page.getByRole('button', { name: 'Valley Ride' }).click()
  await page.locator('#topnavbar_event_name_text', { hasText: 'Valley Ride' }).waitFor()

  await page.getByRole('link', { name: 'My Account' }).click()
  await page.getByRole('button', { name: 'My Address' }).click()
  await page.getByRole('textbox', { name: 'City' }).fill('Dartmouth')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('button', { name: 'Return to My Settings' }).click()
  await page.getByRole('button', { name: 'Log Out' }).click()
  await page.waitForURL('**#login')
  expect(await username.inputValue()).toBe('')
})

test('a participant asks on four channels and thanks a donor; the next one sends their own message', async () => {
  const page = await openApp()
  await signIn(page, 'demo')
  await page.getByRole('button', { name: 'Harbour Walk' }).click()
  await skipWelcome(page)
  await page.getByRole('link', { name: 'Messages' }).click()
  await page.getByText('I’m walking in Harbour Walk').click()
  // `handedOver` returns what is new since its last call, so the list below begins here.
  await handedOver(page)
  const button = (name: string) => page.getByRole('button', { name })
  // A double tap opens the other app only once.
  await button('Email I’m walking').dblclick()
  await button('SMS I’m walking').dblclick()
  await button('WhatsApp I’m walking').dblclick()
  await button('Facebook I’m walking').click()
  // The app asks whether to post the message or a video.
  await page.getByRole('button', { name: 'Message', exact: true }).click()
  await page.getByText('Your message has been posted on Facebook!').waitFor()
  // A dialog ignores taps that come before anybody can have read it.
  await page.waitForTimeout(400)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click()

  const message = 'I’m walking in Harbour Walk for better care close to home. Will you support me?'
  const link = 'https://walk.charity.example/ana-torres'
  expect(await handedOver(page)).toEqual([
    expect.objectContaining({ kind: 'email', to: [], subject: 'Harbour Walk' }),
    { kind: 'sms', text: `${message} ${link}`, to: [] },
    { kind: 'whatsApp', text: `${message} ${link}` },
    // The second line is for a caption, which this message doesn't have.
    { kind: 'facebook', quote: `${message}\n `, href: link },
  ])
  expect(page.url()).toContain('#base-messages')

  await page.getByRole('link', { name: 'Donations' }).click()
  await page.locator('.send_messages_list').getByText('Marcus Bell').click()
  await button('Email Marcus Bell').click()
  await expect
    .poll(() => handedOver(page))
    .toMatchObject([
      {
        kind: 'email',
        to: ['marcus.bell@example.org'],
        body: expect.stringContaining('Dear Marcus Bell,'),
      },
    ])
  expect(page.url()).toContain('#base-fundraise')

  await page.getByRole('link', { name: 'My Account' }).click()
  await page.getByRole('button', { name: 'Log Out' }).click()
  await signIn(page, 'kim')
  await page.getByRole('button', { name: 'Maple School' }).click()
  await skipWelcome(page)
  await page.getByRole('link', { name: 'Messages' }).click()
  await page.getByText('Ask your family').click()
  await button('Email Ask your family').click()
  await expect
    .poll(() => handedOver(page))
    .toMatchObject([
      {
        kind: 'email',
        body: expect.stringContaining('https://walk.charity.example/kim-adler-4101'),
      },
    ])
})

test('a device in French gets the French edition', async () => {
  const page = await openApp('fr-CA')
  await page.getByRole('button', { name: 'Connexion', exact: true }).waitFor()
})

test('a runner follows the course to its finish, and finds the run in their activities', async () => {
  const page = await openApp()
  await signIn(page, 'demo')
  await page.getByRole('button', { name: 'Lighthouse Run - Ana Torres' }).click()
  await skipWelcome(page)
  await page.waitForURL('**#home')
  await page.getByRole('link', { name: 'Activity', exact: true }).click()
  await page.getByRole('button', { name: 'Start Tracking' }).click()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.waitForURL('**#motion-tracking-control-map')

  // The demo's shortest course has a message at its start, and ends after 200 steps.
  await page.getByRole('button', { name: 'Welcome to the harbour' }).waitFor()
  await page.evaluate(() => (window as unknown as { device: Device }).device.steps(400))
  await page.getByRole('heading', { name: 'Ana, you did it!' }).waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Stop' }).click()
  await page.getByRole('button', { name: "Yes, I'm Finished" }).click()
  await page.waitForURL('**#get-active')
  // The 400 steps, and those that the demo's device has walked by itself.
  await page
    .getByText(/4\d\d steps/)
    .first()
    .waitFor()
})

test('on a phone in landscape no control lies beneath the notch or the system’s buttons', async () => {
  const page = await openApp()
  await page.setViewportSize({ width: 844, height: 390 })
  const phone = await page.context().newCDPSession(page)
  const insets = { left: 47, right: 47 }
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets })
  const covered = () =>
    page.locator('a:visible, button:visible, input:visible').evaluateAll((controls) =>
      controls
        .filter((control) => {
          const { left, right } = control.getBoundingClientRect()
          return left < 47 || right > innerWidth - 47
        })
        .map(({ outerHTML }) => outerHTML),
    )
  await signIn(page, 'demo')
  await page.getByRole('button', { name: 'Lighthouse Run - Ana Torres' }).click()
  await skipWelcome(page)
  await page.getByRole('link', { name: 'Activity', exact: true }).click()
  await page.getByRole('button', { name: 'Start Tracking' }).waitFor()
  expect(await covered()).toEqual([])
  await page.getByRole('button', { name: 'Start Tracking' }).click()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('button', { name: 'Share' }).waitFor()
  expect(await covered()).toEqual([])

  // On small phones with a status bar, upright or not, the buttons don't cover the course or the steps.
  const bottom = (part: string) =>
    page.locator(part).evaluate((shown) => shown.getBoundingClientRect().bottom)
  for (const [width, height] of [
    [740, 360],
    [320, 568],
  ]) {
    await page.setViewportSize({ width, height })
    await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24 } })
    const buttons = await page.locator('.controls:visible .btn:visible').first().boundingBox()
    for (const part of ['.course:visible', '.amount:visible']) {
      expect(await bottom(part)).toBeLessThan(buttons?.y ?? 0)
    }
  }
})

test('check-ins without a network outlive a restart, and arrive once the volunteer is back', async () => {
  const page = await openApp()
  const arrived: string[] = []
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/updateAdminCheckinParticipant')) {
      arrived.push(`${searchParams.get('user')} ${searchParams.get('checkin')}`)
    }
  })
  const checkIn = page.getByRole('button', { name: 'Check In: ' })
  /** Finds the runners called Bea Bell, of whom the demo has many. */
  const findBeas = async () => {
    // Home first asks on which channels people want to share.
    await page.getByRole('button', { name: 'Save' }).click()
    await page.getByRole('button', { name: 'Check-In Options' }).click()
    // A dialog tells that the list of participants is on the device.
    await page.getByRole('button', { name: 'Ok', exact: true }).click()
    await page.getByRole('button', { name: 'Find a Participant' }).click()
    await page.getByRole('searchbox').fill('bea bell')
  }
  await signIn(page, 'demo')
  // In the demo Leo is a volunteer at this run.
  await page.getByRole('button', { name: 'Lighthouse Run - Leo' }).click()
  await skipWelcome(page)
  await findBeas()
  const rows = page.locator('#admin_checkin_participants_table tbody tr')
  const isIn = () => rows.filter({ hasText: 'Checked In' }).count()
  const before = await isIn()

  await page.evaluate(() => (window as unknown as { device: Device }).device.network('none'))
  // A runner who is checked in has no such button any more, so the first one is another's each time.
  for (const _ of [1, 2, 3]) await checkIn.first().click()
  expect(await isIn()).toBe(before + 3)
  await page.waitForTimeout(1000)
  expect(arrived).toEqual([])

  await page.reload()
  // After this sign-in the app opens the run by itself, as the event of the last visit.
  await signIn(page, 'demo')
  await expect.poll(() => arrived.length).toBe(3)
  expect(new Set(arrived).size).toBe(3)
  await findBeas()
  expect(await isIn()).toBe(before + 3)
})
