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

/** What shows after each key. */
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
  async (...of) => {
    const [language, shown] = of
    appCfg.db_language = language
    const input = field()
    expect(await keys(input, [...'123456', back, back])).toEqual(shown)
    // Nor does it change when somebody leaves it and comes back.
    input.blur()
    expect((await keys(input, ['5']))[0].replace(/\D/g, '')).toBe('12345')
  },
)

test('a goal has digits alone, also once it is emptied; of a check a letter stays to be seen', async () => {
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
])('a pasted %s is read as it stands, also behind "%s"', async (amount, typed) => {
  const input = field(true)
  const source = Object.assign(document.createElement('input'), { value: amount })
  document.body.append(source)
  source.select()
  await userEvent.copy()
  await keys(input, [...typed])
  await userEvent.paste()
  expect([input.value, kept]).toEqual(['$25,000.00', '$25,000.00'])
})

test('more than seven digits of dollars find no room', async () => {
  for (const language of ['en', 'fr']) {
    appCfg.db_language = language
    const shown = (await keys(field(), [...'9999999991'])).at(-1)
    expect(shown).toBe(language === 'en' ? '$9,999,999.99' : '9 999 999,99 $')
  }
})

test('on Android an amount stays as it is typed', async () => {
  device.platform = 'Android'
  expect((await keys(field(), [...'12.5'])).at(-1)).toBe('12.5')
})

test('a comma before cents is kept as the point that shows once the field is left', async () => {
  device.platform = 'Android'
  const input = field()
  await userEvent.fill(input, '12,50')
  input.blur()
  expect([input.value, kept]).toEqual(['$12.50', '12.50'])
})
