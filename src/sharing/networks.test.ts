import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal, isDialogOpen } from '../core/dialogs/dialogs'
import { PL, resetSession } from '../core/pl'
import { pause } from '../core/time'
import { email } from '../device/email'
import { facebook } from '../device/facebook'
import { messages } from '../device/messages'
import { FBGetVideo } from './facebook-video'
import { validateLinkedInPermsSchedule } from './schedule-channels'
import { snap } from './snapchat'

const requests = recordRequests()
const dialogSays = (words: string) =>
  vi.waitUntil(() => textIn('.modal:last-of-type').includes(words))
const handedOver = (kind: string) => simulate.handedOver.filter((entry) => entry.kind === kind)

/** Makes a share button as in the row of the first message. */
function button(classes: string): HTMLElement {
  const element = document.createElement('button')
  element.className = classes
  element.setAttribute('feedname', 'first_ask')
  element.setAttribute('hash', 'first')
  return element
}

const photo = (): Promise<Blob | null> =>
  new Promise((resolve) => document.createElement('canvas').toBlob(resolve))
/** A redrawn picture, because the original file contains its location. */
const redrawn = expect.stringMatching(/^data:image\/jpeg/)

beforeEach(async () => {
  await open('my-account')
  signedIn()
  Object.assign(appCfg, { LinkedInConnected: false, TwitterConnected: false })
  simulate.handedOver.length = 0
  requests.sent.length = 0
})
afterEach(() => {
  closeModal()
  // Called without a value, these undo what a test has set.
  for (const kind of ['facebook', 'facebookVideo', 'snapchat']) simulate.failure(kind)
  simulate.facebook()
  simulate.file()
  appCfg.mobileOS = 'html5'
  for (const part of ['camera', 'photos'] as const) simulate.permission(part, 'granted')
})

test.each([
  ['?error=access_denied&code=1', 'refuses'],
  // The page with LinkedIn's question, whose address contains the word "code", too
  ['?response_type=code', 'is still asked'],
  ['?code=1001', 'agrees'],
])('at LinkedIn’s page "%s" the participant %s', async (page, answer) => {
  const isClosed = () => document.querySelector('.in-app-browser') === null
  PL.openLinkedInLink(button('linkedin-share'))
  await appears('.in-app-browser')
  simulate.browserLoads(`https://linkedin.example/${page}`)
  if (answer === 'is still asked') {
    expect(isClosed()).toBe(false)
    simulate.browserLoads('https://linkedin.example/?error=1')
  }
  await vi.waitUntil(isClosed)
  if (answer === 'agrees') await appears('#linkedin-comment')
  expect(appCfg.LinkedInConnected).toBe(answer === 'agrees')
})

test('a platform that can’t reach LinkedIn says so', async () => {
  worker.use(http.get('*/oauth/linkedin', () => HttpResponse.json({ success: false })))
  await validateLinkedInPermsSchedule()
  await dialogSays('We cannot post your message right now')
  expect(appCfg.LinkedInConnected).toBe(false)
})

test('a comment that LinkedIn refuses stays in its field, with the reason', async () => {
  appCfg.LinkedInConnected = true
  const refusal = { success: false, message: 'You have <b>already</b> posted this.' }
  worker.use(http.post('*/postLinkedIn', () => HttpResponse.json(refusal), { once: true }))
  await PL.openLinkedInLink(button('linkedin-share'))
  click('.modal .btn')
  await dialogSays('You have already posted this.')
  click('.modal:last-of-type .btn')
  expect(document.querySelector('#linkedin-comment')).not.toBeNull()
  click('.modal .btn')
  await dialogSays('posted on LinkedIn')
  // The comment was shown with the event's name; in the description the platform fills it in.
  expect(requests.to('postLinkedIn')[1].form).toMatchObject({
    description: expect.stringContaining(':event_name'),
    comment: expect.stringContaining('Harbour Walk'),
  })
})

test('a comment is kept if LinkedIn asks for consent again', async () => {
  appCfg.LinkedInConnected = true
  const refusal = { success: false, auth: true }
  worker.use(http.post('*/postLinkedIn', () => HttpResponse.json(refusal), { once: true }))
  await PL.openLinkedInLink(button('linkedin-share'))
  type('#linkedin-comment', 'My own words')
  click('.modal .btn')
  await appears('.in-app-browser')
  simulate.browserLoads('https://linkedin.example/?code=1001')
  await vi.waitUntil(() => appCfg.LinkedInConnected)
  click('.modal .btn')
  await dialogSays('posted on LinkedIn')
  expect(requests.to('postLinkedIn')[1].form).toMatchObject({ comment: 'My own words' })
})

