/*
 * Drives the badge areas of home in a real page, while `worker` answers in place of the platform.
 * A test sets its reply with `platformHas` or through `openHome`, lets the badges load, then reads
 * the page or taps on it. Since a new reply has no effect until the next load, tests that change
 * it after home has opened call `PL.getBadges()` themselves. The recorded requests, the spy on
 * opened links and the current edition are shared by all tests, so the hooks set them back around
 * each one.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, opens, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'
import { browsers } from '../device/browsers'
import type { BadgeSummary, FundraisingBadge } from './badge-summary'

/**
 * Recorded once for the whole file. Tests that count requests empty the list themselves after
 * `openHome`, because opening home already sends some.
 */
const requests = recordRequests()
/**
 * The empty implementation keeps a tapped link from leaving the test page, while the spy still
 * records the address.
 */
const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})

/**
 * The defaults describe an earned badge with all the texts that its dialog needs. `fields` is
 * spread last, so a test names just what differs: `badge({ earned: 0 })` is the same badge, still
 * to earn.
 */
const badge = (fields: Partial<FundraisingBadge> = {}): FundraisingBadge => ({
  title: "Ana's first",
  badge_image_url: 'https://platform.example/badges/star.png',
  earned: 1,
  lightbox_earned_header: 'Well done',
  lightbox_content: 'Thank <b>them</b>',
  lightbox_button_name: 'Go',
  lightbox_button_url: 'THANKDONORS',
  group_id: null,
  ...fields,
})

/**
 * The callback makes a new object for every badge. They all have the same title, so tests tell
 * them apart by their number and not by name.
 */
const badges = (count: number): FundraisingBadge[] => Array.from({ length: count }, () => badge())

/**
 * Enough for the tile of the latest badge to show in "halden". It has no close button unless a
 * test adds `last_earned_close_button`.
 */
const lastEarned = {
  last_earned_enabled: true,
  last_earned_header: 'Way to go, [FIRSTNAME]!',
  last_earned_message: 'Your first gift',
}

/** Sets the platform's reply: `available` has all badges of the event, `acquired` those that Ana has earned. */
function platformHas(data: BadgeSummary['data']): void {
  // A handler added later is asked first, so a second call within a test replaces the reply of the
  // first one.
  worker.use(http.get('*/fulfilledBadges', () => HttpResponse.json({ success: true, data })))
}

/** Opens home with these badges, and waits until its top card has been chosen. */
async function openHome(data?: BadgeSummary['data']): Promise<void> {
  // Another page is opened first, so that the event is reset and the reply is in place before home
  // opens and asks for its badges.
  await open('my-account')
  resetEvent()
  signedIn()
  if (data) platformHas(data)
  // The spy has to be there before home opens, or the call could be missed. It has no
  // implementation of its own, so the real method still runs and chooses the card.
  const chosen = vi.spyOn(PL, 'determineHomePageTopCard')
  await open('home')
  await vi.waitFor(() => expect(chosen).toHaveBeenCalled())
  chosen.mockRestore()
  // Waits for home's own request, which would otherwise interfere with those of the test.
  await vi.waitUntil(() => PL.responses.getBadges)
}

/** Returns which cards show on top of home: the sponsor's, or that of the latest badge. */
const topCards = () =>
  ['home_page_featured_sponsor', 'whats_next_background'].filter((id) => isShown(`#${id}`))

beforeEach(() => {
  // Empties the array itself instead of assigning a new one, so whoever holds it goes on recording
  // into the same list.
  requests.sent.length = 0
  // Forgets the recorded calls but keeps the empty implementation, so links still don't open.
  opened.mockClear()
})

afterEach(() => {
  closeModal()
  // Tests that don't choose an edition count on "halden", and `openHome` doesn't set one.
  useEdition('halden')
})

test('after a first donation home shows the badge on top, in the count and in the grid', async () => {
  await openHome({ ...lastEarned, available: [badge()], acquired: [badge()] })
  expect(topCards()).toEqual(['whats_next_background'])
  await vi.waitUntil(() => textIn('.last_earned_badge_section_title') === 'Way to go, Ana!')
  expect(textIn('.badges_homepage-text')).toBe("You've earned one badge")
  expect(textIn('.badges_home_grid')).toBe("Ana's first")
})

