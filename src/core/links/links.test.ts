import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { open, signedIn } from '../../../tests/open'
import { browsers } from '../../device/browsers'
import { appCfg } from '../config'
import { draw } from '../drawing'
import { useEdition } from '../edition/editions'
import { loadSVGBadgeWithColor } from '../parts/badge-picture'
import { PL } from '../pl'
import { getLocalStorageObj, setLocalStorageObj } from '../store'
import { cleaned, cleanMarkup } from '../texts/outside-markup'
import { plain } from '../texts/text'
import { overrideTexts } from '../texts/text-overrides'
import { namedLink, openInBrowser, openLink, openUrl, replaceString } from './links'

const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})

beforeEach(async () => {
  await open('login')
  signedIn({ event_name: 'Run & Ride 100%' })
})
afterEach(() => opened.mockClear())

test('a link gets its values, encoded once', () => {
  PL.getUserInfoFirstName = 'Zoé'
  appCfg.urls.mpc = 'https://charity.example/mpc'
  openInBrowser(':mpc_url?e=:event_name&u=:user_esid&n=:first_name&done=a%20b')
  expect(opened).toHaveBeenCalledWith(
    'https://charity.example/mpc?e=Run%20%26%20Ride%20100%25&u=4410201&n=Zo%C3%A9&done=a%20b',
  )
})

test('the app has links of its own for each edition, which the platform can replace', () => {
  const { media } = appCfg
  appCfg.media = {
    all: { graphic: 'all', map: 'all', tour: 'all' },
    nuv: { graphic: 'nuv', map: 'nuv' },
    nuvfr: { graphic: 'nuvfr' },
  }
  const links = () => ['graphic', 'map', 'tour', 'sheet'].map(namedLink)
  expect(links()).toEqual(['all', 'all', 'all', ''])
  useEdition('nuvfr')
  expect(links()).toEqual(['nuvfr', 'nuv', 'all', ''])
  Object.assign(appCfg.urls, { graphic: '', map: 'platform' })
  expect(links()).toEqual(['nuvfr', 'platform', 'all', ''])
  useEdition('halden')
  appCfg.media = media
})

test.each(['', 'javascript:alert(1)', 'file:///etc/passwd', '#home', undefined])(
  'the address "%s" does not open',
  (address) => {
    openLink(address)
    openUrl(address ?? '')
    expect(opened).not.toHaveBeenCalled()
  },
)

test('an address without a scheme gets that of the web', () => {
  openLink('//charity.example/story')
  expect(opened).toHaveBeenCalledWith('https://charity.example/story')
})

test('a label shows the characters that a text writes as references', () => {
  overrideTexts({ loading_text: 'R&eacute;sum&eacute; &amp; :app_title' })
  expect(plain('loading_text')).toBe('Résumé & Harbour Walk')
})

test('a placeholder without a value reads "null"', () => {
  appCfg.event_dfid = undefined
  expect(replaceString(':app_title, :lang, :event_dfid')).toBe('Harbour Walk, en_US, null')
})

test.each([
  [true, true],
  [false, false],
  ['123', 123],
  ['0123', '0123'],
  ['12345678901234567890', '12345678901234567890'],
  [{ a: [1] }, { a: [1] }],
  ['Ana', 'Ana'],
])('the store gives %j back as %j', (value, read) => {
  expect(setLocalStorageObj('key', value)).toBe(true)
  expect(getLocalStorageObj('key')).toEqual(read)
})

test('markup from outside can neither act nor pose as the app', () => {
  const target = document.createElement('div')
  draw(
    target,
    cleaned(`<p class="changePage" data-action="logout" onclick="x()" style="position:fixed">Hi
      <a href="javascript:x()">a</a><a href="https://b.example">b</a><img src="x" onerror="x()"></p>
      <img src="https://b.example/b.png" width="80">
      <label for="logout">more</label><button popovertarget="x">more</button>
      <b aria-controls="x" style="background:url(https://b.example/b);position:fixed">c</b>
      <form action="/x"><input></form><script>x()</script>`),
  )
  expect([...target.querySelectorAll('*')].map(({ localName }) => localName)).toEqual(
    'p a a img img b'.split(' '),
  )
  const attributes = [...target.querySelectorAll('*')].flatMap((one) => one.getAttributeNames())
  expect(attributes).toEqual(['href', 'src', 'width'])
  expect([...target.querySelectorAll('a')].map((link) => link.getAttribute('href'))).toEqual([
    null,
    'https://b.example',
  ])
  expect(target.querySelector('[data-action]')).toBeNull()
  expect(target.querySelector('[src][width="80"]')).not.toBeNull()
})

test('a story keeps what sets its texts, and nothing that lifts them out of it', () => {
  const styles = 'position: fixed; text-align: center; inset: 0; display: block; margin: 0 auto'
  expect(cleanMarkup(`<h2 style="${styles}">Hi</h2><p style="display: flex">x</p>`)).toBe(
    '<h2 style="text-align: center; display: block; margin-left: auto; margin-right: auto">Hi</h2><p>x</p>',
  )
})

test('a badge picture is as large as its frame, however large it was drawn', async () => {
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><path d="M0 0h900v900z"/></svg>'
  const target = document.createElement('div')
  target.style.cssText = 'width: 40px; height: 40px'
  document.body.append(target)
  await loadSVGBadgeWithColor(target, `data:image/svg+xml,${encodeURIComponent(svg)}`)
  expect(target.shadowRoot?.querySelector('path')?.getBoundingClientRect().width).toBe(40)
  target.remove()
})

test('a badge picture keeps its coloured parts and its place, and loses its scripts', async () => {
  const large = 'position: fixed; inset: 0; width: 100vw; height: 100vh'
  const svg = `<svg onload="x()" style="${large}"><script>x()</script><rect class="team" width="9999" height="9999"/></svg>`
  const target = document.createElement('div')
  target.style.width = '40px'
  document.body.append(target)
  await loadSVGBadgeWithColor(target, `data:image/svg+xml,${encodeURIComponent(svg)}`)
  expect(target.shadowRoot?.querySelector('.team')).not.toBeNull()
  expect(target.shadowRoot?.querySelector('script, [onload]')).toBeNull()
  expect(document.elementsFromPoint(200, 200)).not.toContain(target)
  target.remove()
})
