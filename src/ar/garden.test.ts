/*
 * Checks the form and list of garden flowers in the running app: planting, editing and deleting,
 * and what stays in the form after a refusal or a lost answer. A test sets the platform's flowers
 * in `flower_data` and replaces single answers of the demo with `worker.use`. It then taps through
 * the pages as a participant would and waits for the page, dialog or text that follows. What was
 * sent is read from the recorded requests through `sentTo`. Each test begins signed in, with an
 * empty garden, in the edition "prynulo".
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { tokenFor } from '../../demo/chat'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { all, fieldValue, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetSession } from '../core/pl'
import type { ArFlower } from './state'

const requests = recordRequests()
/**
 * Returns the form fields of each recorded request to `call`, in the order of sending, so index 1
 * is the second attempt.
 */
const sentTo = (call: string) => requests.to(call).map(({ form }) => form)

/** A violet flower; the demo has four colours, of which violet is the third. */
const flower = (id: number, dedicated_name: string): ArFlower => ({
  id,
  dedicated_name,
  flower_message: `For ${dedicated_name}`,
  color_id: 3,
  color_name: 'Violet',
})
/** The user and channel of the chat service that moderation uses. */
const filter_user = {
  api_key: 'screening',
  id: 'gardener',
  token: tokenFor('gardener'),
  channel: 'screening',
}
/**
 * The handler in `beforeEach` reads this variable at each request, so a test changes the
 * platform's list by assigning a new array, even between two requests.
 */
let flower_data: ArFlower[]

beforeEach(async () => {
  flower_data = []
  await open('home')
  signedIn()
  useEdition('prynulo')
  worker.use(
    http.get('*/getExistingArFlowers', () => HttpResponse.json({ filter_user, flower_data })),
  )
  // Drops what was recorded while home opened, so that the counts in a test cover only its own
  // requests.
  requests.sent.length = 0
})

// The session and the edition outlive a test, so flowers or a dialog left by one would otherwise
// show up in the next.
afterEach(() => {
  closeModal()
  resetSession()
  useEdition('halden')
})

const dedications = () => all('#my_flowers span').map(({ textContent }) => textContent)

/** Fills in the flower's form and saves it. */
async function write(dedicate: string, message: string): Promise<void> {
  // The form loads its colors after it opens, and a flower can't be saved without one.
  await appears('#flower_colors input')
  type('#dedicate_flower_value', dedicate)
  type('#message_flower_value', message)
  click('#flower_save_button')
}

test('a flower is planted after moderation has accepted its text, and a refused one stays in its form', async () => {
  await open('tellgrove')
  click('[data-action=plantFlower]')
  await opens('plant-flower')
  // Emojis are removed, so this message is empty.
  await write('Rose', '🌹')
  expect(textIn('.problem')).toContain('enter a message')
  // The demo's moderation blocks "damn".
  await write('damn Rose', 'You taught me\nto walk')
  await vi.waitUntil(() => textIn('#plant-flower').includes('dedication has been blocked'))
  // Neither attempt so far may reach the platform: the first had no message, the second a blocked
  // dedication.
  expect(sentTo('createArFlower')).toEqual([])

  // While moderation can't be reached no flower is sent.
  const refuse = () => new HttpResponse(null, { status: 403 })
  // Opening the moderation channel sends this query. It fails only once, so the next attempt is
  // checked by the demo again.
  worker.use(http.post('*/channels/messaging/screening/query', refuse, { once: true }))
  await write('Rose', 'You taught me')
  await vi.waitUntil(() => textIn('.modal').includes("can't be done right now"))
  closeModal()

  // The platform refuses the first flower that passes moderation and accepts the second.
  const answers = [{ status: 'failed', message: 'The garden is full.' }, { status: 'success' }]
  worker.use(http.post('*/createArFlower', () => HttpResponse.json(answers.shift())))
  await write('Rose', 'You taught me 🌹\nto walk')
  await vi.waitUntil(() => textIn('.modal').includes('The garden is full.'))
  closeModal()
  expect(fieldValue('#dedicate_flower_value')).toBe('Rose')
  // A double tap sends the flower once.
  click('#flower_save_button')
  click('#flower_save_button')
  await opens('tellgrove')
  // One sending was refused and one accepted; a third would mean that the second tap had also sent
  // the flower.
  expect(sentTo('createArFlower')).toHaveLength(2)
  expect(sentTo('createArFlower')[1]).toMatchObject({
    // The first colour is chosen unless people choose another.
    color: '1',
    dedicate: 'Rose',
    message: 'You taught me to walk',
  })
  // After success the form is emptied, whereas the refusal above left "Rose" in it.
  expect(fieldValue('#dedicate_flower_value')).toBe('')
})

