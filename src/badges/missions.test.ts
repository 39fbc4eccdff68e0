import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'
import { browsers } from '../device/browsers'
import { getUserInfo, getUserInfoCb } from '../home/participant'
import type { BadgeSummary } from './badge-summary'

const requests = recordRequests()

/** The status of mission 8, "Get moving", for a family that plans to move more. */
const planned = 2

/**
 * The missions 0 to 9 as the platform sends them, in `oot_response`. Their ids are in another order. `done` lists
 * the fulfilled missions, `moving` is the status of mission 8.
 */
const prizes = (done: number[], moving = 0) =>
  [1, 2, 10, 3, 5, 6, 7, 8, 9, 4].map((id, position) => ({
    id,
    status: position === 8 ? moving : Number(done.includes(position)),
    label: `Mission ${position}`,
    earned_check_image_url: 'https://platform.example/badges/star.png',
    locked_image_url: 'https://platform.example/badges/gift.png',
  }))

async function openHome(edition: string, summary: Partial<BadgeSummary>): Promise<void> {
  await open('my-account')
  resetEvent()
  signedIn()
  useEdition(edition)
  // Makes the dialog with a student's next step due again, which shows once after each sign-in.
  PL.showChallengesPrompt = true
  const reply = { success: true, ...summary }
  worker.use(http.get('*/fulfilledBadgesNonPrize', () => HttpResponse.json(reply)))
  await open('home')
  await vi.waitFor(() => expect(PL.responses.getBadges).toBeDefined())
}

beforeEach(() => {
  requests.sent.length = 0
})

afterEach(() => {
  closeModal()
  useEdition('halden')
})

const earned = () => all('.missions > :not(.off)').map((mission) => mission.textContent?.trim())

// Taking part fulfils mission 0, in "zevund" also 1. Only "zevelm" has "Get moving": a plan fulfils it.
test.each([
  ['zevelm', [3], planned, 3, ['Mission 0', 'Mission 3', 'Mission 8']],
  ['zevelm', [], 0, 1, ['Mission 0']],
  ['zevund', [3], planned, 3, ['Mission 0', 'Mission 1', 'Mission 3']],
] as const)('%s shows which missions are done: %j', async (edition, done, moving, count, shown) => {
  const oot_response = {
    prizes: prizes([...done], moving),
    current_mission_completed_count: count,
  }
  await openHome(edition, { oot_response })
  expect(earned()).toEqual(shown)
  expect(textIn('#home_page_missions_count')).toContain(`${count} `)
  // The card of badges, which these editions don't have.
  expect(isShown('#achievements-data')).toBe(false)
})

test('the address of a quiz contains the ids of the participant and event', async () => {
  const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
  await openHome('zevelm', { oot_response: { prizes: prizes([]) } })
  await PL.updateUrls()
  const quiz = '[aria-label="Mission 7 Locked"]'
  await appears(quiz)
  click(quiz)
  // The demo's link, with the ids that `signedIn` sets.
  expect(opened).toHaveBeenCalledWith('https://charity.example/quiz/cpr?of=4410201&at=2701')
  opened.mockRestore()
})

test('a family says whether it has moved enough, and the mission follows', async () => {
  await openHome('zevelm', { oot_response: { prizes: prizes([], planned) } })
  click('[aria-label="Mission 8 Unlocked"]')
  await appears('.form-box')
  expect(find<HTMLInputElement>('[name=get_moving]:checked')?.value).toBe(String(planned))
  worker.use(
    http.get('*/fulfilledBadgesNonPrize', () =>
      HttpResponse.json({ success: true, oot_response: { prizes: prizes([]) } }),
    ),
  )
  click('[name=get_moving][value="0"]')
  click('.form-box .btn')
  await vi.waitFor(() => expect(earned()).toEqual(['Mission 0']))
  expect(requests.to('completeMotionBadge')).toHaveLength(1)

  const refusal = { status: 'failed', message: 'Ask your school.' }
  worker.use(http.get('*/completeMotionBadge', () => HttpResponse.json(refusal)))
  click('[aria-label="Mission 8 Locked"]')
  await appears('.form-box')
  click('.form-box .btn')
  await vi.waitFor(() => expect(textIn('.modaltwo')).toContain('Ask your school.'))
  expect(find('[name=get_moving]:checked')).toBeDefined()
})

// Mission 2 is a page of one's own, 3 a donation to oneself, 5 a message.
test.each([
  [[], 'Update your Personal Page'],
  [[2], 'Make a Donation'],
  [[2, 3, 5], 'Get 3+ Donations'],
])('with the missions %j done, students see this prompt once: %s', async (done, heading) => {
  await openHome('zevund', { oot_response: { prizes: prizes(done) } })
  await vi.waitFor(() => expect(textIn('.modal__title')).toBe(heading))
  closeModal()
  await PL.getBadges()
  expect(isShown('.modal')).toBe(false)
})

test('students choose their channels first, even if the badges load before the channels', async () => {
  worker.use(
    http.get('*/getUserSocialChannels', async () => {
      await delay(300)
      const enabled_feeds = { email_enabled: 'Yes' }
      const reply = { success: true, user_configured_social_channels: 'false', enabled_feeds }
      return HttpResponse.json(reply)
    }),
  )
  await openHome('zevund', { oot_response: { prizes: prizes([]) } })
  await vi.waitFor(() => expect(textIn('.modal__title')).toBe('Welcome!'))
})

test('without a team in the record the badges’ reply decides who sees the school’s donations', async () => {
  // Keeps the app from opening the school's page for the coordinator.
  PL.loginFirstTime = false
  const tab = '#mobile_base_fundraise_selection_team_donations'
  worker.use(http.get('*/getUserInfo', () => HttpResponse.json({ first_name: 'Kim' })))
  await openHome('zevelm', { is_coordinator: true })
  await vi.waitFor(() => expect(isShown(tab)).toBe(true))
  await getUserInfo()
  expect(isShown(tab)).toBe(true)
  getUserInfoCb({ first_name: 'Kim', team: { id: 7, captain: false } })
  await PL.getBadges()
  expect(isShown(tab)).toBe(false)
})

// "lupr" is a jumping event, "tosq" one with hoops, whose shirts come in one size fewer.
test('the school’s event decides what the form for students offers', async () => {
  const sizes = () => [...(find<HTMLSelectElement>('#imported_shirt')?.options ?? [])].length
  const chosen = () => all(':checked').find(({ id }) => id.startsWith('eventType'))?.id
  for (const [event_type, expected] of [
    ['lupr', ['eventTypeJump', 10]],
    ['tosq', ['eventTypeHoops', 9]],
    ['lupr', ['eventTypeJump', 10]],
    ['both', [undefined, 10]],
  ] as const) {
    await openHome('zevelm', { event_type })
    expect([chosen(), sizes()]).toEqual(expected)
  }
})
