/*
 * Runs the challenge lists, the details, the status dialog and notifications in the app against
 * mocked replies, and checks what shows and which requests go out. Before each test the event is
 * reset and the participant signed in; afterwards dialogs, network and language are put back,
 * because all tests share `PL` and `appCfg`. A test sets its replies with `platformHas` or
 * `worker.use`, and `openHub` opens the activity page and waits for the lists. Replies set after
 * `openHub` affect only later requests, which is how a test lets the first load succeed and a
 * later one fail.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { loadActivityPeriod } from '../activity/period'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import type { Challenge, ChallengeBadgeSet } from './challenge'
import { showBadgeDetails } from './challenge-details'
import { getChallenges } from './load-challenges'

const requests = recordRequests()
const panel = '#mobile_get_active_badge_details'
/**
 * The button to post about an achieved challenge has the same classes, so this means the join
 * button only while the challenge isn't achieved.
 */
const joinButton = `${panel} .btn.light`
const leaveButton = `${panel} > .quiet`
const list = (kind: string) => `#mobile_get_active_challenges_${kind}_container`

/**
 * By default a daily streak with 3 of 7 days done. Without `fulfilled` it doesn't count as
 * achieved, and without `opt_in` its details have no button to leave; tests add these fields where
 * they matter.
 */
const challenge = (fields: Partial<Challenge> = {}): Challenge => ({
  badge_id: 7,
  title: 'Seven Days',
  image_url: 'https://platform.example/badges/star.png',
  badge_type: 'daily_streak',
  goal: 7,
  progress_to_goal: 3,
  ...fields,
})

/** Sets the platform's lists of challenges; `data` has all joined ones, including the achieved ones. */
function platformHas(set: Omit<ChallengeBadgeSet, 'status'>): void {
  // `set` comes last, so that its lists replace the empty ones and a list that a test leaves out
  // stays empty.
  const reply = { status: 'success', data: [], active: [], available: [], upcoming: [], ...set }
  // The handler added last answers first, so a test can call this again to change the lists
  // halfway.
  worker.use(http.get('*/getActiveMotionBadges', () => HttpResponse.json(reply)))
}

/** Opens the activity page, with the demo's challenges unless a set is given. */
async function openHub(set?: Omit<ChallengeBadgeSet, 'status'>): Promise<void> {
  if (set) platformHas(set)
  await open('get-active')
  // `challengeIn` finds nothing before the lists are in `PL`. After this wait a test can call
  // `showBadgeDetails` at once.
  await vi.waitFor(() => expect(PL.motion_badges_response).toBeDefined())
}

beforeEach(async () => {
  await open('my-account')
  resetEvent()
  signedIn()
  // Only events with a fitness service, here Strava, have challenges.
  Object.assign(PL, { motion_strava_enabled: true, getUserInfoFirstName: 'Ana' })
  // Comes last, so that requests from the setup above don't count in a test that checks how many
  // were sent.
  requests.sent.length = 0
})

afterEach(() => {
  closeModal()
  simulate.network('wifi')
  Object.assign(appCfg, { language: 'en', db_language: 'en' })
})

// Each case has the list, the fields and the text expected after the title. An active challenge
// says JOINED without `user_opted_in`, but an upcoming one needs it.
test.each([
  ['active', { days_until_start: 0, days_left: 4 }, 'JOINED | 4 days left'],
  ['active', {}, 'JOINED'],
  // The row doesn't say "0 days left".
  ['available', { days_left: 0 }, ''],
  // A start in less than a day shows as one in a day.
  ['upcoming', { days_until_start: 0 }, '1 days until challenge starts'],
  [
    'upcoming',
    { days_until_start: 3, user_opted_in: true },
    'JOINED | 3 days until challenge starts',
  ],
  ['available', { sponsor: 'A & B' }, 'Brought to you by A & B'],
  // Some challenges have the text "null" as their sponsor.
  ['available', { sponsor: 'null', description: 'Go <b>on</b>' }, 'Go on'],
] as const)('of the %s challenge %j its row says "%s"', async (kind, fields, expected) => {
  await openHub({ [kind]: [challenge(fields)] })
  // If no text is expected after the title, the template ends in a space, which `trim` removes.
  await vi.waitFor(() =>
    expect(textIn(`${list(kind)} button`)).toBe(`Seven Days ${expected}`.trim()),
  )
})

