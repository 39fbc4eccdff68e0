import { type FeedContent, fetchFeed } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { isTwitterReady } from './accounts'
import { openTwitterPostPrompt, type Tweet } from './tweet'

/** Opens the composer with the tweet of a share button. */
export function openTwitterLink(button: HTMLElement): unknown {
  const whoseDonors = ['personal', 'team'].find((whose) => button.matches(`.twitter-${whose}`))
  // Odd, but kept: analytics gets these labels with escaped apostrophes.
  const label = (button.getAttribute('gaLabel') ?? '').replaceAll("'", "\\'")
  if (whoseDonors)
    PL.gaTrackEvent('mobile fundraise', `thank donor ${whoseDonors}`, 'twitter logo image')
  else PL.gaTrackEvent('mobile send messages', 'twitter logo image', label)
  return fetchFeed(button, 'twitter', (feed) => shareTwitter(tweetOf(feed)))
}

/** `picture` decides whether a message has a picture at all, and `twitter_image` is the one that Twitter gets. */
const tweetOf = ({ description = '', url, picture, twitter_image }: FeedContent): Tweet => ({
  description,
  link: url || undefined,
  picture: (picture && twitter_image) || undefined,
})

export async function shareTwitter(tweet: Tweet): Promise<void> {
  if (await isTwitterReady()) openTwitterPostPrompt(tweet)
}
