import { expect, test } from 'vitest'
import { open, signedIn } from '../../tests/open'
import { secureStore } from '../device/secure-store'
import { appCfg } from './config'
import { PL, resetEvent, resetSession } from './pl'

test('the next event starts without the last one’s links and replies', async () => {
  await open('login')
  signedIn()
  appCfg.urls.personal_page = 'https://charity.example/ana/2026'
  PL.responses.getUserInfo = { first_name: 'Ana' }
  resetEvent()
  expect([appCfg.urls.personal_page, PL.responses]).toEqual([undefined, {}])
  expect(appCfg.user_esid).toBe('4410201')
})

test('an ended session is not taken up again at the next start', async () => {
  await open('login')
  await secureStore.set('sessionId', 'session-1')
  resetSession()
  expect(await secureStore.get('sessionId')).toBeUndefined()
})
