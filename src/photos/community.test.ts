import { Capacitor } from '@capacitor/core'
import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { closeModal, isDialogOpen } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL, resetSession } from '../core/pl'
import { pause, within } from '../core/time'
import { setCommunityPhoto } from './community-photo'
import { drawn } from './picture'
import { objectName, store } from './storage'

const message = () => textIn('.modal:last-child .modal__message')
const shownPhoto = () => find<HTMLImageElement>('#community_settings_image')?.src
const picture = drawn(30, 40, () => {})
const jpeg = new Promise<Blob>((resolve) =>
  picture.toBlob((blob) => resolve(blob as Blob), 'image/jpeg'),
)
/** The participant whom `signedIn` signs in. */
const user_esid = '4410201'
/** The storage's address for the pictures of the community. */
const storage = 'https://community.storage.example/'

beforeEach(async () => {
  await open('login')
  resetSession()
  signedIn()
  simulate.file(await jpeg)
})
afterEach(() => {
  closeModal()
  simulate.file(undefined)
  PL.streamChat?.disconnectUser()
})

/** Sets the platform's reply about offensive content; without one its answer gets lost. */
const judge = (reply?: object) =>
  worker.use(
    http.post('*/communityImageFilter', () =>
      reply ? HttpResponse.json(reply) : HttpResponse.error(),
    ),
  )

/** Chooses a photo in the settings of the community, edits it and uploads it. */
async function changePhoto(): Promise<void> {
  PL.accessCommunity('settings')
  await vi.waitUntil(shownPhoto)
  await PL.cameraRollAuthorization('communityCameraRollSettings')
  click('.photo-editor .modal__buttons .btn')
  const upload = '#buttonprompt0'
  await appears(upload)
  click(upload)
}

test.each([
  // With "1" members show their name and photo to the others.
  ['reaches', '1', true],
  ['doesn’t reach', '0', false],
])('a new photo %s the others with the setting "%s"', async (_, community_name_photo, isTold) => {
  const told: (string | undefined)[] = []
  worker.use(
    http.get('*/getUserCommunitySettings', () =>
      HttpResponse.json({ data: { community_name_photo } }),
    ),
    http.post('*/updateUserCommunityImage', async ({ request }) => {
      told.push(new URLSearchParams(await request.text()).get('image') ?? undefined)
      return HttpResponse.json({ success: true })
    }),
  )
  await changePhoto()
  await vi.waitUntil(() => message() === 'Photo uploaded successfully!')
  // The name consists of the participant's id and the moment, from the year to the milliseconds.
  expect(PL.communityPhoto).toMatch(new RegExp(`^${storage}${user_esid}(_\\d+){7}$`))
  expect(told).toEqual(isTold ? [PL.communityPhoto] : [])
})

test.each([
  // A photo counts as flagged unless the platform says that it isn't.
  [{ success: true }, 'Your photo has been flagged'],
  [{ success: true, flagged: true }, 'Your photo has been flagged'],
  [undefined, 'We got no answer'],
])('a photo judged with %o is shown nowhere', async (reply, expected) => {
  judge(reply)
  await changePhoto()
  // The page has its former photo until the answer comes.
  const before = [shownPhoto(), PL.communityPhoto]
  await vi.waitUntil(() => message().includes(expected))
  expect([shownPhoto(), PL.communityPhoto]).toEqual(before)
})

test('"Save Photo" doesn’t lead into the community with a flagged photo, but does without one', async () => {
  const button = '#community-photo .btn'
  await open('community-photo')
  // Shows a chosen photo on this page, whose picture is called "initial".
  setCommunityPhoto('initial', picture.toDataURL('image/jpeg'))
  judge({ success: true, flagged: true })
  click(button)
  await vi.waitUntil(() => message().includes('Your photo has been flagged'))
  expect(currentPage()).toBe('community-photo')
  closeModal()

  // At the next visit the page begins without a photo.
  await open('home')
  await open('community-photo')
  click(button)
  await vi.waitUntil(() => currentPage() === 'base-community')
})

test.each([
  ['image/jpeg', { success: true, flagged: 0 }, 'IMG', ''],
  ['image/jpeg', { success: true, flagged: true }, '', 'Your photo has been flagged'],
  ['image/jpeg', undefined, '', 'We got no answer'],
  // Videos are not checked.
  ['video/mp4', { success: false }, 'VIDEO', ''],
])('an attachment %s, judged with %o, shows as "%s"', async (type, reply, shown, told) => {
  judge(reply)
  simulate.file(new Blob([await jpeg], { type }))
  PL.cameraRollAuthorization('communityTopic')
  const medium = '.community_media_item > :first-child'
  await appears(shown ? medium : '.modal')
  expect(find(medium)?.tagName ?? '').toBe(shown)
  expect(isDialogOpen()).toBe(told !== '')
  expect(message()).toContain(told)
})

