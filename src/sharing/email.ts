import { nameDonor, whileWanted } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest } from '../core/server/request'
import { escaped } from '../core/texts/text'
import { email } from '../device/email'
import { tellUnsent } from './outcome'

type EmailReply = {
  data?: { SubjectString: { content: string }; MessageString: { content: string } }[]
}

/** Keeps the e-mail of a message at hand, so that the composer can open at once. */
export async function loadEmailText(hash: string, email_name: string): Promise<void> {
  const { feeds } = PL
  await ajaxRequest<EmailReply>({
    url: address('email', { email_name, wildcard: 0 }),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success({ data }) {
      if (!data?.[0]) return
      const subject = data[0].SubjectString.content
      const message = data[0].MessageString.content
      const email = { name: subject, subject, message, team: { type: 0 as const } }
      feeds[hash] = { ...feeds[hash], email }
    },
  })
}

/**
 * After a change of a page's link, a goal or a name: the texts and links in which it stands are
 * fetched anew, and what was asked for before does not count.
 */
export function renewTexts(): void {
  for (const texts of Object.values(PL.feeds)) if (texts.email) texts.email = undefined
  PL.feeds = { ...PL.feeds }
  PL.updateUrls()
}

/** Opens the composer with the message of the tapped button; without a text it opens empty. */
export async function openEmailComposer(button: HTMLElement): Promise<void> {
  const hash = button.getAttribute('hash') ?? ''
  const isWanted = whileWanted()
  if (!PL.feeds[hash]?.email) {
    await showLoaderUntil(loadEmailText(hash, button.getAttribute('feedname') ?? ''))
  }
  if (!isWanted()) return
  const { subject = '', message = '' } = PL.feeds[hash]?.email ?? {}
  const recipient = button.dataset.email
  await openTeamEmailComposer({
    to: recipient ? [recipient] : [],
    subject,
    message: nameDonor(message, button, escaped),
  })
}

type TeamEmail = {
  to?: string[]
  cc?: string[]
  bcc?: string[]
  subject?: string
  message?: string
}

/** Opens the composer with what the caller has prepared; the message may hold markup. */
export async function openTeamEmailComposer(options: TeamEmail): Promise<void> {
  const { to = [], cc = [], bcc = [], subject = '', message = '' } = options
  const isOpened = await email.compose({ to, cc, bcc, subject, body: message })
  if (!isOpened) tellUnsent()
}
