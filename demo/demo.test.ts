import { afterEach, expect, test } from 'vitest'
import { server } from './server'

const ask = (edition: string, call: string, form?: Record<string, string>) =>
  fetch(`https://loadprod.platform.example/mobiles/${edition}/${call}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams(form),
  }).then((reply) => reply.json())

const settings = async (edition: string) =>
  (await ask(edition, 'getMultipleConfig/mobile_initial')).configs

async function link(edition: string, wanted: string): Promise<string> {
  const { data } = await ask(edition, 'getUrls')
  return data.find(({ urls }: { urls: { name: string } }) => urls.name === wanted).urls.content
}

afterEach(() => server('ok'))

test('settings and links follow the edition and the event', async () => {
  await ask('halden', 'setCurrentEvent/2701/4410201')
  expect((await settings('halden')).mobile_facebookfundraise).toBeUndefined()
  expect((await settings('haldenfr')).lang_db).toEqual((await settings('halden')).lang_db)
  expect(await link('haldenfr', 'help')).toBe('https://support.example/fr/app')
  expect(await link('haldenfr', 'event_url')).toContain('harbour-walk')

  await ask('halden', 'setCurrentEvent/3301/4410201')
  expect((await settings('zevora')).mobile_facebookfundraise.config).toBe('true')
  expect(await link('zevora', 'event_url')).toContain('valley-ride')
})

test('what somebody changes stays with them and their event', async () => {
  const page = async () => (await ask('halden', 'getShortcut')).data.text
  await ask('halden', 'setCurrentEvent/2702/4410202')
  await ask('halden', 'updateShortcut', { text: 'leo' })
  await ask('halden', 'setCurrentEvent/2702/4410201')
  expect(await page()).toBe('ana-torres-runs')
  await ask('halden', 'setCurrentEvent/2702/4410202')
  expect(await page()).toBe('leo')
})

test('the server refuses, ends the session or is gone when told to; the app’s files still come', async () => {
  server('refusing')
  expect(await ask('halden', 'getUserInfo')).toMatchObject({ success: false, status: 'failed' })
  expect((await ask('haldenfr', 'getUserInfo')).message).toContain('refusé')
  server('expired')
  expect(await ask('halden', 'getUserInfo')).toHaveProperty('expiredToken')
  server('down')
  await expect(ask('halden', 'getUserInfo')).rejects.toThrow()
  expect((await fetch('/mockServiceWorker.js')).ok).toBe(true)
  server('ok')
  expect(await ask('halden', 'getUserInfo')).toHaveProperty('first_name')
})
