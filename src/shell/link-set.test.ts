/*
 * Checks the way of a link from the platform's answer into `appCfg.urls`, the device's storage and
 * the elements that depend on it. Most tests let `receive` answer the request with chosen links,
 * and then look at these places. Two tests set up their own answer, since they need a damaged one
 * or none. The configuration is shared by all tests, so a test that changes it affects those after
 * it.
 */
import { delay, HttpResponse, http } from 'msw'
import { beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { open, signedIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'

async function receive(links: Record<string, string | null>): Promise<void> {
  const data = Object.entries(links).map(([name, content]) => ({ urls: { name, content } }))
  worker.use(http.get('*/getUrls', () => HttpResponse.json({ data })))
  PL.updateUrls()
  const [name, content] = Object.entries(links)[0]
  // Waiting for the first link is enough: after the reply, `updateUrls` takes, stores and offers
  // the links without another `await`. A null content is expected as an empty text.
  await vi.waitUntil(() => appCfg.urls[name] === (content ?? ''))
}

beforeEach(async () => {
  await open('login')
  signedIn()
})

test('the links of the platform take their places and are kept for the next start', async () => {
  // Only phones fill in ":sub_source".
  appCfg.mobileOS = 'ios'
  await receive({
    register: 'https://charity.example/r',
    event_url: 'https://charity.example/:sub_source/:sub_source',
    personal_page: 'https://charity.example/ana',
  })
  // The source was filled in while the links arrived, so putting the system back doesn't change
  // the link below.
  appCfg.mobileOS = 'html5'
  // Odd, but kept: only the first ":sub_source" is filled in. "iph" is an iPhone, "evinfo" the link's purpose.
  expect(PL.headerEventLink).toBe('https://charity.example/pliphevinfo/:sub_source')
  expect(isShown('#login-register-link')).toBe(true)
  expect(getLocalStorageObj('halden_urls').register).toBe('https://charity.example/r')
  // The participant's own page isn't kept, because another person may use the app next.
  expect(getLocalStorageObj('halden_urls')).not.toHaveProperty('personal_page')
  // Damaged stored links don't keep new ones from arriving.
  setLocalStorageObj('halden_urls', 'unreadable')
  await receive({ event_url: null, register: '' })
  expect(isShown('#login-register-link')).toBe(false)
})

test('an unreadable entry doesn’t affect the other links', async () => {
  const report = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  const help = 'https://charity.example/help'
  // `takeLink` can't take a name out of null and throws. `receive` can't build such an entry, so
  // the answer is written out here.
  const data = [{ urls: null }, { urls: { name: 'help', content: help } }]
  worker.use(http.get('*/getUrls', () => HttpResponse.json({ data })))
  PL.updateUrls()
  await vi.waitUntil(() => appCfg.urls.help === help)
  report.mockRestore()
})

test('the app’s own links for an edition show before the platform answers, and only in that edition', async () => {
  // The answer never comes, so what shows is the work of `offerStoredLinks`. That runs before the
  // first `await` of `updateUrls`, so the checks need no waiting.
  worker.use(http.get('*/getUrls', () => delay('infinite')))
  // `apps/halden/app.ts` has this link, for the edition "kylop" only.
  const graphic = '#home [data-link="personal_graphic"]'
  useEdition('kylop')
  PL.updateUrls()
  expect(find(graphic)?.classList.contains('hidden')).toBe(false)
  useEdition('halden')
  PL.updateUrls()
  expect(find(graphic)?.classList.contains('hidden')).toBe(true)
})

test('a picture without a link is hidden and loads nothing, and shows once its link arrives', async () => {
  const picture = new Image()
  picture.dataset.link = 'late_picture'
  document.body.append(picture)
  await receive({ register: '' })
  expect(isShown(picture)).toBe(false)
  // Assigning even an empty address would create the attribute, so this proves that `src` was left
  // alone.
  expect(picture.hasAttribute('src')).toBe(false)
  await receive({ late_picture: 'https://charity.example/a.png' })
  expect(isShown(picture)).toBe(true)
  expect(picture.src).toBe('https://charity.example/a.png')
  picture.remove()
})