test('screen readers read which badges are not earned yet', async () => {
  await openHome({ available: [badge(), badge({ earned: 0 })] })
  // Reads `textContent`, which includes words that are hidden from view, since "Not earned yet" is
  // meant for screen readers.
  const heard = all('.badges_home_grid button').map(({ textContent }) => textContent)
  expect(heard.map((name) => name?.includes('Not earned yet'))).toEqual([false, true])
})

test('an event without badges has no card for them, and none on top, not even the sponsor’s', async () => {
  // Both cards would be due here, and a badge has even been acquired. The empty `available` list
  // outweighs all of that.
  await openHome({ ...lastEarned, sponsor_displayed: true, available: [], acquired: [badge()] })
  expect(topCards()).toEqual([])
  expect(PL.areBadgesAvailable).toBe(false)
})

// Each row gives the edition, the number of badges and how many show at first. For "kylop", 7
// badges show as 3, then as 7 after "more", and as 3 again after "less". The row with 6 of 6
// checks the limit itself: nothing is left to unfold, so the link must not show.
test.each([
  ['halden', 6, 6],
  ['halden', 60, 6],
  ['kylop', 7, 3],
  ['kylzo', 7, 4],
  ['prynebi', 9, 8],
  ['nuvfr', 60, 60],
])('edition %s folds %i badges after the first %i', async (edition, count, shown) => {
  // Home opens in the default edition, and the badges load again after the switch, so that they
  // are drawn by the rules of the edition under test.
  await openHome()
  useEdition(edition)
  platformHas({ available: badges(count) })
  await PL.getBadges()
  const visible = () => all('.badges_home_grid > :not(.hidden)').length
  expect(visible()).toBe(shown)
  expect(isShown('.custom_view_more_badges_text')).toBe(count > shown)
  // Without folded badges there is no link to tap, so these rows end here.
  if (count === shown) return
  click('.custom_view_more_badges_text')
  await vi.waitFor(() => expect(visible()).toBe(count))
  click('.custom_view_less_badges_text')
  await vi.waitFor(() => expect(visible()).toBe(shown))
})

test('drawings stand inline without their scripts, and badges may lack a name', async () => {
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg"><script>1</script><path d="M0 0"/></svg>'
  worker.use(http.get('https://badges.example/*', () => HttpResponse.text(drawing)))
  // The address ends in ".svg", so `badgePicture` makes a `data-picture` element for it. The
  // second badge is a PNG and becomes the single `img` that the last line counts.
  const drawn = badge({ title: null, badge_image_url: 'https://badges.example/1.svg' })
  await openHome({ available: [drawn, badge()] })
  const emblem = await appears('.badges_home_grid [data-picture]')
  // The drawing arrives after the grid has been drawn, and stands in a shadow root, which
  // selectors on the document don't reach.
  await vi.waitFor(() => expect(emblem?.shadowRoot?.querySelector('svg path')).toBeTruthy())
  expect(emblem?.shadowRoot?.querySelector('script')).toBeNull()
  expect(all('.badges_home_grid img')).toHaveLength(1)
})

test('a drawing that only tells its size stays within its badge', async () => {
  // Without a `viewBox` the drawing has nothing that tells the browser how to scale its 900 units
  // down to a small badge.
  const drawing =
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><path d="M0 0h900v900z"/></svg>'
  worker.use(http.get('https://badges.example/*', () => HttpResponse.text(drawing)))
  await openHome({ available: [badge({ badge_image_url: 'https://badges.example/large.svg' })] })
  const emblem = await appears('.badges_home_grid [data-picture]')
  const path = () => emblem?.shadowRoot?.querySelector('path')
  await vi.waitUntil(path)
  // Measures the path and not the `svg`, because its rectangle ignores clipping: a drawing that
  // was merely cut off at the edge would still be too wide here.
  expect(path()?.getBoundingClientRect().width).toBeLessThanOrEqual(emblem?.clientWidth ?? 0)
})

test.each([
  ['fails', () => HttpResponse.error()],
  ['is refused', () => HttpResponse.json({ success: false })],
])(
  'a load that %s leaves the former badges, and the top card is still chosen',
  async (_, reply) => {
    await openHome({ ...lastEarned, available: badges(2), acquired: badges(2) })
    worker.use(http.get('*/fulfilledBadges', reply))
    // Makes the event day's card due, which shows once the top card is chosen again.
    PL.show_event_day = true
    // This must resolve even though the load fails, or the test would end here with an error.
    await PL.getBadges()
    await vi.waitFor(() => expect(isShown('#home_page_event_day_card')).toBe(true))
    expect(textIn('.badges_homepage-text')).toBe("You've earned two badges!")
    expect(isShown('#achievements-data')).toBe(true)
  },
)

