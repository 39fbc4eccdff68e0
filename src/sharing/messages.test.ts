import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown, showIf } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import { getLocalStorageObj } from '../core/store'
import { browsers } from '../device/browsers'
import { getDonationFeeds } from './message-list'
import { showEcard } from './messages'
import { openTwitterPostPrompt } from './tweet'
import { shareTwitter } from './twitter'

const requests = recordRequests()
const list = '.send_message_page'

/** Opens the messages as a captain. Tests that load the list again first wait until this one shows. */
async function openMessages(): Promise<void> {
  await open('my-account')
  resetEvent()
  signedIn({ team_esid: '901', team_captain: true })
  await open('base-messages')
}

/** Opens the row of the first message, and returns the names of its channels. */
async function channels(): Promise<string[]> {
  await appears(`${list} details`)
  click(`${list} summary`)
  await appears(`${list} .actions button`)
  return all(`${list} .actions button`).map((button) => button.textContent?.trim() ?? '')
}

const share = async (channel: string): Promise<void> => {
  await channels()
  simulate.handedOver.length = 0
  click(`${list} .${channel}`)
}

const dialogSays = (words: string) =>
  vi.waitUntil(() => textIn('.modal:last-of-type').includes(words))

beforeEach(openMessages)
afterEach(() => {
  closeModal()
  appCfg.app_mode = 'mobile'
  PL.social_channel_order = false
  requests.sent.length = 0
  // Ends the failures that a test has set.
  for (const kind of ['sms', 'email']) simulate.failure(kind)
  simulate.network('wifi')
})

type Settings = { order?: string; off?: string; mode?: 'tablet' }

test.each<[Settings, string]>([
  [{}, 'Facebook Twitter Email SMS LinkedIn WhatsApp Snapchat'],
  // The order decides which channels are offered; the unknown one, "letter", is left out.
  [{ order: 'email, facebook,letter' }, 'Email Facebook'],
  [{ off: 'twitter' }, 'Facebook Email SMS LinkedIn WhatsApp Snapchat'],
  [{ mode: 'tablet' }, 'Facebook Twitter Email LinkedIn WhatsApp Snapchat'],
])('with %o a message can be sent by %s', async ({ order, off, mode }, expected) => {
  PL.social_channel_order = order ?? false
  appCfg.app_mode = mode ?? 'mobile'
  await PL.askForSocialChannels()
  if (off) Object.assign(PL.currentSocialChannels ?? {}, { [off]: 0 })
  expect((await channels()).join(' ')).toBe(expected)
})

test('recruiting is for captains, messages of a team for its members', async () => {
  await appears('.recruit_message_page details')
  // The demo has five messages for everybody, and one for members of a team.
  expect(all(`${list} details`)).toHaveLength(6)
  Object.assign(appCfg, { team_esid: undefined, team_captain: false })
  await getDonationFeeds()
  expect(all(`${list} details`)).toHaveLength(5)
  expect(all('.recruit_message_page details')).toHaveLength(0)
})

test('a captain can recruit as soon as the participant’s record has loaded', async () => {
  await appears('.recruit_message_page details')
  await open('my-account')
  resetEvent()
  signedIn()
  // A handler without a reply leaves the answer to the demo, here after the wait.
  worker.use(http.get('*/getUserInfo', async () => void (await delay(300)), { once: true }))
  await open('base-messages')
  await appears('.recruit_message_page details')
  expect(isShown('#mobile_base_messages_selection_recruit')).toBe(true)
})

test('messages have the new link of the page after it was changed elsewhere', async () => {
  const mail = (link: string) => {
    const texts = { SubjectString: { content: '' }, MessageString: { content: link } }
    worker.use(http.get('*/email', () => HttpResponse.json({ data: [texts] })))
  }
  await appears('.recruit_message_page details')
  mail('https://walk.example/old')
  await getDonationFeeds()
  await vi.waitUntil(() =>
    Object.values(PL.feeds).some(({ email }) => email?.message.endsWith('old')),
  )
  const url = 'https://walk.example/new'
  mail(url)
  PL.personalPageLink = 'https://walk.example/old'
  worker.use(http.get('*/getShortcut', () => HttpResponse.json({ data: { url } })))
  simulate.resume()
  await vi.waitUntil(() => PL.personalPageLink === url)
  await share('emailComposer')
  await vi.waitUntil(() => simulate.handedOver.length === 1)
  expect(simulate.handedOver[0].body).toBe(url)
})

