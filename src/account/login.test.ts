import { HttpResponse, http } from 'msw'
import { afterAll, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, open, opens, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { pickEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { find, isShown } from '../core/drawing'
import { becomeLanguageTwin } from '../core/edition/language'
import { PL } from '../core/pl'
import { plain } from '../core/texts/text'
import { loginPageBeforeShow } from './login'

const requests = recordRequests()
const language = vi.spyOn(navigator, 'language', 'get').mockReturnValue('fr-CA')
afterAll(() => language.mockRestore())

test('a sign-in in French waits for slow first settings, which make the edition its French twin', async () => {
  const slow = Promise.withResolvers<void>()
  // A handler without a reply leaves the answer to the demo.
  worker.use(http.get('*/mobiles/halden/getMultipleConfig/*', () => slow.promise))
  // `open` itself would also wait for the settings.
  open('login')
  await opens('login')
  expect(textIn('#submit')).toBe('Connexion')
  signIn()
  await vi.waitUntil(() => isShown('.pl-ui-loader'))
  expect(requests.to('login')).toHaveLength(0)
  slow.resolve()
  await appears('.modal .choices')
  expect(requests.to('login')[0].name).toBe('haldenfr/login')
  // `gaLanguage` is a prefix of analytics categories, hence the blank.
  expect([appCfg.language, appCfg.db_language, appCfg.gaLanguage]).toEqual(['fr', 'fr', 'french '])
})

test('settings that never come hold up the sign-in for five seconds at most', async () => {
  PL.logout()
  const asked = vi.fn(() => new Promise<never>(() => {}))
  worker.use(http.get('*/getMultipleConfig/*', asked))
  loginPageBeforeShow()
  await vi.waitUntil(() => asked.mock.calls.length > 0)
  requests.sent.length = 0
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  signIn()
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  await vi.waitUntil(() => requests.to('login').length > 0)
})

test('an error in the settings keeps nobody from signing in', async () => {
  const reported = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  PL.logout()
  // The app calls this function while it applies the settings.
  const updateTexts = vi.spyOn(PL, 'updateLoginStrings').mockImplementationOnce(() => {
    throw new Error('unreadable setting')
  })
  loginPageBeforeShow()
  await vi.waitUntil(() => updateTexts.mock.calls.length > 0)
  requests.sent.length = 0
  signIn()
  await vi.waitUntil(() => requests.to('login').length > 0)
  expect(reported).toHaveBeenCalled()
  updateTexts.mockRestore()
  reported.mockRestore()
})

test('the app stays in French after a sign-out, and keeps the platform’s texts', async () => {
  worker.use(
    http.get('*/getStrings', () =>
      HttpResponse.json({ data: { strings: { mobile_login_login_button: 'Entrer' } } }),
    ),
  )
  PL.logout()
  await loginPageBeforeShow()
  expect(plain('mobile_login_login_button')).toBe('Entrer')
  worker.use(http.get('*/getStrings', () => HttpResponse.error()))
  await loginPageBeforeShow()
  expect(plain('mobile_login_login_button')).toBe('Entrer')
  expect([appCfg.app_name, appCfg.language, appCfg.db_language]).toEqual(['haldenfr', 'fr', 'fr'])
})

test('an event’s edition becomes its French twin, but keeps its logo; a sign-out returns to the first edition', async () => {
  // The setting that names the French twin of "zevora", the edition of the Valley Ride
  const lang_db = { hasConfig: 1, config: '[{"locale":"fr","app_name":"zevorafr"}]' }
  worker.use(
    http.get('*/mobiles/zevora/getMultipleConfig/*', () =>
      HttpResponse.json({ configs: { lang_db } }),
    ),
  )
  signIn()
  await pickEvent('Valley')
  await vi.waitFor(() => expect(appCfg.app_name).toBe('zevorafr'))
  expect(find('.main__logo')?.getAttribute('src')).toContain('/applications/zevora/')
  PL.logout()
  expect(appCfg.server_url).toContain('/mobiles/haldenfr')
})

test('an app without a French logo keeps its other one', async () => {
  await open('login')
  const { logo, logo_fr } = appCfg
  appCfg.logo_fr = ''
  await becomeLanguageTwin({ locale: 'fr', app_name: 'haldenfr' })
  expect(find('.main__logo')?.getAttribute('src')).toBe(logo)
  appCfg.logo_fr = logo_fr
})
