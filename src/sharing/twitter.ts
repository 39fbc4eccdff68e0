import { type FeedContent, fetchFeed } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { isTwitterReady } from './accounts'
import { openTwitterPostPrompt, type Tweet } from './tweet'

/** Opens the composer with the tweet of a share button. */
export function openTwitterLink(button: HTMLElement): unknown {
  const kind = 'twitter logo image'
  const donors = ['personal', 'team'].find((whose) => button.matches(`.twitter-${whose}`))
  // Analytics gets these labels with escaped apostrophes.
  const label = (button.getAttribute('gaLabel') ?? '').replaceAll("'", "\\'")
  if (donors) PL.gaTrackEvent('mobile fundraise', `thank donor ${donors}`, kind)
  else PL.gaTrackEvent('mobile send messages', kind, label)
  return fetchFeed(button, 'twitter', (feed) => shareTwitter(tweetOf(feed)))
}

/** The tweet has a picture only if the message itself has one, too. */
const tweetOf = ({ description = '', url, picture, twitter_image }: FeedContent): Tweet => ({
  description,
  link: url || undefined,
  picture: (picture && twitter_image) || undefined,
})

export async function shareTwitter(tweet: Tweet): Promise<void> {
  if (await isTwitterReady()) openTwitterPostPrompt(tweet)
}
