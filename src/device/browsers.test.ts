import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import { InAppBrowser } from '@capacitor/inappbrowser'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { browsers } from './browsers'

type Listener = (event: { url?: string }) => void
const listeners = vi.hoisted(() => new Map<string, Listener>())

vi.mock('@capacitor/app-launcher', () => ({ AppLauncher: { openUrl: vi.fn(async () => {}) } }))
vi.mock('@capacitor/inappbrowser', () => ({
  DefaultWebViewOptions: {},
  DefaultSystemBrowserOptions: {},
  InAppBrowser: {
    addListener: async (name: string, listener: Listener) => listeners.set(name, listener),
    removeAllListeners: () => listeners.clear(),
    openInWebView: vi.fn(async () => {}),
    close: async () => {},
  },
}))

const loads = (url: string) => listeners.get('browserPageNavigationCompleted')?.({ url })

beforeEach(() => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.clearAllMocks()
})

test('a device opens safe web pages in the app and other addresses in the app that knows them', () => {
  browsers.openInApp('https://walk.example/help')
  expect(InAppBrowser.openInWebView).toHaveBeenCalledOnce()
  expect(AppLauncher.openUrl).not.toHaveBeenCalled()

  browsers.openInApp('mailto:help@walk.example')
  browsers.openInApp('http://walk.example/help')
  browsers.openSystem('sms:5550100')
  expect(InAppBrowser.openInWebView).toHaveBeenCalledOnce()
  expect(vi.mocked(AppLauncher.openUrl).mock.calls).toEqual([
    [{ url: 'mailto:help@walk.example' }],
    [{ url: 'http://walk.example/help' }],
    [{ url: 'sms:5550100' }],
  ])
})

test.each([
  ['the app', () => browsers.close()],
  ['the user', () => listeners.get('browserClosed')?.({})],
])('pages are reported until %s closes the browser', async (_, close) => {
  const pages: string[] = []
  await browsers.watchInApp('https://walk.example/sign-in', (page) => pages.push(page))
  loads('https://walk.example/sign-in')
  close()
  loads('https://walk.example/done')
  expect(pages).toEqual(['https://walk.example/sign-in'])
})

test('on a desktop the demo shows a button for each outcome of a watched page', async () => {
  vi.mocked(Capacitor.isNativePlatform).mockReturnValue(false)
  const pages: string[] = []
  await browsers.watchInApp('https://walk.example/sign-in', (page) => pages.push(page))
  // The first button stands for a successful sign-in, which ends at an address with a token.
  document.querySelector<HTMLElement>('.in-app-browser button')?.click()
  expect(pages).toEqual([expect.stringContaining('accessToken=')])

  await browsers.close()
  simulate.browserLoads('https://walk.example/done')
  expect(pages).toHaveLength(1)
  expect(document.querySelector('.in-app-browser')).toBeNull()
})
