import { expect, test } from 'vitest'
import { overrideTexts } from '../core/texts/text-overrides'
import { langCfg, loadCommunityPolicy, loadFrench, type TextKey } from '.'
import { en } from './en'

const formatting = /<\/?(b|br|p|ul|ol|li|i|strong|em|span|div)\b[^>]*>/gi
const placeholder = /<[^>]+>|\[[^\]]+\]|:[a-z]\w+|\{\{\w+\}\}/g
const placeholders = (text: string) =>
  (text.replace(formatting, '').match(placeholder) ?? []).sort()

test('French has every text, with the placeholders of the English one', async () => {
  await loadFrench()
  for (const [key, english] of Object.entries(en)) {
    // `location` holds locales, which aren't translated.
    if (typeof english !== 'string') continue
    const french = langCfg.fr[key as TextKey]
    expect.soft(french.trim(), key).not.toBe('')
    expect.soft(placeholders(french), key).toEqual(placeholders(english))
  }
  // Spaces before French punctuation become non-breaking.
  expect(langCfg.fr.mobile_login_forgot_password).toBe('Mot de passe oublié\u00a0?')
})

test("the platform's texts replace our own, cleaned and with their placeholders", () => {
  overrideTexts({
    mobile_login_page_subtitle: 'Walk with <appname><img src=x onerror=x()>',
    // A text that only the platform has
    sponsor_of_the_day: 'New <b>here</b>',
    ok_text: null,
  })
  expect(langCfg.en.mobile_login_page_subtitle).toBe('Walk with <appname><img>')
  expect(langCfg.en).toHaveProperty('sponsor_of_the_day', 'New <b>here</b>')
  expect(langCfg.en.ok_text).toBe('OK')
})

test("the platform's policy for the community takes the place of the app's own", async () => {
  expect(await loadCommunityPolicy('fr')).toContain('<charity_name>')
  langCfg.en.community_privacy_policy = 'Be kind.'
  expect(await loadCommunityPolicy('en')).toBe('Be kind.')
})
