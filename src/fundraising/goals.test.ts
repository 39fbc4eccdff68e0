import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { click, open, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { PL, resetSession } from '../core/pl'
import { typedAmount } from '../core/texts/money'
import { pause } from '../core/time'
import { device } from '../device/device'
import { getFundraisingProgress, updateFundraisingProgress } from './progress'

const own = {
  pencil: '#my_progress_bar_goal_combo',
  field: '#mobile_my_progress_change_goal',
  figure: '#mobile_my_progress_bar_goal_numeric_span',
  endpoint: 'updatePersonalGoal',
}
const team = {
  pencil: '#team_progress_bar_goal_combo',
  field: '#mobile_team_progress_change_goal',
  figure: '#mobile_team_progress_bar_goal_numeric_span',
  endpoint: 'updateTeamGoal',
}
/** What a goal shows before it has loaded. */
const unknown = ''

const requests = recordRequests()
const fieldText = (goal: typeof own) => document.querySelector<HTMLInputElement>(goal.field)?.value

beforeEach(async () => {
  await open('login')
  signedIn()
  vi.spyOn(PL, 'getFundraisingProgress').mockResolvedValue('success')
  requests.sent.length = 0
})
afterEach(() => {
  device.platform = 'web'
  vi.useRealTimers()
  vi.restoreAllMocks()
  closeModal()
  resetSession()
  simulate.network('wifi')
})

/** Opens the dialog of a goal, types the amount and taps OK. */
function enter(goal: typeof own, amount: string): void {
  click(goal.pencil)
  type(goal.field, amount)
  click('.modal .btn')
}

test('a typed goal is saved and shown as it was meant', async () => {
  worker.use(
    http.post('*/updatePersonalGoal', () =>
      HttpResponse.json({ web_response: { contentStatus: true } }),
    ),
  )
  enter(own, '1500,50')
  await vi.waitUntil(() => textIn(own.figure) === '$1,500.50')
  expect(requests.to('updatePersonalGoal')[0].form).toEqual({ goal: '1500.50', ajax: '1' })
})

test('a goal of zero doesn’t change the percentage', async () => {
  updateFundraisingProgress({ data: { achieved: 40, goal: 500, percent: 8 } })
  worker.use(
    http.post('*/updatePersonalGoal', () =>
      HttpResponse.json({ web_response: { contentStatus: true } }),
    ),
  )
  enter(own, '0')
  await vi.waitUntil(() => textIn(own.figure) === '$0')
  expect(textIn('#progress_bar_percentage')).toBe('8%')
})

test('Enter saves a goal once, however often it is pressed', async () => {
  click(team.pencil)
  let answer = () => {}
  const answered = new Promise<void>((resolve) => (answer = resolve))
  worker.use(
    http.post('*/updateTeamGoal', async () => {
      await answered
      return HttpResponse.json({ status: 'success' })
    }),
  )
  // The last two digits that are typed are the cents.
  await userEvent.keyboard('12500{Enter}{Enter}')
  find<HTMLFormElement>('.modal form')?.requestSubmit()
  expect(fieldText(team)).toBe('$125.00')
  answer()
  await vi.waitUntil(() => textIn(team.figure) === '$125')
  expect(document.querySelector('.modal')).toBeNull()
  expect(requests.to('updateTeamGoal').map(({ form }) => form)).toEqual([
    { teamGoal: '125.00', ajax: '1' },
  ])
})

test('the second of two quick goals counts, and a third one stays in its dialog', async () => {
  const answers: (() => void)[] = []
  worker.use(
    http.post('*/updateTeamGoal', async () => {
      await new Promise<void>((resolve) => answers.push(resolve))
      return HttpResponse.json({ status: 'success' })
    }),
  )
  enter(team, '1500.00')
  await vi.waitUntil(() => answers.length === 1)
  click('.modal__close')
  enter(team, '2000.00')
  await vi.waitUntil(() => find('.modal__buttons')?.inert)
  click('.modal__close')
  click(team.pencil)
  type(team.field, '300.00')
  // The second goal waits, because the first one could otherwise arrive after it.
  await pause(50)
  expect(requests.to('updateTeamGoal')).toHaveLength(1)
  answers[0]()
  await vi.waitUntil(() => answers.length === 2)
  answers[1]()
  await vi.waitUntil(() => textIn(team.figure) === '$2,000')
  expect(fieldText(team)).toBe('$300.00')
  const sent = requests.to('updateTeamGoal').map(({ form }) => form.teamGoal)
  expect(sent).toEqual(['1500.00', '2000.00'])
})

test('an invalid amount stays in its field, and nothing is sent', () => {
  // An amount from an earlier dialog, which mustn't be sent instead
  PL.goalAmountValue = '1500'
  // Only on Android can the field contain anything but an amount.
  device.platform = 'Android'
  click(own.pencil)
  for (const typed of ['', '1.500,00']) {
    type(own.field, typed)
    click('.modal .btn')
    expect(textIn('.modal:last-child .modal__title')).toBe('Invalid Amount')
    click('.modal:last-child .btn')
    expect(textIn('.modal .problem')).toBe('Please enter a valid amount.')
    expect(fieldText(own)).toBe(typed)
    expect(document.activeElement?.id).toBe(own.field.slice(1))
  }
  expect(requests.sent).toHaveLength(0)
})

// Only with this code is the back end's message written for participants.
const explained = { status: 'failed', code: '2610', message: '<b>Closed</b>' }
const general = "Your fundraising goal couldn't be modified. Please check your value and try again."

test.each([
  [{ web_response: { ...explained, error_message: 'too_low' } }, 'Closed'],
  [{ web_response: { error_message: 'too_low' } }, 'Your fundraising goal must be higher.'],
  [{ web_response: { error_message: 'locked' } }, general],
  [{ status: 'failed' }, general],
  [undefined, 'We got no answer'],
])('after the answer %j the goal stays, and the participant reads why', async (reply, message) => {
  for (const goal of [own, team]) {
    const answer = () => (reply ? HttpResponse.json(reply) : HttpResponse.error())
    worker.use(http.post(`*/${goal.endpoint}`, answer))
    enter(goal, '1500.00')
    await vi.waitUntil(() => textIn('.modal:last-child .modal__message').includes(message))
    expect(textIn(goal.figure)).toBe(unknown)
    click('.modal:last-child .btn:last-child')
    expect(typedAmount(fieldText(goal) ?? '')).toBe('1500.00')
    closeModal()
  }
  // Without an answer the progress is loaded again, because the platform may have the new goal.
  if (reply) expect(PL.getFundraisingProgress).not.toHaveBeenCalled()
  else await vi.waitFor(() => expect(PL.getFundraisingProgress).toHaveBeenCalledTimes(2))
})

test('without a network a message tells the participant so', async () => {
  simulate.network('none')
  enter(own, '1500.00')
  await vi.waitUntil(() => textIn('.modal:last-child .modal__title') === 'Connection Unavailable')
  expect(textIn(own.figure)).toBe(unknown)
})

// The back end may need a moment to store a personal goal.
test('a new team goal has the progress loaded at once, a personal one a second later', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  enter(team, '1500.00')
  await vi.waitUntil(() => textIn(team.figure) === '$1,500')
  expect(PL.getFundraisingProgress).toHaveBeenCalledTimes(1)
  enter(own, '1500.00')
  await vi.waitUntil(() => textIn(own.figure) === '$1,500')
  expect(PL.getFundraisingProgress).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1000)
  expect(PL.getFundraisingProgress).toHaveBeenCalledTimes(2)
  // The message for screen readers goes after ten seconds, when it has been read out.
  expect(textIn('#said')).toBe('Goal $1,500')
  vi.advanceTimersByTime(10_000)
  expect(textIn('#said')).toBe('')
})

