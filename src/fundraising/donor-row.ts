import { type Content, html } from '../core/drawing'
import { type Sharing, shareRow } from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { exactMoneyText } from '../core/texts/money'
import { plain } from '../core/texts/text'
import { thankYouHash } from './thank-you-texts'

export type Donor = {
  name?: string | null
  /** A text from some back ends. */
  amount: number | string
  email?: string | null
}

/** The row of a donor, which unfolds the buttons to thank them. */
export function donorRow(donor: Donor, whose: 'personal' | 'team'): Content {
  const name = donor.name?.trim() || plain('mobile_check_deposit_review_anonymous_donor')
  const amount = Number(donor.amount)
  const summary = html`
    <b class="avatar" aria-hidden="true">${[...name][0].toUpperCase()}</b>
    <span>${name} <small>${exactMoneyText(amount)}</small></span>`
  return shareRow(summary, {
    feeds: thankYouFeeds(),
    // The key of the texts in `PL.feeds`
    hash: thankYouHash,
    about: `${name}, ${exactMoneyText(amount)}`,
    context: whose,
    report: (channel) => ['mobile fundraise', `thank donor ${whose}`, channel],
    donor: { name, email: donor.email ?? '' },
  })
}

/** Returns the platform's name for the thank-you text of each channel that has one. */
function thankYouFeeds(): Sharing['feeds'] {
  const channels = Object.keys(PL.feeds[thankYouHash] ?? {})
  return Object.fromEntries(channels.map((channel) => [channel, feedName(channel)]))
}

function feedName(channel: string): string {
  if (channel === 'email') return 'thank_you'
  return channel === 'facebook' ? 'thank_you_donor' : `thank_you_donor_${channel}`
}
