import { HttpResponse, http } from 'msw'
import { beforeEach, expect, test } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { open, signedIn } from '../../tests/open'
import { PL } from '../core/pl'
import { drawn } from './picture'
import { store } from './storage'

const place = '+44.6488-063.5752/'
/** Returns the bytes of a text, one for each character. */
const bytes = (text: string) => Uint8Array.from(text, (character) => character.charCodeAt(0))
/** A number of 32 bits, as text. */
const number = (value: number) =>
  String.fromCharCode(...[24, 16, 8, 0].map((shift) => (value >>> shift) & 255))
/** A part of an MP4 file: its size, its type and its content. */
const atom = (type: string, ...content: string[]) => {
  const inner = content.join('')
  return number(8 + inner.length) + type + inner
}
/** The content of a table, which begins with its version. */
const numbers = (...values: number[]) => [0, ...values].map(number).join('')

let sent = ''
beforeEach(async () => {
  await open('login')
  signedIn()
  worker.use(
    http.post('https://community.storage.example/', async ({ request }) => {
      const file = (await request.formData()).get('file') as File
      sent = String.fromCharCode(...new Uint8Array(await file.arrayBuffer()))
      return new HttpResponse(null, { status: 204 })
    }),
  )
})

// Some cameras record their positions in a track of metadata ("meta"), and drones in one of subtitles ("sbtl").
test.each(['meta', 'sbtl'])('a film loses its locations in %s, and nothing else', async (kind) => {
  const start = atom('ftyp', 'qt  ')
  // The data of a large film have their size in 64 bits, and can contain what looks like an atom.
  const frame = `a frame${atom('udta', 'of pixels')}`
  const samples = `${frame}${place}${place}more`
  const data = `${number(1)}mdat${number(0)}${number(16 + samples.length)}${samples}`
  const track = (handler: string, ...tables: string[]) =>
    atom(
      'trak',
      atom('udta', atom('loci', place)),
      atom('mdia', atom('hdlr', numbers(0), handler), atom('minf', atom('stbl', ...tables))),
    )
  // This track has two samples, which lie one after the other in a single chunk.
  const places = track(
    kind,
    // The size and the number of the samples
    atom('stsz', numbers(place.length, 2)),
    // One row: from chunk 1 on, each has two samples, of description 1.
    atom('stsc', numbers(1, 1, 2, 1)),
    // One chunk, with its position in the file
    atom('stco', numbers(1, start.length + 16 + frame.length)),
  )
  const film = (...descriptions: string[]) =>
    start + data + atom('moov', ...descriptions, track('vide'), places)
  const original = film(
    atom('udta', atom('\u00a9xyz', place)),
    atom('meta', atom('keys', 'com.apple.quicktime.location.ISO6709'), atom('ilst', place)),
  )
  const address = URL.createObjectURL(new Blob([bytes(original)]))
  expect((await store('community', 'film', address, 'video/mp4')).outcome).toBe('taken')
  expect(sent).not.toContain(place)
  expect(sent).toHaveLength(original.length)
  expect(sent).toContain(`${frame}${'\0'.repeat(2 * place.length)}more`)
  expect(sent.indexOf('moov')).toBe(original.indexOf('moov'))
})

test('a photo from the library is sent without its location', async () => {
  const canvas = drawn(30, 40, () => {})
  const photo = atob(canvas.toDataURL('image/jpeg').split(',')[1])
  const details = `Exif\0\0${place}`
  const length = number(2 + details.length).slice(2)
  // "FF E1" begins the part of a JPEG file that has the details of the camera.
  const withPlace = `${photo.slice(0, 2)}\u00ff\u00e1${length}${details}${photo.slice(2)}`
  simulate.file(new Blob([bytes(withPlace)], { type: 'image/jpeg' }))
  // Lets people choose the photo, and sends it at once.
  await PL.cameraRollAuthorization('communityTopic')
  simulate.file(undefined)
  expect(sent).toContain('JFIF')
  expect(sent).not.toContain(place)
})
