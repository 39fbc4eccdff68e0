import { tellProblem } from '../core/dialogs/dialogs'
import { loadShareText, nameDonor, whileWanted } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { escaped } from '../core/texts/text'
import { email } from '../device/email'

type EmailText = { SubjectString?: { content?: string }; MessageString?: { content?: string } }

/** Returns the address of an e-mail text. Odd, but kept: the request carries `wildcard: 0`. */
const emailTextUrl = (email_name: string) => address('email', { email_name, wildcard: 0 })

function keepEmail(feeds: typeof PL.feeds, key: string, found: EmailText): void {
  const subject = found.SubjectString?.content ?? ''
  const message = found.MessageString?.content ?? ''
  // Scripts in an app's `custom` folder may read the subject as `name`, too.
  const email = { name: subject, subject, message }
  feeds[key] = { ...feeds[key], email }
}

/** Loads the e-mail text of a message in advance, so that the composer opens at once. */
export async function loadEmailText(key: string, email_name: string): Promise<void> {
  // If `renewTexts` replaces `PL.feeds` meanwhile, the answer is outdated and ends up in the former object.
  const { feeds } = PL
  const { reply } = await fetchReply<ServerReply<EmailText[]>>(emailTextUrl(email_name), {
    silent: true,
  })
  if (reply?.data?.[0]) keepEmail(feeds, key, reply.data[0])
}

/**
 * Marks the loaded e-mail texts as outdated after a change of a page's link, a goal or a name, which they
 * contain, and loads the app's links again.
 */
export function renewTexts(): void {
  for (const { email } of Object.values(PL.feeds)) if (email) email.isOutdated = true
  PL.feeds = { ...PL.feeds }
  PL.updateUrls()
}

/** Opens the phone's e-mail composer with the message of the tapped button, which may have to be loaded first. */
export async function openEmailComposer(button: HTMLElement): Promise<void> {
  const key = button.getAttribute('hash') ?? ''
  const kept = PL.feeds[key]?.email
  // Outdated texts about donations and challenges are renewed when the app loads those, and not here.
  const isRenewedHere = !button.matches('.donations, .email_motion_messages')
  if (!kept || (kept.isOutdated && isRenewedHere)) {
    const isWanted = whileWanted()
    const url = emailTextUrl(button.getAttribute('feedname') ?? '')
    const found = await loadShareText<EmailText>(url, () => openEmailComposer(button))
    if (!found || !isWanted()) return
    keepEmail(PL.feeds, key, found)
  }
  const { subject = '', message = '' } = PL.feeds[key]?.email ?? {}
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

/** Opens the phone's e-mail composer for any e-mail, not only to teams; the message may contain markup. */
export async function openTeamEmailComposer(options: TeamEmail): Promise<void> {
  const { to = [], cc = [], bcc = [], subject = '', message = '' } = options
  const isOpened = await whilePeriod(email.compose({ to, cc, bcc, subject, body: message }))
  if (isOpened === false) tellProblem('no_app_to_send')
}
