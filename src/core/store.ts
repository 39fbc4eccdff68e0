import { keyValueStore } from '../device/key-value-store'
import { appCfg } from './config'

/** Writes a value to the device's storage; returns whether that worked. */
export function setLocalStorageObj(key: string, value: unknown): boolean {
  if (!key || value === undefined || value === null) return false
  return keyValueStore.set(key, typeof value === 'object' ? JSON.stringify(value) : String(value))
}

/** Reads a value from the device's storage. Text that looks like a number or boolean comes back as one. */
// biome-ignore lint/suspicious/noExplicitAny: the caller knows what it has stored
export function getLocalStorageObj(key: string): any {
  const stored = keyValueStore.get(key)
  if (stored === undefined) return undefined
  try {
    const value = JSON.parse(stored)
    // A long id stays a text, because it would lose digits as a number.
    return typeof value === 'number' && String(value) !== stored ? stored : value
  } catch {
    // Text that begins like JSON is a damaged record, and counts as missing.
    return /^[{[]/.test(stored) ? undefined : stored
  }
}

/** The id of the participant in the event, or else of the account. */
export const personHere = (): string | undefined => appCfg.user_esid || appCfg.registration_id

/** Identifies one person in one event. */
export const registrationHere = (): string => `${appCfg.event_esid}_${personHere()}`

/** The endings of storage keys, by the owner of the value. */
const owners = {
  device: () => '',
  edition: () => appCfg.app_name,
  person: personHere,
  registration: registrationHere,
}

/**
 * A stored value that belongs to the device, or the current edition, person or registration. With a `type`, any
 * other stored value counts as missing.
 */
export const stored = <Value>(
  name: string,
  owner: keyof typeof owners,
  { type }: { type?: 'list' | 'record' } = {},
) => ({
  read(): Value | undefined {
    const value = getLocalStorageObj(name + owners[owner]())
    return !type || typeOf(value) === type ? value : undefined
  },
  /** Stores the value; returns whether that worked. */
  keep: (value: Value): boolean => setLocalStorageObj(name + owners[owner](), value),
})

const typeOf = (value: unknown) =>
  Array.isArray(value) ? 'list' : value instanceof Object ? 'record' : undefined
