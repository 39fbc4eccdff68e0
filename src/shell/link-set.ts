import { appCfg, type UrlSet } from '../core/config'
import { deviceCode } from '../core/device-identity'
import { all, showIf } from '../core/drawing'
import { donationForm, fillLink } from '../core/links'
import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import type { ServerReply } from '../core/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'

type UrlReply = ServerReply<{ urls: { name: string; content: string | null } }[]>

/** Loads the links of the edition and event: the stored ones at once, then the platform's. */
export function updateUrls(): void {
  updateUrlsUI(getLocalStorageObj(`${appCfg.app_name}_urls`))
  loadQuietly<UrlReply>('getUrls', (reply) => {
    for (const { urls } of reply.data ?? []) {
      const link = urls.content ?? ''
      if (urls.name === 'event_url') {
        PL.headerEventLink = link.replace(':sub_source', eventInfoSource())
        showIf(isLink(link), '#home_event_website')
      }
      appCfg.urls[urls.name] = link
    }
    updateUrlsUI(appCfg.urls)
  })
}

/** Stores a link set and puts its links where they are offered. */
function updateUrlsUI(urls: UrlSet | undefined): void {
  // What an unreadable store gives back is no link set.
  if (!urls || typeof urls !== 'object' || Object.keys(urls).length === 0) return
  // The participant's own pages are not kept: the next start may be somebody else's.
  const { personal_page, mpc, ...lasting } = urls
  setLocalStorageObj(`${appCfg.app_name}_urls`, lasting)
  for (const name of ['forgot_password', 'register', 'event_url', 'help']) {
    if (name in urls && urls[name] !== 'null') appCfg.urls[name] = urls[name]
  }
  offerPasswordRecovery()
  showIf(isLink(appCfg.urls.register), '#login-register-link, #base_login_registered')
  offerDonationForm()
}

/** The platform sends "null" for a link that an event doesn't have. */
const isLink = (link: string | undefined): boolean => Boolean(link) && link !== 'null'

export function offerPasswordRecovery(): void {
  const { forgot_password } = appCfg.urls
  showIf(isLink(forgot_password), '.forgot_password')
  for (const link of all('.forgot-password-link-class')) {
    link.dataset.url = forgot_password ? fillLink(forgot_password) : ''
  }
}

function offerDonationForm(): void {
  if (!appCfg.urls.personal_donation_form) return
  for (const control of all(
    '#process-donations-credit-card, #mobile_donations_donations_collect',
  )) {
    control.dataset.url = donationForm('Clct')
  }
}

/** Tells the event's website from which kind of device a visitor comes. */
function eventInfoSource(): string {
  if (appCfg.mobileOS === 'html5') return ':sub_source'
  return `pl${deviceCode().toLowerCase()}evinfo`
}
