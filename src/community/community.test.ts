import { delay, HttpResponse, http } from 'msw'
import type { StreamChat } from 'stream-chat'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { worker } from '../../demo'
import { changePicture, endTokens, person, remove, say } from '../../demo/chat'
import { othersWrite } from '../../demo/community'
import { simulate } from '../../demo/device/simulate'
import { appears, click, hears, open, opens, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent, resetSession } from '../core/pl'
import { pause } from '../core/time'
import type { Forum } from './posts'
import { timeAgo } from './times'

// People, posts and likes are those of demo/community.ts. Ids in the chat end with that of the event, 2701. The
// platform's reply to `getCommunityChannels` has the token for the chat service.

/** The post that the demo's participant has written. */
const ownPost = 'Our banner'

const requests = recordRequests()
const sentTo = (name: string) => requests.to(name).map(({ form }) => form)
const value = (field: string) => find<HTMLInputElement>(`#${field}`)?.value

beforeEach(async () => {
  await open('home')
  signedIn()
  PL.community_enabled = true
  requests.sent.length = 0
})

afterEach(() => {
  closeModal()
  simulate.network('wifi')
  PL.streamChat?.disconnectUser()
  resetSession()
})

const titles = () => all('#community_messages h2').map(({ textContent }) => textContent?.trim())
const button = (text: string, within = '.modal') =>
  all(`${within} button`).find(({ textContent }) => textContent?.includes(text))

async function openForums(): Promise<void> {
  PL.accessCommunity('base')
  await opens('base-community')
  await vi.waitUntil(() => titles().length > 0)
}

const postWith = (words: string) =>
  all('#community_messages article').find(({ textContent }) => textContent?.includes(words))

/** Opens the menu of a post. */
const openMenu = (title: string) =>
  postWith(title)?.querySelector<HTMLElement>('[data-action=showMessageDialog]')?.click()

/** Chooses the event's forum and a category for a new post. */
function chooseForum(): void {
  const choices = { new_post_forum: 'event', new_post_category: 'Event Day' }
  for (const [id, value] of Object.entries(choices)) Object.assign(find(`#${id}`) ?? {}, { value })
}

async function openTopic(title: string): Promise<void> {
  postWith(title)?.querySelector<HTMLElement>('h2 a')?.click()
  await appears('#main_topic_message article')
}

async function openChat(): Promise<void> {
  PL.accessCommunity('private')
  await opens('community-private')
  await appears('#community_private_messages_list button')
  click('#community_private_messages_list button')
  await appears('#private_topic_messages li')
}

test('a post can be written while others write, and is refused because of a blocked word', async () => {
  await openForums()
  click('#community_create_post_button')
  click('#save_post_button')
  await appears('.modal')
  expect(textIn('.modal')).toBe('Notice The subject field is required Close')
  button('Close')?.click()
  expect(document.activeElement?.id).toBe('topic_subject_event')
  expect(all('#create_event_topic_section .problem')).toHaveLength(4)
  type('#topic_subject_event', 'Carpool')
  // The demo's chat service refuses this word.
  type('#topic_message_event', 'This is spam')
  chooseForum()
  othersWrite.post('Somebody else was faster')
  click('#save_post_button')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Message Blocked')
  expect(sentTo('addCommunityBlockedMessage')[0]).toMatchObject({ user_id: appCfg.user_esid })
  closeModal()
  expect(value('topic_message_event')).toBe('This is spam')

  type('#topic_message_event', 'Three free seats')
  click('#save_post_button')
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  button('Return to Community')?.click()
  // The other person's post, which has this title in the demo, is there as well, below the newer one.
  await vi.waitUntil(() => titles().includes('Carpool from Westbrook'))
  expect(titles()[0]).toBe('Carpool')
})

test('a begun post is still there after a visit to the private chats, unless it was sent meanwhile', async () => {
  await openForums()
  click('#community_create_post_button')
  type('#topic_subject_event', 'Parking')
  type('#topic_message_event', 'Where do you park?')
  chooseForum()
  const picture = { type: 'image', asset_url: 'https://charity.example/car-park.jpg' }
  PL.community_upload_files = [picture] as typeof PL.community_upload_files
  const lookElsewhere = async () => {
    PL.accessCommunity('private')
    await opens('community-private')
    PL.accessCommunity('base')
    await opens('base-community')
  }
  await lookElsewhere()
  expect(isShown('#create_event_topic_section')).toBe(true)
  expect([value('topic_message_event'), value('new_post_forum')]).toEqual([
    'Where do you park?',
    'event',
  ])

  expect(PL.community_upload_files).toEqual([picture])

  click('#save_post_button')
  await lookElsewhere()
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  expect(isShown('#create_event_topic_section')).toBe(false)
  expect(value('topic_message_event')).toBe('')
})

