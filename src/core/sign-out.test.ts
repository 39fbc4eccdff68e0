/*
 * Checks when a sign-out goes ahead while entries are still being sent. `hold` keeps back the
 * answer to a call, `enter` saves an entry through that call, and `leave` gets a mock function
 * that shows whether people were really signed out. The order in which a test enters, leaves and
 * releases answers is what it is about.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, open, press, signedIn, textIn } from '../../tests/open'
import { closeModal } from './dialogs/dialogs'
import { find } from './drawing'
import { beginPeriod } from './period'
import { address } from './server/request'
import { save, toPlatform } from './server/save'
import { leave } from './sign-out'

/** Holds back the answer to a call; returns the function that sends it, or makes the call fail. */
function hold(call: string): (reply?: object) => void {
  // The promise exists before the request does, so a test may release the answer at once, even if
  // the request has not reached the handler yet.
  const { promise, resolve } = Promise.withResolvers<Response>()
  worker.use(http.post(`*/${call}`, () => promise))
  return (reply) => resolve(reply ? HttpResponse.json(reply) : HttpResponse.error())
}

/** Sends an entry of Ana's to a call that only this test has. */
const enter = (call: string) => save({ name: `${call} of Ana`, send: toPlatform(address(call)) })

/** Begins to sign out, and lets the five seconds pass for which a sign-out waits for entries. */
async function leaveSlowly(): Promise<{ go: () => void; leaving: Promise<void> }> {
  const go = vi.fn()
  // Faked before `leave` is called, so that its waiting time runs on this clock and no test really
  // takes five seconds.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const leaving = leave(go)
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  // `leaving` is wrapped in an object because an async function that returned the promise itself
  // would wait for it, and callers must first answer the question.
  return { go, leaving }
}

beforeEach(async () => {
  closeModal()
  await open('my-account')
  signedIn()
})
afterEach(closeModal)

test('a sign-out waits for all entries, including those that are made meanwhile', async () => {
  const [gift, goal] = [hold('gift'), hold('goal')]
  const go = vi.fn()
  const first = enter('gift')
  const leaving = leave(go)
  // Entered after the sign-out has begun. The answer to the first entry alone must therefore not
  // let `go` run.
  enter('goal')
  gift({ success: true })
  await first
  expect(go).not.toHaveBeenCalled()
  goal({ success: true })
  await leaving
  expect(go).toHaveBeenCalledOnce()
  expect(find('#my-account')?.inert).toBe(false)
})

test('people whose entry is refused stay signed in, and are told so', async () => {
  const gift = hold('gift')
  const go = vi.fn()
  enter('gift')
  const leaving = leave(go)
  gift({ success: false, message: 'No such donor' })
  await leaving
  // Gathers all messages, as the refusal and the note about staying can be in different dialogs.
  const words = [...document.querySelectorAll('.modal__message')].map((one) => one.textContent)
  expect(words.join()).toContain('No such donor')
  expect(words.join()).toContain('You are still here')
  expect(go).not.toHaveBeenCalled()
})

test.each([
  ['Continue', 1],
  ['Cancel', 0],
])('people choose whether to leave a slow entry behind, here by "%s"', async (answer, times) => {
  const gift = hold('gift')
  const saving = enter('gift')
  const { go, leaving } = await leaveSlowly()
  await appears('.question')
  expect(textIn('.question .modal__message')).toContain('gift of Ana')
  press(answer)
  await leaving
  expect(go).toHaveBeenCalledTimes(times)
  // Ends the held request within this test, since `save` may otherwise keep waiting for it.
  gift({ success: true })
  await saving
})

test('a sign-out asks nothing while a question whether to retry is open', async () => {
  const gift = hold('gift')
  enter('gift')
  // Without a reply the call fails. This entry has no `hasArrived`, so `save` asks whether to
  // retry and stays pending while the sign-out waits.
  gift()
  await appears('.question')
  const { go, leaving } = await leaveSlowly()
  await leaving
  expect(document.querySelectorAll('.question')).toHaveLength(1)
  expect(go).not.toHaveBeenCalled()
})

test('a sign-out that still waits doesn’t affect the next person', async () => {
  const gift = hold('gift')
  const saving = enter('gift')
  const go = vi.fn()
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const leaving = leave(go)
  beginPeriod()
  // Another session takes over before the five seconds are up, so the old sign-out must end
  // without `go` and without a question.
  signedIn({ sessionId: 'session-2' })
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  await leaving
  expect(go).not.toHaveBeenCalled()
  expect(find('.question')).toBeUndefined()
  const next = vi.fn()
  // The gift of the first person still has no answer here, and yet this sign-out has to go
  // through.
  await leave(next)
  expect(next).toHaveBeenCalled()
  gift({ success: true })
  await saving
})
