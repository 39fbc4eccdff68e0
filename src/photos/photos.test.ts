import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal, displayMsgTwo, isDialogOpen } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { PL, resetSession } from '../core/pl'
import { pause } from '../core/time'
import { captureSide } from '../deposit/capture'
import { camera } from '../device/camera'
import { chosenFile } from '../device/chosen-file'
import { files } from '../device/files'
import { addPhotoToMosaic } from './photo-choice'
import { openFiltersSetCameraSource, takeUpPhoto } from './photo-editing'
import { drawn, loadImage } from './picture'
import type { PhotoDestination } from './state'

const requests = recordRequests()
const message = () => textIn('.modal:last-child .modal__message')
const saveInEditor = '.photo-editor .modal__buttons .btn'
const upload = '#buttonprompt0'
const fromLibrary = '.modal .btn:nth-child(2)'
const makeSquare = '.frame-controls button'
/** The buttons of the question after a missing answer. */
const [retry, close] = ['.question .btn', '.question .btn:last-child']
/** The answer of a camera behind which the phone ends the app. */
const neverAnswered = new Promise<never>(() => {})
/** Waits until the app has stored for which page the camera is open, in case the phone ends the app. */
const purposeIsStored = () => vi.waitUntil(() => files.read('begun.json'))
const background = (selector: string) => find(selector)?.style.backgroundImage ?? ''

/** A photo as from a phone's camera: 12 megapixels, with a red upper and a blue lower half. */
const photo = new Promise<Blob>((resolve) => {
  const picture = drawn(3024, 4032, (context, width, height) => {
    context.fillStyle = 'red'
    context.fillRect(0, 0, width, height / 2)
    context.fillStyle = 'blue'
    context.fillRect(0, height / 2, width, height / 2)
  })
  picture.toBlob((blob) => resolve(blob as Blob), 'image/jpeg')
})

/** The size of that photo after the app has shrunk its longer side to 1024 pixels. */
const shrunk = [768, 1024]

beforeEach(async () => {
  await open('login')
  resetSession()
  signedIn()
  simulate.permission('camera', 'granted')
  simulate.permission('photos', 'granted')
  simulate.file(await photo)
  requests.sent.length = 0
  simulate.handedOver.length = 0
  await open('general-pages')
})
afterEach(() => {
  simulate.network('wifi')
  simulate.file(undefined)
  closeModal()
})

async function choosePhoto(destination: PhotoDestination): Promise<void> {
  PL.uploadPhotoPage = destination
  PL.filtersFunctionality()
  click(fromLibrary)
  await appears('.photo-editor .stage canvas')
}

async function editPhoto(destination: PhotoDestination): Promise<void> {
  await choosePhoto(destination)
  click(saveInEditor)
  await appears('.photo-dialog img')
}

/** Returns the colour of the finished picture at a point, which is given in parts of its width and height. */
async function colourAt(x: number, y: number): Promise<number[]> {
  const picture = await loadImage(PL.filtersPath)
  const { width, height } = picture
  const canvas = drawn(width, height, (context) => context.drawImage(picture, 0, 0))
  const pixel = canvas.getContext('2d')?.getImageData(x * width, y * height, 1, 1).data ?? []
  return [...pixel].slice(0, 3).map((part) => Math.round(part / 255))
}
const red = [1, 0, 0]
const blue = [0, 0, 1]

test.each([
  ['personalPhoto', 'setPersonalPagePhoto', ['.personal__thumb', '.fundraising_header_image']],
  ['teamPhoto', 'updateTeamPhoto', ['.team__thumb']],
  ['companyPhoto', 'updateCompanyPhoto', ['.company__thumb']],
] as const)(
  'a %s is kept on the device, sent, and shown at once',
  async (destination, call, places) => {
    await editPhoto(destination)
    expect(simulate.handedOver).toEqual([{ kind: 'album', picture: PL.filtersPath }])
    expect(find<HTMLImageElement>('.photo-dialog img')?.src).toBe(PL.filtersPath)
    click(upload)
    await vi.waitUntil(() => message() === 'Photo uploaded successfully!')
    expect(requests.to(call).map(({ form }) => form)).toEqual([
      { imageData: PL.filtersPath, ajax: '1' },
    ])
    for (const place of places) expect(background(place)).toBe(`url("${PL.filtersPath}")`)
    const { width, height } = await loadImage(PL.filtersPath)
    expect([width, height]).toEqual(shrunk)
  },
)