test('a refused list leaves the former one in place', async () => {
  await openHub({ active: [challenge()] })
  // Takes precedence over the reply that `openHub` has set, so the first load succeeds and just
  // the next one is refused.
  worker.use(http.get('*/getActiveMotionBadges', () => HttpResponse.json({ status: 'failed' })))
  await getChallenges()
  expect(textIn(list('active'))).toContain('Seven Days')
  expect(isShown('#mobile_get_active_selection_challenges')).toBe(true)
})

test('two taps join a challenge once, and another button leaves it again', async () => {
  await openHub()
  click('#mobile_get_active_my_challenges_selection_available')
  const row = await appears(`${list('available')} button`)
  // The only challenge that the demo offers to join.
  const title = 'Dog of the Day'
  expect(row?.textContent).toContain(title)
  click(`${list('available')} button`)
  await appears(joinButton)
  click(joinButton)
  // Follows the first tap without a pause, before an answer can arrive. The single request counted
  // below shows that a join under way ignores more taps.
  click(joinButton)
  await vi.waitFor(() => expect(textIn(`${panel} .emblem`)).toContain("YOU'RE IN!"))
  expect(requests.to('motionJoinChallenge')).toHaveLength(1)
  expect(textIn(list('active'))).toContain(title)

  click(leaveButton)
  await vi.waitFor(() => expect(textIn(joinButton)).toBe('Join the Challenge'))
  // Leaving keeps the details open, now with the button to join. Going back closes them, and the
  // lists behind must have changed as well.
  simulate.back()
  await vi.waitFor(() => expect(isShown(panel)).toBe(false))
  expect(textIn(list('available'))).toContain(title)
  expect(textIn(list('active'))).not.toContain(title)
})

// A refusal comes with the platform's own message. `HttpResponse.error()` is a network failure
// without any reply, so there the app has to use a text of its own.
test.each([
  ['refused', () => HttpResponse.json({ status: 'failed', message: 'It is full.' }), 'It is full.'],
  ['lost', () => HttpResponse.error(), 'We got no answer'],
])('a %s request to join shows a message, and can be sent again', async (_, reply, message) => {
  worker.use(http.get('*/motionJoinChallenge', reply))
  await openHub({ available: [challenge()] })
  showBadgeDetails(7, 'available')
  click(joinButton)
  await vi.waitFor(() => expect(textIn('.modal')).toContain(message))
  expect(textIn(joinButton)).toBe('Join the Challenge')
})

test('a joined challenge shows as joined even if the answer got lost', async () => {
  await openHub({ available: [challenge()] })
  worker.use(
    http.get('*/motionJoinChallenge', () => {
      // The lists change before the request fails: the platform has counted the join, and only its
      // answer is missing. The next load has the challenge in `data` and `active` but no longer in
      // `available`, from which the app can tell that the join worked.
      platformHas({ data: [challenge()], active: [challenge()] })
      return HttpResponse.error()
    }),
  )
  showBadgeDetails(7, 'available')
  click(joinButton)
  await appears('.question')
  // Closes the question whether to try again.
  click('.question .btn:last-child')
  await vi.waitFor(() => expect(textIn(`${panel} .emblem`)).toContain("YOU'RE IN!"))
})