test('moderation reads a dedication that begins with "/", which a chat would take for a command', async () => {
  await open('plant-flower')
  await write('/damn Rose', 'Hello')
  await vi.waitUntil(() => textIn('#plant-flower').includes('dedication has been blocked'))
  // Only the text for moderation loses its slash: it reads "Rose", while the platform must still
  // get "/Rose".
  await write('/Rose', 'Hello')
  await opens('tellgrove')
  expect(sentTo('createArFlower')).toMatchObject([{ dedicate: '/Rose' }])
})

test('a flower that is refused after people have left its form keeps its text there', async () => {
  flower_data = [flower(1, 'Rose'), flower(2, 'Leo')]
  // Holds back the platform's answer until `slow.resolve()`, which leaves time to go away from the
  // form while it is being sent.
  const slow = Promise.withResolvers<void>()
  const refuse = () => slow.promise.then(() => HttpResponse.json({ status: 'failed' }))
  worker.use(http.post('*/updateArFlower', refuse, { once: true }))
  await open('tellgrove')
  await open('edit-flowers')
  await vi.waitUntil(() => dedications().length === 2)
  // Opens the flower in row `at` and returns the dedication that its form then shows.
  const edit = async (at: number) => {
    all('#my_flowers button')[at].click()
    await opens('plant-flower')
    return fieldValue('#dedicate_flower_value')
  }
  await edit(0)
  await write('Rose Torres', 'Hello')
  click('#plant-flower .back')
  await opens('edit-flowers')
  // No other flower can be opened while the form is being sent.
  expect(find('#my_flowers')?.inert).toBe(true)
  slow.resolve()
  await vi.waitUntil(() => textIn('.modal__title') === 'Error!')
  expect(textIn('.modal__message')).toContain("can't be done right now")
  closeModal()
  expect(find('#my_flowers')?.inert).toBe(false)

  // The platform still lists this flower as "Rose", so "Rose Torres" can only come from the text
  // kept in the form.
  expect(await edit(0)).toBe('Rose Torres')
  click('#flower_save_button')
  await opens('tellgrove')
  // Both sendings must name the same flower. The id is a number in the list but a string among the
  // form's fields.
  expect(sentTo('updateArFlower').map(({ id }) => id)).toEqual(['1', '1'])
  // The back button skips the finished form.
  simulate.back()
  await opens('home')
})

// The last column is the expected number of sendings: one if the list shows that the flower
// arrived, two if it has to be sent again.
test.each([
  ['has arrived', true, 1],
  ['is lost', false, 2],
])('after a missing answer a flower that %s is planted once', async (_, hasArrived, sendings) => {
  const answers = [
    () => {
      // The app recognises the new flower by its dedication; the message isn't compared.
      if (hasArrived) flower_data = [flower(1, 'Rose')]
      // Acts as a broken connection, so the app can't tell from the answer whether the flower was
      // planted.
      return HttpResponse.error()
    },
    () => HttpResponse.json({ status: 'success' }),
  ]
  worker.use(http.post('*/createArFlower', () => answers.shift()?.()))
  await open('plant-flower')
  await write('Rose', 'Hello')
  // Only a flower that is missing from the list leads to the question whether to retry; one that
  // is found there finishes without it.
  if (!hasArrived) {
    await appears('.question')
    press('Retry')
  }
  await opens('tellgrove')
  expect(sentTo('createArFlower')).toHaveLength(sendings)
})

test('a lost flower is not taken for an earlier one with the same dedication', async () => {
  await open('tellgrove')
  // This flower was planted on another device after the list was loaded.
  flower_data = [flower(1, 'Rose')]
  // The list isn't changed here, so the "Rose" in it can't come from this sending. The app must
  // ask rather than report success.
  worker.use(http.post('*/createArFlower', () => HttpResponse.error()))
  await open('plant-flower')
  await write('Rose', 'Hello')
  await appears('.question')
  press('Close')
  expect(fieldValue('#dedicate_flower_value')).toBe('Rose')
})

