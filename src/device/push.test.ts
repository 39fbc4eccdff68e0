import { Capacitor } from '@capacitor/core'
import { expect, test, vi } from 'vitest'
import { on } from './events'
import { push } from './push'

const airship = vi.hoisted(() => ({ perform: vi.fn(async () => ({})), addListener: vi.fn() }))
// Registered before the import of `push.ts`, which otherwise would register the plugin without a stand-in.
await vi.hoisted(async () => {
  const { registerPlugin } = await import('@capacitor/core')
  registerPlugin('Airship', { web: () => airship })
})

test('the service gives a channel once it has one', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  expect(await push.channelId()).toBe('')
  airship.perform.mockResolvedValueOnce({ value: 'channel-7' })
  expect(await push.channelId()).toBe('channel-7')
  expect(airship.perform).toHaveBeenLastCalledWith({ method: 'channel#getChannelId' })
  vi.restoreAllMocks()
})

test('a message comes while the app is open, or by a tap on its notice', async () => {
  const onMessage = vi.fn()
  on('push', onMessage)
  push.listen()
  await vi.waitUntil(() => airship.addListener.mock.calls.length === 2)
  const tell = Object.fromEntries(airship.addListener.mock.calls)
  const payload = (alert?: string) => ({ alert, extras: { callFunction: 'openHome' } })
  tell.push_received({ pushPayload: payload('Behind others'), isForeground: false })
  tell.push_received({ pushPayload: payload('In front'), isForeground: true })
  tell.notification_response_received({ pushPayload: payload('Tapped'), isForeground: true })
  tell.push_received({ pushPayload: payload(), isForeground: true })
  const extras = { callFunction: 'openHome' }
  expect(onMessage.mock.calls).toEqual([
    [{ message: 'In front', extras, isTapped: false }],
    [{ message: 'Tapped', extras, isTapped: true }],
    [{ message: '', extras, isTapped: false }],
  ])
})
