import { HttpResponse, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { openEvent, signIn } from '../../tests/sign-in'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, hide, isShown, showIf } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'
import { setLocalStorageObj } from '../core/store'
import { pause } from '../core/time'
import { browsers } from '../device/browsers'
import { eventDayMessage } from './event-day-greeting'

async function openHome(): Promise<void> {
  await open('my-account')
  resetEvent()
  signedIn()
  await open('home')
}

const story = { id: 7, title: 'One <b>life</b>', content: '<p>All</p>', content_preview: 'Short' }
const stories = (...data: object[]) =>
  worker.use(http.get('*/getStories', () => HttpResponse.json({ status: 'success', data })))

const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
afterEach(closeModal)

const yesterday = new Date(Date.now() - 86_400_000).toString()
const tomorrow = new Date(Date.now() + 86_400_000).toString()

test('home shows the first story that can be read today, and none if the platform fails', async () => {
  stories(
    { ...story, title: 'Over', end_date: yesterday },
    { ...story, title: 'To come', start_date: tomorrow },
    { ...story, title: 'Now', start_date: yesterday, end_date: tomorrow, heart_count: '1' },
    { ...story, title: 'Unreadable', start_date: 'soon' },
  )
  await openHome()
  await vi.waitUntil(() => textIn('#home_stories_card_title') === 'Now')
  expect(textIn('#home_stories_card_heart')).toBe('1 like')
  expect(PL.stories).toHaveLength(1)
  worker.use(http.get('*/getStories', () => HttpResponse.error()))
  PL.changePage('#home')
  await vi.waitUntil(() => !isShown('#home_stories_card'))
})

test('without a network home keeps its cards', async () => {
  stories(story)
  await openHome()
  const cards = ['#home_stories_card', '#whats_next_background', '.home_page_leaderboard_card']
  await vi.waitUntil(() => cards.every(isShown))
  simulate.network('none')
  PL.changePage('#home')
  await appears('.modal')
  await pause(100)
  expect(cards.filter((card) => find(card)?.matches('.hidden'))).toEqual([])
  simulate.network('wifi')
})

test('a like shows on home and in the story, and a refused one in neither', async () => {
  let liked: number | null = null
  const answers = [
    () => {
      liked = 1
      return HttpResponse.json({ status: 'success', count: 5 })
    },
    () => HttpResponse.json({ status: 'failed' }),
    // The platform takes the third tap, but its answer is lost.
    () => {
      liked = null
      return HttpResponse.error()
    },
  ]
  worker.use(
    http.get('*/getStories', () => {
      const data = [{ ...story, heart_count: liked ? 5 : 4, liked }]
      return HttpResponse.json({ status: 'success', data })
    }),
    http.post('*/likeUnlikeStory', () => answers.shift()?.()),
  )
  await openHome()
  await appears('#home_stories_card_heart')
  const { to } = recordRequests()
  const track = vi.spyOn(PL, 'gaTrackEvent')
  click('#home_stories_card_heart')
  click('#home_stories_card_heart')
  await vi.waitUntil(() => textIn('#home_stories_card_heart') === '5 likes')
  expect(to('likeUnlikeStory')).toHaveLength(1)

  click('#home_stories_card_read_button')
  expect(track.mock.lastCall).toEqual(['home', 'stories', 'One life link'])
  await opens('story')
  const heart = document.querySelector('#mobile_story .react')
  expect([heart?.ariaPressed, textIn('#mobile_story .react')]).toEqual(['true', '5 likes'])
  click('#mobile_story .react')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Error!')
  expect(heart?.ariaPressed).toBe('true')
  closeModal()

  // After the lost answer a dialog opens (`.question`), and the heart shows the platform's state. The tap is
  // repeated, because one right after the last may be ignored.
  await vi.waitUntil(() => find('.question') ?? click('#mobile_story .react'))
  press('Close')
  await vi.waitUntil(() => textIn('#mobile_story .react') === '4 likes')
  expect(heart?.ariaPressed).toBe('false')
  // Sent once more, the third tap would be undone.
  expect(to('likeUnlikeStory')).toHaveLength(3)
})

