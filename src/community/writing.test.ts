import '../../assets/index.css'
import { delay, HttpResponse, http } from 'msw'
import type { StreamChat } from 'stream-chat'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { openChannel, person, write } from '../../demo/chat'
import { simulate } from '../../demo/device/simulate'
import { appears, click, hears, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent, resetSession } from '../core/pl'
import { chosenFile } from '../device/chosen-file'
import { drawn } from '../photos/picture'

const value = (field: string) => find<HTMLTextAreaElement>(field)?.value
const reply = '#topic_message_event_reply'
const send = '#event_topic_feed .reply .btn'

// People of the demo's community. Their chat user's id also contains that of the event.
const [ana, priya, marcus] = [
  { id: '4410201', name: 'Ana' },
  { id: '4410231', name: 'Priya Nair' },
  { id: '4410232', name: 'Marcus Bell' },
]
const chatUser = ({ id, name }: typeof ana) => person(`${id}_2701`, name)

const sending = '*/channels/messaging/:id/message'
const messageById = 'https://chat.stream-io-api.com/messages/:id'
const lost = () => HttpResponse.error()
/** Delays the demo's own answer, which follows because this one is empty. */
const late = () => delay(300) as never

beforeEach(async () => {
  await open('home')
  signedIn()
  PL.community_enabled = true
  await openForums()
})
afterEach(() => {
  closeModal()
  simulate.file(undefined)
  PL.streamChat?.disconnectUser()
  resetSession()
})

async function openForums(): Promise<void> {
  PL.accessCommunity('base')
  await opens('base-community')
  await appears('#community_messages article')
}

/** Opens a post of the demo, by words of its title. */
async function openTopic(title: string): Promise<void> {
  const post = all('#community_messages article').find((one) => one.textContent?.includes(title))
  post?.querySelector<HTMLElement>('[data-action=openPost]')?.click()
  await appears('#main_topic_message article')
}

/** Chooses the event's forum and a category for a new post. */
function chooseForum(): void {
  const choices = { new_post_forum: 'event', new_post_category: 'Event Day' }
  for (const [id, value] of Object.entries(choices)) Object.assign(find(`#${id}`) ?? {}, { value })
}

test('a silent push message doesn’t open another page while people write', async () => {
  await openTopic('Who is joining')
  type(reply, 'I bring')
  simulate.push('Quiet', { silentMode: '1', callFunction: 'openMyAccount' })
  expect(location.hash).toBe('#base-community')
})

/** Counts how often a text shows among the replies to the open post. */
const timesShown = (text: string) => textIn('#event_topic_messages').split(text).length - 1

/** Lets Ana's next message arrive, but loses the answer to it. */
function loseNextAnswer(): void {
  const keep = http.post(
    sending,
    async ({ params, request }) => {
      const { message } = (await request.json()) as { message: { text: string } }
      write(openChannel(String(params.id)), chatUser(ana), message.text, message)
      return lost()
    },
    { once: true },
  )
  worker.use(keep)
}

test.each([
  ['the app finds it', true],
  ['the service refuses its repetition', false],
])('a message whose answer got lost is there once: %s', async (how, isFound) => {
  const text = `I bring oranges: ${how}`
  await openTopic('Who is joining')
  loseNextAnswer()
  if (!isFound) worker.use(http.get(messageById, lost, { once: true }))
  type(reply, text)
  click(send)
  if (!isFound) {
    await appears('.question')
    press('Retry')
  }
  await vi.waitUntil(() => value(reply) === '')
  await vi.waitUntil(() => timesShown(text) > 0)
  expect(timesShown(text)).toBe(1)
})

test('the same words written anew are another message, whatever became of the first', async () => {
  await openTopic('Who is joining')
  loseNextAnswer()
  worker.use(http.get(messageById, lost, { once: true }))
  type(reply, 'Yes!')
  click(send)
  await appears('.question')
  press('Close')
  await vi.waitUntil(() => !find('#event_topic_feed .reply')?.inert)
  // Only after the field was empty are the same words a new message, not a repetition.
  type(reply, '')
  type(reply, 'Yes!')
  click(send)
  await vi.waitUntil(() => timesShown('Yes!') === 2)
})

