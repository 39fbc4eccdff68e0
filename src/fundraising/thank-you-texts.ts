import type { FeedContent, ShareTexts } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { b64encode } from '../core/texts/base64'

const channels = ['linkedin', 'sms', 'twitter', 'facebook', 'whatsapp', 'snapchat'] as const
type Channel = (typeof channels)[number]

/** The platform's texts to thank donors, which are part of each list of donors. */
export type ThankYouTexts = {
  'ty-subject'?: string
  /** May hold markup. */
  'ty-message'?: string
  /** The channels that have a text. */
  platforms?: string | string[]
} & Partial<Record<`ty-feed-${Channel}`, FeedContent[]>>

/** The key of these texts in `PL.feeds`, where all keys are names of messages in Base64. */
export const thankYouHash = b64encode('thank_you_donor')

/**
 * Stores the texts that came with a list of donors. Odd, but kept: new texts replace those of the channels, while
 * the first e-mail stays until a link, goal or name has changed that it may contain (`isOutdated`).
 */
export function keepThankYouTexts(received: ThankYouTexts): void {
  const texts: ShareTexts = { ...PL.feeds[thankYouHash] }
  const subject = received['ty-subject']
  if (subject !== undefined && (!texts.email || texts.email.isOutdated)) {
    const message = received['ty-message'] ?? ''
    // Scripts in an app's `custom` folder may read the subject as `name`, too.
    texts.email = { name: subject, subject, message }
  }
  for (const channel of channels) {
    const feeds = received[`ty-feed-${channel}`]
    if (feeds && received.platforms?.includes(channel)) texts[channel] = feeds[0] ?? {}
  }
  PL.feeds[thankYouHash] = texts
}