test('an open story keeps its own likes and the next story when a newer one loads', async () => {
  const numbered = (id: number) => ({ ...story, id, title: `Story ${id}` })
  stories(numbered(7), numbered(8))
  await openHome()
  await appears('#home_stories_card_read_button')
  await open('my-account')
  const answer = Promise.withResolvers<void>()
  const liked: (string | null)[] = []
  worker.use(
    http.post('*/likeUnlikeStory', ({ request }) => {
      liked.push(new URL(request.url).searchParams.get('story_id'))
    }),
    http.get('*/getStories', async () => {
      await answer.promise
      const data = [6, 7, 8].map(numbered)
      return HttpResponse.json({ status: 'success', data })
    }),
  )
  await open('home')
  click('#home_stories_card_read_button')
  await opens('story')
  answer.resolve()
  await vi.waitUntil(() => PL.stories.length === 3)
  click('#mobile_story .react')
  await vi.waitUntil(() => liked.length > 0)
  expect(liked).toEqual(['7'])
  click('#mobile_story [data-action=openNextStory]')
  expect(textIn('#mobile_story h2')).toBe('Story 8')
})

/** A sponsor whose logo opens a dialog (`lightbox_details`). */
const sponsor = { name: 'Pier', active: '1', image_url: 'data:,', url: 'x', lightbox_details: 1 }

test('sponsors show in their groups, and a refused reply doesn’t change them', async () => {
  const reply = (status: string, data: object[]) =>
    worker.use(http.get('*/getSponsors', () => HttpResponse.json({ status, data })))
  // The second and the third are over. An event makes a sponsor local, but not a presenting one.
  reply('success', [
    { ...sponsor, sponsor_type: 'presenting', event_esid: '1', button_text: 'Go', header: 'Hi' },
    { ...sponsor, active: 0 },
    { ...sponsor, deleted_at: '2020-01-01' },
    { ...sponsor, event_esid: '2701', url: null },
  ])
  await openHome()
  await vi.waitUntil(() => isShown('.home_page_sponsors_main_div'))
  const groups = ['presenting', 'national', 'local'].map(
    (group) => all(`.home_page_sponsors_${group}_images_div img`).length,
  )
  expect(groups).toEqual([1, 0, 1])
  reply('failed', [{ ...sponsor, header: 'Another' }])
  const { to, allAnswered } = recordRequests()
  PL.changePage('#home')
  await vi.waitUntil(() => to('getSponsors').length > 0)
  await allAnswered()
  click('.home_page_sponsors_presenting_images_div button')
  await vi.waitUntil(() => textIn('.modal__title') === 'Hi')
})

test.each([
  { logins: 1, shares: 1, lastAsked: undefined, isAsked: false },
  { logins: 2, shares: 0, lastAsked: undefined, isAsked: false },
  { logins: 2, shares: 1, lastAsked: undefined, isAsked: true },
  { logins: 9, shares: 1, lastAsked: yesterday, isAsked: false },
  { logins: 9, shares: 1, lastAsked: 'not a date', isAsked: false },
  { logins: 9, shares: 1, lastAsked: 'Jan 1 2020', isAsked: true },
])('review after $logins sign-ins, $shares shares, asked $lastAsked: $isAsked', async (past) => {
  await openHome()
  closeModal()
  localStorage.clear()
  for (const [key, value] of Object.entries({
    amountOfLogins: past.logins,
    clickedOnSendMessage: past.shares,
    reviewedApp: past.lastAsked,
  })) {
    setLocalStorageObj(`${key}halden`, value)
  }
  PL.reviewApp()
  // The second time is too early to ask again.
  PL.reviewApp()
  expect(all('.modal')).toHaveLength(past.isAsked ? 1 : 0)
})

/** Sets the platform's message for the day of the event. */
const eventDay = (fields: object) =>
  worker.use(
    http.get('*/displayEventDayMessage', () =>
      HttpResponse.json({ success: 1, display_event_day_message: true, ...fields }),
    ),
  )

