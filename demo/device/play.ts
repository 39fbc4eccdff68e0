import { Capacitor } from '@capacitor/core'

type Operation = (...values: unknown[]) => unknown

/** Replaces operations of the device in a browser. On a phone the demo uses the real ones. */
export function play<Part extends object>(part: Part, played: Partial<Part>): void {
  const real = { ...part }
  for (const name of Object.keys(played) as (keyof Part)[]) {
    // Decided at each call, because tests of the real operations pose as a phone.
    const inUse = () => (Capacitor.isNativePlatform() ? real : played)[name] as Operation
    Object.assign(part, { [name]: (...values: unknown[]) => inUse()(...values) })
  }
}