test.each([
  ['stay', () => {}],
  ['open another page meanwhile', () => open('home')],
])('after a new post the list counts once in analytics, if people %s', async (_, go) => {
  await openForums()
  click('#community_create_post_button')
  type('#topic_subject_event', 'Parking')
  type('#topic_message_event', 'Where do you park?')
  chooseForum()
  const sent = Promise.withResolvers<void>()
  worker.use(http.post('*/channels/messaging/:id/message', () => sent.promise))
  const report = vi.spyOn(PL, 'gaTrackEvent').mockClear()
  click('#save_post_button')
  await go()
  sent.resolve()
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  button('Return to Community')?.click()
  await opens('base-community')
  await pause(100)
  expect(isShown('#community_main_all')).toBe(true)
  expect(report.mock.calls.filter(([, action]) => action === 'forum')).toHaveLength(1)
})

test('a post that was begun before a private chat leads back to the posts, not to that chat', async () => {
  await openForums()
  click('#community_create_post_button')
  type('#topic_subject_event', 'Parking')
  type('#topic_message_event', 'Where do you park?')
  await openChat()
  PL.accessCommunity('base')
  await opens('base-community')
  chooseForum()
  click('#save_post_button')
  await vi.waitUntil(() => textIn('.modal__title') === 'Nice Job!')
  // If the chat opened among the posts, a reply to it would be public.
  expect(isShown('#event_topic_feed')).toBe(false)
  expect(isShown('#community_main_all')).toBe(true)
})

test('the device’s back control leads from a topic to the list', async () => {
  await openForums()
  find('#community_create_post_button')?.focus()
  await openTopic('Who is joining')
  // The focus moves to the page, so that the keyboard continues at the topic.
  await vi.waitUntil(() => document.activeElement?.id === 'base-community')
  simulate.back()
  await vi.waitUntil(() => isShown('#community_main_all'))
})

test('the device’s back control leads from the choice of people to the message for them', async () => {
  PL.startPrivateChat({ id: '4410239_2701', name: 'Noor Haddad' })
  await opens('community-private')
  type('#private_chat_message', 'Hello')
  click('#private_chat_recipient')
  await appears('#community_recipient_list input')
  // Back discards this change to the choice.
  click('#community_recipient_list input:checked')
  simulate.back()
  expect(isShown('#community_private_create_chat')).toBe(true)
  expect(textIn('#private_chat_recipient')).toBe('Noor Haddad')
  expect(value('private_chat_message')).toBe('Hello')
})

test('a reply stays while the service is gone, and under its own post', async () => {
  await openForums()
  await openTopic('Who is joining')
  type('#topic_message_event_reply', 'I bring oranges')
  worker.use(
    http.post('*/channels/messaging/:id/message', () => HttpResponse.error(), { once: true }),
  )
  click('#event_topic_feed .reply .btn')
  await appears('.question')
  button('Close', '.question')?.click()
  await vi.waitUntil(() => !find('#event_topic_feed .reply')?.inert)
  expect(value('topic_message_event_reply')).toBe('I bring oranges')
  click('#event_topic_feed .reply .btn')
  await vi.waitUntil(() => textIn('#event_topic_messages').includes('I bring oranges'))
  expect(value('topic_message_event_reply')).toBe('')
  await hears('Message sent: I bring oranges')

  type('#topic_message_event_reply', 'Meant for this post')
  click('#event_topic_feed .back')
  await openTopic('Last year')
  expect(value('topic_message_event_reply')).toBe('')
})

/** Adds a film to the post in the form, and waits until `isThere`. */
async function addFilm(isThere = () => isShown('.community_media_item')): Promise<void> {
  simulate.file(new Blob(['film'], { type: 'video/mp4' }))
  PL.cameraRollAuthorization('communityTopic')
  await vi.waitUntil(isThere)
  simulate.file(undefined)
}

