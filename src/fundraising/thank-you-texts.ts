import type { FeedContent, ShareTexts } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { b64encode } from '../core/texts/base64'

const channels = ['linkedin', 'sms', 'twitter', 'facebook', 'whatsapp', 'snapchat'] as const
type Channel = (typeof channels)[number]

/** What the platform has written to thank donors with; it comes with each list of them. */
export type ThankYouTexts = {
  'ty-subject'?: string
  /** May hold markup. */
  'ty-message'?: string
  /** The channels that have a text. */
  platforms?: string | string[]
} & Partial<Record<`ty-feed-${Channel}`, FeedContent[]>>

/** Where these texts stand in `PL.feeds`. */
export const thankYouHash = b64encode('thank_you_donor')

/** The first e-mail of a session stays, while the other channels follow the latest reply. */
export function keepThankYouTexts(received: ThankYouTexts): void {
  const texts: ShareTexts = { ...PL.feeds[thankYouHash] }
  const subject = received['ty-subject']
  if (subject !== undefined && (!texts.email || texts.email.isOutdated)) {
    const message = received['ty-message'] ?? ''
    texts.email = { name: subject, subject, message, team: { type: 0 } }
  }
  for (const channel of channels) {
    const feeds = received[`ty-feed-${channel}`]
    if (feeds && received.platforms?.includes(channel)) texts[channel] = feeds[0] ?? {}
  }
  PL.feeds[thankYouHash] = texts
}
