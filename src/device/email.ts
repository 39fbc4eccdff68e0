import { Capacitor } from '@capacitor/core'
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
      const withLinks = { ...message, body: withAddresses(message.body) }
      if (!hasAccount) return openApp(asAddress(withLinks))
      const isAndroid = Capacitor.getPlatform() === 'android'
      await EmailComposer.open({ ...(isAndroid ? withLinks : message), isHtml: true })
    }),
}

/** A "mailto:" address and Android's apps take only the words of a link: its address follows them. */
function withAddresses(markup = ''): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  for (const link of body.querySelectorAll<HTMLAnchorElement>('a[href^=http]')) {
    const address = link.getAttribute('href') ?? ''
    if (!link.textContent.includes(address)) link.after(` ${address}`)
  }
  return body.innerHTML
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
