import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { click, open, shownText, signedIn } from '../../tests/open'
import { closeModal, isDialogOpen } from '../core/dialogs/dialogs'
import { all, find } from '../core/drawing'
import { PL, resetSession } from '../core/pl'
import { simulate } from '../device/simulate'
import { setCommunityPhoto } from './community-photo'
import { drawn } from './picture'
import { objectName, store } from './storage'

const message = () => shownText('.modal .modal__message')
const shownPhoto = () => find<HTMLImageElement>('#community_settings_image')?.src
const isSeen = (selector: string) => find(selector)?.checkVisibility()
const picture = drawn(30, 40, () => {})
const accepted = 'https://community.storage.example/'

beforeEach(async () => {
  await open('login')
  resetSession()
  signedIn()
  PL.communityPhoto = 'https://platform.example/ana.jpg'
  PL.filtersPath = picture.toDataURL('image/jpeg')
})
afterEach(() => {
  closeModal()
  simulate.file(undefined)
})

const judge = (reply?: object) =>
  worker.use(
    http.post('*/communityImageFilter', () =>
      reply ? HttpResponse.json(reply) : HttpResponse.error(),
    ),
  )

test('the community gets a photo that the platform accepts', async () => {
  let form = new URLSearchParams()
  worker.use(
    http.post('*/updateUserCommunityImage', async ({ request }) => {
      form = new URLSearchParams(await request.text())
      return HttpResponse.json({ success: true })
    }),
  )
  setCommunityPhoto('settings')
  expect(shownPhoto()).toBe(PL.filtersPath)
  await vi.waitUntil(() => form.get('image'))
  expect(PL.communityPhoto).toMatch(new RegExp(`^${accepted}4410201(_\\d+){7}$`))
  expect(form.get('image')).toBe(PL.communityPhoto)
})

test('nobody gets the new photo of somebody who hides theirs', async () => {
  const told = vi.fn(() => HttpResponse.json({ success: true }))
  worker.use(http.post('*/updateUserCommunityImage', told))
  PL.community_photo_hidden = true
  find('#community_settings_image')?.setAttribute('src', PL.filtersPath)
  await PL.saveCommunityPhoto('settings')
  expect(PL.communityPhoto).toContain(accepted)
  expect(told).not.toHaveBeenCalled()
})

test.each([
  [{ success: true }, 'Your photo has been flagged'],
  [{ success: true, flagged: true }, 'Your photo has been flagged'],
  [undefined, 'We cannot upload your photo'],
])('a photo judged with %o is shown nowhere', async (reply, expected) => {
  judge(reply)
  setCommunityPhoto('settings')
  await vi.waitUntil(() => message().startsWith(expected))
  expect([shownPhoto(), PL.communityPhoto]).toEqual(
    Array(2).fill('https://platform.example/ana.jpg'),
  )
})

test('who enters the community can save a photo while one is chosen that nobody has refused', async () => {
  await open('community-photo')
  const button = '#community-photo .btn'
  expect(isSeen(button)).toBe(false)
  setCommunityPhoto('initial')
  expect(isSeen(button)).toBe(true)
  judge({ success: true, flagged: true })
  click(button)
  await vi.waitUntil(() => message().startsWith('Your photo has been flagged'))
  expect(isSeen(button)).toBe(false)
})

test.each([
  ['image/jpeg', { success: true, flagged: 0 }, 'IMG', ''],
  ['image/jpeg', { success: true, flagged: true }, '', 'Your photo has been flagged'],
  ['image/jpeg', undefined, '', 'We cannot upload your file'],
  // Videos are not looked at.
  ['video/mp4', { success: false }, 'VIDEO', ''],
])('of the attachments a %s judged with %o shows as "%s"', async (type, reply, shown, told) => {
  judge(reply)
  const bytes = await new Promise<Blob | null>((resolve) => picture.toBlob(resolve, 'image/jpeg'))
  simulate.file(new Blob([bytes as Blob], { type }))
  await PL.cameraRollAuthorization('communityTopic')
  expect(
    all('.community_media_item > :first-child')
      .map(({ tagName }) => tagName)
      .join(),
  ).toBe(shown)
  expect(isDialogOpen()).toBe(told !== '')
  expect(message()).toContain(told)
})

test('the storage gets its form in the order that it reads', async () => {
  let fields: [string, FormDataEntryValue][] = []
  worker.use(
    http.post(accepted, async ({ request }) => {
      fields = [...(await request.formData())]
      return new HttpResponse(null, { status: 204 })
    }),
  )
  const { url } = await store('community', 'a/b c', PL.filtersPath)
  expect(url).toBe(`${accepted}a/b c`)
  const names = ['key', 'AWSAccessKeyId', 'acl', 'policy', 'signature', 'Content-Type', 'file']
  expect(fields.map(([name]) => name)).toEqual(names)
  expect(fields[5][1]).toBe('image/png')
  expect((fields[6][1] as File).type).toBe('image/png')
})

test('an object is named after the moment of its upload, with January as month 0', () => {
  expect(objectName(new Date(2025, 0, 1))).toBe('4410201_2025_0_1_0_0_0_0')
})