/** Simulates that the live connection has died unnoticed. */
const hearNothing = () =>
  vi.spyOn(PL.streamChat as StreamChat, 'dispatchEvent').mockReturnValue(undefined)

async function deleteIn(row: string): Promise<void> {
  click(`${row} [data-action=showMessageDialog]`)
  press('Delete Post')
  await vi.waitUntil(() => textIn('.modal__title') === 'Delete Post')
  press('Delete Post')
  await vi.waitUntil(() => textIn('.modal__title') === 'Post Deleted')
  closeModal()
}

test('sent messages show, and deleted ones are gone, even if no list can be reloaded', async () => {
  await openTopic('Who is joining')
  hearNothing()
  worker.use(
    http.post('*/channels/messaging/:id/query', lost),
    http.get('https://chat.stream-io-api.com/messages/*', lost),
  )
  type(reply, 'See you there')
  click(send)
  const last = '#event_topic_messages li:last-child'
  await vi.waitUntil(() => textIn(last).includes('See you there'))
  await deleteIn(last)
  expect(textIn('#event_topic_messages')).not.toContain('See you there')

  click('#event_topic_feed .back')
  click('#community_create_post_button')
  type('#topic_subject_event', 'Sunscreen')
  type('#topic_message_event', 'Bring some')
  chooseForum()
  click('#save_post_button')
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  closeModal()
  const first = '#community_messages article:first-child'
  expect(textIn(first)).toContain('Sunscreen')
  await deleteIn(first)
  expect(textIn(first)).not.toContain('Sunscreen')
})

/** Types more than the 5,000 letters that the chat service accepts; the field takes no more than these. */
function writeTooMuch(field: string): void {
  find(field)?.focus()
  document.execCommand('insertText', false, 'a'.repeat(5001))
  expect(value(field)).toBe('a'.repeat(5000))
}

test('a reply takes no more than the chat service does', async () => {
  await openTopic('Who is joining')
  writeTooMuch(reply)
  // A begun reply would still be there in the next test.
  type(reply, '')
})

test.each([
  ['post', 'base', 'base-community', 'viewCreatePostAll', '#create_event_topic_section'],
  ['chat', 'private', 'community-private', 'writeNewChat', '#community_private_create_chat'],
] as const)(
  'a begun %s is still there after its back button, and only Cancel removes it',
  async (_, section, page, beginAction, view) => {
    PL.accessCommunity(section)
    await opens(page)
    const begin = async () => {
      click(`#${page} [data-action=${beginAction}]`)
      await vi.waitUntil(() => isShown(find(view)))
    }
    await begin()
    // These fields have the chat service's limit, too.
    writeTooMuch(`${view} textarea`)
    type(`${view} textarea`, 'A long story')
    click(`${view} .back`)
    await begin()
    expect(value(`${view} textarea`)).toBe('A long story')
    click(`${view} [data-args='["cancel"]']`)
    await begin()
    expect(value(`${view} textarea`)).toBe('')
  },
)

test('a private reply shows even if the live connection doesn’t report it', async () => {
  PL.accessCommunity('private')
  await appears('#community_private_messages_list [data-row]')
  click('#community_private_messages_list [data-row]')
  await appears('#private_topic_messages li')
  hearNothing()
  type('#topic_message_private_reply', 'I am at the pier')
  click('#private_topic_feed .reply .btn')
  await vi.waitUntil(() => textIn('#private_topic_messages').includes('I am at the pier'))
  await hears('Message sent: I am at the pier')
})

