import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { open, signedIn } from '../../tests/open'
import { PL } from '../core/pl'
import { files } from '../platform/files'

beforeEach(async () => {
  await open('login')
  signedIn()
})
afterEach(() => vi.useRealTimers())

test('the offline list is that of the current event', async () => {
  await files.write('halden_2701_volunteer.txt', '[{"name":"Ana"}]')
  await files.write('halden_2702_volunteer.txt', '[{"name":"Leo"}]')
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual([{ name: 'Ana' }])
  signedIn({ event_esid: '2702' })
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual([{ name: 'Leo' }])
})

test('a recording posts its position after 3 s and each minute, but not once it has paused', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  const posted = vi.fn()
  worker.events.on('request:start', ({ request }) => {
    if (request.url.includes('trackParticipantSendData')) posted()
  })
  PL.trackParticipantGetData()
  PL.stopTracking()
  vi.advanceTimersByTime(120_000)
  PL.trackParticipantGetData()
  vi.advanceTimersByTime(63_000)
  PL.stopTracking()
  vi.advanceTimersByTime(120_000)
  vi.useRealTimers()
  await vi.waitUntil(() => posted.mock.calls.length >= 2)
  expect(posted).toHaveBeenCalledTimes(2)
})
