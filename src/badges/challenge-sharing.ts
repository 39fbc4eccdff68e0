import { activityCategory } from '../core/analytics'
import { draw, html, show } from '../core/drawing'
import { whenNextPageIs } from '../core/pages'
import { type ShareChannel, shareButtons, shareChannels } from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { b64encode } from '../core/texts/base64'
import { plain, text } from '../core/texts/text'
import { type Challenge, type ChallengeKind, panelOf } from './challenge'

/** The platform's texts for sharing a challenge, by channel; a channel without a `feedname` has none. */
type BadgeFeedSet = { badge_title?: string } & Partial<Record<`feed_${ShareChannel}`, Feed[]>>
type Feed = { feedname?: string | null; title?: string; name?: string; description?: string }

/** The names of the channels in the labels of analytics. `shareButtons` reports "sms" as "text". */
const labels: Record<string, string> = {
  facebook: 'Facebook',
  email: 'Email',
  text: 'Text',
  linkedin: 'LinkedIn',
  twitter: 'Twitter',
  snapchat: 'Snapchat',
  whatsapp: 'Whatsapp',
}

/** Adds the share buttons to the open details of a challenge once their texts have loaded. */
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
  const title = set.badge_title ?? ''
  const byChannel = (part: 'feedname' | 'title') =>
    Object.fromEntries(shareChannels.map((name) => [name, feedOf(name)?.[part] ?? '']))
  const emailKey = keepEmail(feedOf('email'))
  const buttons = shareButtons({
    feeds: byChannel('feedname'),
    hash: emailKey,
    about: byChannel('title'),
    context: 'motion',
    report: (channel) => [activityCategory, `challenges ${kind}`, `${title} ${labels[channel]}`],
  })
  if (buttons.length === 0) return
  const area = `${panelOf(badge_id)} .mobile_badge_details_social_channels`
  const heading = text('home_page_motion_get_active_badge_social_channels_heading')
  draw(area, html`<h2>${heading}</h2><div class="actions">${buttons}</div>`)
  show(area)
}

/** Stores the e-mail in `PL.feeds`, where its share button looks for it; returns its key. */
function keepEmail({ feedname, name = '', title = '', description = '' }: Feed = {}): string {
  const key = b64encode(feedname ?? '')
  if (feedname) {
    const email = { name, subject: title, message: description }
    PL.feeds[key] = { ...PL.feeds[key], email }
  }
  return key
}

/** Opens the form for a new post in the community, with a subject about the completed challenge. */
export function badgeDetailsPost(title: string): void {
  const subject = plain('mobile_get_active_badge_details_fulfilled_post_community_subject', {
    '<challenge name>': title,
  })
  whenNextPageIs('base-community', () => PL.viewCreatePostAll(subject))
  PL.accessCommunity('base')
}
