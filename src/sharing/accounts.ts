import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { whileWanted } from '../core/parts/share-feeds'
import { failureBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  ajaxRequest,
  fetchReply,
  isVoid,
  type ServerReply,
  withValues,
} from '../core/server/request'
import { text } from '../core/texts/text'
import { browsers } from '../device/browsers'
import { tellUnsent } from './outcome'

// The platform posts in the participant's name, once they have allowed it on the network's own page.

/** What the platform answers; without an answer the participant is told. */
async function askPlatform<Reply extends ServerReply>(
  endpoint: string,
): Promise<Reply | undefined> {
  const { reply } = await showLoaderUntil(
    fetchReply<Reply>(address(endpoint), { error: () => failureBox() }),
  )
  return hasSessionEnded(reply) ? undefined : reply
}

type Authorization = ServerReply & { authorized?: boolean }

/** Whether the platform may tweet for the participant, who is asked where it may not yet. */
export async function isTwitterReady(): Promise<boolean> {
  const isWanted = whileWanted()
  const known = await askPlatform<Authorization>('twitterAuthorized')
  if (!known || !isWanted()) return false
  appCfg.TwitterConnected = known.authorized === true || (await signInToTwitter(isWanted))
  return appCfg.TwitterConnected && isWanted()
}

async function signInToTwitter(isWanted: () => boolean): Promise<boolean> {
  const page = await askPlatform<ServerReply & { url?: string }>('twitterAuthorizationUrl')
  if (!page || !isWanted()) return false
  if (!page.url) {
    tellUnsent()
    return false
  }
  await browsers.openUntilClosed(page.url)
  return (await askPlatform<Authorization>('twitterAuthorized'))?.authorized === true
}

/** The same for LinkedIn: one address tells whether it is allowed, and leads to its consent page. */
export async function isLinkedInReady(): Promise<boolean> {
  if (appCfg.LinkedInConnected) return true
  const isWanted = whileWanted()
  const { sessionId, hash } = appCfg
  const url = withValues(`${appCfg.server_url}/oauth/linkedin`, { sessionId, hash })
  let answer: unknown
  const outcome = await showLoaderUntil(
    ajaxRequest<unknown>({
      url,
      type: 'GET',
      dataType: 'json',
      complete(body) {
        answer = body
      },
    }),
  )
  if (isVoid(outcome) || !isWanted()) return false
  appCfg.LinkedInConnected =
    outcome === 'success'
      ? Object(answer).access_token !== undefined
      : await followLinkedInPage(String(answer ?? ''), url)
  const isRefused = outcome === 'success' && !appCfg.LinkedInConnected
  if (isRefused && !hasSessionEnded(Object(answer))) tellUnsent()
  return appCfg.LinkedInConnected
}

/** In place of data the platform may answer with a page, which says how things stand. */
async function followLinkedInPage(page: string, url: string): Promise<boolean> {
  if (page.includes('Your LinkedIn account has been successfully connected')) return true
  if (!page.includes('In order to use this feature you will first need to authenticate')) {
    return askForConsent(url)
  }
  const message = text('mobile_social_channels_linkedIn_not_configured_message')
  displayMsg(message, text('notice'), text('ok_text'))
  return false
}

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