test('a message changed after a lost answer is not taken for the one that has arrived', async () => {
  // Plants the flower but loses the answer, and then fails the next request for the list too. The
  // app can then neither confirm nor rule out that the flower arrived.
  const lose = () => {
    flower_data = [flower(1, 'Rose')]
    worker.use(http.get('*/getExistingArFlowers', () => HttpResponse.error(), { once: true }))
    return HttpResponse.error()
  }
  await open('tellgrove')
  worker.use(http.post('*/createArFlower', lose, { once: true }))
  await open('plant-flower')
  await write('Rose', 'Hello')
  await vi.waitUntil(() => textIn('.modal').includes('may have arrived'))
  closeModal()
  // The list now works and holds a "Rose", but with the earlier message. Since only dedications
  // are compared, the app could take it for this flower and never send "Hello again".
  await write('Rose', 'Hello again')
  await opens('tellgrove')
  expect(sentTo('createArFlower').map(({ message }) => message)).toEqual(['Hello', 'Hello again'])
})

test('without colors a flower can’t be planted, and the colors can be loaded again', async () => {
  // The form requests the colors when it opens and when it is saved. Later requests are answered by the demo.
  const answers = [{ success: false }, { success: false }]
  worker.use(
    http.get('*/getArFlowerColors', () => {
      const answer = answers.shift()
      // When `answers` is empty this returns undefined, which passes the request on to the demo.
      return answer && HttpResponse.json(answer)
    }),
  )
  await open('plant-flower')
  await appears('#flower_colors .empty')
  // Fills in the fields directly, because `write` would wait for colors that don't come.
  type('#dedicate_flower_value', 'Rose')
  type('#message_flower_value', 'Hello')
  click('#flower_save_button')
  await appears('.connection-box')
  closeModal()
  // Both failures are used up, which proves that saving requested the colors again.
  expect(answers).toHaveLength(0)
  click('#flower_colors .empty .btn')
  await appears('#flower_colors input')
})

test('a color stays chosen when the latest colors have loaded', async () => {
  await open('plant-flower')
  await appears('#flower_colors input')
  const colors = () => all('#flower_colors input')
  const [, second] = colors()
  // Delays the second loading of the colors, so that the choice is made while the old ones are
  // still on the page.
  const wait = Promise.withResolvers<void>()
  // A handler without a reply leaves the answer to the demo, here after the wait.
  worker.use(http.get('*/getArFlowerColors', () => wait.promise))
  await open('tellgrove')
  await open('plant-flower')
  second.click()
  wait.resolve()
  // Drawing the loaded colors replaces the inputs, so the new ones are there once the old one has
  // left the document. `colors()` then has to search again.
  await vi.waitUntil(() => !second.isConnected)
  expect(colors().map((one) => one.matches(':checked'))).toEqual([false, true, false, false])
})

test('the list shows the platform’s latest flowers, and each row opens its own', async () => {
  flower_data = [flower(1, 'Ada'), flower(2, 'Ben')]
  await open('tellgrove')
  await vi.waitUntil(() => isShown('#prynulo_edit_your_flowers_button'))
  // "Ada" is gone and "Ben" moves up to the first row, so a row that kept its old flower would
  // open the wrong form.
  flower_data = [flower(2, 'Ben'), flower(5, 'Cleo')]
  click('#prynulo_edit_your_flowers_button')
  await vi.waitUntil(() => dedications().join() === 'Ben,Cleo')
  click('#my_flowers button')
  await opens('plant-flower')
  // The demo's description of violet.
  await vi.waitUntil(() => textIn('#flower_color_description').includes('In memory'))
  expect(fieldValue('#dedicate_flower_value')).toBe('Ben')

  // Set before the tap, because the list is compared right after its page opens.
  flower_data = [flower(5, 'Cleo')]
  // An empty reply also means that the flower was deleted.
  worker.use(http.post('*/deleteArFlower', () => HttpResponse.json({})))
  click('#flower_delete_button')
  expect(textIn('.modal__message')).toContain('the Ben flower')
  click('.modal .btn')
  await opens('edit-flowers')
  expect(dedications()).toEqual(['Cleo'])
  // The end of a session must also remove the flowers, which belong to the participant.
  resetSession()
  expect(PL.arFlowersData).toEqual([])
})
