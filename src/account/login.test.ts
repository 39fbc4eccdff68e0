import { afterAll, expect, test, vi } from 'vitest'
import { open } from '../../tests/open'
import { appCfg } from '../core/config'
import { PL } from '../core/pl'

const language = vi.spyOn(navigator, 'language', 'get').mockReturnValue('fr-CA')
afterAll(() => language.mockRestore())

test('the edition’s French twin takes over, and stays French after a sign-out', async () => {
  await open('login')
  const isFrench = () => appCfg.app_name === 'haldenfr' && appCfg.db_language === 'fr'
  // The French texts are a file of their own, loaded here for the first time.
  await vi.waitUntil(isFrench, { timeout: 5000 })
  PL.logout()
  await PL.loginPageBeforeShow()
  expect([appCfg.language, appCfg.db_language, appCfg.gaLanguage]).toEqual(['fr', 'fr', 'french '])
})
