import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { appears, click, open, press, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import { createOLMboxSocialChannels } from './channel-choice'
import { getUserSocialChannels } from './social-channels'

const requests = recordRequests()
const icon = (channel: string) => `#mobile_social_channels_icons_${channel}`
const label = (channel: string) => find(icon(channel))?.ariaLabel
const saved = () => requests.to('setUserSocialChannels').map(({ form }) => form)
const dialogSays = (words: string) =>
  vi.waitUntil(() => textIn('.modal:last-of-type').includes(words))

/** Makes the platform answer with these settings. */
const platformHas = (fields: object) =>
  worker.use(
    http.get('*/getUserSocialChannels', () =>
      HttpResponse.json({ success: 1, user_configured_social_channels: 'true', ...fields }),
    ),
  )

beforeEach(async () => {
  await open('my-account')
  resetEvent()
  signedIn()
  requests.sent.length = 0
})
afterEach(closeModal)

test('a channel that is switched off is gone from open rows at once', async () => {
  await open('base-messages')
  await appears('.send_message_page details')
  click('.send_message_page summary')
  await appears('.send_message_page .twitter-share')
  await open('social-channels')
  await appears(`${icon('twitter')}[aria-pressed=true]`)
  expect(label('twitter')).toBe('Twitter Enabled')

  click(icon('twitter'))
  expect(label('twitter')).toBe('Twitter Disabled')
  await vi.waitUntil(() => !find('.send_message_page .twitter-share'))
  // Despite its name, this field is about the list of the messages page, which has to be loaded again.
  await vi.waitUntil(() => !PL.donationsPagePreloaded)
  const [form] = saved()
  expect([form.twitter, form.facebook]).toEqual(['0', '1'])
})

test('channels can be chosen even in a dialog that opens while people are typing elsewhere', async () => {
  platformHas({
    user_configured_social_channels: 'false',
    enabled_feeds: { twitter_enabled: 'Yes' },
  })
  await PL.prepareSocialChannels()
  const field = Object.assign(document.createElement('input'), { id: 'elsewhere' })
  find('#my-account')?.append(field)
  await userEvent.type(field, 'An')
  createOLMboxSocialChannels()
  click('.beside .modal__buttons .btn')
  await vi.waitUntil(() => saved().length === 1)
  expect([find('.beside'), find('.modal')]).toEqual([undefined, undefined])
  field.remove()
})

test('one channel always stays on, even if the event hides it', async () => {
  platformHas({ sms: '1', linkedin: '0', enabled_feeds: { sms_enabled: 'No' } })
  await open('social-channels')
  await appears(`${icon('sms')}[aria-pressed=true]`)
  // SMS counts as the channel that stays on, so LinkedIn can be switched off again.
  expect(isShown(icon('sms'))).toBe(false)
  // A handler without a reply leaves the answer to the demo, here after the wait.
  const slow = async () => void (await delay(500))
  worker.use(http.post('*/setUserSocialChannels', slow, { once: true }))
  click(icon('linkedin'))
  expect(label('linkedin')).toBe('Linked In Enabled')
  // The switch takes another tap once the action of the first one has returned.
  await delay(0)
  // The last tap counts, even while the first one is being saved.
  click(icon('linkedin'))
  expect(label('linkedin')).toBe('Linked In Disabled')
  await vi.waitUntil(() => saved().length === 2)
  expect(saved().at(-1)?.linkedin).toBe('0')
  expect(isShown('.modal')).toBe(false)

  // Now e-mail is the only channel.
  PL.currentSocialChannels = undefined
  platformHas({ email: '1' })
  await getUserSocialChannels()
  click(icon('email'))
  await dialogSays('At least one social channel')
  expect(find(icon('email'))?.ariaPressed).toBe('true')
  expect(saved()).toHaveLength(2)
})

test('a channel that was switched off on another device stays off at the next visit’s first tap', async () => {
  platformHas({ email: '1', sms: '1' })
  await open('social-channels')
  await appears(`${icon('sms')}[aria-pressed=true]`)
  await open('my-account')
  platformHas({ email: '1', sms: '0' })
  // Without a reply of its own, this handler only delays the one above.
  const late = Promise.withResolvers<void>()
  worker.use(http.get('*/getUserSocialChannels', () => late.promise))
  await open('social-channels')
  // This tap does nothing, because the new settings haven't arrived.
  click(icon('twitter'))
  late.resolve()
  await appears(`${icon('email')}[aria-pressed]`)
  click(icon('twitter'))
  await vi.waitUntil(() => saved().length === 1)
  expect(saved()[0]).toMatchObject({ email: '1', sms: '0', twitter: '1' })
})

test('a tap changes nothing before the settings have loaded, and an unsaved change is undone', async () => {
  worker.use(http.get('*/getUserSocialChannels', () => HttpResponse.error(), { once: true }))
  await open('social-channels')
  click(icon('email'))
  await dialogSays('Retry')
  expect(saved()).toEqual([])
  closeModal()

  platformHas({ email: '1', sms: '1' })
  await getUserSocialChannels()
  worker.use(http.post('*/setUserSocialChannels', () => HttpResponse.error()))
  click(icon('email'))
  expect(find(icon('email'))?.ariaPressed).toBe('false')
  await dialogSays('Retry')
  press('Retry')
  await vi.waitUntil(() => saved().length === 2)
  // The second try fails, too, so people are asked again.
  await appears('.question')
  press('Close')
  await appears(`${icon('email')}[aria-pressed=true]`)
})

test('home asks participants who have never chosen channels; a dialog without channels does not open', async () => {
  // The event doesn't offer Facebook, so the choice in the dialog switches it off.
  const enabled_feeds = { twitter_enabled: 'Yes', email_enabled: 'Yes', sms_enabled: 'No' }
  platformHas({ user_configured_social_channels: 'false', facebook: '1', enabled_feeds })
  await open('home')
  await dialogSays('Welcome!')
  const choices = '#mobile_social_channels_icons_popup_div button'
  expect(all(choices).map((button) => button.textContent?.trim())).toEqual(['Twitter', 'Email'])
  // All choices are on at first, so these taps switch them off.
  for (const choice of all(choices)) choice.click()
  click('.modal .btn')
  await dialogSays('At least one social channel')
  click('.modaltwo .btn')
  click(`${choices}:last-child`)
  click('.modal .btn')
  expect(isShown('.modal')).toBe(false)
  await vi.waitUntil(() => saved().length === 1)
  expect(Object.entries(saved()[0]).filter(([, value]) => value === '1')).toEqual([['email', '1']])

  PL.currentSocialChannels = { enabled_feeds: {} }
  createOLMboxSocialChannels()
  expect(isShown('.modal')).toBe(false)
})
