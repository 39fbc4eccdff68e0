import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'
import { openApp } from './messages'

type Email = {
  to?: string[]
  cc?: string[]
  bcc?: string[]
  subject?: string
  /** Text or HTML. */
  body?: string
}

export const email = {
  /** Opens the device's e-mail form; resolves once that has closed. False means that it couldn't open. */
  compose: (message: Email): Promise<boolean> =>
    handOver('email', message, async () => {
      const { EmailComposer } = await import('capacitor-email-composer')
      // On an iPhone without an account in Apple's mail app the form would crash this app, so another app opens.
      const { hasAccount } = await EmailComposer.hasAccount()
      const withLinks = { ...message, body: withAddresses(message.body) }
      if (!hasAccount) return openApp(asMailto(withLinks))
      const isAndroid = Capacitor.getPlatform() === 'android'
      await EmailComposer.open({ ...(isAndroid ? withLinks : message), isHtml: true })
    }),
}

/** Adds each link's address after its text, because "mailto:" and Android's apps drop the markup. */
function withAddresses(markup = ''): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  for (const link of body.querySelectorAll<HTMLAnchorElement>('a[href^=http]')) {
    const address = link.getAttribute('href') ?? ''
    if (!link.textContent.includes(address)) link.after(` ${address}`)
  }
  return body.innerHTML
}

function asMailto({ to = [], cc, bcc, subject, body = '' }: Email): string {
  const fields = { cc: cc?.join(), bcc: bcc?.join(), subject, body: linesOf(body) }
  const given = Object.entries(fields).flatMap(([name, value]) =>
    value ? `${name}=${encodeURIComponent(value)}` : [],
  )
  return `mailto:${to.join()}?${given.join('&')}`
}

/** Returns the text of the markup, because a "mailto:" address takes only that. */
function linesOf(markup: string): string {
  const lines = markup.replace(/<(?:br|\/p|\/div|\/li)\b[^>]*>/gi, '\n')
  return new DOMParser().parseFromString(lines, 'text/html').body.textContent?.trim() ?? ''
}
