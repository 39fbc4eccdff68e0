import { beforeEach, expect, test } from 'vitest'
import { simulate } from '../../../demo/device/simulate'
import { open } from '../../../tests/open'
import { hide, isShown } from '../drawing'
import { PL } from '../pl'
import { type ConfigEntry, setMultipleConfigSettings, settingsState } from './settings'

const set = (config: string): ConfigEntry => ({ hasConfig: 1, config })
const apply = (key: string, entry?: ConfigEntry) =>
  setMultipleConfigSettings({ configs: { [key]: entry } })

beforeEach(async () => {
  await open('login')
  Object.assign(PL, settingsState.app())
})

// Each row has the platform's key, its entries in successive replies, the field of `PL`, and its last value. If a
// later reply lacks the entry (`undefined`), some settings keep their value, others return to the default.
test.each<[string, (ConfigEntry | undefined)[], keyof typeof PL, unknown]>([
  ['community_enabled', [{ hasConfig: 0, config: 'true' }], 'community_enabled', false],
  ['community_enabled', [set('true'), undefined], 'community_enabled', false],
  ['enable_companies', [set('true'), undefined], 'enable_company', true],
  ['enable_companies', [set('true'), set('false')], 'enable_company', false],
  ['selfcheckin_teammembers', [set('false')], 'selfcheckin_teammembers', false],
  ['team_page_sms', [set('false'), undefined], 'team_page_sms', false],
  ['team_page_sms', [set('false'), set('1')], 'team_page_sms', true],
  ['mobile_edit_team_name', [set('')], 'mobile_edit_team_name', false],
  ['mobile_edit_team_name', [set('true'), undefined], 'mobile_edit_team_name', undefined],
  ['charity_name', [set('Harbour'), undefined], 'charity_name', 'Harbour'],
  ['background_color', [set('#fff'), undefined], 'background_color', undefined],
  ['social_channel_order', [set('sms'), undefined], 'social_channel_order', false],
  // Odd, but kept: Strava gets its id without the blanks around it, Fitbit as the platform sends it.
  ['motion_strava_client_id', [set(' 17 ')], 'motion_strava_client_id', '17'],
  ['motion_fitbit_client_id', [set(' 17 ')], 'motion_fitbit_client_id', ' 17 '],
  ['api_classname', [set('ClassyClass'), undefined], 'api_classname', undefined],
])('the setting %s in the replies %j makes PL.%s %j', (key, replies, field, expected) => {
  for (const entry of replies) apply(key, entry)
  expect(PL[field]).toEqual(expected)
})

test('a back end with its own sign-in hides the password form, another brings it back', () => {
  const biometrics = '#biometric-login-box-fieldset'
  const form = `#login label.credentials:not(${biometrics})`
  hide(biometrics)
  apply('api_classname', set('ClassyClass'))
  expect(isShown(form)).toBe(false)
  apply('api_classname', set('ConvioClass'))
  expect(isShown(form)).toBe(true)
  expect(isShown(biometrics)).toBe(false)
})

test('the AR teaser waits until the screen reader stops, and stays away once disabled', () => {
  const teaser = '#unlockMyMonsterDiv'
  simulate.screenReader(true)
  apply('disable_ar', set('false'))
  expect(isShown(teaser)).toBe(false)
  simulate.screenReader(false)
  expect(isShown(teaser)).toBe(true)
  apply('disable_ar', set('true'))
  simulate.screenReader(false)
  expect(isShown(teaser)).toBe(false)
})
