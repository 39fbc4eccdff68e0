import type { UrlSet } from '../core/app'
import { appCfg } from '../core/config'
import { all, showIf } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { hasAccounts } from '../core/edition/editions'
import { namedLink } from '../core/links/links'
import { withSource } from '../core/links/source'
import { run } from '../core/pages'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'

type LinkEntry = { urls: { name: string; content: string | null } }

/** Uses the stored links of the edition, and then loads the platform's. */
export async function updateUrls(): Promise<void> {
  offerStoredLinks()
  const { reply } = await fetchReply<ServerReply<LinkEntry[]>>(address('getUrls'), { silent: true })
  if (!reply) return
  // `run` reports an unreadable entry, and the others still count.
  for (const entry of reply.data ?? []) run(() => takeLink(entry))
  storeLinks()
  offerLinks()
}

function takeLink({ urls: { name, content } }: LinkEntry): void {
  const link = isLink(content) ? content : ''
  if (name === 'event_url') {
    PL.headerEventLink = withSource(link, 'evinfo')
    showIf(isLink(link), '#home_event_website')
  }
  appCfg.urls[name] = link
}

/** Uses the links that were stored after the platform's last answer. */
export function offerStoredLinks(): void {
  // `Object` turns a missing or damaged value into one without links.
  const urls: UrlSet = Object(getLocalStorageObj(`${appCfg.app_name}_urls`))
  // Odd, but kept: with accounts only these stored links are used; the others wait for the platform's answer.
  const names = hasAccounts()
    ? ['forgot_password', 'register', 'event_url', 'help']
    : Object.keys(urls)
  for (const name of names) {
    // Odd, but kept: an empty text, stored for a link that the edition lacks, replaces the app's own link. The
    // "null" that older versions of the app stored for it doesn't.
    if (typeof urls[name] === 'string' && urls[name] !== 'null') appCfg.urls[name] = urls[name]
  }
  offerLinks()
}

function storeLinks(): void {
  // The participant's own links aren't stored, because another person may use the app next.
  const { personal_page, mpc, ...lasting } = appCfg.urls
  setLocalStorageObj(`${appCfg.app_name}_urls`, lasting)
}

function offerLinks(): void {
  offerPasswordRecovery()
  showIf(isLink(appCfg.urls.register), '#login-register-link, #base_login_registered')
  offerNamedLinks()
}

/** The platform sends "null" for a link that an event doesn't have. */
const isLink = (link: string | null | undefined): link is string => Boolean(link) && link !== 'null'

function offerPasswordRecovery(): void {
  const { forgot_password } = appCfg.urls
  showIf(isLink(forgot_password) && !backEndCan('signInOnWebPage'), '.forgot_password')
}

/** Shows elements with `data-link` if the edition has that link, which for an image is the picture's address. */
function offerNamedLinks(): void {
  for (const element of all('[data-link]')) {
    const link = namedLink(element.dataset.link ?? '')
    showIf(link !== '', element)
    if (link && element instanceof HTMLImageElement) element.src = link
  }
}