test('a photo is for the same page as before if the phone has ended the app behind the camera', async () => {
  vi.spyOn(camera, 'takePicture').mockReturnValueOnce(neverAnswered)
  PL.uploadPhotoPage = 'teamPhoto'
  openFiltersSetCameraSource('camera')
  await purposeIsStored()
  PL.uploadPhotoPage = ''
  camera.restored = drawn(9, 12, () => {}).toDataURL()
  await takeUpPhoto()
  click(saveInEditor)
  await appears('.photo-dialog img')
  expect(textIn('.photo-dialog .modal__title')).toBe('Update Your Photo')
  expect(textIn(upload)).toBe('Upload to My Team Page')
})

test.each([
  ['picture of a check', () => captureSide('front')],
  ['photo for Snapchat', () => PL.getPhoto('camera')],
])('a %s is never taken for a photo that was lost behind the camera', async (_, take) => {
  vi.spyOn(camera, 'takePicture').mockReturnValueOnce(neverAnswered)
  PL.uploadPhotoPage = 'teamPhoto'
  openFiltersSetCameraSource('camera')
  await purposeIsStored()
  // The other picture deletes the stored purpose, so a photo that the phone delivers later isn't used.
  await take()
  camera.restored = drawn(9, 12, () => {}).toDataURL()
  await takeUpPhoto()
  expect(isDialogOpen()).toBe(false)
  camera.restored = undefined
})

test('the editor of a photo opens even if the page has changed behind the camera', async () => {
  const taken = Promise.withResolvers<Blob>()
  const asked = vi.spyOn(chosenFile, 'ask').mockReturnValueOnce(taken.promise)
  openFiltersSetCameraSource('camera')
  await vi.waitUntil(() => asked.mock.calls.length)
  await open('home')
  taken.resolve(await photo)
  await appears('.photo-editor .stage canvas')
})

test('a notice that has opened beside a form doesn’t stop a photo', async () => {
  const field = document.createElement('input')
  document.querySelector('#general-pages')?.append(field)
  await userEvent.type(field, 'Ana')
  displayMsgTwo('The start has moved', 'Notice', 'OK')
  field.remove()
  await editPhoto('personalPhoto')
  click('.beside .btn')
})

test('a message that is still open doesn’t stop a photo', async () => {
  displayMsgTwo('The start has moved', 'Notice', 'OK')
  await editPhoto('personalPhoto')
})

test('the editor crops a photo, and puts stickers on it where they were dragged', async () => {
  // The editor only offers the stickers that have loaded before it opens.
  await choosePhoto('personalPhoto')
  await vi.waitUntil(() => PL.filtersImages.length > 0)
  closeModal()
  await choosePhoto('personalPhoto')
  click(makeSquare)
  const stage = find('.stage') as HTMLElement
  const press = (key: string, times: number) => {
    for (let time = 0; time < times; time++) {
      const focused = document.activeElement as Element
      focused.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
    }
  }
  // The photo goes up as far as it can: its lower three quarters show.
  stage.focus()
  press('ArrowUp', 30)
  click('.sticker-tray button:nth-child(2)')
  await appears('.placed-sticker')
  press('ArrowUp', 30)
  press('ArrowLeft', 30)
  // A second sticker is still loading.
  click('.sticker-tray button:nth-child(2)')
  click(saveInEditor)
  await appears('.photo-dialog img')
  const { width, height } = await loadImage(PL.filtersPath)
  expect([width, height]).toEqual([1024, 1024])
  // Of the photo's lower three quarters, the upper third is red.
  expect(await colourAt(0.5, 0.3)).toEqual(red)
  expect(await colourAt(0.5, 0.36)).toEqual(blue)
  // The first yellow star has been moved into the corner; the second is where new stickers appear.
  const yellow = [1, 1, 0]
  expect(await colourAt(0.02, 0.02)).toEqual(yellow)
  expect(await colourAt(0.56, 0.56)).toEqual(yellow)
})

