import { delay, HttpResponse, http } from 'msw'
import { beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { find, isShown } from '../core/drawing'
import { PL, resetSession } from '../core/pl'
import { browsers } from '../device/browsers'
import { emit } from '../device/events'

const anchor = '#home-view-my-page-url'
const picture = () => find('.fundraising_header_image')?.style.backgroundImage

beforeEach(async () => {
  await open('login')
  resetSession()
  signedIn()
})

test('the card leads to the participant’s page', async () => {
  const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
  await open('home')
  await appears(`${anchor}[href]`)
  // The demo makes the address from Ana's name.
  expect(textIn(anchor)).toBe('https://walk.charity.example/ana-torres')
  click(anchor)
  expect(opened).toHaveBeenCalledWith('https://walk.charity.example/ana-torres')
})

test('the card shows as long as there is a link, a picture or a way to add one', async () => {
  worker.use(http.get('*/getShortcut', () => HttpResponse.json({ data: {} })))
  await open('home')
  await vi.waitUntil(picture)
  // Without a link there is none to change, but people can still add a photo.
  const visibility = (button: string) => getComputedStyle(find(button) as Element).visibility
  // The card is hidden until those above it have loaded.
  await vi.waitUntil(() => visibility('#fundraising_header_photo_icon_div') === 'visible')
  expect(visibility('#home-personal-page-edit')).toBe('hidden')
  worker.use(http.get('*/personalPagePhoto', () => HttpResponse.json({ data: null })))
  PL.changePage('#home')
  await vi.waitUntil(() => picture() === '')
  expect(isShown('#home_personal_page')).toBe(true)
  // With this back end nobody can add a photo.
  PL.api_classname = { hasConfig: 1, config: 'ArtezClass' }
  PL.changePage('#home')
  await vi.waitUntil(() => !isShown('#home_personal_page'))
})

test('each visit loads the picture anew, whatever its address contains', async () => {
  const photo_url = '//platform.example/pictures/ana.svg?size=2&by="a\\")'
  worker.use(http.get('*/personalPagePhoto', () => HttpResponse.json({ data: { photo_url } })))
  await open('home')
  const first = await vi.waitUntil(picture)
  expect(first).toContain('https://platform.example/pictures/ana.svg?size=2&by=')
  expect(first).toContain('&refresh=')
  PL.changePage('#home')
  await vi.waitUntil(() => picture() !== first)
})

test.each(['https://platform.example/pictures/*', '*/personalPagePhoto'])(
  'without an answer from %s the picture comes when the network is back',
  async (address) => {
    const failed = vi.fn(() => HttpResponse.error())
    worker.use(http.get(address, failed))
    await open('home')
    await vi.waitUntil(() => failed.mock.calls.length > 0)
    expect(picture()).toBe('')
    worker.resetHandlers()
    await vi.waitUntil(() => {
      // Repeated, because the browser may not have reported the failure yet.
      emit('online', undefined)
      return picture()
    })
  },
)

test('the next person sees nothing of the page', async () => {
  await open('home')
  await appears(`${anchor}[href]`)
  await vi.waitUntil(picture)
  resetSession()
  expect([textIn(anchor), picture(), PL.personalPageLink, PL.personalPagePhoto]).toEqual([
    '',
    '',
    undefined,
    undefined,
  ])
})

test('a picture that is still loading doesn’t show for the next person', async () => {
  // Only delays the request, which the demo then answers.
  const asked = vi.fn(() => delay(200))
  worker.use(http.get('https://platform.example/pictures/*', asked, { once: true }))
  await open('home')
  await vi.waitUntil(() => asked.mock.calls.length)
  resetSession()
  await delay(500)
  expect(picture()).toBe('')
})