test('older private messages come above what is read, until all are there', async () => {
  const [list, more] = ['#private_topic_messages', '[data-action=loadOlderMessages]']
  PL.accessCommunity('private')
  const row = '#community_private_messages_list [data-row]'
  await appears(row)
  const chat = openChannel(find(row)?.dataset.row ?? '')
  const sender = chatUser(priya)
  // The chat loads 25 messages at a time. The oldest are hidden, so the last page has nothing to show.
  for (let at = 1; at <= 40; at++) write(chat, sender, `Line ${at}.`, { hoursAgo: 20 - at / 2 })
  for (let at = 1; at <= 9; at++) write(chat, sender, 'Spam', { hoursAgo: 100, shadowed: true })
  await open('home')
  PL.accessCommunity('private')
  await appears(row)
  await vi.waitUntil(() => textIn(row).includes('Line 40.'))
  click(row)
  await appears(more)
  expect(textIn(list)).not.toContain('Line 15.')
  scrollTo(0, 0)
  const lineTop = () =>
    all(`${list} [data-row]`)
      .find(({ textContent }) => textContent?.includes('Line 20.'))
      ?.getBoundingClientRect().top ?? 0
  const before = lineTop()
  click(more)
  await vi.waitUntil(() => textIn(list).includes('Line 1.'))
  expect(Math.abs(lineTop() - before)).toBeLessThan(5)
  click(more)
  await vi.waitUntil(() => !find(more))

  // Even many messages that came during a pause leave no gap.
  for (let at = 41; at <= 80; at++) write(chat, sender, `Line ${at}.`)
  PL.streamChat?.dispatchEvent({ type: 'connection.recovered' })
  await vi.waitUntil(() => textIn(list).includes('Line 80.'))
  expect(textIn(list)).toContain('Line 41.')
})

test('the list of chats shows the picture that came last, which leads to its chat', async () => {
  PL.accessCommunity('private')
  const row = '#community_private_messages_list [data-row]'
  await appears(row)
  const image = { type: 'image', asset_url: 'https://charity.example/pier.svg' }
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'
  // The picture has to load, because broken ones are hidden.
  const headers = { 'content-type': 'image/svg+xml' }
  worker.use(http.get(image.asset_url, () => new HttpResponse(drawing, { headers })))
  const chat = openChannel(find(row)?.dataset.row ?? '')
  write(chat, chatUser(priya), '', { attachments: [image] })
  await open('home')
  PL.accessCommunity('private')
  const picture = `#community_private_messages_list img[src="${image.asset_url}"]`
  await appears(picture)
  click(picture)
  await vi.waitUntil(() => isShown('#private_topic_feed'))
})

test('a web page in place of the service’s answer is a failure, and the message stays in its field', async () => {
  const signIn = () => HttpResponse.html('<!doctype html><title>Sign in to the network</title>')
  worker.use(http.post(sending, signIn, { once: true }))
  await openTopic('Who is joining')
  type(reply, 'From the school’s network')
  click(send)
  await appears('.question')
  expect(value(reply)).toBe('From the school’s network')
  press('Retry')
  await vi.waitUntil(() => textIn('#event_topic_messages').includes('From the school’s network'))
})

test('after a post that was sent meanwhile the form is ready for the next one', async () => {
  const answer = Promise.withResolvers<void>()
  worker.use(http.post(sending, () => answer.promise as never, { once: true }))
  click('#community_create_post_button')
  type('#topic_subject_event', 'Parking')
  type('#topic_message_event', 'Where do you park?')
  chooseForum()
  click('#save_post_button')
  await open('home')
  await openForums()
  click('#community_create_post_button')
  answer.resolve()
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  expect(value('#topic_message_event')).toBe('')
  // The form still offers its forums.
  expect(find('#new_post_forum [value=event]')).toBeDefined()
  expect(textIn('#save_post_button')).toBe('Post Topic')
  await open('home')
  click('.modal .btn')
  await opens('base-community')
  expect(isShown('#community_main_all')).toBe(true)
})

test('a refused reply stays under its own post, and replies to other posts aren’t blocked', async () => {
  worker.use(http.post(sending, late, { once: true }))
  await openTopic('Who is joining')
  // The demo refuses the word "spam".
  type(reply, 'Buy my spam')
  click(send)
  expect(find('#event_topic_feed .reply')?.inert).toBe(true)
  click('#event_topic_feed .back')
  await openTopic('Last year')
  expect(find('#event_topic_feed .reply')?.inert).toBe(false)
  type(reply, 'What a view')
  await appears('.modal')
  expect(textIn('.modal')).toContain('Message Blocked')
  closeModal()
  expect(value(reply)).toBe('What a view')
  click('#event_topic_feed .back')
  await openTopic('Who is joining')
  expect(value(reply)).toBe('Buy my spam')
})

