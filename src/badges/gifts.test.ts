import { HttpResponse, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { click, open, signedIn, textIn } from '../../tests/open'
import { all, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'

afterEach(() => useEdition('halden'))

/** The platform's codes for events with gifts and without. */
const [withGifts, withoutGifts] = ['1', '3']

/** Opens home with a gift for each entry of `earned`, which tells whether the student has it already. */
async function openHome(earned: boolean[]): Promise<void> {
  const data = earned.map((enabled, at) => ({
    enabled,
    title: ['Cap', 'Mystery Gift', 'Flag'][at] ?? 'Mug',
    subtitle: 'for $5',
    url_enabled: 'https://platform.example/badges/gift.png',
    url_disabled: 'https://platform.example/badges/gift.png',
    title_enabled: 'Yours',
    title_disabled: 'Not yet',
  }))
  const reply = { status: 'success', instant_type: withGifts, data }
  worker.use(http.get('*/getThankYouGifts', () => HttpResponse.json(reply)))
  // The event begins anew on another page, so that home loads these gifts when it opens.
  await open('my-account')
  resetEvent()
  signedIn()
  useEdition('zevelm')
  await open('home')
  await vi.waitUntil(() => PL.thankYouGiftsResponse.length > 0)
}

test('the gifts tab says what is earned and what comes next', async () => {
  await openHome([true, false, true, false])
  expect(isShown('#home_page_tabs_div')).toBe(true)
  click('#home_page_tabs_thank_you_gifts')
  expect(isShown('#home_page_missions')).toBe(false)
  expect(textIn('.home_page_thank_you_gifts_tab_header')).toContain('2 out of 4')
  expect(
    all('.home_page_thank_you_gifts_tab_grid > div').map(({ ariaLabel }) => ariaLabel),
  ).toEqual([
    // Between "Earned" and "Gift" screen readers hear all lines of a gift. A "Mystery Gift" has one more.
    'Earned Cap for $5 Gift',
    'Not Earned Mystery Gift for $5 Students can earn up to 20 Mystery Gifts UP NEXT Gift',
    'Earned Flag for $5 Gift',
    'Not Earned Mug for $5 Gift',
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
  const reply = { status: 'success', instant_type: withoutGifts, data: [] }
  worker.use(http.get('*/getThankYouGifts', () => HttpResponse.json(reply)))
  PL.changePage('#home')
  await vi.waitFor(() => expect(isShown('#home_page_tabs_thank_you_gifts')).toBe(false))
  expect(isShown('#home_page_missions')).toBe(true)
  expect(isShown('#home_page_thank_you_gifts_tab')).toBe(false)
})

test.each([
  [5, 13, 'You earned 5 out of 13 thank-you gifts!', 'Continue'],
  [6, 6, "You've earned all 6 thank-you gifts!", 'Congratulations'],
  // Only the sets of 13 and of 6 gifts have a title.
  [8, 8, '', 'Congratulations'],
])(
  'the page of gifts tells of %d earned ones out of %d',
  async (earned, count, title, subtitle) => {
    await openHome(Array.from({ length: count }, (_, at) => at < earned))
    await open('thank-you-gifts')
    expect(textIn('#thank_you_gifts_title')).toBe(title)
    expect(textIn('#thank_you_gifts_subtitle')).toContain(subtitle)
    resetEvent()
    expect(PL.thankYouGiftsResponse).toEqual([])
  },
)
