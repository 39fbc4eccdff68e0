import { expect, test } from 'vitest'
import { open, signedIn } from '../../tests/open'
import { appCfg } from './config'
import { PL, resetEvent } from './pl'

test('the next event starts without the last one’s links and replies', async () => {
  await open('login')
  signedIn({ user_esid: 'ana' })
  appCfg.urls.personal_page = 'https://charity.example/ana/2026'
  PL.responses.getUserInfo = { first_name: 'Ana' }
  resetEvent()
  expect([appCfg.urls.personal_page, PL.responses]).toEqual([undefined, {}])
  // Ana stays signed in.
  expect(appCfg.user_esid).toBe('ana')
})