test('a joined challenge shows as joined even if the lists can’t be reloaded', async () => {
  await openHub({ available: [challenge()] })
  worker.use(
    http.get('*/motionJoinChallenge', () => {
      // The lists start to fail only with the join, since `openHub` needs them before. The app
      // must then move the challenge from the available to the active list by itself, as the last
      // two checks show.
      worker.use(http.get('*/getActiveMotionBadges', () => HttpResponse.error()))
      return HttpResponse.json({ status: 'success' })
    }),
  )
  showBadgeDetails(7, 'available')
  click(joinButton)
  await vi.waitFor(() => expect(textIn(`${panel} .emblem`)).toContain("YOU'RE IN!"))
  expect(textIn(list('active'))).toContain('Seven Days')
  expect(textIn(list('available'))).toContain('No available challenges.')
})

test('a late reply doesn’t reopen the page of a challenge', async () => {
  // The challenge is in `available` and in `data`, so it can be found both as available and as
  // active. A panel that stays closed is therefore not due to a challenge that couldn't be found.
  await openHub({ available: [challenge()], data: [challenge()] })
  worker.use(http.get('*/motionJoinChallenge', () => HttpResponse.json({ status: 'success' })))
  // Some ids come as text.
  showBadgeDetails('7', 'available')
  click(joinButton)
  click(`${panel} .back`)
  // Counted after the page was left. One load more than this means that the answer to the join has
  // arrived and been acted on; checking earlier would prove nothing.
  const loads = requests.to('getActiveMotionBadges').length
  await vi.waitFor(() => expect(requests.to('getActiveMotionBadges')).toHaveLength(loads + 1))
  await getChallenges()
  expect(isShown(panel)).toBe(false)
})

test('a challenge that only the participant can judge is done when they say so', async () => {
  await openHub()
  // The demo's challenge "Walk for Somebody"
  showBadgeDetails(23, 'active')
  await vi.waitFor(() => expect(textIn(`${panel} .hero`)).toContain('Pending'))
  // Opens the dialog with the pencil, chooses a status and presses the first button, which saves.
  // Setting `value` is enough without an event, because `updateChallengeStatus` reads the selected
  // option only when the button is pressed.
  const choose = async (status: string) => {
    click('[data-action=challengeStatusIconEditClicked]')
    const field = (await appears('#challenge_status')) as HTMLSelectElement
    field.value = status
    click('.modal .btn')
  }
  // Of two quick changes the second one counts.
  const answer = Promise.withResolvers<void>()
  // Holds back the answer to "completed" until the test resolves `answer`, so that "pending" is
  // chosen while the first change is still under way.
  const done = async () => {
    await answer.promise
    return HttpResponse.json({})
  }
  // With `once` this handler serves a single request, and later ones reach the handlers behind it.
  worker.use(http.post('*/motionCompleteChallenge', done, { once: true }))
  await choose('completed')
  click('.modal__close')
  await choose('pending')
  // The first answer now arrives after the second choice. It must not leave the challenge
  // achieved, so the panel has to say "Pending" in the end.
  answer.resolve()
  await vi.waitFor(() => expect(requests.to('motionPendingChallenge')).toHaveLength(1))
  await vi.waitUntil(() => !find('.modal'))
  expect(textIn(`${panel} .hero`)).toContain('Pending')

  // A refused change leaves the status as it was, and the choice in the open dialog.
  const refusal = { status: 'failed', message: 'Not yet.' }
  worker.use(
    http.post('*/motionCompleteChallenge', () => HttpResponse.json(refusal), { once: true }),
  )
  await choose('completed')
  await vi.waitFor(() => expect(textIn('.modaltwo .modal__message')).toBe('Not yet.'))
  expect(textIn(`${panel} .hero`)).toContain('Pending')
  click('.modaltwo .btn')

  // The first dialog is still open with "completed" chosen, so its button sends the same change
  // again. The refusal was for one request only, and this time the demo accepts it.
  click('.modal .btn')
  await vi.waitFor(() => expect(textIn(`${panel} h1`)).toBe('ANA, YOU DID IT!'))
  await vi.waitFor(() =>
    expect(textIn('#mobile_get_active_challenges_achieved_list')).toContain('Walk for Somebody'),
  )
})

