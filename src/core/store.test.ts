import { expect, test } from 'vitest'
import { appCfg } from './config'
import { stored } from './store'

test.each([
  ['edition', 'app_name'],
  ['event', 'event_esid'],
  ['person', 'user_esid'],
] as const)('what is kept for one %s is found by no other', (owner, field) => {
  const value = stored<string>('kept', owner)
  Object.assign(appCfg, { [field]: 'one' })
  value.keep('hers')
  Object.assign(appCfg, { [field]: 'other' })
  expect(value.read()).toBeUndefined()
  Object.assign(appCfg, { [field]: 'one' })
  expect(value.read()).toBe('hers')
})
