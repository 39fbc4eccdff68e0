import { handOver } from './hand-over'

export const screen = {
  /** Keeps the screen on until it may sleep again. */
  keepAwake: (isAwake: boolean): Promise<boolean> =>
    handOver('keepAwake', { isAwake }, async () => {
      const { KeepAwake } = await import('@capacitor-community/keep-awake')
      await (isAwake ? KeepAwake.keepAwake() : KeepAwake.allowSleep())
    }),
}