test('a badge opens a dialog about it, whose button leads to a page', async () => {
  const report = vi.spyOn(PL, 'gaTrackEvent')
  await openHome({ available: [badge({ group_id: 7 })] })
  click('.badges_home_grid button')
  await appears('.badge-box')
  // The text comes as markup, `Thank <b>them</b>`, and must be drawn as such: no tags may be
  // readable in the message.
  expect(textIn('.badge-box .modal__message')).toBe('Thank them')
  // Analytics gets the title without its apostrophe.
  expect(report).toHaveBeenCalledWith(
    'home',
    'my achievements earned lightbox',
    'Anas first action button',
  )
  click('.badge-box .btn')
  await opens('base-fundraise')
  // Only a button with a link also joins the badge's group.
  expect(requests.to('addToGroup')).toHaveLength(0)
  expect(isShown('.modal')).toBe(false)
})

test.each([
  ['https://charity.example/quiz', ['https://charity.example/quiz']],
  ['javascript:alert(1)', undefined],
])('a badge with the link %s joins its group and opens what is safe', async (link, expected) => {
  const groups: (string | null)[] = []
  worker.use(
    http.post('*/addToGroup', ({ request }) => {
      // Notes the group from the address of the request, so the test can check which one was
      // joined and that it happened once.
      groups.push(new URL(request.url).searchParams.get('group_id'))
      return HttpResponse.json({ success: true })
    }),
  )
  await openHome({ available: [badge({ lightbox_button_url: link, group_id: 7 })] })
  // Drops the requests that home sent while opening, so that the one load counted below is the one
  // after the tap.
  requests.sent.length = 0
  click('.badges_home_grid button')
  await appears('.badge-box')
  click('.badge-box .btn')
  await vi.waitFor(() => expect(requests.to('fulfilledBadges')).toHaveLength(1))
  expect(groups).toEqual(['7'])
  // If nothing was opened there is no first call, and `calls[0]` is undefined, which is what the
  // second row expects.
  expect(opened.mock.calls[0]).toEqual(expected)
})

test('a badge without all of its texts opens no dialog', async () => {
  // The badge is earned, so its dialog needs `lightbox_content`. The header and the button are
  // still there: one missing text is enough.
  await openHome({ available: [badge({ lightbox_content: null })] })
  click('.badges_home_grid button')
  expect(isShown('.modal')).toBe(false)
})

// In "kylbra" the tile also holds a film, for which it shows without a badge.
test.each([
  ['halden', { badges_closed: true }, false],
  ['kylbra', { badges_closed: true, last_earned_close_button: true }, true],
  ['kylbra', { last_earned_enabled: false, show_kylmar_video: true }, true],
  ['nuvfr', { badges_closed: true }, true],
])('in %s the tile of the last badge with %j shows: %s', async (edition, fields, shows) => {
  await openHome()
  useEdition(edition)
  // `fields` comes last, so `last_earned_enabled: false` in the second "kylbra" row wins over the
  // true in `lastEarned`.
  platformHas({ available: badges(1), ...lastEarned, ...fields })
  await PL.getBadges()
  await vi.waitFor(() => expect(topCards()).toEqual(shows ? ['whats_next_background'] : []))
  // In these editions the tile can't be closed for good, so it has no close button.
  if (shows) expect(isShown('#last_badge_earned_close')).toBe(false)
})

// In "nuvfr" only steps within the app have a button.
test.each([
  ['nuvfr', 'https://charity.example', 0],
  ['nuvfr', 'MOTION', 1],
  ['halden', 'https://charity.example', 1],
])('in %s the last badge with the step %s has %i buttons', async (edition, step, count) => {
  await openHome()
  useEdition(edition)
  platformHas({ available: badges(1), ...lastEarned, last_earned_url: step })
  await PL.getBadges()
  await vi.waitFor(() =>
    expect(all('.last_earned_badge_section_button button')).toHaveLength(count),
  )
})