test('a photo can be saved if a sticker doesn’t load', async () => {
  worker.use(http.get('*/stickers/boat.svg', () => new Promise<Response>(() => {})))
  PL.filtersImages = ['//platform.example/stickers/boat.svg']
  await choosePhoto('personalPhoto')
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  click('.sticker-tray button')
  click(saveInEditor)
  vi.advanceTimersByTime(15_000)
  vi.useRealTimers()
  await vi.waitUntil(() => textIn('.modal:last-child .modal__title') === 'Connection Unavailable')
  click('.modal:last-child .btn')
  click(saveInEditor)
  await appears('.photo-dialog img')
})

test('a photo without an answer is sent once more, and then stays in its dialog for another try', async () => {
  worker.use(http.post('*/setPersonalPagePhoto', () => HttpResponse.error()))
  await editPhoto('personalPhoto')
  click(upload)
  await appears('.question')
  expect(requests.to('setPersonalPagePhoto')).toHaveLength(2)
  expect(background('.personal__thumb')).not.toContain('data:')
  worker.use(http.post('*/setPersonalPagePhoto', () => HttpResponse.json({ success: true })))
  click(retry)
  await vi.waitUntil(() => message() === 'Photo uploaded successfully!')
  expect(background('.personal__thumb')).toContain('data:')
})

test('a photo that has arrived, though its answer got lost with the network, shows on its page', async () => {
  const lose = () => {
    simulate.network('none')
    return HttpResponse.error()
  }
  worker.use(http.post('*/updateTeamPhoto', lose))
  await editPhoto('teamPhoto')
  click(upload)
  await appears('.question')
  simulate.network('wifi')
  const photo_url = `${location.origin}/new.png`
  const picture = await (await photo).arrayBuffer()
  worker.use(
    http.get('*/teamPagePhoto', () => HttpResponse.json({ data: { photo_url } })),
    http.get('*/new.png', () => HttpResponse.arrayBuffer(picture)),
  )
  click(close)
  await vi.waitUntil(() => background('.team__thumb').includes('new.png'))
})

test('without a network the participant is told, and keeps the photo', async () => {
  await editPhoto('teamPhoto')
  simulate.network('none')
  click(upload)
  await appears('.question')
  expect(requests.to('updateTeamPhoto')).toHaveLength(0)
  click(close)
  expect(find('.photo-dialog img')).toBeDefined()
})

/** Holds back the answers to uploads of the team's photo; the returned list gets a function for each. */
function answerLater(): ((success: boolean) => void)[] {
  const answers: ((success: boolean) => void)[] = []
  worker.use(
    http.post('*/updateTeamPhoto', async () => {
      const success = await new Promise<boolean>((resolve) => answers.push(resolve))
      return HttpResponse.json({ success })
    }),
  )
  return answers
}

test('of two photos for one page the later one is sent last', async () => {
  const answers = answerLater()
  await editPhoto('teamPhoto')
  click(upload)
  await vi.waitUntil(() => answers.length === 1)
  closeModal()
  simulate.file(await new Promise<Blob | null>((done) => drawn(30, 40, () => {}).toBlob(done)))
  await editPhoto('teamPhoto')
  click(upload)
  expect(answers).toHaveLength(1)
  answers[0](true)
  await vi.waitUntil(() => answers.length === 2)
  answers[1](true)
  await vi.waitUntil(() => background('.team__thumb') === `url("${PL.filtersPath}")`)
})

test('a photo that arrives after a change of page is confirmed, and its dialog closes', async () => {
  const answers = answerLater()
  await editPhoto('teamPhoto')
  click(upload)
  await vi.waitUntil(() => answers.length === 1)
  await open('home')
  answers[0](true)
  await vi.waitUntil(() => message() === 'Photo uploaded successfully!')
  expect(find('.photo-dialog')).toBeUndefined()
})