test('the fields of an upload have the order that the storage expects', async () => {
  let fields: [string, FormDataEntryValue][] = []
  worker.use(
    http.post(storage, async ({ request }) => {
      fields = [...(await request.formData())]
      return new HttpResponse(null, { status: 204 })
    }),
  )
  const { reply } = await store('community', 'a/b c', picture.toDataURL('image/jpeg'))
  expect(reply?.data).toBe(`${storage}a/b c`)
  const names = ['key', 'AWSAccessKeyId', 'acl', 'policy', 'signature', 'Content-Type', 'file']
  expect(fields.map(([name]) => name)).toEqual(names)
  // All pictures are sent as "image/png", even JPEGs, which browsers recognise by their content.
  expect(fields[5][1]).toBe('image/png')
  expect((fields[6][1] as File).type).toBe('image/png')
})

test.each([
  ['unanswered', 200, '<!doctype html><title>Sign in to the network</title>'],
  ['unanswered', 403, '<html>This school does not allow uploads.</html>'],
  ['refused', 403, '<?xml version="1.0"?><Error><Code>AccessDenied</Code></Error>'],
] as const)('a file is %s where the storage answers %d with %s', async (outcome, status, body) => {
  worker.use(http.post(storage, () => new HttpResponse(body, { status })))
  const stored = await store('community', 'a', picture.toDataURL('image/jpeg'))
  expect(stored).toEqual({ outcome })
})

test('a photo that waits for the connection is not sent after the end of the session', async () => {
  const told = vi.fn()
  worker.use(http.post('*/updateUserCommunityImage', told))
  await changePhoto()
  const connection = Promise.withResolvers<boolean>()
  const connecting = vi.spyOn(PL, 'initializeStreamChannel').mockReturnValue(connection.promise)
  await vi.waitUntil(() => connecting.mock.calls.length > 0)
  resetSession()
  signedIn({ user_esid: '4410202' })
  connection.resolve(true)
  await pause(100)
  expect(told).not.toHaveBeenCalled()
  expect(PL.communityPhoto).toBeUndefined()
  connecting.mockRestore()
})

test.each([
  ['taken', 200, 'video/mp4'],
  ['refused', 403, 'application/xml'],
  // The web filter of a school answers in place of the storage.
  ['unanswered', 200, 'text/html'],
])(
  'a long film is sent without filling the device’s memory; a look into the storage tells that it is %s',
  async (outcome, status, type) => {
    const headers = { 'Content-Type': type }
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
    const sizes: number[] = []
    worker.use(
      http.post(storage, async ({ request }) => {
        sizes.push(((await request.formData()).get('file') as File).size)
        return new HttpResponse(null, { status: 204 })
      }),
      http.head(`${storage}film`, () => new HttpResponse(null, { status, headers })),
    )
    // The device itself sends files of up to 16 MB, which it holds in memory. The web view sends larger ones, but
    // can't read the storage's answer, so the app looks there afterwards.
    const film = new Blob([new Uint8Array(17 * 1024 ** 2)])
    const answer = await store('community', 'film', URL.createObjectURL(film), 'video/mp4')
    expect([answer.outcome, ...sizes]).toEqual([outcome, film.size])
    vi.restoreAllMocks()
  },
)

test('a picture whose upload stalls is given up after a minute', async () => {
  worker.use(http.post(storage, () => delay('infinite')))
  const { timeout } = AbortSignal
  const limits = vi.spyOn(AbortSignal, 'timeout')
  limits.mockImplementation((limit) => timeout.call(AbortSignal, limit === 60_000 ? 200 : limit))
  const answer = await within(5000, store('community', 'a', picture.toDataURL('image/jpeg')))
  limits.mockRestore()
  expect(answer?.outcome).toBe('unanswered')
})

test('an upload ends with its session', async () => {
  worker.use(http.post(storage, () => delay('infinite')))
  const sending = vi.spyOn(window, 'fetch')
  const storing = store('community', 'a', picture.toDataURL('image/jpeg'))
  const call = await vi.waitUntil(() => sending.mock.calls.find(([url]) => url === storage))
  resetSession()
  expect((await storing).outcome).toBe('dropped')
  expect(call[1]?.signal?.aborted).toBe(true)
  sending.mockRestore()
})

test('an object is named after the moment of its upload, with January as month 0', () => {
  expect(objectName(new Date(2025, 0, 1))).toBe(`${user_esid}_2025_0_1_0_0_0_0`)
})