/** Adds a film whose upload never ends. */
async function addSlowFilm(): Promise<void> {
  const upload = vi.fn(() => delay('infinite') as never)
  worker.use(http.post('https://community.storage.example/', upload))
  await addFilm(() => upload.mock.calls.length > 0)
}

test.each([
  ['word', () => type('#topic_subject_event', 'Something else')],
  ['film', addFilm],
  ['film that is on its way', addSlowFilm],
])(
  'an edit by a %s is given up after a question, and then changes neither the next post nor the next edit',
  async (_, change) => {
    await openForums()
    const edit = async () => {
      openMenu(ownPost)
      button('Edit Post')?.click()
      await vi.waitUntil(() => value('topic_subject_event') !== '')
    }
    await edit()
    await change()
    for (const [answer, isLeft] of [
      ['Stay', false],
      ['Leave', true],
    ] as const) {
      click('#create_event_topic_section .back')
      button(answer)?.click()
      await vi.waitUntil(() => !find('.modal'))
      await vi.waitUntil(() => isShown('#community_main_all') === isLeft)
    }
    click('#community_create_post_button')
    expect([PL.editingCommunityPostId, value('topic_subject_event')]).toEqual([undefined, ''])
    click('#create_event_topic_section .back')
    await edit()
    expect(value('topic_subject_event')).toBe(ownPost)
    expect(isShown('.community_media_item')).toBe(false)
  },
)