test('home says “Welcome back” only to somebody who has sent a post', async () => {
  const greeting = async (user_esid: string) => {
    signedIn({ user_esid })
    await open('my-account')
    await open('home')
    return textIn('#welcome-back div')
  }
  signedIn({ user_esid: 'ana' })
  simulate.failure('facebook', 'cancelled')
  await PL.shareFacebookFeed({ quote: 'Hello' })
  await dialogSays('Your message has been canceled.')
  expect(await greeting('ana')).toBe('Welcome. Post a message now!')
  simulate.failure('facebook')
  await PL.shareFacebookFeed({ quote: 'Hello' })
  await dialogSays('posted on Facebook')
  expect(await greeting('ana')).toBe('Welcome back.')
  expect(await greeting('kim')).toBe('Welcome. Post a message now!')
})

test('on Android, which doesn’t tell whether people have posted in the other app, nothing claims it', async () => {
  appCfg.mobileOS = 'android'
  await PL.shareFacebookFeed({ quote: 'Hello' })
  await dialogSays('Did you post your message in the other app?')
  appCfg.mobileOS = 'html5'
})

test.each([
  ['no FB', 'The Facebook App is required', 1],
  ['No Cam Perm', 'The camera is required', 1],
  // "ReRun" asks for a second attempt, which fails, too.
  ['ReRun', 'Your message failed to post.', 2],
])('a video that Facebook refuses with "%s" says: %s', async (reason, message, attempts) => {
  simulate.failure('facebookVideo', reason)
  await FBGetVideo('Camera')
  await dialogSays(message)
  expect(handedOver('facebookVideo')).toHaveLength(attempts)
})

test('a fundraiser on Facebook asks only for what was not allowed yet', async () => {
  await PL.createFacebookFundraiserCheckLogin()
  await dialogSays('successfully created')
  const asked = () => handedOver('facebookSignIn').map(({ permissions }) => permissions)
  expect(asked()).toEqual([['public_profile'], ['manage_fundraisers']])
  // A second fundraiser needs no other permission.
  await PL.createFacebookFundraiserCheckLogin()
  expect(asked()).toHaveLength(2)
  expect(requests.to('facebookFundraiser')).toHaveLength(2)
})

test('a fundraiser that Facebook has although no answer came is not created twice', async () => {
  const fundraiser = { success: 1, fundraiser_url: 'https://www.facebook.com/donate/7' }
  worker.use(
    http.post('*/facebookFundraiser', () => HttpResponse.error()),
    http.get('*/getFacebookFundraiser', () => HttpResponse.error(), { once: true }),
    http.get('*/getFacebookFundraiser', () => HttpResponse.json(fundraiser)),
  )
  await PL.createFacebookFundraiserCheckLogin()
  await dialogSays('may have arrived')
  closeModal()
  await PL.createFacebookFundraiserCheckLogin()
  await dialogSays('successfully created')
  expect(PL.facebookFundraiserURL).toBe(fundraiser.fundraiser_url)
  expect(requests.to('facebookFundraiser')).toHaveLength(1)
})

test('if Facebook does not know the app, an error shows in place of the sign-in', async () => {
  // An earlier test may have set up Facebook's SDK, which happens only once.
  appCfg.FBjsloaded = false
  simulate.failure('facebookApp', 'no id')
  await PL.createFacebookFundraiserCheckLogin()
  await dialogSays('Error')
  expect(handedOver('facebookSignIn')).toHaveLength(0)
  simulate.failure('facebookApp')
})

test('a snap carries the picture and the start of a long message', async () => {
  const feed = { description: 'x'.repeat(300), url: 'https://a.example' }
  worker.use(http.get('*/getFeed', () => HttpResponse.json({ data: [feed] })))
  simulate.file(await photo())
  await snap('photo', button('snapchat-share'))
  expect(handedOver('snapchat')).toEqual([
    expect.objectContaining({ media: redrawn, caption: 'x'.repeat(250), link: feed.url }),
  ])
  simulate.failure('snapchat', 'no room')
  await snap('video', button('snapchat-share'))
  await dialogSays('failed to post')
})

