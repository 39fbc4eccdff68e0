import { HttpResponse, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, press, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent } from '../core/pl'
import { weeklyChallenges } from './weekly-challenges'

const requests = recordRequests()

/** Opens home in an edition; those with habits have different cards for them. */
async function openHome(edition: string): Promise<void> {
  await open('my-account')
  resetEvent()
  signedIn()
  useEdition(edition)
  requests.sent.length = 0
  await open('home')
}

afterEach(() => {
  closeModal()
  useEdition('halden')
})

const ticks = () => all('#weekly_challenges li [aria-pressed]').map((tick) => tick.ariaPressed)

/** Five weeks, each with as many challenges as its number. */
const weeks = (current = 3) =>
  http.get('*/getCustomChallengesList', ({ request }) => {
    const week = Number(new URL(request.url).searchParams.get('week') ?? current)
    return HttpResponse.json({
      week: String(week),
      previous_week: Number(week > 1),
      next_week: Number(week < 5),
      challenge_list: Array.from({ length: week }, (_, id) => ({
        id,
        header: `Deed ${id}`,
        content: '<b>Do it</b>',
        earned: '0',
        clickable: id === 0 ? '1' : '0',
        additional_resources: id === 1 ? 'More' : '',
        ga_tag: 'deed',
        ga_category: 'kind',
        color: 'red; position: fixed',
      })),
    })
  })

test('all weeks can be paged through', async () => {
  worker.use(weeks())
  await openHome('sopril')
  await appears('#weekly_challenges li')
  const [back, forward] = [0, 1]
  const turn = async (arrow: number, heading: string, count: number) => {
    all('#weekly_challenges .head button')[arrow].click()
    await vi.waitUntil(() => textIn('#weekly_challenges h2') === heading)
    expect(all('#weekly_challenges li')).toHaveLength(count)
  }
  await turn(forward, 'Week 4 Challenges', 4)
  await turn(forward, 'Week 5 Challenges', 5)
  expect(find<HTMLButtonElement>('#weekly_challenges .head button:last-child')?.disabled).toBe(true)
  await turn(back, 'Week 4 Challenges', 4)
  // The platform's colour "red; position: fixed" sets no other style.
  expect(getComputedStyle(find('#weekly_challenges li') as Element).position).toBe('relative')
  expect(all('#weekly_challenges details')).toHaveLength(1)
})

test('a resumed app shows the current week, or the week that somebody has turned to', async () => {
  worker.use(weeks())
  await openHome('sopril')
  const shows = (week: number) =>
    vi.waitUntil(() => textIn('#weekly_challenges h2') === `Week ${week} Challenges`)
  await shows(3)
  worker.use(weeks(4))
  PL.renewHome()
  await shows(4)
  click('#weekly_challenges .head button')
  await shows(3)
  requests.sent.length = 0
  PL.renewHome()
  // Once the week shows, the weeks beside it are requested, too.
  await vi.waitUntil(() => requests.to('getCustomChallengesList').length > 1)
  await shows(3)
})

/** Until the cards above it have loaded, the card can be invisible, and then its buttons can't get the focus. */
const focusTick = () =>
  vi.waitUntil(() => {
    find('#weekly_challenges [data-action=tickChallenge]')?.focus()
    return document.activeElement?.ariaPressed
  })

test('the heart for a new tick moves once, also if the platform answers meanwhile', async () => {
  const answer = Promise.withResolvers<void>()
  worker.use(
    weeks(),
    // A handler without a reply leaves the answer to the next one.
    http.post('*/completeCustomChallenge', () => answer.promise),
  )
  await openHome('sopril')
  await focusTick()
  const begins = vi.fn(() => answer.resolve())
  find('#weekly_challenges')?.addEventListener('animationstart', begins)
  click('#weekly_challenges [data-action=tickChallenge]')
  await appears('#weekly_challenges .praise')
  await vi.waitUntil(() => !find('#weekly_challenges .praise'))
  expect(begins).toHaveBeenCalledOnce()
})

test('a tick shows at once, and goes back when the platform refuses it', async () => {
  const answer = Promise.withResolvers<object>()
  worker.use(
    weeks(),
    http.post('*/completeCustomChallenge', async () => HttpResponse.json(await answer.promise)),
  )
  await openHome('sopril')
  await focusTick()
  const tick = () => click('#weekly_challenges [data-action=tickChallenge]')
  tick()
  tick()
  expect(ticks()).toEqual(['true'])
  expect(document.activeElement?.ariaPressed).toBe('true')
  await vi.waitUntil(() => requests.to('completeCustomChallenge').length > 0)
  // A week that loads meanwhile lacks the tick.
  await weeklyChallenges.prepare?.()
  expect(ticks()).toEqual(['true'])
  answer.resolve({ success: false })
  await appears('.modaltwo')
  expect(ticks()).toEqual(['false'])
  expect(requests.to('completeCustomChallenge')).toHaveLength(1)
})

test('a tick whose answer got lost shows what the platform has', async () => {
  let earned = '0'
  worker.use(
    http.get('*/getCustomChallengesList', () =>
      HttpResponse.json({
        week: '1',
        challenge_list: [{ id: 1, header: 'Deed', clickable: 1, earned }],
      }),
    ),
    http.post('*/completeCustomChallenge', () => {
      earned = '1'
      return HttpResponse.error()
    }),
  )
  await openHome('sopril')
  await appears('#weekly_challenges li')
  click('#weekly_challenges [data-action=tickChallenge]')
  await appears('.question')
  press('Close')
  await vi.waitUntil(() => requests.to('getCustomChallengesList').length === 2)
  await vi.waitUntil(() => ticks()[0] === 'true')
})

