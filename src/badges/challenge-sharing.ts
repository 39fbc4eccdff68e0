import { activityCategory } from '../core/analytics'
import { draw, html, show } from '../core/drawing'
import { whenNextPageIs } from '../core/pages'
import { type ShareChannel, shareButtons, shareChannels } from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { b64encode } from '../core/texts/base64'
import { plain, text } from '../core/texts/text'
import { type Challenge, type ChallengeKind, panelOf } from './challenge'

/** What the platform has written for a challenge: one entry for each channel, without a name for none. */
type BadgeFeedSet = { badge_title?: string } & Partial<Record<`feed_${ShareChannel}`, Feed[]>>
type Feed = { feedname?: string | null; title?: string; name?: string; description?: string }

/** How reports name the channels. */
const names: Record<string, string> = {
  facebook: 'Facebook',
  email: 'Email',
  text: 'Text',
  linkedin: 'LinkedIn',
  twitter: 'Twitter',
  snapchat: 'Snapchat',
  whatsapp: 'Whatsapp',
}

/** The challenge shows at once; its share buttons join it when their texts have arrived. */
export async function displayGetActiveBadgeSocialChannels(
  badge_id: Challenge['badge_id'],
  kind: ChallengeKind,
): Promise<void> {
  const url = address('getBadgeFeeds', { badge_id, achieved: kind === 'achieved' ? 1 : 0 })
  const { reply } = await fetchReply<BadgeFeedSet>(url, { silent: true })
  if (reply) createGetActiveBadgeSocialChannels(reply, badge_id, kind)
}

function createGetActiveBadgeSocialChannels(
  set: BadgeFeedSet,
  badge_id: Challenge['badge_id'],
  kind: ChallengeKind,
): void {
  const feedOf = (channel: ShareChannel) => set[`feed_${channel}`]?.[0]
  const hash = keepEmail(feedOf('email'))
  const title = set.badge_title ?? ''
  const ofFeeds = (part: 'feedname' | 'title') =>
    Object.fromEntries(shareChannels.map((name) => [name, feedOf(name)?.[part] ?? '']))
  const buttons = shareButtons({
    feeds: ofFeeds('feedname'),
    hash,
    about: ofFeeds('title'),
    context: 'motion',
    report: (channel) => [activityCategory, `challenges ${kind}`, `${title} ${names[channel]}`],
  })
  if (buttons.length === 0) return
  const area = `${panelOf(badge_id)} .mobile_badge_details_social_channels`
  const heading = text('home_page_motion_get_active_badge_social_channels_heading')
  draw(area, html`<h2>${heading}</h2><div class="actions">${buttons}</div>`)
  show(area)
}

/** The e-mail is at hand when its button is tapped. Answers where it is kept. */
function keepEmail({ feedname, name = '', title = '', description = '' }: Feed = {}): string {
  const hash = b64encode(feedname ?? '')
  if (feedname) {
    const email = { name, subject: title, message: description, team: { type: 0 as const } }
    PL.feeds[hash] = { ...PL.feeds[hash], email }
  }
  return hash
}

/** Begins a post that tells the community of a completed challenge. */
export function badgeDetailsPost(title: string): void {
  const subject = plain('mobile_get_active_badge_details_fulfilled_post_community_subject', {
    '<challenge name>': title,
  })
  whenNextPageIs('base-community', () => PL.viewCreatePostAll(subject))
  PL.accessCommunity('base')
}
