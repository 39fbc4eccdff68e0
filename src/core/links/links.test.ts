import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { open, signedIn } from '../../../tests/open'
import { browsers } from '../../device/browsers'
import { appCfg } from '../config'
import { useEdition } from '../edition/editions'
import { PL } from '../pl'
import { plain } from '../texts/text'
import { overrideTexts } from '../texts/text-overrides'
import { namedLink, openInBrowser, openLink, openUrl, replaceString } from './links'

const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})

beforeEach(async () => {
  await open('login')
  signedIn({ user_esid: '7', event_name: 'Run & Ride 100%' })
})
afterEach(() => opened.mockClear())

test('a link gets its values, encoded once', () => {
  PL.getUserInfoFirstName = 'Zoé'
  appCfg.urls.mpc = 'https://charity.example/mpc'
  openInBrowser(':mpc_url?e=:event_name&u=:user_esid&n=:first_name&done=a%20b')
  expect(opened).toHaveBeenCalledWith(
    'https://charity.example/mpc?e=Run%20%26%20Ride%20100%25&u=7&n=Zo%C3%A9&done=a%20b',
  )
})

test('the app has links of its own for each edition, which the platform can replace', () => {
  const { media } = appCfg
  // "nuvfr" is the French edition of "nuv".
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

// The web site behind a link gets "null", for example if the event has no donation form (`event_dfid`).
test('a placeholder without a value reads "null"', () => {
  appCfg.event_dfid = undefined
  expect(replaceString(':app_title, :lang, :event_dfid')).toBe('Harbour Walk, en_US, null')
})