test('a new goal shows everywhere, with its percentage, before anything is loaded again', async () => {
  const data = { achieved: 500, goal: 1000, percent: 50 }
  updateFundraisingProgress({ data })
  enter(own, '2000.00')
  await vi.waitUntil(() => textIn(own.figure) === '$2,000')
  expect(textIn('#progress_bar_percentage')).toBe('25%')
  expect(find('.donations-goal')?.textContent).toBe('$2,000')
})

test('the answer to an earlier request doesn’t bring the old goal back', async () => {
  const answers: (() => void)[] = []
  const data = { achieved: 40, goal: 500, percent: 8 }
  worker.use(
    http.get('*/myFundraising', async () => {
      await new Promise<void>((resolve) => answers.push(resolve))
      return HttpResponse.json({ data })
    }),
  )
  const former = getFundraisingProgress()
  await vi.waitUntil(() => answers.length === 1)
  enter(own, '1500.00')
  await vi.waitUntil(() => textIn(own.figure) === '$1,500')
  answers[0]()
  await former
  expect(textIn(own.figure)).toBe('$1,500')
})

test('nothing is loaded after a sign-out', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  enter(own, '1500.00')
  await vi.waitUntil(() => textIn(own.figure) === '$1,500')
  PL.logout()
  vi.advanceTimersByTime(1000)
  expect(PL.getFundraisingProgress).not.toHaveBeenCalled()
})
