import { appCfg } from '../config'
import { createOLMbox, displayMsg } from '../dialogs/dialogs'
import { replaceString } from '../links/links'
import { currentPage } from '../pages'
import { currentPeriod } from '../period'
import { PL } from '../pl'
import { showLoaderUntil } from '../server/loader'
import { tellRefusal } from '../server/refusal'
import {
  address,
  fetchReply,
  isRefused,
  isUnsentOrDropped,
  type ServerReply,
} from '../server/request'
import { text } from '../texts/text'
import type { ShareChannel } from './share-buttons'

/** The platform's texts for one message on one channel; an empty text counts as missing. */
export type FeedContent = {
  title?: string
  caption?: string
  description?: string
  url?: string
  picture?: string
  twitter_image?: string
  linkedin_image?: string
  instagram_image?: string
  snapchat_image?: string
}

type FeedEmail = {
  name: string
  subject: string
  message: string
  /** A link, goal or name has changed since the e-mail was loaded, which may contain it. */
  isOutdated?: boolean
}

/** The loaded texts of one message, by channel. */
export type ShareTexts = { email?: FeedEmail } & Partial<Record<FeedChannel, FeedContent>>
type FeedChannel = Exclude<ShareChannel, 'email'> | 'instagram'

/** Loads the text for a tapped share button, fills its placeholders and calls `use` with it. */
export async function fetchFeed(
  button: HTMLElement,
  channel: FeedChannel,
  use: (feed: FeedContent) => unknown,
): Promise<void> {
  const retry = () => fetchFeed(button, channel, use)
  const isWanted = whileWanted()
  const feed = await loadFeed(
    {
      feedname: button.getAttribute('feedname'),
      // Odd, but kept: 0 for Facebook, and no value for the other channels.
      wildcard: channel === 'facebook' ? 0 : undefined,
      product: appCfg.app_mode,
      team_feed: button.dataset.teamFeed === 'true' ? 1 : undefined,
    },
    retry,
  )
  if (!feed || !isWanted()) return
  // The attribute `hash` identifies the message of the button.
  const message = button.getAttribute('hash') ?? ''
  // Posts on LinkedIn take this text from `PL.feeds`, because the platform fills their placeholders itself.
  PL.feeds[message] = { ...PL.feeds[message], [channel]: feed }
  await use({
    ...feed,
    title: filled(feed.title, button),
    caption: filled(feed.caption, button),
    description: filled(feed.description, button),
  })
}

/** Returns a function that tells whether people are still on this page and tapped no other share button. */
export function whileWanted(): () => boolean {
  const page = currentPage()
  const button = PL.element
  const period = currentPeriod()
  return () => !period.aborted && currentPage() === page && PL.element === button
}

/** A blank for an empty text, which other apps don't accept. */
export const orBlank = (part: FeedContent['description']): string => part?.trim() || ' '

/**
 * The values for a post on Facebook: the text as `quote`, and the caption below it as `description`. Also fills
 * the placeholders, which a text from `loadFeed` still has.
 */
export const facebookPost = ({ url, description = '', caption = '' }: FeedContent) => ({
  href: url || undefined,
  quote: orBlank(replaceString(description)),
  description: orBlank(replaceString(caption)),
})

type FeedQuery = {
  feedname: string | null
  wildcard?: 0
  product: typeof appCfg.app_mode
  team_feed?: 1
}

export const loadFeed = (
  query: FeedQuery,
  retry: () => unknown,
  tellMissing?: () => void,
): Promise<FeedContent | undefined> => loadShareText(address('getFeed', query), retry, tellMissing)

/** Loads a text to share; if that fails, tells people and returns undefined. */
export async function loadShareText<Text>(
  url: string,
  retry: () => unknown,
  tellMissing = tellMissingFeed,
): Promise<Text | undefined> {
  const { reply, outcome } = await showLoaderUntil(fetchReply<ServerReply<Text[]>>(url))
  const found = reply?.data?.[0]
  if (found) return found
  if (isRefused(reply)) tellRefusal(reply)
  else if (outcome === 'success') tellMissing()
  else if (!isUnsentOrDropped(outcome)) tellFailedFeed(retry)
}

function tellMissingFeed(): void {
  displayMsg(text('feed_missing'), text('feed_error'), text('ok_text'))
}

function tellFailedFeed(retry: () => unknown): void {
  createOLMbox({
    onlyTells: true,
    title: text('error_text'),
    message: text('time_out'),
    buttons: [{ text: text('retry_text'), onclick: retry }, { text: text('close_text') }],
  })
}

/** Fills placeholders such as ":event_name", and the donor's name. */
function filled(template: string | undefined, button: HTMLElement): string {
  return nameDonor(replaceString(template ?? ''), button)
}

/** Fills in the donor's name, if the button has one; `prepare` escapes it for a text with markup. */
export function nameDonor(
  template: string,
  button: HTMLElement,
  prepare = (name: string) => name,
): string {
  const name = button.getAttribute('donor-name')
  return name === null ? template : template.replaceAll(':donor_name', () => prepare(name))
}
