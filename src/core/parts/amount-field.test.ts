import { afterEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { device } from '../../device/device'
import { appCfg } from '../config'
import { draw, find } from '../drawing'
import { amountField, watchAmountFields } from './amount-field'

const { platform } = device

afterEach(() => {
  device.platform = platform
  appCfg.db_language = 'en'
})

let kept = ''

function field(takesOnlyDigits = false): HTMLInputElement {
  watchAmountFields()
  const keep = (typed: string) => {
    kept = typed
  }
  draw(document.body, amountField({ id: 'amount', label: 'Amount', takesOnlyDigits, keep }))
  return find('#amount') as HTMLInputElement
}

/** Types the keys, and returns what the field shows after each. */
async function keys(input: HTMLInputElement, typed: string[]): Promise<string[]> {
  await userEvent.click(input)
  const shown: string[] = []
  for (const key of typed) {
    await userEvent.keyboard(key)
    expect(kept).toBe(input.value)
    shown.push(input.value.replaceAll('\u00a0', ' '))
  }
  return shown
}

const back = '{Backspace}'

test.each([
  ['en', ['$0.01', '$0.12', '$1.23', '$12.34', '$123.45', '$1,234.56', '$123.45', '$12.34']],
  [
    'fr',
    ['0,01 $', '0,12 $', '1,23 $', '12,34 $', '123,45 $', '1 234,56 $', '123,45 $', '12,34 $'],
  ],
])(
  'in %s an amount fills from its cents, and a deletion takes the last digit back',
  async (language, shown) => {
    appCfg.db_language = language
    const input = field()
    expect(await keys(input, [...'123456', back, back])).toEqual(shown)
    // The amount also stays the same when people leave the field and come back.
    input.blur()
    expect((await keys(input, ['5']))[0].replace(/\D/g, '')).toBe('12345')
  },
)

// A check's amount with letters is refused when people continue.
test('the field of a goal takes only digits, and that of a check keeps letters', async () => {
  const typed = ['1', '2', '.', '3', 'x']
  expect((await keys(field(true), typed)).at(-1)).toBe('$1.23')
  expect(await keys(field(true), ['1', `{Control>}a{/Control}${back}`])).toEqual(['$0.01', '$0.00'])
  expect((await keys(field(), typed)).at(-1)).toBe('$1.23x')
})

test('digits count in Arabic script, too', async () => {
  expect((await keys(field(true), [...'١٢٥'])).at(-1)).toBe('$1.25')
})

test.each([
  ['25000', ''],
  ['$25,000.00', '12'],
  ['25 000.0 $', ''],
  ['25000 USD.', ''],
  ['25.000,-', ''],
])('a pasted %s keeps its value, even in place of "%s"', async (amount, typed) => {
  const input = field(true)
  const source = Object.assign(document.createElement('input'), { value: amount })
  document.body.append(source)
  source.select()
  await userEvent.copy()
  await keys(input, [...typed])
  // The field selects its text at a paste, so that the pasted amount replaces it.
  await userEvent.paste()
  expect([input.value, kept]).toEqual(['$25,000.00', '$25,000.00'])
})

test('an amount has at most seven digits of dollars', async () => {
  for (const language of ['en', 'fr']) {
    appCfg.db_language = language
    const shown = (await keys(field(), [...'9999999991'])).at(-1)
    expect(shown).toBe(language === 'en' ? '$9,999,999.99' : '9 999 999,99 $')
  }
})

// Android's keyboards lose the cursor if the field changes what people type.
test('on Android an amount stays as it is typed', async () => {
  device.platform = 'Android'
  expect((await keys(field(), [...'12.5'])).at(-1)).toBe('12.5')
})

test('a comma before the cents counts as a point, which shows when people leave the field', async () => {
  device.platform = 'Android'
  const input = field()
  await userEvent.fill(input, '12,50')
  input.blur()
  // `keep` got the amount while people typed, before it was formatted.
  expect([input.value, kept]).toEqual(['$12.50', '12.50'])
})
