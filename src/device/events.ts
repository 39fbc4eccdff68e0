export type PushMessage = {
  message: string
  extras: Record<string, string>
  /** Whether people have opened the app by the message's notification. */
  isTapped: boolean
}

/** The events that the device's plugins report to the app, with their values. */
type DeviceEvents = {
  /** The app goes to the background or the screen off; on Android even when only a system dialog opens. */
  pause: undefined
  resume: undefined
  /** The network is back after a time without one. */
  online: undefined
  back: undefined
  /** The app was opened by this address, which has a scheme of its own. */
  address: string
  push: PushMessage
  /** Whether the keyboard is open; the page ends above it. */
  keyboard: boolean
  /** The system's text size in percent. */
  textZoom: number
  screenReader: boolean
  /** The AR engine's message: it asks for a screenshot or has recognised an object. */
  arMessage: string
  /** People have tapped something in a desktop browser that only a phone can do. */
  phoneNeeded: undefined
}

type Listener = (value: never) => void
const listeners = new Map<string, Set<Listener>>()

/** Adds a listener, once even if called again; returns the function that removes it. */
export function on<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (value: DeviceEvents[Name]) => void,
): () => void {
  if (!listeners.has(name)) listeners.set(name, new Set())
  listeners.get(name)?.add(listener)
  return () => void listeners.get(name)?.delete(listener)
}

/** Calls a listener at the next event only. */
export function onNext<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (value: DeviceEvents[Name]) => void,
): void {
  const stop = on(name, (value) => {
    stop()
    listener(value)
  })
}

export function emit<Name extends keyof DeviceEvents>(name: Name, value: DeviceEvents[Name]): void {
  for (const listener of listeners.get(name) ?? []) listener(value as never)
}