test.each(['/tables are free', '/giphy walk'])(
  'a message such as "%s", which the service would take for a command, is not sent',
  async (words) => {
    await openTopic('Who is joining')
    type(reply, words)
    click(send)
    await appears('.modal')
    expect(textIn('.modal__message')).toBe(
      'Please begin your message with something other than “/”.',
    )
    expect(value(reply)).toBe(words)
    expect(textIn('#event_topic_messages')).not.toContain(words)
  },
)

test('a picture is sent with the message for which it was chosen, which waits for it', async () => {
  const picture = new Promise<Blob | null>((resolve) => drawn(30, 40, () => {}).toBlob(resolve))
  // A phone hands over the picture after its gallery has closed.
  const chosen = Promise.withResolvers<Blob | undefined>()
  vi.spyOn(chosenFile, 'ask').mockReturnValueOnce(chosen.promise)
  worker.use(http.post('*/communityImageFilter', late, { once: true }))
  await openTopic('Who is joining')
  type(reply, 'Like this')
  click('#event_topic_feed [data-action=attachMedia]')
  await vi.waitUntil(() => find(send)?.inert)
  chosen.resolve((await picture) ?? undefined)
  click(send)
  click('#event_topic_feed .back')
  await openTopic('Last year')
  expect(find(send)?.inert).toBe(false)
  type(reply, 'Without one')
  // The participant cancels the choice of a picture.
  simulate.file(null)
  click('#event_topic_feed [data-action=attachMedia]')
  click(send)
  await vi.waitUntil(() => textIn('#event_topic_messages').includes('Without one'))
  click('#event_topic_feed .back')
  await openTopic('Who is joining')
  await appears('#community_response_uploaded_thumbnails img')
  click(send)
  const last = '#event_topic_messages li:last-child'
  await vi.waitUntil(() => textIn(last).includes('Like this'))
  expect(find(`${last} > img`)).toBeDefined()
  expect(find('#community_response_uploaded_thumbnails img')).toBeUndefined()
})

const privateField = '#private_chat_message'

async function writeTo({ id, name }: typeof priya): Promise<void> {
  await open('home')
  PL.startPrivateChat({ id: `${id}_2701`, name })
  await vi.waitUntil(() => textIn('#private_chat_recipient') === name)
}

test('a private message reaches its own recipient, however late it is sent', async () => {
  let connect = () => {}
  const isConnected = new Promise<boolean>((resolve) => (connect = () => resolve(true)))
  await writeTo(priya)
  type(privateField, 'Only for Priya')
  const connecting = vi.spyOn(PL, 'initializeStreamChannel').mockReturnValue(isConnected)
  click('#community_private_create_chat .btn')
  connecting.mockRestore()
  await writeTo(marcus)
  connect()
  await open('home')
  PL.accessCommunity('private')
  const list = '#community_private_messages_list'
  await vi.waitUntil(() => textIn(list).includes('Only for Priya'))
  const row = all(`${list} [data-row]`).find((one) => one.textContent?.includes('Only for Priya'))
  expect(row?.textContent).toContain('Priya Nair')
})

test('a half-written private message is kept together with its recipient', async () => {
  await writeTo(priya)
  type(privateField, 'About Marcus')
  await writeTo(marcus)
  expect(value(privateField)).toBe('')
  await open('home')
  PL.accessCommunity('private')
  await opens('community-private')
  click('[data-action=writeNewChat]')
  expect([textIn('#private_chat_recipient'), value(privateField)]).toEqual([
    'Priya Nair',
    'About Marcus',
  ])
})

test('a half-written private message loses a recipient who was blocked meanwhile', async () => {
  await writeTo(priya)
  type(privateField, 'See you there')
  PL.community_blocked_users = [Number(priya.id)]
  await open('home')
  PL.accessCommunity('private')
  await opens('community-private')
  click('[data-action=writeNewChat]')
  expect(value(privateField)).toBe('See you there')
  expect(textIn('#private_chat_recipient')).not.toContain('Priya Nair')
})

