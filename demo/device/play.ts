import { Capacitor } from '@capacitor/core'

type Operation = (...values: unknown[]) => unknown

/** In a browser these stand in for the operations of a phone; on a phone the demo, too, has the real ones. */
export function play<Part extends object>(part: Part, played: Partial<Part>): void {
  const real = { ...part }
  for (const name of Object.keys(played) as (keyof Part)[]) {
    const inUse = () => (Capacitor.isNativePlatform() ? real : played)[name] as Operation
    Object.assign(part, { [name]: (...values: unknown[]) => inUse()(...values) })
  }
}
