import { Capacitor } from '@capacitor/core'
import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { exchange } from '../core/server/request'

const url = 'https://service.example/path?name=L%C3%A9o%20%26%20Ana'
const sent: Request[] = []

function answer(reply: () => Response | Promise<Response>): void {
  worker.use(
    http.all('https://service.example/path', ({ request }) => {
      sent.push(request.clone())
      return reply()
    }),
  )
}

beforeEach(() => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  sent.length = 0
})
afterEach(() => void vi.restoreAllMocks())

/** Decodes a sent form. `CapacitorHttp` gets it in Base64, and would decode it on a real device. */
async function decodedForm(request: Request): Promise<FormData> {
  const bytes = Uint8Array.from(atob(await request.text()), (letter) => letter.charCodeAt(0))
  return new Response(bytes, { headers: request.headers }).formData()
}

test('a device sends forms and files as a browser does', async () => {
  answer(() => HttpResponse.json({ ok: true }))
  const form = new FormData()
  form.append('note', 'Léo')
  form.append('file', new File([new Uint8Array([0, 255, 128])], 'photo.jpg'))
  const headers = { Authorization: 'Bearer abc' }
  expect(await exchange(url, { type: 'POST', form, headers })).toMatchObject({
    outcome: 'success',
    body: { ok: true },
  })
  await exchange(url, { type: 'POST', data: { ids: [1, 2] } })

  const [upload, list] = sent
  expect([upload.url, upload.headers.get('authorization')]).toEqual([url, 'Bearer abc'])
  const arrived = await decodedForm(upload)
  expect(arrived.get('note')).toBe('Léo')
  const file = new Uint8Array(await (arrived.get('file') as File).arrayBuffer())
  expect([...file]).toEqual([0, 255, 128])
  expect((await decodedForm(list)).getAll('ids[]')).toEqual(['1', '2'])
})

test.each([
  ['success', () => HttpResponse.text('plain'), 'plain'],
  ['success', () => new HttpResponse(null, { status: 204 }), ''],
  ['success', () => HttpResponse.json([1]), [1]],
  ['success', () => HttpResponse.json('https://card.example/5'), 'https://card.example/5'],
  ['error', () => HttpResponse.json({ message: 'down' }, { status: 500 }), { message: 'down' }],
  ['error', () => HttpResponse.error(), undefined],
  ['timeout', () => delay(500).then(() => HttpResponse.text('late')), undefined],
])('a call of a device ends in "%s" as that of a browser', async (outcome, reply, body) => {
  answer(reply)
  const limit = outcome === 'timeout' ? 50 : undefined
  const { headers, ...answered } = await exchange(url, { type: 'GET' }, limit)
  expect(answered).toEqual({ outcome, body })
})

test.each([
  ['"https:\\/\\/card.example\\/5"', { outcome: 'success', body: 'https://card.example/5' }],
  ['Bad gateway', { outcome: 'parsererror' }],
])(
  'a device passes on %s as text, which the app tries to parse as JSON',
  async (text, answered) => {
    answer(() => HttpResponse.text(text))
    expect(await exchange(url, { type: 'GET', dataType: 'json' })).toMatchObject(answered)
  },
)

test('a file that cannot be read ends its upload at once', async () => {
  vi.spyOn(FileReader.prototype, 'readAsDataURL').mockImplementation(function (this: FileReader) {
    Object.defineProperty(this, 'error', { value: new DOMException('gone', 'NotReadableError') })
    for (const end of ['error', 'loadend']) this.dispatchEvent(new ProgressEvent(end))
  })
  const form = new FormData()
  form.append('file', new File(['x'], 'photo.jpg'))
  expect(await exchange(url, { type: 'POST', form }, 500)).toEqual({ outcome: 'error' })
})