test('home, recent activity and the activity page open the same challenge, with buttons to share it', async () => {
  // An achieved challenge of the demo
  const title = 'Seven-Day Streak'
  // The event's own choice of channels doesn't apply to challenges.
  PL.social_channel_order = 'facebook'
  // Runs even if an expectation fails, so the channel order can't reach the tests that follow.
  onTestFinished(() => {
    PL.social_channel_order = false
  })
  const tap = async (list: string) => {
    // Searches again on each call, because the list may be filled or redrawn while the test waits.
    const item = () => all(`${list} button`).find(({ textContent }) => textContent?.includes(title))
    await vi.waitFor(() => expect(item()).toBeDefined())
    item()?.click()
  }
  const texts: string[] = []
  const read = async (page: string) => {
    // The share buttons are added only after their texts have loaded. Waiting for the one for
    // e-mail shows that the details are complete on this page, too.
    await appears(`#${page} .mobile_badge_details_social_channels .email_motion_messages`)
    texts.push(textIn(`#${page} .emblem`))
  }
  await open('home')
  await tap('#home_challenges_list')
  await opens('challenge-badge-details')
  await read('challenge-badge-details')
  expect(texts[0]).toContain(`You completed the ${title}`)

  await open('recent-activity')
  await tap('#mobile_recent_activity_records_div')
  await read('recent-activity')

  await openHub()
  await tap('#mobile_get_active_challenges_achieved_list')
  await read('get-active')
  // Equal texts collapse into one entry of the set, so a size of 1 means that all three pages
  // showed the same heading.
  expect(new Set(texts).size).toBe(1)
})

test('all achieved challenges show again, whichever of them was open last', async () => {
  await openHub({ data: [challenge({ fulfilled: 1 })] })
  const visit = async () => {
    click('[data-action=seeAchievedChallenges]')
    await opens('achieved-challenges')
  }
  await visit()
  click('#mobile_achieved_challenges_main button')
  expect(isShown('#mobile_achieved_challenges_badge_details')).toBe(true)
  // The first step back closes the details but stays on the page of achieved challenges.
  simulate.back()
  await vi.waitFor(() => expect(isShown('#mobile_achieved_challenges_badge_details')).toBe(false))
  expect(isShown('#achieved-challenges')).toBe(true)
  click('#mobile_achieved_challenges_main button')
  // Leaves the page while the details are open, without closing them first. On the next visit
  // `beforeShow` has to hide them.
  await open('get-active')
  await visit()
  expect(isShown('#mobile_achieved_challenges_badge_details')).toBe(false)
})

test.each([
  ['has closed', true, () => HttpResponse.json({ motion_enabled: false })],
  ['is unknown', false, () => HttpResponse.error()],
])(
  'if the activity period %s, a challenge shows a notice about that: %s',
  async (_, isTold, reply) => {
    worker.use(http.get('*/getMotionActivityStartAndEnd', reply))
    await openHub({ data: [challenge()] })
    // Must finish before the details open, because `challengeView` reads
    // `PL.isActivityPeriodClosed` while it draws. If the request fails, the period doesn't count
    // as closed and the notice stays hidden.
    await loadActivityPeriod()
    showBadgeDetails(7, 'active')
    expect(isShown(`${panel} .notice`)).toBe(isTold)
  },
)

test('a challenge opens even if the texts to share it can’t be loaded', async () => {
  worker.use(http.get('*/getBadgeFeeds', () => HttpResponse.error()))
  await openHub({ data: [challenge({ fulfilled: 1 })] })
  showBadgeDetails(7, 'achieved')
  expect(isShown(panel)).toBe(true)
  // The section for the share buttons is in the details from the start, but hidden. Without a
  // reply `displayGetActiveBadgeSocialChannels` adds nothing and leaves it so.
  expect(isShown(`${panel} .mobile_badge_details_social_channels`)).toBe(false)
})

