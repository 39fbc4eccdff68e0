import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, open } from '../../tests/open'
import { find, isShown } from '../core/drawing'
import { switchEdition } from '../core/edition/switch'
import { setLocalStorageObj } from '../core/store'

/** The start page of the campaign edition "kylmu". Its id names another edition. */
const campaignHome = 'standalone-kylzo'
const auction = '[data-link="party_auction"]'

beforeEach(async () => {
  await open('login')
  switchEdition('kylmu')
})
afterEach(() => switchEdition('halden'))

test('the campaign’s home shows at once the links that the platform has sent before', async () => {
  setLocalStorageObj('kylmu_urls', { party_auction: 'https://charity.example/auction' })
  worker.use(http.get('*/getUrls', () => delay('infinite')))
  await open(campaignHome)
  expect(isShown(auction)).toBe(true)
})

test('an app’s own styles can give the campaign a picture behind its pages', async () => {
  await open(campaignHome)
  expect(find('.environment.kylmar_standalone_background')).toBeDefined()
})

test('after a start without a network the page completes itself', async () => {
  setLocalStorageObj('kylmu_urls', {})
  worker.use(http.get('*/kylmu/*', () => HttpResponse.error()))
  await open(campaignHome)
  expect(isShown(auction)).toBe(false)
  // The demo answers again, and has a link to the auction.
  worker.resetHandlers()
  simulate.network('none')
  simulate.network('wifi')
  await appears(auction)
})
