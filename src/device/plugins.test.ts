import { Capacitor } from '@capacitor/core'
import { beforeAll, expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { apps } from './apps'
import { on } from './events'
import { files } from './files'
import { listenToDevice } from './lifecycle'
import { network, watchNetwork } from './network'
import { isBehindOthers } from './pause'
import { position } from './position'
import { secureStore } from './secure-store'

beforeAll(async () => {
  watchNetwork()
  // The plugin adds its listener later, so the event is repeated until it is heard.
  await vi.waitUntil(() => {
    window.dispatchEvent(new Event('offline'))
    return network.type === 'none'
  })
})

test.each([
  ['cellular', 'cellular'],
  ['ethernet', 'wifi'],
  ['other', 'wifi'],
])('a connection of type %s counts as %s, and as none when it is lost', async (type, expected) => {
  vi.spyOn(navigator, 'connection' as never, 'get').mockReturnValue({ type } as never)
  window.dispatchEvent(new Event('offline'))
  expect(network.type).toBe('none')
  window.dispatchEvent(new Event('online'))
  expect(network.type).toBe(expected)
  vi.restoreAllMocks()
})

test('in a browser a hidden page counts as an app in the background', async () => {
  listenToDevice()
  const hidden = vi.spyOn(document, 'hidden', 'get')
  for (const isHidden of [true, false]) {
    hidden.mockReturnValue(isHidden)
    await vi.waitUntil(() => {
      document.dispatchEvent(new Event('visibilitychange'))
      return isBehindOthers() === isHidden
    })
  }
  hidden.mockRestore()
})

test('a Wi-Fi on which Android can’t reach Google counts as a network', () => {
  const onOnline = vi.fn()
  on('online', onOnline)
  simulate.network('none')
  const reachesGoogle = false
  simulate.network('wifi', reachesGoogle)
  expect(network.type).toBe('wifi')
  // The same Wi-Fi, now with Google, isn't a new network.
  simulate.network('wifi')
  expect(onOnline).toHaveBeenCalledOnce()
})

test('a phone looks for a missing network at the start, every 30 seconds and at each return', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.useFakeTimers({ toFake: ['setInterval'] })
  // Each time the app believes that the network is missing, until it asks the browser, which has one.
  simulate.network('none')
  watchNetwork()
  await vi.waitUntil(() => network.type !== 'none')
  simulate.network('none')
  vi.advanceTimersByTime(30_000)
  await vi.waitUntil(() => network.type !== 'none')
  vi.useRealTimers()
  simulate.network('none')
  simulate.resume()
  await vi.waitUntil(() => network.type !== 'none')
  vi.restoreAllMocks()
})

test('a secret can be read back and removed', async () => {
  await secureStore.set('password', 'open-sesame')
  expect(await secureStore.get('password')).toBe('open-sesame')
  await secureStore.remove('password')
  expect(await secureStore.get('password')).toBeUndefined()
})

test('a file keeps its text, and a missing one is undefined', async () => {
  expect(await files.write('list.txt', 'Zoë, 5 km')).toBe(true)
  expect(await files.read('list.txt')).toBe('Zoë, 5 km')
  expect(await files.read('missing.txt')).toBeUndefined()
})

test('the position is followed until the watch ends', async () => {
  // The device has no position, and then one that an iPhone calls invalid.
  for (const here of [undefined, { latitude: -180, longitude: -180, accuracy: -1 }]) {
    simulate.position(here)
    expect(await position.current({ highAccuracy: true })).toBeUndefined()
  }

  const latitudes: number[] = []
  const stop = position.watch(({ latitude }) => latitudes.push(latitude))
  simulate.position({ latitude: 44.6, longitude: -63.5 })
  await vi.waitUntil(() => latitudes.length === 1)
  simulate.position({ latitude: 44.7, longitude: -63.5 })
  stop()
  simulate.position({ latitude: 44.8, longitude: -63.5 })
  expect(latitudes).toEqual([44.6, 44.7])
  expect(await position.current({ highAccuracy: false })).toMatchObject({ latitude: 44.8 })
})

test('other apps can be missing', async () => {
  const app = { scheme: 'snapchat://', package: 'com.snapchat.android' }
  expect(await apps.isInstalled(app)).toBe(true)
  simulate.otherApps(false)
  expect(await apps.isInstalled(app)).toBe(false)
  simulate.otherApps(true)
})
