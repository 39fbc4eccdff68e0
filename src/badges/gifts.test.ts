import { HttpResponse, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { click, open, shownText, signedIn } from '../../tests/open'
import { all, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'

afterEach(() => useEdition('halden'))

/** Opens home with a gift for each entry of `earned`, which tells whether the student has it already. */
async function openHome(earned: boolean[], { secondTitle = 'Cap' } = {}): Promise<void> {
  const data = earned.map((enabled, at) => ({
    enabled,
    title: at === 1 ? secondTitle : `Gift ${at}`,
    subtitle: 'For $5',
    url_enabled: 'https://platform.example/badges/gift.png',
    url_disabled: 'https://platform.example/badges/gift.png',
    title_enabled: 'Yours',
    title_disabled: 'Not yet',
  }))
  const reply = { status: 'success', instant_type: '1', data }
  worker.use(http.get('*/getThankYouGifts', () => HttpResponse.json(reply)))
  await open('my-account')
  resetEvent()
  signedIn()
  useEdition('zevelm')
  await open('home')
  await vi.waitUntil(() => PL.thankYouGiftsResponse.length > 0)
}

test('the gifts tab says what is earned and what comes next', async () => {
  await openHome([true, false, true, false], { secondTitle: 'Mystery Gift' })
  expect(isShown('#home_page_tabs_div')).toBe(true)
  click('#home_page_tabs_thank_you_gifts')
  expect(isShown('#home_page_missions')).toBe(false)
  expect(shownText('.home_page_thank_you_gifts_tab_header')).toContain('2 out of 4')
  expect(
    all('.home_page_thank_you_gifts_tab_grid > div').map(({ ariaLabel }) => ariaLabel),
  ).toEqual([
    'Earned Gift 0 For $5 Gift',
    'Not Earned Mystery Gift For $5 Students can earn up to 20 Mystery Gifts UP NEXT Gift',
    'Earned Gift 2 For $5 Gift',
    'Not Earned Gift 3 For $5 Gift',
  ])
})

test('each visit begins with the missions', async () => {
  await openHome([true])
  click('#home_page_tabs_thank_you_gifts')
  await open('my-account')
  await open('home')
  expect(isShown('#home_page_missions')).toBe(true)
})

test('if there are no more gifts, the missions show in place of the open gifts tab', async () => {
  await openHome([true])
  click('#home_page_tabs_thank_you_gifts')
  expect(isShown('#home_page_missions')).toBe(false)
  const withoutGifts = '3'
  const reply = { status: 'success', instant_type: withoutGifts, data: [] }
  worker.use(http.get('*/getThankYouGifts', () => HttpResponse.json(reply)))
  PL.changePage('#home')
  await vi.waitFor(() => expect(isShown('#home_page_tabs_thank_you_gifts')).toBe(false))
  expect(isShown('#home_page_missions')).toBe(true)
  expect(isShown('#home_page_thank_you_gifts_tab')).toBe(false)
})

/** Returns the argument of `openHome` for `count` gifts, of which the first ones are earned. */
const gifts = (count: number, earned: number) =>
  Array.from({ length: count }, (_, at) => at < earned)

test.each([
  [gifts(13, 5), 'You earned 5 out of 13 thank-you gifts!', 'Continue'],
  [gifts(6, 6), "You've earned all 6 thank-you gifts!", 'Congratulations'],
  [gifts(8, 8), '', 'Congratulations'],
])('the page of gifts counts %j', async (earned, title, subtitle) => {
  await openHome(earned)
  await open('thank-you-gifts')
  expect(shownText('#thank_you_gifts_title')).toBe(title)
  expect(shownText('#thank_you_gifts_subtitle')).toContain(subtitle)
  resetEvent()
  expect(PL.thankYouGiftsResponse).toEqual([])
})