test('a heart challenge counts as updated only when the platform took it', async () => {
  await openHome('zevund')
  await appears('#daily_heart_challenge_dropdown')
  expect(find<HTMLSelectElement>('#daily_heart_challenge_dropdown')?.options[0].value).toBe('')
  const choose = (number: string) => {
    type('#daily_heart_challenge_dropdown', number)
    // `type` only sends `input`.
    find('#daily_heart_challenge_dropdown')?.dispatchEvent(new Event('change'))
  }
  choose('')
  expect(isShown('#completed_daily_challenge_div')).toBe(false)
  choose('2')
  expect(isShown('#completed_daily_challenge_div')).toBe(true)
  const answers = [{ success: false }, { success: true }]
  worker.use(http.get('*/updateZEVDailyChallenge', () => HttpResponse.json(answers.shift())))
  click('[data-action=updateZEVUNDChallenge]')
  await appears('.modaltwo')
  closeModal()
  click('[data-action=updateZEVUNDChallenge]')
  await vi.waitUntil(() => textIn('.modaltwo').includes('successfully updated'))
})

test('only the card of a heart challenge is blocked while it is saved', async () => {
  worker.use(http.get('*/updateZEVDailyChallenge', () => HttpResponse.json({ success: true })))
  await openHome('zevund')
  await appears('#daily_heart_challenge_dropdown')
  const card = find('#daily_heart_challenge_card')
  for (const number of ['2', '3']) {
    type('#daily_heart_challenge_dropdown', number)
    click('[data-action=updateZEVUNDChallenge]')
    expect([card?.inert, card?.closest('.page')?.ariaBusy]).toEqual([true, null])
    await appears('.modaltwo')
    const told = 'Notice Challenge was successfully updated Close'
    expect([card?.inert, textIn('.modaltwo')]).toEqual([false, told])
    closeModal()
  }
})

test('a day whose answer got lost is looked up, and counts once', async () => {
  const student_data = { completed: 3, completedToday: false, current: '2' }
  const reply = { success: 1, challenges: { 2: 'Move' }, student_data }
  worker.use(
    http.get('*/getZEVDailyChallenges', () => HttpResponse.json(reply)),
    http.get('*/updateZEVDailyChallengeCompleted', () => {
      Object.assign(student_data, { completed: 4, completedToday: true })
      const fail = () => HttpResponse.error()
      // The look-up right after the lost answer fails, too, so only the next tap finds the day.
      worker.use(http.get('*/getZEVDailyChallenges', fail, { once: true }))
      return fail()
    }),
  )
  await openHome('zevund')
  await appears('[data-action=completeZEVUNDChallenge]')
  click('[data-action=completeZEVUNDChallenge]')
  await appears('.connection-box')
  closeModal()
  click('[data-action=completeZEVUNDChallenge]')
  await vi.waitUntil(() => textIn('#completed_daily_challenge_div').includes('4 days'))
  expect(requests.to('updateZEVDailyChallengeCompleted')).toHaveLength(1)
  expect(find('.modal')).toBeUndefined()
})

test.each([
  [{ completed: 1, completedToday: true, current: 2 }, 'I’ve met my challenge 1 day!', true],
  [{ completed: 3, completedToday: true, current: '2' }, 'I’ve met my challenge 3 days!', true],
  [{ completed: 3, completedToday: false, current: '2' }, 'Yes, I met this challenge today!', true],
  [undefined, 'Yes, I met this challenge today!', false],
])('with %j the card says "%s"', async (student_data, words, isThere) => {
  const reply = { success: true, challenges: { 1: 'Eat fruit', 2: 'Move' }, student_data }
  worker.use(http.get('*/getZEVDailyChallenges', () => HttpResponse.json(reply)))
  await openHome('zevund')
  await vi.waitUntil(() => textIn('#completed_daily_challenge_div') === words)
  expect(isShown('#completed_daily_challenge_div')).toBe(isThere)
})

test('a student changes their daily challenge and adds today', async () => {
  await openHome('zevelm')
  await appears('#mobile_home_daily_challenge .actions')
  // In the demo the first challenge is chosen; the click chooses the second, to move for an hour.
  click('#mobile_home_daily_challenge .actions [aria-pressed=false]')
  await vi.waitUntil(() => textIn('#mobile_home_daily_challenge').includes('for moving more'))
  const days = Number(textIn('#mobile_home_daily_challenge strong'))
  find('[data-action=dailyChallengeAddDay]')?.focus()
  click('[data-action=dailyChallengeAddDay]')
  await vi.waitUntil(() => textIn('#mobile_home_daily_challenge strong') === String(days + 1))
  // The focus is on the new count, which screen readers read.
  expect(document.activeElement?.textContent?.trim()).toMatch(RegExp(`^${days + 1}\\s`))
  expect(all('[data-action=dailyChallengeAddDay]')).toEqual([])
})

test.each([
  ['zevund', 'getZEVDailyChallenges', '#daily_heart_challenge_card'],
  ['sopril', 'getCustomChallengesList', '#weekly_challenges'],
  // The participant's avatar is no habit, but its card is left out in the same way.
  ['nuveta', 'getAvatarImageUrl', '#home_page_avatar_slide'],
])('in %s the card is left out if the platform refuses %s', async (edition, call, card) => {
  let isAnswered = false
  worker.use(
    http.get(`*/${call}`, () => {
      isAnswered = true
      return HttpResponse.json({ success: false })
    }),
  )
  await openHome(edition)
  await vi.waitUntil(() => isAnswered)
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(isShown(card)).toBe(false)
})