// Within one month the name of the month appears once, as in "May 3 - 17"; across two months both
// are named. The time in an end date doesn't show.
test.each([
  ['en', '2027-05-03', '2027-05-17 23:59:59', 'May 3 - 17'],
  ['en', '2027-12-28', '2028-01-04', 'December 28 - January 4'],
  ['fr', '2027-05-03', '2027-05-17', '3 - 17 mai'],
  ['es', '2027-12-28', '2028-01-04', '28 de diciembre - 4 de enero'],
  ['en', '2027-05-03', null, 'No end date'],
])('in "%s" a challenge from %s to %s lasts %s', async (language, start, end, shown) => {
  await openHub({ data: [challenge({ start_date: start, end_date: end })] })
  // In Spanish editions `language` is "fr", too, because their texts replace the French ones.
  Object.assign(appCfg, { language: language === 'en' ? 'en' : 'fr', db_language: language })
  showBadgeDetails(7, 'active')
  // The duration is the first fact. The number of participants is missing in this challenge, so it
  // gets no line of its own.
  expect(textIn(`${panel} .facts dd`)).toBe(shown)
})

// The time in `refresh` keeps phones from showing an older copy.
test.each([
  ['https://media.example/1.mp4', 'video', '1.mp4?refresh='],
  // Only the ending ".mp4" in small letters makes a film; all else shows as a picture.
  ['https://media.example/1.MP4', 'img.cover', '1.MP4?refresh='],
  ['https://media.example/1.png?size=2', 'img.cover', '1.png?size=2&refresh='],
])('%s shows as %s', async (url, element, start) => {
  await openHub({ data: [challenge({ lightbox_image_url: url })] })
  showBadgeDetails(7, 'active')
  // Compares only up to `refresh=`, since the time after it differs in each run. An address that
  // already has a query gets "&" instead of "?".
  expect(find<HTMLImageElement>(`${panel} ${element}`)?.src).toContain(start)
})

test('markup from servers can neither run actions nor imitate the app', async () => {
  // Combines a class of the app's buttons, an action of the app and a script handler. It is used
  // as title and as description, because the row shows both.
  const markup = '<i class="btn" data-action="logout" onclick="alert(1)">Go</i>'
  await openHub({ active: [challenge({ title: markup, description: markup })] })
  // The row's own arrow is an `<i>`, too.
  await vi.waitFor(() => expect(all(`${list('active')} button i`).length).toBeGreaterThan(1))
  // Looks only inside the `span`, which leaves out the arrow. The `<i>` elements themselves may
  // stay, but none may keep an attribute.
  const attributes = all(`${list('active')} span i`).flatMap((part) => part.getAttributeNames())
  expect(attributes).toEqual([])
})

test('a notification opens its challenge after the list has loaded, or tells that the challenge is gone', async () => {
  platformHas({ data: [challenge({ fulfilled: 1 })] })
  await open('recent-activity')
  // Removes the lists, so that the notification has to load them before it can find its challenge.
  // The id comes as text although the list has the number 7.
  PL.motion_badges_response = undefined
  await PL.openNotifiedChallenge('7')
  expect(textIn('#mobile_recent_activity_badge_details')).toContain('Seven Days')
  // The lists load, but 8 isn't among them, so the app can say that the challenge is gone.
  await PL.openNotifiedChallenge('8')
  expect(textIn('.modal')).toContain('This challenge is no longer there.')
})

test('an older list doesn’t prove that the challenge of a notification is gone', async () => {
  await openHub({ data: [] })
  await open('recent-activity')
  // The list in `PL` is empty and the new load is refused. That 7 is missing from the older list
  // proves nothing, so the message must be about the connection and not about a challenge that is
  // gone.
  worker.use(http.get('*/getActiveMotionBadges', () => HttpResponse.json({ status: 'failed' })))
  await PL.openNotifiedChallenge('7')
  expect(textIn('.modal')).toContain('Connection Unavailable')
})
