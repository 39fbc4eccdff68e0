import { expect, test, vi } from 'vitest'
import { appCfg } from './config'
import { getLocalStorageObj, setLocalStorageObj, stored } from './store'

test.each([
  ['edition', 'app_name'],
  ['person', 'user_esid'],
  ['registration', 'event_esid'],
  ['registration', 'user_esid'],
  ['registration', 'registration_id'],
] as const)('a value of one %s is not found with another %s', (owner, field) => {
  const value = stored<string>('kept', owner)
  // `registration_id`, the id of an account, only counts for people without a `user_esid` in their event.
  Object.assign(appCfg, { user_esid: '', [field]: 'one' })
  value.keep('hers')
  Object.assign(appCfg, { [field]: 'other' })
  expect(value.read()).toBeUndefined()
  Object.assign(appCfg, { [field]: 'one' })
  expect(value.read()).toBe('hers')
})

test('a value that the device can’t store is kept as long as the app runs', () => {
  setLocalStorageObj('event', 'stored before')
  const refusal = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })
  expect(setLocalStorageObj('event', { id: 1 })).toBe(false)
  expect(getLocalStorageObj('event')).toEqual({ id: 1 })
  refusal.mockRestore()
  expect(setLocalStorageObj('event', 'stored after')).toBe(true)
  expect(getLocalStorageObj('event')).toBe('stored after')
})

test.each<['list' | 'record', unknown, string[]]>([
  ['list', [1], ['a text', '7', '{}', 'null']],
  ['record', { one: 1 }, ['a text', '7', '[]', 'true']],
])('a value that should be a %s is ignored if it is anything else', (type, kept, others) => {
  const value = stored<unknown>('kept', 'device', { type })
  value.keep(kept)
  expect(value.read()).toEqual(kept)
  for (const other of others) {
    localStorage.setItem('kept', other)
    expect(value.read()).toBeUndefined()
  }
})

test('a stored list whose end is missing is ignored', () => {
  localStorage.setItem('list', '[{"id":1},{"i')
  expect(getLocalStorageObj('list')).toBeUndefined()
})

// The device stores only text. What looks like a number comes back as one, unless digits would be lost.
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
