import { HttpResponse, http } from 'msw'
import { expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { open } from '../../tests/open'
import { PL } from '../core/pl'

test('a push channel that is not there yet is requested again until the device has it', async () => {
  await open('login')
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const saved = vi.fn()
  worker.use(
    http.post('*/setChannelId', async ({ request }) => {
      saved(new URLSearchParams(await request.text()).get('channel_id'))
      return HttpResponse.json({})
    }),
  )
  simulate.pushChannel('')
  await PL.registerForPushNotifications()
  // The app asks again every five seconds.
  await vi.advanceTimersByTimeAsync(5000)
  simulate.pushChannel('channel-7')
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  await vi.waitFor(() => expect(saved.mock.calls).toEqual([['channel-7']]))
})
