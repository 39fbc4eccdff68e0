import { succeeds } from './hand-over'

export const clipboard = {
  /** Copies a text; returns whether that worked. */
  write: (text: string): Promise<boolean> => succeeds(copy(text)),
}

async function copy(string: string): Promise<void> {
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string })
}