test('a new photo stays when the former one loads after it', async () => {
  const old = 'https://platform.example/pictures/walk.svg'
  const former = Promise.withResolvers<void>()
  worker.use(
    http.get('*/teamPagePhoto', async () => {
      await former.promise
      return HttpResponse.json({ data: { photo_url: old } })
    }),
  )
  const loading = PL.loadTeamPagePhoto()
  await editPhoto('teamPhoto')
  click(upload)
  await vi.waitUntil(() => message() === 'Photo uploaded successfully!')
  former.resolve()
  await loading
  await loadImage(old)
  await pause(100)
  expect(background('.team__thumb')).toBe(`url("${PL.filtersPath}")`)
})

test('a refused photo is offered again if its dialog was closed, even after another one was begun', async () => {
  const answers = answerLater()
  await editPhoto('teamPhoto')
  const photo = PL.filtersPath
  click(upload)
  await vi.waitUntil(() => answers.length === 1)
  closeModal()
  PL.filtersPath = 'another'
  PL.uploadPhotoPage = 'personalPhoto'
  answers[0](false)
  await vi.waitUntil(() => message().includes('We cannot upload your photo'))
  click('.modal .btn')
  expect(find<HTMLImageElement>('.photo-dialog img')?.src).toBe(photo)
  expect(textIn(upload)).toBe('Upload to My Team Page')
})

test('a file that is no picture gets a message; giving up does not', async () => {
  simulate.file(new Blob(['hello'], { type: 'image/png' }))
  await openFiltersSetCameraSource('cameraRoll')
  expect(message()).toContain('not a picture')
  closeModal()
  simulate.file(null)
  await openFiltersSetCameraSource('cameraRoll')
  expect(isDialogOpen()).toBe(false)
})

test.each([
  ['camera', 'html5', 'Camera Permissions'],
  // Only an iPhone needs the permission for the photos, too, because the editor saves its result there.
  ['photos', 'html5', 'Update Your Photo'],
  ['photos', 'ios', 'Camera Roll Permissions'],
] as const)(
  'without permission for the %s on %s, a new photo opens "%s"',
  async (part, system, title) => {
    appCfg.mobileOS = system
    simulate.permission(part, 'denied')
    await PL.cameraPictureAuthorization('filtersCamera')
    expect(textIn('.modal__title')).toBe(title)
    expect(find('.photo-editor') !== undefined).toBe(title === 'Update Your Photo')
    appCfg.mobileOS = 'html5'
  },
)

test.each([
  [{ success: true }, 'Photo uploaded successfully!'],
  [{ success: false, flagged: true }, 'Your photo has been flagged'],
  [{ success: false }, 'We cannot upload your photo'],
  [undefined, 'We got no answer'],
])('a mosaic photo answered with %o', async (reply, expected) => {
  const names: string[] = []
  worker.use(
    http.post('*/addMosaicImage', ({ request }) => {
      names.push(new URL(request.url).searchParams.get('image_name') ?? '')
      return reply ? HttpResponse.json(reply) : HttpResponse.error()
    }),
  )
  addPhotoToMosaic()
  click(fromLibrary)
  await vi.waitUntil(() => message() === 'Upload selected image?')
  click('.modal .btn')
  await vi.waitUntil(() => message().includes(expected))
  // A second try must not add the photo twice.
  if (!reply) {
    click(retry)
    await vi.waitUntil(() => names.length === 4)
  }
  expect(new Set(names).size).toBe(1)
  // The id of the participant, and the time from the year to the millisecond
  expect(names[0]).toMatch(new RegExp(`^${appCfg.user_esid}(_\\d+){7}$`))
  const stored = await fetch(`${appCfg.storage.mosaic.address}halden/${names[0]}`)
  const { width, height } = await loadImage(URL.createObjectURL(await stored.blob()))
  expect([width, height]).toEqual(shrunk)
})
