import { afterEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { appCfg } from '../config'
import { find } from '../drawing'
import { watchAmountFields } from '../parts/amount-field'
import { typedAmount } from './money'
import { typedFigure } from './numbers'

afterEach(() => {
  appCfg.db_language = 'en'
  appCfg.language = 'en'
})

// Figures go by the language of the texts (`language`), amounts by that of the edition (`db_language`).
// In figures a comma that can't group thousands is a decimal mark, even in English. In French only steps, which
// are whole numbers, have commas between thousands.
test.each([
  // typed, miles in English, miles in French, steps in French
  ['0,125', '0.125', '0.125', undefined],
  ['8.400', '8.400', '8.400', undefined],
  ['1,250', '1250', '1.250', '1250'],
  ['1 250,5', '1250.5', '1250.5', undefined],
  ['12,345,678', '12345678', undefined, '12345678'],
  ['12,345,678.9', '12345678.9', undefined, undefined],
  [' .5 ', '.5', '.5', undefined],
  ['٣٫٥', '3.5', '3.5', undefined],
  ['1 2', undefined, undefined, undefined],
  ['1,25,000', undefined, undefined, undefined],
])('"%s" are %s miles, in French %s, or %s steps', (typed, english, french, steps) => {
  expect(typedFigure(typed, 'miles')).toBe(english)
  appCfg.language = 'fr'
  expect([typedFigure(typed, 'miles'), typedFigure(typed, 'steps')]).toEqual([french, steps])
})

test.each([
  // typed, meant in English, meant in French
  ['2550', '2550.00', '2550.00'],
  ['25.50', '25.50', '25.50'],
  ['25,50', undefined, '25.50'],
  ['$ 25.50', '25.50', '25.50'],
  ['1,234', '1234.00', undefined],
  ['$1,234,567.89', '1234567.89', undefined],
  ['1 234,50 $', undefined, '1234.50'],
  ['1\u00a0234,50\u00a0$', undefined, '1234.50'],
  ['1\u202f234\u202f567', undefined, '1234567.00'],
  ['1,234,50', undefined, undefined],
  ['1.500,00', undefined, undefined],
  ['1500.5', undefined, undefined],
  ['12.345', undefined, undefined],
  ['0,125', undefined, undefined],
  ['12,34,567', undefined, undefined],
  ['-10', undefined, undefined],
  ['1e3', undefined, undefined],
  // An amount has at most seven digits before the decimal mark.
  ['12345678', undefined, undefined],
  ['', undefined, undefined],
])('"%s" means %s, in French %s', (typed, english, french) => {
  expect(typedAmount(typed)).toBe(english)
  appCfg.db_language = 'fr'
  expect(typedAmount(typed)).toBe(french)
})

test('where tenths may be typed, "10.5" is an amount, and "10." is none', () => {
  const typed = ['10.5', '1,250.5', '10.505', '10.']
  expect(typed.map((one) => typedAmount(one, 1))).toEqual([
    '10.50',
    '1250.50',
    undefined,
    undefined,
  ])
})

/** Taps the button as on a device where buttons get no focus. */
const tapButton = () =>
  find('button')?.dispatchEvent(new MouseEvent('click', { detail: 1, bubbles: true }))

test('an amount is formatted when people leave its field, keeps its value and can be edited', async () => {
  watchAmountFields()
  document.body.innerHTML = '<input class="money"><button>Next</button>'
  const field = find<HTMLInputElement>('.money') as HTMLInputElement
  for (const [language, typed, shown] of [
    ['en', '2550.50', '$2,550.50'],
    ['fr', '2550,50', '2\u00a0550,50\u00a0$'],
    // In the field a comma is a decimal mark in English, too, since a keypad of another region may have no point.
    ['en', '2550,50', '$2,550.50'],
  ]) {
    appCfg.db_language = language
    await userEvent.fill(field, typed)
    tapButton()
    expect(field.value).toBe(shown)
    expect(typedAmount(field.value)).toBe('2550.50')
    await userEvent.click(field)
    expect(field.value).toBe(language === 'en' ? '2550.50' : typed)
  }
  appCfg.db_language = 'en'
  await userEvent.fill(field, '25,50')
  await userEvent.keyboard('{Enter}')
  expect(typedAmount(field.value)).toBe('25.50')
  // With one digit after the mark the text isn't an amount, and stays for people to correct.
  await userEvent.fill(field, '25,5')
  tapButton()
  expect(field.value).toBe('25,5')
})

test('a field that was only looked into keeps its zero', async () => {
  watchAmountFields()
  document.body.innerHTML = '<input class="money" value="$0.00"><button>Next</button>'
  await userEvent.click(find('.money') as HTMLElement)
  tapButton()
  expect(find<HTMLInputElement>('.money')?.value).toBe('$0.00')
})

test('Enter keeps the focus in a field with a problem', async () => {
  watchAmountFields()
  document.body.innerHTML = '<form><input class="money"><button>Save</button></form>'
  find('form')?.addEventListener('submit', (event) => event.preventDefault())
  find('.money')?.focus()
  await userEvent.keyboard('2x{Enter}')
  expect(document.activeElement).toBe(find('.money'))
})

test('an amount whose field gets the focus by a key is replaced by typing', async () => {
  watchAmountFields()
  document.body.innerHTML = '<button>Back</button><input class="money" value="$20.00">'
  find('button')?.focus()
  await userEvent.keyboard('{Tab}25')
  expect(find<HTMLInputElement>('.money')?.value).toBe('25')
})
