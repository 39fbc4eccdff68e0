import { succeeds } from './hand-over'

export const screen = {
  /** Keeps the screen on, or with `false` lets it go dark again. */
  keepAwake: (isAwake: boolean): Promise<boolean> => succeeds(keepAwake(isAwake)),
}

async function keepAwake(isAwake: boolean): Promise<void> {
  const { KeepAwake } = await import('@capacitor-community/keep-awake')
  await (isAwake ? KeepAwake.keepAwake() : KeepAwake.allowSleep())
}