test('a button for recruiting opens that list, even if it is empty', async () => {
  await appears('.recruit_message_page details')
  appCfg.team_captain = false
  await getDonationFeeds()
  await open('my-account')
  PL.routeRecruit = true
  await open('base-messages')
  expect(textIn('#base-messages h1:not(.hidden)')).toBe('Recruit My Team')
})

test.each(['home .custom_recruit_team_button', 'base-fundraise #noDonationLinkTeam'])(
  '%s leads to recruiting if that is offered or still loading, otherwise to asking for gifts',
  async (way) => {
    worker.use(http.get('*/teamDonors', () => HttpResponse.json({ data: { donors: [] } })))
    await appears('.recruit_message_page details')
    for (const [isOffered, areLoaded, title] of [
      [false, true, 'Send Messages'],
      [true, true, 'Recruit My Team'],
      [false, false, 'Recruit My Team'],
    ] as const) {
      await open(way.split(' ')[0])
      // On the fundraising page the button is behind this tab.
      click('#mobile_base_fundraise_selection_team_donations')
      await appears(`#${way}`)
      showIf(isOffered, '#mobile_base_messages_selection_recruit')
      // `donationsPagePreloaded` says whether the list of messages is loaded.
      PL.donationsPagePreloaded = areLoaded
      click(`#${way}`)
      await opens('base-messages')
      expect(textIn('#base-messages h1:not(.hidden)')).toBe(title)
    }
  },
)

test('a list that did not load can be asked for again, at once or at the next visit', async () => {
  await appears(`${list} details`)
  worker.use(http.get('*/getSendMessagesList', () => HttpResponse.error(), { once: true }))
  await openMessages()
  await appears(`${list} .empty button`)
  expect(PL.donationsPagePreloaded).toBe(false)
  click(`${list} .empty button`)
  expect(find(`${list} .pl-ui-loader`)).toBeDefined()
  await appears(`${list} details`)
})

test('a list that is refused after the end of the session says so', async () => {
  await appears(`${list} details`)
  const refusal = { status: 'failed', expiredToken: true }
  worker.use(http.get('*/getSendMessagesList', () => HttpResponse.json(refusal), { once: true }))
  await openMessages()
  await dialogSays('session has been expired')
  expect(PL.donationsPagePreloaded).toBe(false)
})

test('a message tells if the platform refuses the address of the eCards', async () => {
  const refusal = { success: false, message: 'Closed <b>today</b>' }
  worker.use(http.get('*/ZEVECardLink', () => HttpResponse.json(refusal)))
  showEcard()
  await dialogSays('Closed today')
})

test.each([
  ['sms-share', 'getFeed', 'text'],
  ['emailComposer', 'email', 'body'],
])(
  'on %s a missing or refused text says so; a failed one can be fetched again',
  async (channel, endpoint, part) => {
    const answer = (reply: () => Response) =>
      worker.use(http.get(`*/${endpoint}`, reply, { once: true }))
    await channels()
    // Marks the loaded texts as outdated, so that each is asked for again.
    PL.renewTexts()
    simulate.handedOver.length = 0
    const button = `${list} .${channel}`
    answer(() => HttpResponse.json({ data: [] }))
    click(button)
    await dialogSays('This feed has not been setup!')
    closeModal()
    answer(() => HttpResponse.json({ success: false, message: 'Not today' }))
    click(button)
    await dialogSays('Not today')
    closeModal()

    answer(() => HttpResponse.error())
    click(button)
    await dialogSays('Retry')
    expect(simulate.handedOver).toEqual([])
    click('.modal .btn')
    await vi.waitUntil(() => simulate.handedOver.length === 1)
    // From `demo/messages.ts`
    expect(simulate.handedOver[0][part]).toContain('I’m walking in Harbour Walk')
  },
)

test.each([
  ['getFeed', 'openSmsLink'],
  ['email', 'openEmailComposer'],
] as const)('leaving the page while "%s" loads shares nothing', async (endpoint, share) => {
  const wait = Promise.withResolvers<void>()
  const text = { SubjectString: { content: '' }, MessageString: { content: '' } }
  const answer = () => wait.promise.then(() => HttpResponse.json({ data: [text] }))
  worker.use(http.get(`*/${endpoint}`, answer))
  const sharing = PL[share](document.createElement('button'))
  expect(isShown('.pl-ui-loader')).toBe(true)
  await open('my-account')
  simulate.handedOver.length = 0
  wait.resolve()
  await sharing
  expect(simulate.handedOver).toEqual([])
})

