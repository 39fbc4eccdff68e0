import { handOver } from './hand-over'

export type Email = {
  to?: string[]
  cc?: string[]
  bcc?: string[]
  subject?: string
  body?: string
  isHtml?: boolean
}

export const email = {
  /** Opens the device's composer; answers once that has closed, sent or not. */
  compose: (message: Email): Promise<boolean> =>
    handOver('email', message, async () => {
      const { EmailComposer } = await import('capacitor-email-composer')
      await EmailComposer.open(message)
    }),
}
