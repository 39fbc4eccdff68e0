import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { all, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import { browsers } from '../device/browsers'
import { loadFrench } from '../strings'
import { loadPageNews } from './event-news'
import type { FacebookNewsPost } from './news-lists'
import { printFacebookPage, printTwitterPage } from './news-lists'

const facebook = '#event-news-facebook'
const twitter = '#event-news-twitter'

const answer = (news: object) => worker.use(http.get('*/getRssFeed', () => HttpResponse.json(news)))

beforeEach(async () => {
  await open('my-account')
  resetEvent()
  signedIn()
})
afterEach(() => {
  Object.assign(appCfg, { app_mode: 'mobile', language: 'en', db_language: 'en' })
  vi.useRealTimers()
})

const hour = 3600
const day = 86_400

test.each([
  // The device's clock may be slow. Only numbers above one have a plural.
  [-180, '0 minute ago'],
  [29, '0 minute ago'],
  [90, '2 minutes ago'],
  [hour - 30, '60 minutes ago'],
  [hour, '1 hour ago'],
  [day - 1, '24 hours ago'],
  [30 * day - 1, '30 days ago'],
  [400 * day, '13 months ago'],
])('a tweet of %d seconds ago says "%s"', (seconds, expected) => {
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_000 })
  const created_at = new Date(Date.now() - seconds * 1000).toUTCString()
  printTwitterPage([{ created_at, text: 'Hello' }])
  expect(textIn(`${twitter} b`)).toBe(expected)
})

test('in French the age begins with its words', async () => {
  await loadFrench()
  appCfg.language = 'fr'
  const created_at = new Date(Date.now() - 2 * hour * 1000).toUTCString()
  printTwitterPage([{ created_at, text: 'Bonjour' }])
  expect(textIn(`${twitter} b`)).toBe('il y a 2 heures')
})

test('a newer post doesn’t move the others', async () => {
  await open('event-news')
  const post = (day: number): FacebookNewsPost => ({
    picture: null,
    published: `2026-05-${day}T10:00:00`,
    content: 'Bring a friend. '.repeat(40),
    alternate: `https://news.example/${day}`,
  })
  printFacebookPage([post(12), post(11), post(10)])
  const first = all(`${facebook} article`)[0]
  printFacebookPage([post(13), post(12), post(11), post(10)])
  expect(all(`${facebook} article`)[1]).toBe(first)
})

test('a tweet is text, and only its web addresses are links', () => {
  const text =
    'Tea &amp; cake: https://a.example/?a=1&amp;b=2. file:///etc/hosts <img src=x onerror=alert(1)>'
  // A tweet with a malformed time shows without its age.
  printTwitterPage([{ created_at: 'soon', text }])
  expect(textIn(`${twitter} p`)).toBe('Tea & cake: https://a.example/?a=1&b=2. file:///etc/hosts')
  expect(all(`${twitter} img`)).toHaveLength(0)
  const opened = vi.spyOn(browsers, 'openInApp').mockImplementation(() => {})
  for (const link of all(`${twitter} a`)) link.click()
  expect(opened.mock.calls).toEqual([['https://a.example/?a=1&b=2']])
  opened.mockRestore()
})

const post = (fields: Partial<FacebookNewsPost>): FacebookNewsPost => ({
  picture: null,
  published: '2016-01-05T12:00:00+0000',
  content: '',
  alternate: 'https://www.facebook.com/1',
  ...fields,
})

// Of texts with more than 125 characters the first 121 show, without a cut tag. Tablets show no formatting.
test.each<[string, string | null, 'mobile' | 'tablet', string]>([
  ['125 characters', 'x'.repeat(125), 'mobile', 'x'.repeat(125)],
  ['126 characters', 'x'.repeat(126), 'mobile', `${'x'.repeat(121)}...`],
  [
    'a cut tag',
    `${'x'.repeat(110)}<a href="https://a.example">A</a>`,
    'mobile',
    `${'x'.repeat(110)}...`,
  ],
  ['formatting', 'One<br><b>two</b><script>x</script>', 'mobile', 'One<br><b>two</b>'],
  ['formatting on a tablet', 'One<br><b>two</b>', 'tablet', 'One two'],
  ['no text', null, 'mobile', ''],
])('a post shows %s', (_, content, mode, expected) => {
  appCfg.app_mode = mode
  printFacebookPage([post({ content })])
  // lit adds comments to the markup.
  const shown = document.querySelector(`${facebook} p`)?.innerHTML.replace(/<!--.*?-->/g, '')
  expect(shown).toBe(expected)
})

test.each([
  // Odd, but kept: the hour after midnight is "0".
  ['en', '00:05', 'January 5, 2016 @ 0:05am'],
  ['en', '09:03', 'January 5, 2016 @ 9:03am'],
  ['en', '12:00', 'January 5, 2016 @ 12:00pm'],
  ['en', '15:07', 'January 5, 2016 @ 3:07pm'],
  ['fr', '15:07', '5 janvier 2016 à 15 h 07'],
  ['es', '15:07', '5 enero 2016 @ 3:07pm'],
])('in "%s" a post of %s is dated %s', async (language, time, expected) => {
  await loadFrench()
  // `language` has only two values: the texts of a Spanish edition are stored as "fr", too.
  Object.assign(appCfg, { language: language === 'en' ? 'en' : 'fr', db_language: language })
  const local = new Date(`2016-01-05T${time}`).toISOString()
  printFacebookPage([post({ published: local })])
  expect(textIn(`${facebook} small`)).toBe(expected)
})

const shownTabs = () =>
  all('#event-news-tabs button')
    .filter((tab) => isShown(tab))
    .map(({ textContent }) => textContent)

test('the tab of a single feed stays alone; of two, the chosen one stays', async () => {
  await open('event-news')
  answer({ twitter: [] })
  await loadPageNews()
  expect(shownTabs()).toEqual(['Twitter'])
  expect([isShown(facebook), isShown(twitter)]).toEqual([false, true])
  expect(textIn(twitter)).toContain('no updates')

  answer({ facebook: [post({})], twitter: [] })
  await loadPageNews()
  expect(shownTabs()).toEqual(['Facebook', 'Twitter'])
  expect([isShown(facebook), isShown(twitter)]).toEqual([false, true])
  click('#event-news-facebook-tab')
  await loadPageNews()
  expect([isShown(facebook), isShown(twitter)]).toEqual([true, false])
})

test.each([
  ['did not load', () => HttpResponse.error()],
  ['were refused', () => HttpResponse.json({ success: false, status: 'failed' })],
])('news that %s can be asked for again', async (_, reply) => {
  worker.use(http.get('*/getRssFeed', reply, { once: true }))
  await open('event-news')
  await appears(`${facebook} .empty button`)
  // `showNewsFeed` tells whether My Account offers the news; it is missing until they have loaded.
  expect(PL.showNewsFeed).toBeUndefined()
  click(`${facebook} .empty button`)
  await appears(`${facebook} .post`)
  expect(PL.showNewsFeed).toBe('true')
})
