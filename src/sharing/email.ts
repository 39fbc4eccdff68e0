import { loadShareText, nameDonor, whileWanted } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { escaped } from '../core/texts/text'
import { email } from '../device/email'
import { tellUnsent } from './outcome'

type EmailText = { SubjectString?: { content?: string }; MessageString?: { content?: string } }

const emailAddress = (email_name: string) => address('email', { email_name, wildcard: 0 })

function keepEmail(feeds: typeof PL.feeds, hash: string, found: EmailText): void {
  const subject = found.SubjectString?.content ?? ''
  const message = found.MessageString?.content ?? ''
  const email = { name: subject, subject, message, team: { type: 0 as const } }
  feeds[hash] = { ...feeds[hash], email }
}

/** Keeps the e-mail of a message at hand, so that the composer can open at once. */
export async function loadEmailText(hash: string, email_name: string): Promise<void> {
  const { feeds } = PL
  const { reply } = await fetchReply<ServerReply<EmailText[]>>(emailAddress(email_name), {
    silent: true,
  })
  if (reply?.data?.[0]) keepEmail(feeds, hash, reply.data[0])
}

/**
 * After a change of a page's link, a goal or a name: the texts and links in which it stands are
 * fetched anew, and what was asked for before does not count.
 */
export function renewTexts(): void {
  for (const { email } of Object.values(PL.feeds)) if (email) email.isOutdated = true
  PL.feeds = { ...PL.feeds }
  PL.updateUrls()
}

/** Opens the composer with the message of the tapped button, which is told where it can't be had. */
export async function openEmailComposer(button: HTMLElement): Promise<void> {
  const hash = button.getAttribute('hash') ?? ''
  const kept = PL.feeds[hash]?.email
  // What thanks a donor or tells of a challenge comes with them, and can't be fetched.
  const comesAlong = button.matches('.donations, .email_motion_messages')
  if (!kept || (kept.isOutdated && !comesAlong)) {
    const isWanted = whileWanted()
    const address = emailAddress(button.getAttribute('feedname') ?? '')
    const found = await loadShareText<EmailText>(address, () => openEmailComposer(button))
    if (!found || !isWanted()) return
    keepEmail(PL.feeds, hash, found)
  }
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
  const isOpened = await whilePeriod(email.compose({ to, cc, bcc, subject, body: message }))
  if (isOpened === false) tellUnsent()
}