test('the field for a tweet doesn’t open if people leave before the platform has answered', async () => {
  const authorized = () => delay(300).then(() => HttpResponse.json({ authorized: true }))
  worker.use(http.get('*/twitterAuthorized', authorized))
  const sharing = shareTwitter({ description: 'Hello' })
  await open('my-account')
  await sharing
  expect(find('#twitter-comment')).toBeUndefined()
})

test('a tap on another channel while a text loads shares only on that channel', async () => {
  await channels()
  simulate.handedOver.length = 0
  // A handler without a reply leaves the answer to the demo, here after the wait.
  const slow = async () => void (await delay(300))
  worker.use(http.get('*/getFeed', slow, { once: true }))
  click(`${list} .sms-share`)
  click(`${list} .whatsapp-share`)
  await vi.waitUntil(() => !find(`${list} .actions [aria-busy=true]`))
  expect(simulate.handedOver.map(({ kind }) => kind)).toEqual(['whatsApp'])
})

test('a device that can’t send says so', async () => {
  simulate.failure('sms', 'no app')
  await share('sms-share')
  await dialogSays('We could not open an app to send this message')
})

test('a thank-you has the donor’s name, whatever its characters, even after a change of goal', async () => {
  const message = '<p>Thank you, :donor_name!</p>'
  PL.feeds.thanks = { email: { name: '', subject: ':donor_name', message } }
  const button = document.createElement('button')
  button.className = 'donations'
  button.setAttribute('hash', 'thanks')
  button.setAttribute('donor-name', 'Tom <b> $& Lucy')
  button.dataset.email = 'tom@example.org'
  simulate.handedOver.length = 0
  // As after a change of goal. The text of a thank-you stays, because it can't be loaded by itself.
  PL.renewTexts()
  await PL.openEmailComposer(button)
  expect(simulate.handedOver[0]).toMatchObject({
    to: ['tom@example.org'],
    // Only the message gets the name; the subject is sent as it is.
    subject: ':donor_name',
    body: '<p>Thank you, Tom &#60;b&#62; $&#38; Lucy!</p>',
  })
})

test('LinkedIn gets the whole link, and the clipboard the text', async () => {
  const feed = {
    description: 'Walk with :event_name',
    url: 'https://give.example/a%20b/?c=1+2&d=:event_name#top',
  }
  worker.use(http.get('*/getFeed', () => HttpResponse.json({ data: [feed] })))
  await share('linkedin-share')
  await dialogSays('copied to your clipboard')
  expect(simulate.handedOver).toEqual([{ kind: 'clipboard', text: 'Walk with Harbour Walk' }])
  const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
  click('.modal__buttons button')
  expect(new URL(opened.mock.calls[0][0]).searchParams.get('url')).toBe(
    'https://give.example/a%20b/?c=1+2&d=Harbour%20Walk#top',
  )
  opened.mockRestore()
})

test('a tweet stays in its field until it is posted, and is blocked while it is sent', async () => {
  const answers = [
    () => HttpResponse.json({ success: false }),
    () => HttpResponse.error(),
    () => HttpResponse.json({ success: true }),
  ]
  worker.use(http.post('*/postTweet', () => answers.shift()?.()))
  const link = 'https://a.example/1234567'
  // The app leaves room for the link, the blank before it, and one character to spare.
  const longest = 280 - link.length - 2
  openTwitterPostPrompt({ description: 'Hello', link })
  const field = find<HTMLTextAreaElement>('#twitter-comment')
  expect(textIn('#charsRemainingDiv')).toBe(String(longest - 'Hello'.length))
  type('#twitter-comment', 'x'.repeat(longest + 1))
  click('.modal .btn')
  await dialogSays('280 characters or less')
  click('.modal:last-of-type .btn')

  type('#twitter-comment', 'Help me!')
  for (const words of ['We cannot post your message', 'may have arrived', 'posted on Twitter']) {
    expect(field?.value).toBe('Help me!')
    click('.modal .btn')
    expect(field?.closest('[inert]')).not.toBeNull()
    await dialogSays(words)
    // The notice only has a button that closes it, and none that sends the tweet again.
    expect(all('.modal:last-of-type .btn')).toHaveLength(1)
    click('.modal:last-of-type .btn')
  }
  expect(find('#twitter-comment')).toBeUndefined()
  // The time of the person's last post, on which the greeting of home depends
  expect(getLocalStorageObj(`last_post${appCfg.user_esid}`)).toBeGreaterThan(0)
  const form = { comment: `Help me! ${link}`, image_url: '' }
  expect(requests.to('postTweet').map((sent) => sent.form)).toEqual([form, form, form])
})
