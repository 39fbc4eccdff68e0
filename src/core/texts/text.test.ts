import { expect, test } from 'vitest'
import { dropPlatformTexts, langCfg } from '../../strings'
import { appCfg } from '../config'
import { draw, find } from '../drawing'
import { drawTexts, labelFor, plain, text, writeText } from './text'

test('markup in a name shows as text, and that of the text itself is applied', () => {
  const name = '<img src=x onerror=alert(1)>'
  document.body.innerHTML = '<p id="drawn"></p><p id="written"></p><p langId="notice"></p>'
  langCfg.en.notice = '<b>Hello</b> <name> of :event_name'
  appCfg.event_name = name
  draw('#drawn', text('notice', { '<name>': name }))
  writeText('#written', 'notice', { '<name>': name })
  drawTexts()
  for (const place of ['#drawn', '#written']) {
    expect(find(place)?.textContent).toBe(`Hello ${name} of ${name}`)
  }
  // `drawTexts` fills in the event's name, but knows no `<name>`.
  expect(find('[langId]')?.textContent).toContain(`of ${name}`)
  expect(document.querySelectorAll('p > b')).toHaveLength(3)
  expect(document.querySelector('img')).toBeNull()
  expect(plain('notice', { '<name>': name })).toBe(`Hello ${name} of ${name}`)
  dropPlatformTexts()
})

test.each([
  ['fr', '\u00a0: Ana'],
  ['es', ': Ana'],
])('only French has a space before a colon: in "%s" a label ends with "%s"', (language, end) => {
  // Spanish texts are in the French table.
  Object.assign(appCfg, { language: 'fr', db_language: language })
  expect(labelFor('Ana', 'notice').endsWith(end)).toBe(true)
  Object.assign(appCfg, { language: 'en', db_language: 'en' })
})

test.each([
  ['Ana', "Insignes d'Ana"],
  ['Élise', "Insignes d'Élise"],
  ['Leo', 'Insignes de Leo'],
])('in French "de" and the name %s make "%s"', (name, shown) => {
  Object.assign(appCfg, { language: 'fr', db_language: 'fr' })
  langCfg.fr.notice = 'Insignes de <name>'
  expect(plain('notice', { '<name>': name })).toBe(shown)
  Object.assign(appCfg, { language: 'en', db_language: 'en' })
  dropPlatformTexts()
})
