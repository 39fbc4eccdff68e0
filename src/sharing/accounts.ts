import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { whileWanted } from '../core/parts/share-feeds'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  fetchReply,
  hasFailed,
  isUnsentOrDropped,
  type ServerReply,
  withValues,
} from '../core/server/request'
import { tellAbout } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { browsers } from '../device/browsers'
import { tellUnsent } from './outcome'

// On Twitter and LinkedIn the platform posts for participants, after they have allowed it on the network's page.
// Each step ends if people have left the page or tapped another share button meanwhile (`whileWanted`).

type TwitterReply = ServerReply & { authorized?: boolean; url?: string }

/** Asks the platform about the participant's Twitter account, and tells of a failure. */
async function askForTwitter(endpoint: string): Promise<TwitterReply | undefined> {
  const { reply, outcome } = await showLoaderUntil(fetchReply<TwitterReply>(address(endpoint)))
  const name = plain('mobile_social_channels_labels_twitter')
  if (hasFailed(outcome)) tellAbout(name, text('time_out'), { title: 'connection_error' })
  return hasSessionEnded(reply) ? undefined : reply
}

/** Whether the platform may tweet for the participant; if not, opens Twitter's page to allow it. */
export async function isTwitterReady(): Promise<boolean> {
  const isWanted = whileWanted()
  const known = await askForTwitter('twitterAuthorized')
  if (!known || !isWanted()) return false
  const isAllowed = known.authorized === true || (await signInToTwitter(isWanted))
  if (!isWanted()) return false
  appCfg.TwitterConnected = isAllowed
  return isAllowed
}

async function signInToTwitter(isWanted: () => boolean): Promise<boolean> {
  const page = await askForTwitter('twitterAuthorizationUrl')
  if (!page || !isWanted()) return false
  if (!page.url) {
    tellUnsent()
    return false
  }
  await browsers.openUntilClosed(page.url)
  return isWanted() && (await askForTwitter('twitterAuthorized'))?.authorized === true
}

/**
 * Whether the platform may post on LinkedIn for the participant; if not, opens LinkedIn's page to allow it. One
 * address of the platform either tells the state or redirects to that page. The app can't read a redirect to
 * LinkedIn, so an unknown or empty answer counts as one.
 */
export async function isLinkedInReady(): Promise<boolean> {
  if (appCfg.LinkedInConnected) return true
  const isWanted = whileWanted()
  const { sessionId, hash } = appCfg
  const url = withValues(`${appCfg.server_url}/oauth/linkedin`, { sessionId, hash })
  const asking = fetchReply<string>(url, { dataType: 'html' })
  const { reply: answer = '', outcome } = await showLoaderUntil(asking)
  if (isUnsentOrDropped(outcome) || !isWanted()) return false
  const data = /^\s*\{/.test(answer) ? JSON.parse(answer) : undefined
  const isAllowed = data ? 'access_token' in data : await followPlatformPage(answer, url)
  if (!isWanted()) return false
  if (data && !isAllowed && !hasSessionEnded(data)) tellUnsent()
  appCfg.LinkedInConnected = isAllowed
  return isAllowed
}

/** Reads the state from a web page, with which the platform may answer instead of data. */
async function followPlatformPage(page: string, url: string): Promise<boolean> {
  if (page.includes('Your LinkedIn account has been successfully connected')) return true
  // In spite of its words, this page means that the platform itself isn't set up for LinkedIn.
  if (page.includes('In order to use this feature you will first need to authenticate')) {
    const message = text('mobile_social_channels_linkedIn_not_configured_message')
    displayMsg(message, text('notice'), text('ok_text'))
    return false
  }
  return askForConsent(url)
}

/** Opens LinkedIn's page within the app, and waits until a page has loaded whose address tells the answer. */
function askForConsent(url: string): Promise<boolean> {
  return new Promise((resolve) => {
    const end = (isGiven: boolean) => {
      resolve(isGiven)
      browsers.close()
    }
    const follow = (address: string) => {
      const answer = new URL(address).searchParams
      if (answer.has('error')) end(false)
      else if (answer.has('code')) end(true)
    }
    browsers.watchInApp(url, follow, () => resolve(false))
  })
}
