import { keyValueStore } from '../device/key-value-store'
import { appCfg } from './config'

/** Writes a value into the device's key-value store; answers whether it will be found there later. */
export function setLocalStorageObj(key: string, value: unknown): boolean {
  if (!key || value === undefined || value === null) return false
  return keyValueStore.set(key, typeof value === 'object' ? JSON.stringify(value) : String(value))
}

/** Reads a value back in the form in which it was stored. */
// biome-ignore lint/suspicious/noExplicitAny: the caller knows what it has stored
export function getLocalStorageObj(key: string): any {
  const stored = keyValueStore.get(key)
  if (stored === undefined) return undefined
  try {
    const value = JSON.parse(stored)
    // A long id would lose digits as a number: it stays a text.
    return typeof value === 'number' && String(value) !== stored ? stored : value
  } catch {
    // A record that has lost its end is no text.
    return /^[{[]/.test(stored) ? undefined : stored
  }
}

/** The id that somebody has in their event, or else that of their account. */
export const personHere = (): string | undefined => appCfg.user_esid || appCfg.registration_id

/** One person in one event: of a family several may take part. */
export const registrationHere = (): string => `${appCfg.event_esid}_${personHere()}`

/** Whose a stored value is, the end of its key says: nobody else finds it. */
const owners = {
  device: () => '',
  edition: () => appCfg.app_name,
  person: personHere,
  registration: registrationHere,
}

/**
 * A value on the device for whichever edition, person or registration is there when it is read or kept.
 * For a list or a record `like` shows which of the two it is: all else that lies there counts as none.
 */
export const stored = <Value>(name: string, owner: keyof typeof owners, like?: Value) => ({
  read(): Value | undefined {
    const value = getLocalStorageObj(name + owners[owner]())
    return like === undefined || isAlike(value, like) ? value : undefined
  },
  /** Answers whether it will be found there later. */
  keep: (value: Value): boolean => setLocalStorageObj(name + owners[owner](), value),
})

const isAlike = (value: unknown, like: unknown) =>
  value instanceof Object && Array.isArray(value) === Array.isArray(like)