test('a late answer to a like doesn’t close the form in which people write', async () => {
  await openTopic('Who is joining')
  const answer = Promise.withResolvers<void>()
  const isAsked = Promise.withResolvers<void>()
  worker.use(
    http.post('*/messages/:id/reaction', async () => {
      isAsked.resolve()
      await answer.promise
    }),
  )
  click('#main_topic_message [data-action=reactToTopic]')
  await isAsked.promise
  PL.viewCreatePostAll()
  type('#topic_message_event', 'Where do you park?')
  answer.resolve()
  await delay(300)
  expect(isShown('#create_event_topic_section')).toBe(true)
})

test('a reply can go before the chat is there', async () => {
  worker.use(http.post('*/channels/messaging/:id/query', late, { once: true }))
  PL.accessCommunity('private')
  await appears('#community_private_messages_list [data-row]')
  click('#community_private_messages_list [data-row]')
  type('#topic_message_private_reply', 'I am on the bus')
  click('#private_topic_feed .reply .btn')
  await vi.waitUntil(() => textIn('#private_topic_messages').includes('I am on the bus'))
  expect(value('#topic_message_private_reply')).toBe('')
})

test('a reply that arrives after the end of the session is not in the form any more', async () => {
  const answer = vi.fn(late)
  worker.use(http.post(sending, answer, { once: true }))
  await openTopic('Who is joining')
  type(reply, 'On my way')
  click(send)
  await vi.waitUntil(() => answer.mock.calls.length > 0)
  resetSession()
  await open('home')
  signedIn()
  PL.community_enabled = true
  await openForums()
  await openTopic('Who is joining')
  await vi.waitUntil(() => textIn('#event_topic_messages').includes('On my way'))
  expect(value(reply)).toBe('')
})

test.each([
  ['their id', 'user_esid'],
  // The platform gives some people no `user_esid` in their event.
  ['their account', 'registration_id'],
])(
  'a half-written post returns after the end of a session only for its writer, known by %s',
  async (_, idField) => {
    const begin = async (id: string) => {
      resetSession()
      await open('home')
      signedIn({ user_esid: '', [idField]: id })
      PL.community_enabled = true
      await openForums()
      click('#community_create_post_button')
      return value('#topic_message_event')
    }
    await begin('writer')
    type('#topic_message_event', 'Where do you park?')
    expect(await begin('somebody else')).toBe('')
    expect(await begin('writer')).toBe('Where do you park?')
  },
)

test('an appeal whose answer got lost is looked for, and one that was refused stays', async () => {
  const status = { community_enabled: true, ban_data: { banned: '1', ban_appealed: '0' } }
  worker.use(
    http.get('*/getUserCommunityEnabled', () => HttpResponse.json(status)),
    http.post('*/sendCommunityBannedMessage', () => HttpResponse.json({ success: false }), {
      once: true,
    }),
    http.post('*/sendCommunityBannedMessage', () => {
      status.ban_data.ban_appealed = '1'
      return HttpResponse.error()
    }),
  )
  PL.streamChat?.disconnectUser()
  resetEvent()
  signedIn()
  await open('community-banned')
  await vi.waitUntil(() => isShown('#community_banned_main'))
  type('#community_banned_email_input', 'ana@charity.org')
  type('#community_banned_comment_textarea', 'It was a joke')
  click('#community_banned_main .btn')
  await appears('.modal')
  closeModal()
  await open('home')
  await open('community-banned')
  click('#community_banned_main .btn')
  await vi.waitUntil(() => isShown('#community_banned_submitted'))
})

test('blocked people show neither among the chats nor among the recipients', async () => {
  const henry = 4410233
  PL.community_blocked_users = [Number(priya.id), henry]
  PL.accessCommunity('private')
  await opens('community-private')
  await appears('#community_private_messages_list > *')
  expect(textIn('#community_private_messages_list')).not.toContain('Priya Nair')
  click('[data-action=writeNewChat]')
  click('[data-action=findChatMember]')
  await appears('#community_recipient_list .check')
  expect(textIn('#community_recipient_list')).not.toContain('Henry Lindqvist')
})
