import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { worker } from '../../../demo'
import { simulate } from '../../../demo/device/simulate'
import { open, signedIn, textIn } from '../../../tests/open'
import { appCfg } from '../config'
import { closeModal } from '../dialogs/dialogs'
import { useEdition } from '../edition/editions'
import { resetEvent } from '../pl'
import { address, askAhead, fetchReply, type RequestOptions } from './request'

const sent: Request[] = []

function answer(reply: Response | (() => Promise<Response>)): void {
  worker.use(
    http.all('*/mobiles/halden/someCall', async ({ request }) => {
      sent.push(request.clone())
      return typeof reply === 'function' ? reply() : reply
    }),
  )
}

const call = (options: Partial<RequestOptions> = {}) => fetchReply(address('someCall'), options)

beforeEach(async () => {
  await open('login')
  signedIn({ sessionId: 'session-1', hash: 'token-1' })
  sent.length = 0
})

afterEach(() => {
  simulate.network('wifi')
  closeModal()
})

test('a call carries its values, the session and the token, each encoded once', async () => {
  // The outcome only says that the platform has answered, so it is "success" for a refusal, too.
  const reply = { status: 'failed', message: 'no' }
  answer(HttpResponse.json(reply))
  const url = address('someCall', { name: 'Ana & Léo 100%', missing: undefined })
  expect(await fetchReply(url)).toEqual({ outcome: 'success', reply })
  const { searchParams } = new URL(sent[0].url)
  expect(Object.fromEntries(searchParams)).toEqual({
    dataAjax: '1',
    name: 'Ana & Léo 100%',
    sessionId: 'session-1',
    hash: 'token-1',
  })
})

test('an address that names the session keeps it, and a form repeats its lists', async () => {
  answer(HttpResponse.json({}))
  const url = address('someCall', { sessionId: 'other' })
  await fetchReply(url, { type: 'POST', data: { ids: [1, 2] } })
  expect(new URL(sent[0].url).searchParams.getAll('sessionId')).toEqual(['other'])
  expect(await sent[0].text()).toBe('ids%5B%5D=1&ids%5B%5D=2')
})

test('a form with a file and headers of its own arrive whole', async () => {
  answer(HttpResponse.json({}))
  const form = new FormData()
  form.append('file', new File(['picture'], 'photo.jpg'))
  const { outcome } = await call({ type: 'POST', form, headers: { 'X-Source': 'camera' } })
  expect(outcome).toBe('success')
  expect(sent[0].headers.get('x-source')).toBe('camera')
  const file = (await sent[0].formData()).get('file') as File
  expect([file.name, await file.text()]).toEqual(['photo.jpg', 'picture'])
})

test.each([
  ['error', () => HttpResponse.json({ message: 'down' }, { status: 500 })],
  ['error', () => HttpResponse.error()],
  ['parsererror', () => HttpResponse.text('<html>')],
  ['parsererror', () => HttpResponse.json(null)],
  ['parsererror', () => HttpResponse.text('')],
])('a server that fails ends in "%s", without a reply', async (outcome, reply) => {
  answer(reply())
  expect(await call()).toEqual({ outcome })
})

test('a POST request accepts an empty answer, and JSON that the server calls text', async () => {
  for (const [body, reply] of [
    ['', ''],
    ['{"success":false}', { success: false }],
  ]) {
    answer(HttpResponse.text(body as string))
    expect(await call({ type: 'POST' })).toEqual({ outcome: 'success', reply })
  }
})

/** A dash in the wrong encoding, which the platform sends in some names of events. */
const misreadDash = '\u00e2\u20ac\u201c'

test.each([
  [
    'leaves out what is null',
    '{"name":null,"rows":[null,{"id":1,"team":null}]}',
    { rows: [{ id: 1 }] },
  ],
  [
    'makes a list of a record with numbers as keys',
    '{"rows":{"1":{"id":5},"3":"x"}}',
    { rows: [{ id: 5 }, 'x'] },
  ],
  ['makes an empty list of an empty record', '{"rows":{}}', { rows: [] }],
  [
    'keeps a record in the few fields that hold texts by id',
    '{"esid_emails":{"7":"a@b.c"}}',
    { esid_emails: { 7: 'a@b.c' } },
  ],
  [
    'keeps the gaps in a list of texts, whose places count',
    '{"names":[null,"Star"]}',
    { names: [undefined, 'Star'] },
  ],
  [
    'turns settings into texts',
    '{"id":{"hasConfig":1,"config":40212},"on":{"hasConfig":"0","config":false},"twins":{"config":[{"locale":"fr"}]}}',
    {
      id: { hasConfig: 1, config: '40212' },
      on: { hasConfig: 0, config: 'false' },
      twins: { config: '[{"locale":"fr"}]' },
    },
  ],
  [
    'corrects a misread dash in the name of an event, but not elsewhere',
    `{"name":"Walk ${misreadDash} Halifax","feedname":"Walk ${misreadDash} Halifax"}`,
    { name: 'Walk - Halifax', feedname: `Walk ${misreadDash} Halifax` },
  ],
])('reading a reply %s', async (_, body, reply) => {
  answer(new HttpResponse(body))
  expect(await call()).toEqual({ outcome: 'success', reply })
})

test('without a network nothing is sent and one dialog shows, however many requests fail', async () => {
  answer(HttpResponse.json({}))
  simulate.network('none')
  expect(await Promise.all([call(), call(), call({ silent: true })])).toEqual(
    Array(3).fill({ outcome: 'not sent' }),
  )
  expect(sent).toHaveLength(0)
  expect(document.querySelectorAll('.modal')).toHaveLength(1)
  expect(textIn('.modal__title')).toBe('Connection Unavailable')
})

test('the failed answer of a request sent in advance is not used once the network is back', async () => {
  answer(HttpResponse.error())
  await askAhead(address('someCall'))
  simulate.network('none')
  expect(await call()).toEqual({ outcome: 'not sent' })
  simulate.network('wifi')
  answer(HttpResponse.json({ status: 'success' }))
  expect((await call()).outcome).toBe('success')
})

test('a reply that arrives after its event has ended is dropped', async () => {
  answer(async () => {
    await delay(50)
    return HttpResponse.json({ status: 'success' })
  })
  const outcomes = Promise.all([call(), call({ belongsToEdition: true })])
  resetEvent()
  expect((await outcomes).map(({ outcome }) => outcome)).toEqual(['dropped', 'success'])
  const left = call({ belongsToEdition: true })
  useEdition('zevora')
  expect(await left).toEqual({ outcome: 'dropped' })
  useEdition('halden')
})

test('an edition talks to its own part of the platform', () => {
  // The host is made from `env` and `platform_host` in apps/halden/app.ts.
  expect(appCfg.server_url).toBe('https://loadprod.platform.example/mobiles/halden')
})