test.each([
  ['people have closed its card', { badges_closed: true }, false],
  ['its card greets on the day of the event', {}, true],
])('the last badge is among the recognitions, even if %s', async (_, fields, isGreeting) => {
  await openHome()
  useEdition('vog')
  // The class by which home marks the card.
  find('#home_page_badges_whats_next')?.classList.toggle('last_earned_badge_event_day', isGreeting)
  // The platform sends just this recognition. "First gift" can come from nowhere but the tile's
  // own `last_earned_title`, and must stand after it.
  const recognitions = [{ image_url: '', title: 'Five years' }]
  worker.use(http.get('*/getRecognitions', () => HttpResponse.json({ recognitions })))
  platformHas({ available: badges(1), ...lastEarned, last_earned_title: 'First gift', ...fields })
  await PL.getBadges()
  await vi.waitUntil(() => textIn('.recognitions_home_grid') === 'Five years First gift')
  expect(isShown('#home_page_recognitions')).toBe(true)
})

test('the card of the latest badge stays closed after people have closed it', async () => {
  await openHome({ ...lastEarned, last_earned_close_button: true, available: badges(1) })
  // The platform gets the value twice, in the address and as a form.
  let inAddress = ''
  // The handler returns nothing, so the request passes on to the next handler that matches. It
  // merely listens, and the usual answer is still given.
  worker.use(
    http.post('*/updateUserBadgesClosed', ({ request }) => {
      inAddress = new URL(request.url).searchParams.get('badges_closed') ?? ''
    }),
  )
  click('#last_badge_earned_close')
  await vi.waitFor(() => expect(topCards()).toEqual([]))
  await vi.waitUntil(() => inAddress === '1')
  expect(requests.to('updateUserBadgesClosed')[0].form.badges_closed).toBe('1')
  // From now on the platform itself reports the tile as closed, so this load must not bring it
  // back.
  platformHas({ ...lastEarned, badges_closed: true, available: badges(1) })
  await PL.getBadges()
  expect(topCards()).toEqual([])
})

/**
 * The angle brackets in the name must show as plain text. The booth's markup carries a script
 * handler and a `data-action`, the attribute by which the app's own buttons run actions, and
 * neither may survive.
 */
const sponsor = {
  sponsor_displayed: true,
  sponsor_name: 'Pier <Nine>',
  sponsor_button_text: 'Visit us',
  sponsor_button_action: 'SPONSORBOOTH',
  sponsor_booth_html: '<p onclick="alert(1)" data-action="logout">Free coffee</p>',
}

test.each([
  [true, ['whats_next_background']],
  [false, []],
])('after a closed sponsor the latest badge shows, if there is one: %s', async (has, cards) => {
  // Both cards are due in the first row, and the sponsor's goes first. The tile takes its place
  // once that is closed; with `last_earned_enabled` false, nothing does.
  await openHome({ ...lastEarned, last_earned_enabled: has, ...sponsor, available: badges(1) })
  expect(topCards()).toEqual(['home_page_featured_sponsor'])
  click('#mobile_home_featured_sponsor_close_message')
  await vi.waitFor(() => expect(topCards()).toEqual(cards))
})

test.each([
  ['#last_badge_earned_close', { ...lastEarned, last_earned_close_button: true }],
  ['#mobile_home_featured_sponsor_close_message', sponsor],
])(
  'a card that people close by %s while the badges load again stays closed',
  async (close, card) => {
    await openHome({ ...card, available: badges(1) })
    await appears(close)
    // Not awaited yet: the card is closed while this reply, which still describes it as open, is
    // on its way. The late reply must not show the card again.
    const loading = PL.getBadges()
    click(close)
    await loading
    // Waits for the requests sent by the tap as well, so that anything they draw has happened
    // before the check.
    await vi.waitUntil(() => requests.allAnswered())
    expect(topCards()).toEqual([])
  },
)

test('a sponsor has a booth, in which nothing can act', async () => {
  await openHome({ ...sponsor, available: badges(1) })
  click('.featured_sponsor_section_button button')
  await opens('sponsor-booth')
  expect(textIn('#mobile_sponsor_booth_title')).toBe('Pier <Nine> Sponsor Booth')
  expect(all('#mobile_sponsor_booth_content p')[0].getAttributeNames()).toEqual([])
  click('#mobile_sponsor_booth_back_btn')
  await opens('home')
})

test('the badges are gone after the end of an event', async () => {
  await openHome({ ...lastEarned, available: badges(3) })
  // The checks follow without waiting, so the reset has to empty and hide the badges at once.
  resetEvent()
  expect(appCfg.event_esid).toBeUndefined()
  expect(all('.badges_home_grid > *')).toHaveLength(0)
  expect(isShown('#achievements-data')).toBe(false)
})
