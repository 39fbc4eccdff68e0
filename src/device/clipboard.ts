import { succeeds } from './hand-over'

export const clipboard = {
  /** Answers whether the text can be pasted now. */
  write: (text: string): Promise<boolean> => succeeds(copy(text)),
}

async function copy(string: string): Promise<void> {
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string })
}