/** Greets participants as home does. Those without a linked fitness service are invited to link one instead. */
async function greet({ isLinked = true } = {}): Promise<void> {
  showIf(!isLinked, '.home_page_motion_div')
  eventDayMessage.prepare()
  await PL.displayEventDayHomePage()
}

test('on the day of the event participants with a linked service are greeted at the top', async () => {
  eventDay({ event_day_title: 'Go [FIRSTNAME]!' })
  await openHome()
  // One of these cards shows once home knows whether a fitness service is linked.
  await vi.waitUntil(() => isShown('.home_page_motion_div, #motion-activity-data'))
  PL.show_event_day = true
  const { to } = recordRequests()
  await greet({ isLinked: false })
  expect([PL.show_event_day, to('displayEventDayMessage')]).toEqual([false, []])
  // The greeting can load before the participant's name.
  PL.getUserInfoFirstName = ''
  // Once a service is linked, the message loads without a new visit.
  hide('.home_page_motion_div')
  await PL.displayEventDayHomePage()
  await vi.waitUntil(() => isShown('#home_page_event_day_card'))
  PL.changePage('#home')
  await vi.waitUntil(() => find('#home_page_event_day_card_title')?.textContent === 'Go Ana!')
})

test.each([
  ['false', 1],
  ['true', 0],
])(
  'with motion_tracking_record_disabled %s the greeting has %i buttons to record',
  async (isOff, buttons) => {
    eventDay({ event_day_title: 'Go!', allow_tracking: true })
    await openHome()
    // The platform sends this setting as text.
    PL.motion_tracking_record_disabled = isOff
    await greet()
    PL.motion_tracking_record_disabled = false
    expect(isShown('#home_page_event_day_card_title')).toBe(true)
    expect(all('.home_page_event_day [data-action=startTracking]')).toHaveLength(buttons)
  },
)

test('one edition shows the participant’s tracking code in place of a greeting', async () => {
  await open('my-account')
  useEdition('kylbra')
  eventDay({
    event_day_title: 'Go!',
    event_day_description: 'Run!',
    participant_tracking_pin: 'K7',
  })
  await openHome()
  await greet()
  expect(textIn('.home_page_event_day')).toMatch(/K7.*Start Tracking$/)
  expect(textIn('.home_page_event_day')).not.toMatch(/Go!|Run!/)
  // Without a code the card has only the button to record, and without that it is hidden.
  eventDay({ event_day_title: 'Go!' })
  PL.motion_tracking_record_disabled = 'true'
  await greet()
  expect(find('.home_page_event_day')?.checkVisibility()).toBe(false)
  PL.motion_tracking_record_disabled = false
  useEdition('halden')
})

test('some editions greet in the card of the latest badge, which returns on the next day', async () => {
  eventDay({ event_day_title: 'Ride on!' })
  worker.use(
    http.get('*/fulfilledBadges', () =>
      HttpResponse.json({
        success: true,
        data: {
          available: [{ badge_image_url: 'data:,' }],
          last_earned_enabled: true,
          last_earned_header: 'A badge!',
          last_earned_close_button: true,
        },
      }),
    ),
  )
  const greeting = () => textIn('#whats_next_background .last_earned_badge_section_title')
  await openHome()
  useEdition('vog')
  const visit = async ({ closes = false } = {}) => {
    // The badges can load before the message of the day.
    await PL.getBadges()
    const greeted = greet()
    if (closes) click('#last_badge_earned_close')
    await greeted
  }
  // A closed badge makes room for the greeting, but a closed greeting doesn't come back.
  await visit({ closes: true })
  expect([PL.show_whats_next, greeting()]).toEqual([true, 'Ride on!'])
  await visit({ closes: true })
  expect(PL.show_whats_next).toBe(false)
  await visit()
  // The card can be closed even if the greeting has come before the badges.
  await PL.getBadges()
  expect(isShown('#last_badge_earned_close')).toBe(true)
  // `show_event_day` is only for the greeting's own card, which this edition doesn't have.
  expect([PL.show_event_day, greeting()]).toEqual([false, 'Ride on!'])
  eventDay({ display_event_day_message: false })
  await visit()
  await vi.waitUntil(() => greeting() === 'A badge!')
  useEdition('halden')
})

