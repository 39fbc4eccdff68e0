import { handOver } from './hand-over'
import { openApp } from './messages'

type Email = {
  to?: string[]
  cc?: string[]
  bcc?: string[]
  subject?: string
  /** May hold markup. */
  body?: string
}

export const email = {
  /** Opens the device's composer; answers once that has closed, sent or not. */
  compose: (message: Email): Promise<boolean> =>
    handOver('email', message, async () => {
      const { EmailComposer } = await import('capacitor-email-composer')
      // On an iPhone whose owner writes with another app than Apple's, the composer ends this one.
      const { hasAccount } = await EmailComposer.hasAccount()
      if (hasAccount) await EmailComposer.open({ ...message, isHtml: true })
      else await openApp(asAddress(message))
    }),
}

function asAddress({ to = [], cc, bcc, subject, body = '' }: Email): string {
  const fields = { cc: cc?.join(), bcc: bcc?.join(), subject, body: linesOf(body) }
  const given = Object.entries(fields).flatMap(([name, value]) =>
    value ? `${name}=${encodeURIComponent(value)}` : [],
  )
  return `mailto:${to.join()}?${given.join('&')}`
}

/** Such an address takes no markup. */
function linesOf(markup: string): string {
  const lines = markup.replace(/<(?:br|\/p|\/div|\/li)\b[^>]*>/gi, '\n')
  return new DOMParser().parseFromString(lines, 'text/html').body.textContent?.trim() ?? ''
}
