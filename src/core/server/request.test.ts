import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { open, shownText, signedIn } from '../../../tests/open'
import { simulate } from '../../device/simulate'
import { appCfg } from '../config'
import { closeModal } from '../dialogs/dialogs'
import { useEdition } from '../edition/editions'
import { resetEvent } from '../pl'
import { address, ajaxRequest, fetchReply, type RequestOptions, type ServerReply } from './request'

const sent: Request[] = []

function answer(reply: Response | (() => Promise<Response>)): void {
  worker.use(
    http.all('*/mobiles/halden/someCall', async ({ request }) => {
      sent.push(request.clone())
      return typeof reply === 'function' ? reply() : reply
    }),
  )
}

function callbacks() {
  return { success: vi.fn(), error: vi.fn(), complete: vi.fn() }
}

const call = (options: Partial<RequestOptions> = {}) =>
  ajaxRequest({ url: address('someCall'), type: 'GET', dataType: 'json', ...options })

beforeEach(async () => {
  await open('login')
  signedIn()
  sent.length = 0
})

afterEach(() => {
  simulate.network('wifi')
  closeModal()
})

test('a call carries its values, the session and the token, each encoded once', async () => {
  answer(HttpResponse.json({ status: 'failed', message: 'no' }))
  const then = callbacks()
  const url = address('someCall', { name: 'Ana & Léo 100%', missing: undefined })
  expect(await call({ url, ...then })).toBe('success')
  const { searchParams } = new URL(sent[0].url)
  expect(Object.fromEntries(searchParams)).toEqual({
    dataAjax: '1',
    name: 'Ana & Léo 100%',
    sessionId: 'session-1',
    hash: 'token-1',
  })
  expect(then.success).toHaveBeenCalledWith({ status: 'failed', message: 'no' })
  expect(then.complete).toHaveBeenCalledOnce()
})

test('an address that names the session keeps it, and a form repeats its lists', async () => {
  answer(HttpResponse.json({}))
  await call({
    url: address('someCall', { sessionId: 'other' }),
    type: 'POST',
    data: { ids: [1, 2] },
  })
  expect(new URL(sent[0].url).searchParams.getAll('sessionId')).toEqual(['other'])
  expect(await sent[0].text()).toBe('ids%5B%5D=1&ids%5B%5D=2')
})

test('a form with a file and headers of its own arrive whole', async () => {
  answer(HttpResponse.json({}))
  const form = new FormData()
  form.append('file', new File(['picture'], 'photo.jpg'))
  expect(await call({ type: 'POST', form, headers: { 'X-Source': 'camera' } })).toBe('success')
  expect(sent[0].headers.get('x-source')).toBe('camera')
  const file = (await sent[0].formData()).get('file') as File
  expect([file.name, await file.text()]).toEqual(['photo.jpg', 'picture'])
})

test.each([
  ['error', () => HttpResponse.json({ message: 'down' }, { status: 500 })],
  ['error', () => HttpResponse.error()],
  ['parsererror', () => HttpResponse.text('<html>')],
  ['parsererror', () => HttpResponse.json(null)],
])('a server that fails ends in "%s"', async (outcome, reply) => {
  answer(reply())
  const then = callbacks()
  expect(await call(then)).toBe(outcome)
  expect(then.error).toHaveBeenCalledWith(outcome)
  expect(then.success).not.toHaveBeenCalled()
  expect(then.complete).toHaveBeenCalledOnce()
})

test('a reply without what was asked for ends as a failure', async () => {
  const reported = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  answer(HttpResponse.json({}))
  const then = callbacks()
  const success = ({ data }: ServerReply) => (data as string[]).map(String)
  expect(await call({ ...then, success })).toBe('parsererror')
  expect(then.error).toHaveBeenCalledWith('parsererror')
  expect(then.complete).toHaveBeenCalledOnce()
  reported.mockRestore()
})

test('what is read has to be JSON, what is sent may be answered with nothing', async () => {
  answer(async () => HttpResponse.text(''))
  const url = address('someCall')
  expect(await fetchReply(url)).toEqual({ outcome: 'parsererror' })
  expect(await fetchReply(url, { type: 'POST' })).toEqual({ outcome: 'success', reply: '' })
})

test('the end of a call gets the record even where the server calls it a text', async () => {
  answer(HttpResponse.text('{"motion_enabled":true}'))
  const then = callbacks()
  await call({ ...then, dataType: undefined })
  expect(then.success).toHaveBeenCalledWith('{"motion_enabled":true}')
  expect(then.complete).toHaveBeenCalledWith({ motion_enabled: true })
})

test('without a network nothing is sent and one box shows, however many calls ask', async () => {
  answer(HttpResponse.json({}))
  simulate.network('none')
  const then = callbacks()
  expect(await Promise.all([call(then), call(then), call({ silent: true })])).toEqual(
    Array(3).fill('not sent'),
  )
  expect(sent).toHaveLength(0)
  expect(then.complete).not.toHaveBeenCalled()
  expect(document.querySelectorAll('.modal')).toHaveLength(1)
  expect(shownText('.modal__title')).toBe('Connection Unavailable')
})

test('a reply that arrives after its event has ended is dropped', async () => {
  answer(async () => {
    await delay(50)
    return HttpResponse.json({ status: 'success' })
  })
  const late = callbacks()
  const kept = callbacks()
  const outcomes = Promise.all([call(late), call({ ...kept, belongsToEdition: true })])
  resetEvent()
  expect(await outcomes).toEqual(['dropped', 'success'])
  expect(late.success).not.toHaveBeenCalled()
  expect(kept.success).toHaveBeenCalledOnce()
  const left = call({ ...late, belongsToEdition: true })
  useEdition('zevora')
  expect(await left).toBe('dropped')
  useEdition('halden')
})

test('an edition talks to its own part of the platform', () => {
  expect(appCfg.server_url).toBe('https://loadprod.platform.example/mobiles/halden')
})