test('joining a group ticks its step of the checklist, and a failure shows no message', async () => {
  useEdition('gestal')
  const joined: (string | null)[] = []
  const step = { earned_name: 'Joined', unearned_name: 'Join us', add_to_group: '12' }
  worker.use(
    http.get('*/getCustomCheckList', () =>
      HttpResponse.json({
        check_list: [
          { ...step, button_action: 'OPEN_URL_ADD_GROUP', earned: joined.includes('12') },
        ],
      }),
    ),
    http.post('*/addToGroup', () => HttpResponse.error(), { once: true }),
    http.post('*/addToGroup', ({ request }) => {
      joined.push(new URL(request.url).searchParams.get('group_id'))
      return HttpResponse.json({})
    }),
  )
  const { to } = recordRequests()
  await openHome()
  await appears('.checklist button')
  click('.checklist button')
  await vi.waitUntil(() => to('addToGroup').length === 1)
  await pause(100)
  expect(find('.modal')).toBeUndefined()
  click('.checklist button')
  await vi.waitUntil(() => textIn('.checklist') === 'Joined')
  useEdition('halden')
})

test('the registration for next year shows if there is a link for it', async () => {
  worker.use(
    http.get('*/getQuickRegistration', () =>
      HttpResponse.json({ status: 'success', url: 'https://charity.example/next' }),
    ),
  )
  await openHome()
  expect(isShown('.home-quick-registration')).toBe(false)
  // The setting that offers the registration.
  PL.previous_event_logic_enabled = true
  PL.changePage('#home')
  await vi.waitUntil(() => isShown('.home-quick-registration'))
  click('#home_quick_registration_button')
  await vi.waitFor(() => expect(opened).toHaveBeenCalledWith('https://charity.example/next'))
  PL.previous_event_logic_enabled = false
})

// Counts the open requests for `settled`.
let pending = 0
let latestAnswer = 0
const send = window.fetch
window.fetch = (...request) => {
  pending += 1
  return send(...request).finally(() => {
    pending -= 1
    latestAnswer = Date.now()
  })
}
/** Waits until no card of home is loading (`.coming`), and no answer has led to another request. */
const settled = () =>
  vi.waitUntil(() => pending === 0 && Date.now() - latestAnswer > 1000 && !find('#home .coming'))

const board = '#mobile_fundraising_leaderboard_header'
test.each([
  [
    'Maple School',
    [board, '#mobile_zevelm_leaderboard_selection_my_region', '#home_page_tabs_thank_you_gifts'],
  ],
  ['Kindness Weeks', ['[data-action=turnWeek]', '#weekly_challenges summary']],
  [
    'Kylmar City Run',
    [
      '#mobile_home_whats_next_collapse',
      '[data-action=expandExtraBadges]',
      '#mobile_fundraising_basic_data_selection_event_details',
    ],
  ],
])(
  'home of %s keeps the chosen tabs and folded cards when the app is resumed',
  async (event, controls) => {
    // These editions would show their welcome screens before home.
    for (const edition of ['zevelm', 'sopril', 'kylop']) setLocalStorageObj(`loggedIn${edition}`, 1)
    await open('my-account')
    PL.logout()
    await opens('login')
    signIn('kim', 'kim')
    await openEvent(event)
    for (const control of controls) {
      await settled()
      click(control)
    }
    await settled()
    const texts = () =>
      all('#home :not(:has(*))')
        .filter((one) => one.checkVisibility() && !one.closest('.hidden'))
        .map(({ textContent }) => textContent)
    const before = texts()
    // Makes `settled` wait for a new answer.
    latestAnswer = Infinity
    PL.renewHome()
    await settled()
    expect(texts()).toEqual(before)
  },
)
