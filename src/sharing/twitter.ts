import { appCfg } from '../core/config'
import { failureBox } from '../core/connection'
import { showLoaderUntil } from '../core/loader'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'
import { type FeedContent, fetchFeed } from '../core/share-feeds'
import { browsers } from '../platform/browsers'
import { tellUnsent } from './outcome'
import { openTwitterPostPrompt, type Tweet } from './tweet'

export function openTwitterPopupLinkChoices(button = PL.element): unknown {
  if (!button) return
  const kind = 'twitter logo image'
  const donors = ['personal', 'team'].find((whose) => button.matches(`.twitter-${whose}`))
  const label = (button.getAttribute('gaLabel') ?? '').replaceAll("'", "\\'")
  if (donors) PL.gaTrackEvent('mobile fundraise', `thank donor ${donors}`, kind)
  else PL.gaTrackEvent('mobile send messages', kind, label)
  return openTwitterLink(button)
}

export async function openTwitterLink(button = PL.element): Promise<void> {
  if (button) await fetchFeed(button, 'twitter', (feed) => shareTwitter(tweetOf(feed)))
}

const tweetOf = ({ description = '', url, picture, twitter_image }: FeedContent): Tweet => ({
  description,
  link: url || undefined,
  picture: (picture && twitter_image) || undefined,
})

/** The platform tweets in the participant's name, once they have allowed it. */
export async function shareTwitter(tweet: Tweet): Promise<void> {
  if (await isTwitterReady()) openTwitterPostPrompt(tweet)
}

/** What the platform answers; without an answer the participant is told. */
async function askPlatform<Reply>(endpoint: string): Promise<Reply | undefined> {
  let answer: Reply | undefined
  await showLoaderUntil(
    ajaxRequest<Reply>({
      url: address(endpoint),
      type: 'GET',
      dataType: 'json',
      success(reply) {
        answer = reply
      },
      error: () => failureBox(),
    }),
  )
  return answer
}

type Authorization = { authorized?: boolean }

/** Where the platform may not tweet yet, the participant signs in on Twitter's own page. */
export async function isTwitterReady(): Promise<boolean> {
  const known = await askPlatform<Authorization>('twitterAuthorized')
  if (!known || known.authorized) return known?.authorized === true
  const page = await askPlatform<{ url?: string }>('twitterAuthorizationUrl')
  if (page && !page.url) tellUnsent()
  if (!page?.url) return false
  await browsers.openUntilClosed(page.url)
  const answer = await askPlatform<Authorization>('twitterAuthorized')
  appCfg.TwitterConnected = answer?.authorized === true
  return appCfg.TwitterConnected
}
