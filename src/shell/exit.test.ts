import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn } from '../../tests/open'
import { PL, resetEvent } from '../core/pl'

vi.mock('@capacitor/app', () => ({
  App: { addListener: vi.fn(), exitApp: vi.fn(), minimizeApp: vi.fn() },
}))

test('leaving by Back ends the app, but during a recording only minimises it', async () => {
  await open('home')
  signedIn()
  // In a browser the app also returns to the site before it, which would end the test.
  vi.spyOn(history, 'go').mockImplementation(() => {})
  const leave = async () => {
    simulate.back()
    await appears('.modal')
    // As on a phone: browsers can neither end nor minimise the app.
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValueOnce(true)
    click('.modal__buttons .btn')
  }
  // A recording is running while its page is set.
  PL.start_tracking_control_page = '#motion-tracking-control'
  await leave()
  await vi.waitFor(() => expect(App.minimizeApp).toHaveBeenCalledOnce())
  expect(App.exitApp).not.toHaveBeenCalled()
  resetEvent()
  await leave()
  await vi.waitFor(() => expect(App.exitApp).toHaveBeenCalledOnce())
  vi.restoreAllMocks()
})