test('each view is announced by its own heading, and Reply begins in the field', async () => {
  const name = (page: string) =>
    textIn(`#${find(`#${page}`)?.getAttribute('aria-labelledby') ?? ''}`)
  await openForums()
  expect(name('base-community')).toBe('Community')
  const replyButton = '#community_messages article [data-args$="true]"]'
  click(replyButton)
  expect(name('base-community')).toBe(titles()[0])
  expect(document.activeElement?.id).toBe('topic_message_event_reply')

  await openChat()
  expect(name('community-private')).toBe('Priya Nair')
  click('#private_topic_feed .back')
  click('[data-action=writeNewChat]')
  expect(name('community-private')).toBe(textIn('#community_private_create_chat h1'))
})

test('the form for a post offers the forums even if it opens before the list', async () => {
  PL.accessCommunity('base')
  await opens('base-community')
  PL.viewCreatePostAll()
  type('#topic_subject_event', 'My new badge')
  await vi.waitUntil(() => find('#new_post_forum [value=event]'))
  expect(value('topic_subject_event')).toBe('My new badge')
})

test('analytics hears which forum people choose, and also that they choose none', async () => {
  await openForums()
  click('#community_create_post_button')
  const report = vi.spyOn(PL, 'gaTrackEvent')
  for (const [value, name] of [
    ['all_events', 'All Events'],
    ['', ''],
  ]) {
    const choice = find('#new_post_forum')
    Object.assign(choice ?? {}, { value })
    choice?.dispatchEvent(new Event('change'))
    expect(report).toHaveBeenLastCalledWith('community', 'create a post', name)
  }
})

test('a late answer to an earlier step doesn’t replace the post in the form', async () => {
  await openForums()
  const late = Promise.withResolvers<void>()
  let asked = 0
  worker.use(
    http.get('https://chat.stream-io-api.com/messages/:id', async () => {
      asked++
      await late.promise
    }),
  )
  openMenu(ownPost)
  button('Edit Post')?.click()
  await vi.waitUntil(() => asked > 0)
  click('#community_create_post_button')
  type('#topic_subject_event', 'Something new')
  late.resolve()
  await vi.waitUntil(() => !isShown('.pl-ui-loader'))
  expect([PL.editingCommunityPostId, value('topic_subject_event')]).toEqual([
    undefined,
    'Something new',
  ])
})

test('a deletion that the platform refuses is no deletion', async () => {
  await openForums()
  worker.use(http.get('*/deleteCommunityMessage', () => HttpResponse.json({ success: false })))
  openMenu(ownPost)
  button('Delete Post')?.click()
  await vi.waitUntil(() => textIn('.modal__title') === 'Delete Post')
  button('Delete Post')?.click()
  await vi.waitUntil(() => textIn('.modal__title') === 'Error!')
  expect(titles()).toContain(ownPost)
})

test.each([
  ['the list of posts', openForums, othersWrite.post, '#community_messages'],
  ['a private chat', openChat, othersWrite.privateMessage, '#private_topic_messages'],
])(
  'the connection ends after 30 seconds in the background; after a return %s shows missed and new messages',
  async (_, goThere, write, list) => {
    await goThere()
    const isConnected = () => PL.streamChat?.wsConnection?.isHealthy
    vi.useFakeTimers({ toFake: ['setTimeout'] })
    simulate.pause()
    vi.advanceTimersByTime(29_000)
    expect(isConnected()).toBe(true)
    vi.advanceTimersByTime(1000)
    expect(isConnected()).toBe(false)
    vi.useRealTimers()

    write('While you were away')
    simulate.resume()
    await vi.waitUntil(() => textIn(list).includes('While you were away'))
    write('Welcome back')
    await vi.waitUntil(() => textIn(list).includes('Welcome back'))
  },
)

test('after a pause the topic that is open has the replies that came meanwhile', async () => {
  await openForums()
  all('#community_messages [data-action=openPost]')[0].click()
  await appears('#main_topic_message article')
  othersWrite.reply('While you were away')
  PL.streamChat?.dispatchEvent({ type: 'connection.recovered' })
  await vi.waitUntil(() => textIn('#event_topic_messages').includes('While you were away'))
})

test('a token that could not be replaced is replaced later', async () => {
  await openForums()
  endTokens()
  const lost = vi.fn(() => HttpResponse.error())
  worker.use(http.get('*/getCommunityChannels', lost, { once: true }))
  await openChat()
  expect(lost).toHaveBeenCalledOnce()
})

test('a private message arrives while people write, and the chat of a blocked person is gone', async () => {
  await openChat()
  type('#topic_message_private_reply', 'On my')
  othersWrite.privateMessage('See you at the ferry!')
  await vi.waitUntil(() => textIn('#private_topic_messages').includes('at the ferry'))
  expect(value('topic_message_private_reply')).toBe('On my')
  await hears('Priya Nair: See you at the ferry!')

  // The chat scrolls to new messages while people write, and afterwards as long as its end is visible.
  find('#topic_message_private_reply')?.focus()
  for (let line = 0; line < 20; line++) othersWrite.privateMessage(`Line ${line}`)
  await vi.waitUntil(() => textIn('#private_topic_messages').includes('Line 19'))
  const isAtEnd = () => scrollY + innerHeight > document.body.scrollHeight - 5
  expect(isAtEnd()).toBe(true)

  find('#topic_message_private_reply')?.blur()
  othersWrite.privateMessage('Are you there?')
  await vi.waitUntil(() => textIn('#private_topic_messages').includes('Are you there?'))
  expect(isAtEnd()).toBe(true)

  click('#private_topic_messages [data-action=showMessageDialog]')
  button('Block User')?.click()
  await vi.waitUntil(() => textIn('.modal__message').includes('block Priya Nair'))
  button('Yes')?.click()
  await vi.waitUntil(() => textIn('.modal__message').includes('successfully blocked'))
  closeModal()
  await vi.waitUntil(() => textIn('#community_private_messages_list').includes('no private chats'))
})

test.each([
  ['refused', () => HttpResponse.json({ success: false }), 'OK'],
  ['lost', () => HttpResponse.error(), 'Close'],
] as const)(
  'a privacy switch whose change was %s shows what the platform has',
  async (_, reply, answer) => {
    PL.accessCommunity('settings')
    await opens('community-settings')
    const field = '#toggle_setting_community_name_photo'
    await appears(field)
    worker.use(http.post('*/updateUserCommunitySetting', reply))
    const isOn = () => find<HTMLInputElement>(field)?.checked
    const before = isOn()
    click(field)
    await appears('.modal')
    button(answer)?.click()
    await vi.waitUntil(() => isOn() === before)
  },
)

test.each([
  [{ community_enabled: false }, 'community-terms'],
  [{ community_enabled: true, ban_data: { banned: '1' } }, 'community-banned'],
  [{ community_enabled: true, ban_data: { banned: '0', ban_appealed: '1' } }, 'base-community'],
])('with the status %j the community opens at %s', async (status, page) => {
  worker.use(http.get('*/getUserCommunityEnabled', () => HttpResponse.json(status)))
  // The bottom bar opens this page, which leads on all who aren't banned.
  PL.changePage('#community-banned')
  await opens(page)
})

test('every way into the community leads to the terms first, and then to the requested page', async () => {
  const status = { community_enabled: false }
  worker.use(http.get('*/getUserCommunityEnabled', () => HttpResponse.json(status)))
  // Waits for the answer to home's earlier request.
  await PL.loadInitialCommunity()
  PL.changePage('#base-community')
  await opens('community-terms')
  expect(await PL.initializeStreamChannel()).toBe(false)

  await open('home')
  PL.startPrivateChat({ id: '4410239_2701', name: 'Noor Haddad' })
  await opens('community-terms')
  click('#community_checkbox_respect_input')
  click('#community_terms_agree_button')
  await opens('community-photo')
  click('[data-action=uploadCommunityPhotoLater]')
  await opens('community-private')
  // Noor Haddad isn't among the recipients whom the platform lists.
  await vi.waitUntil(() => textIn('#private_chat_recipient') === 'Noor Haddad')
})

test('the community’s entrance has a button to retry if the status can’t be loaded', async () => {
  worker.use(http.get('*/getUserCommunityEnabled', () => HttpResponse.error()))
  PL.community_user_banned = undefined
  await open('community-banned')
  await appears('#community_door button')
  worker.resetHandlers()
  click('#community_door button')
  await opens('base-community')
})

test('a search without loaded posts keeps the button that loads them', async () => {
  worker.use(http.post('*/channels/messaging/:id/query', () => HttpResponse.error()))
  PL.accessCommunity('base')
  await appears('#community_messages .btn')
  // Keyboards of phones add a blank after a suggested word.
  type('#post_search_field', 'Team shirts ')
  click('#base-community .search button')
  worker.resetHandlers()
  button('Retry', '#community_messages')?.click()
  await vi.waitUntil(() => titles().includes('Team shirts'))
})

test.each([
  ['boardwalk', 'Displaying 1 of 1 Results'],
  ['submarine', 'No results found, try a different search.'],
])('screen readers read what a search for "%s" finds', async (wanted, told) => {
  await openForums()
  type('#post_search_field', wanted)
  click('#base-community .search button')
  await hears(told)
})

test('a hidden picture is never sent again, until its owner shows it', async () => {
  const image = () => PL.streamChat?.user?.image
  const own = 'https://platform.example/ana.jpg'
  PL.communityPhoto = own
  PL.accessCommunity('settings')
  await vi.waitUntil(() => image() === own)
  await appears('#toggle_setting_community_name_photo')
  click('#toggle_setting_community_name_photo')
  // The others now see the picture of people without one.
  await vi.waitUntil(() => image() === appCfg.community_avatar)

  // Another device shows the picture again, and a new connection doesn't undo that.
  await PL.streamChat?.closeConnection()
  changePicture(PL.streamChat?.userID ?? '', 'https://platform.example/newer.jpg')
  await PL.streamChat?.openConnection()
  expect(image()).toBe('https://platform.example/newer.jpg')
  // The other device hides it once more.
  changePicture(PL.streamChat?.userID ?? '', appCfg.community_avatar)

  await PL.streamChat?.disconnectUser()
  resetEvent()
  signedIn()
  await PL.accessCommunity('base')
  await vi.waitUntil(image)
  expect(image()).toBe(appCfg.community_avatar)

  PL.accessCommunity('settings')
  await appears('#toggle_setting_community_name_photo')
  click('#toggle_setting_community_name_photo')
  await vi.waitUntil(() => image() === own)
})

test('settings that are opened twice can’t be changed before the second answer, which would undo that', async () => {
  const [first, second] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  const answers = [first.promise, second.promise]
  worker.use(http.get('*/getUserCommunitySettings', () => answers.shift() as never))
  for (const left of [1, 0]) {
    await open('home')
    PL.accessCommunity('settings')
    await vi.waitUntil(() => answers.length === left)
  }
  first.resolve()
  await vi.waitUntil(() => PL.community_photo_hidden !== undefined)
  const isBlocked = () => find('#community_settings_switches')?.inert
  expect(isBlocked()).toBe(true)
  second.resolve()
  await vi.waitUntil(() => !isBlocked())
  expect(isShown('#toggle_setting_community_name_photo')).toBe(true)
})

test('a sign-out ends the connection to the chat service', async () => {
  await openForums()
  const disconnected = vi.spyOn(PL.streamChat as StreamChat, 'disconnectUser')
  PL.logout()
  await opens('login')
  expect(disconnected).toHaveBeenCalledOnce()
})

test('the data for the chat service are loaded once, however often people visit home before', async () => {
  await PL.loadInitialCommunity()
  await PL.loadInitialCommunity()
  await openForums()
  await PL.loadInitialCommunity()
  expect(requests.to('getCommunityChannels')).toHaveLength(1)
})

test('the community gets the name that people have changed since home has loaded its data', async () => {
  await PL.loadInitialCommunity()
  await open('my-personal-info')
  await vi.waitUntil(() => value('mobile_my_personal_info_first_name_textarea'))
  click('#mobile_my_personal_info_save_button')
  await opens('my-save-success')
  await openForums()
  expect(requests.to('getCommunityChannels')).toHaveLength(2)
})

test('a token that has ended is replaced, and a deleted post is not shown', async () => {
  await openForums()
  const id = find('#community_messages article')?.dataset.post ?? ''
  const ended = { code: 40, message: 'Token expired' }
  requests.sent.length = 0
  worker.use(
    http.get(`*/messages/${id}`, () => HttpResponse.json(ended, { status: 401 }), { once: true }),
  )
  await PL.viewEventTopic(id, 'event')
  expect(requests.to('getCommunityChannels')).toHaveLength(1)
  const words = textIn('#main_topic_message .written')
  expect(words).not.toBe('')

  remove(id)
  await PL.viewEventTopic(id, 'event')
  expect(textIn('#event_topic_feed')).not.toContain(words)
  expect(textIn('#main_topic_message')).toBe('Post Deleted')
})

test('a reply in a forum that the participant has left is refused, and not called unanswered', async () => {
  await openForums()
  await openTopic(ownPost)
  type('#topic_message_event_reply', 'I bring oranges')
  delete PL.forums.team
  click('#event_topic_feed .reply .btn')
  await vi.waitUntil(() => textIn('.modal__message').includes('cannot post your message'))
})

test('a late profile doesn’t open if people have left the page', async () => {
  await openForums()
  const late = Promise.withResolvers<void>()
  worker.use(http.get('*/getCommunityProfileDetails', () => late.promise))
  click('#community_messages .avatar')
  await vi.waitUntil(() => requests.to('getCommunityProfileDetails').length > 0)
  await open('home')
  late.resolve()
  await vi.waitUntil(() => !isShown('.pl-ui-loader'))
  expect(location.hash).toBe('#home')
})

test('a profile shows its person, not the challenge that was open in another profile', async () => {
  await openForums()
  const details = '#community_profile_badge_details'
  const visit = async (at: number) => {
    all('#community_messages .avatar')[at].click()
    await opens('community-profile')
  }
  await visit(0)
  // A challenge opens only after the participant's own ones have loaded.
  const badge_id = 12
  PL.motion_badges_response = { active: [], data: [{ badge_id, title: 'Streak', image_url: '' }] }
  click('[data-action=openProfileChallenge]')
  await vi.waitUntil(() => isShown(details))
  await open('home')
  await open('base-community')
  await visit(1)
  expect(isShown(details)).toBe(false)
})

test('an ended session makes no member accept the terms again', async () => {
  const ended = { success: false, status: 'failed', expiredToken: true }
  worker.use(http.get('*/getUserCommunityEnabled', () => HttpResponse.json(ended)))
  await PL.accessCommunity('base')
  await appears('.session-box')
  expect(location.hash).toBe('#home')
  closeModal()

  worker.resetHandlers()
  await openForums()
  worker.use(http.get('*/getUserCommunityEnabled', () => HttpResponse.json(ended)))
  await PL.loadInitialCommunity()
  expect(PL.community_opt_in).toBe(true)
})

test('the posts of a person whom the service has silenced are hidden', async () => {
  await openForums()
  expect(titles()).not.toContain('Watches for sale')
  const henry = person('4410233_2701', 'Henry Lindqvist')
  say('event-2701', henry, 'Last ones', { title: 'More watches', shadowed: true })
  othersWrite.post()
  await vi.waitUntil(() => titles().includes('Carpool from Westbrook'))
  expect(titles()).not.toContain('More watches')
})

test('the preview that the service adds to a link is not taken for an attached film', async () => {
  await openForums()
  const me = person('4410201_2701', 'Ana Torres')
  say('event-2701', me, 'See https://films.example/walk', { title: 'Our film' })
  await vi.waitUntil(() => titles().includes('Our film'))
  expect(postWith('Our film')?.querySelector('video')).toBeNull()
  openMenu('Our film')
  button('Edit Post')?.click()
  await vi.waitUntil(() => value('topic_subject_event') === 'Our film')
  expect(isShown('.community_media_item')).toBe(false)
})

test('a post with one reply says so', async () => {
  await openForums()
  expect(postWith(ownPost)?.textContent).toMatch(/ 1 comment\s/)
})

test('a new post was written 0 minutes ago, even if the clock of the device is slow', () => {
  expect(timeAgo(new Date(Date.now() + 180_000))).toBe('0 min ago')
})

test('a new post appears by itself, and doesn’t move the posts that people read', async () => {
  await openForums()
  const title = titles().at(-1) ?? ''
  const place = () => postWith(title)?.getBoundingClientRect().top ?? 0
  scrollTo(0, document.body.scrollHeight)
  const before = place()
  let loads = 0
  worker.use(http.post('*/channels/messaging/:id/query', () => void loads++))
  othersWrite.post('News from the ferry')
  await vi.waitUntil(() => textIn('#community_messages').includes('News from the ferry'))
  expect(loads).toBe(0)
  expect(Math.abs(place() - before)).toBeLessThan(5)

  // An open post that is loaded again doesn't move either, and Back returns to the same place in the list.
  await openTopic(title)
  find('#event_topic_feed')?.style.setProperty('padding-top', '2000px')
  const reloading = PL.viewEventTopic(PL.community_current_topic?.id ?? '', 'event')
  scrollTo(0, 500)
  await reloading
  expect(scrollY).toBe(500)
  click('#event_topic_feed .back')
  await vi.waitUntil(() => isShown('#community_main_all'))
  expect(place()).toBeLessThan(innerHeight)
})

test('a like stays, though the list had been asked for before it', async () => {
  await openForums()
  const heart = () =>
    postWith('Last year')?.querySelector<HTMLElement>('[data-action=reactToTopic]')
  expect(heart()?.textContent?.trim()).toBe('Like 21')
  const earlier = Promise.withResolvers<void>()
  const { channel } = PL.forums.event as Forum
  const query = vi.spyOn(channel, 'query')
  const { messages } = await channel.query({})
  query.mockImplementationOnce(async () => {
    await earlier.promise
    return { messages } as never
  })
  // "All" asks for the list again, before the like.
  click('#community_forums button')
  heart()?.click()
  await vi.waitUntil(() => heart()?.textContent?.includes('22'))
  earlier.resolve()
  // After the test's own call and the late one, the app asks again.
  await vi.waitUntil(() => query.mock.calls.length > 2)
  await pause(100)
  expect(heart()?.textContent?.trim()).toBe('Like 22')
})

test('after a sign-out nothing of the former participant is left, nor connected', async () => {
  await openForums()
  const chat = PL.streamChat
  PL.logout()
  await opens('login')
  expect([PL.streamChat, PL.forums, chat?.userID]).toEqual([undefined, {}, undefined])
})

test('a long name in the settings pushes nothing off the screen', async () => {
  await import('../../assets/index.css')
  await openForums()
  const name = 'Torres'.repeat(15)
  Object.assign(PL.streamChat?.user ?? {}, { name })
  PL.accessCommunity('settings')
  await vi.waitUntil(() => textIn('#community_settings_name') === name)
  expect(document.documentElement.scrollWidth).toBe(innerWidth)
})

test('on a phone in landscape the search field moves above the keyboard', async () => {
  await import('../../assets/index.css')
  // The keyboard leaves this height.
  await page.viewport(844, 180)
  await openForums()
  const field = find('#post_search_field')
  field?.scrollIntoView({ block: 'center' })
  expect(field?.getBoundingClientRect().bottom).toBeLessThan(innerHeight)
  await page.viewport(390, 844)
})

test('the list of recipients opens again even if people have cancelled it before it has come', async () => {
  worker.use(http.get('*/getCommunityRecipients', () => delay('infinite')))
  PL.accessCommunity('private')
  await opens('community-private')
  click('[data-action=writeNewChat]')
  for (let times = 0; times < 2; times++) {
    click('[data-action=findChatMember]')
    await appears('#community_private_chat_recipients')
    all('#community_private_chat_recipients [data-action=exitSelectRecipients]').at(0)?.click()
    await vi.waitUntil(() => !isShown('#community_private_chat_recipients'))
  }
})