test.each([
  ['ios', 'photo', 'required in order to post a photo'],
  ['ios', 'cameraRoll', 'Access to the camera roll is disabled'],
  ['android', 'video', 'Access to the camera is disabled'],
] as const)('on %s a denied %s says: %s', async (mobileOS, kind, words) => {
  appCfg.mobileOS = mobileOS
  for (const part of ['camera', 'photos'] as const) simulate.permission(part, 'denied')
  await snap(kind, button('snapchat-share'))
  await dialogSays(words)
})

test.each([
  ['of this device', 'Only Me', { privacy: 'SELF' }],
  ['of the web', 'Public', { privacy: '1' }],
])('a picture %s is posted on Facebook for: %s', async (place, audience, sent) => {
  simulate.file(await photo())
  PL.filtersPath = 'https://pictures.example/1.png'
  if (place === 'of this device') PL.filtersPostFacebookPickPictureAuth()
  else PL.shareFacebookFeedFilters({ quote: 'Hello', href: 'https://a.example' })
  await appears('#facebook-privacy')
  const audiences = document.querySelector('#facebook-privacy') as HTMLSelectElement
  audiences.value = audience
  click('.modal .btn')
  await dialogSays('posted on Facebook')
  const posts = [
    ...handedOver('facebookPhoto'),
    ...requests.to('postFacebookFeedAndImage').map(({ form }) => form),
  ]
  expect(posts).toEqual([expect.objectContaining(sent)])
})

test('an app’s own script can ask for a picture before a post on Facebook', async () => {
  simulate.file(await photo())
  PL.openLinkChoices(button('facebook-share facebook-fundraise'))
  await dialogSays('Pick a Picture Landscape mode is recommended when using a photo. Which method')
  const fromLibrary = '.modal .btn:nth-child(2)'
  click(fromLibrary)
  await dialogSays('Pick Facebook Content')
  expect(PL.localPicturePath).toMatch(/^data:image\/png/)
})

test('answers of other apps after a sign-out are ignored', async () => {
  /** Functions that release the apps' answers. */
  const releases: (() => void)[] = []
  const later =
    <Answer>(answer: Answer) =>
    () =>
      new Promise<Answer>((resolve) => releases.push(() => resolve(answer)))
  const waiting = [
    vi.spyOn(facebook, 'share').mockImplementation(later('canceled' as const)),
    vi.spyOn(facebook, 'signIn').mockImplementation(later('token')),
    vi.spyOn(messages, 'sms').mockImplementation(later(false)),
    vi.spyOn(email, 'compose').mockImplementation(later(false)),
  ]
  const shares = [
    PL.shareFacebookFeed({ quote: 'Hello' }),
    PL.shareFacebookFeedFilters({ quote: 'Hello' }),
    PL.createFacebookFundraiserCheckLogin(),
    PL.openSmsLink(button('sms-share')),
    PL.openTeamEmailComposer({ subject: 'Hello' }),
  ]
  await vi.waitUntil(() => releases.length === shares.length)
  resetSession()
  signedIn({ user_esid: 'leo' })
  requests.sent.length = 0
  for (const release of releases) release()
  await pause(100)
  expect(isDialogOpen()).toBe(false)
  for (const call of ['setFacebookToken', 'facebookFundraiser']) {
    expect(requests.to(call)).toEqual([])
  }
  for (const call of waiting) call.mockRestore()
})

test('a picture of this device goes to LinkedIn by way of the storage, once', async () => {
  appCfg.LinkedInConnected = true
  const stored = 'https://social.storage.example/1'
  worker.use(
    http.post(
      appCfg.storage.social.address,
      () => new HttpResponse(null, { status: 201, headers: { Location: stored } }),
    ),
  )
  PL.localPicturePath = 'data:image/png;base64,AAAA'
  // The second post has no picture, because that counts for one post only.
  for (const image of [stored, undefined]) {
    await PL.openLinkedInLink(button('linkedin-share'))
    click('.modal .btn')
    await dialogSays('posted on LinkedIn')
    closeModal()
    expect(requests.to('postLinkedIn').at(-1)?.form.image).toBe(image)
  }
})

test('Instagram gets the picture, the clipboard the text', async () => {
  await PL.openInstagramLink(button('instagram-share'))
  await dialogSays('copied to your phone')
  click('.modal .btn')
  await vi.waitUntil(() => handedOver('share').length === 1)
  // The beginning of `first_ask` in `demo/messages.ts`
  expect(handedOver('clipboard')).toMatchObject([{ text: expect.stringMatching(/^I’m walking/) }])
})
