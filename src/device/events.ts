import type { PushMessage } from './push'

/** What a device tells the app, from whichever plugin it comes. */
type DeviceEvents = {
  /** The app goes behind others, or the screen dark; on Android also while the system asks something. */
  pause: undefined
  resume: undefined
  /** There is a network again. */
  online: undefined
  back: undefined
  /** The app was opened by an address of its own scheme. */
  address: string
  push: PushMessage
  /** Whether the keyboard is up; the view ends above it by itself. */
  keyboard: boolean
  /** The system's text size in percent. */
  textZoom: number
  screenReader: boolean
  /** The AR engine asks for a screenshot, or has scanned something. */
  arMessage: string
  /** Somebody has asked a desktop browser for what only a phone can do. */
  phoneNeeded: undefined
}

type Listener = (value: never) => void
const listeners = new Map<string, Set<Listener>>()

/** Answers what ends it. A listener that is added again still counts once. */
export function on<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (value: DeviceEvents[Name]) => void,
): () => void {
  if (!listeners.has(name)) listeners.set(name, new Set())
  listeners.get(name)?.add(listener)
  return () => void listeners.get(name)?.delete(listener)
}

export function emit<Name extends keyof DeviceEvents>(name: Name, value: DeviceEvents[Name]): void {
  for (const listener of listeners.get(name) ?? []) listener(value as never)
}
