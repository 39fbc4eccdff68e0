import { appCfg } from '../config'
import { createOLMbox, displayMsg } from '../dialogs/dialogs'
import { replaceString } from '../links/links'
import { currentPage } from '../pages'
import { currentPeriod } from '../period'
import { PL } from '../pl'
import { showLoaderUntil } from '../server/loader'
import { tellRefusal } from '../server/refusal'
import { address, fetchReply, isRefused, isVoid, type ServerReply } from '../server/request'
import { text } from '../texts/text'
import type { ShareChannel } from './share-buttons'

/** What the platform has written for one message on one channel; an empty text means "none". */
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
  team: { type: 0 }
  /** A link, goal or name has changed since, that may stand in it. */
  isOutdated?: boolean
}

/** The texts of one message: the e-mail, and what the other channels have fetched last. */
export type ShareTexts = { email?: FeedEmail } & Partial<Record<FeedChannel, FeedContent>>
type FeedChannel = Exclude<ShareChannel, 'email'> | 'instagram'

/**
 * Fetches what a tapped share button sends on its channel and hands it on, with its placeholders
 * filled. A missing or failed text says so, and can be asked for again.
 */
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
      wildcard: channel === 'facebook' ? 0 : undefined,
      product: appCfg.app_mode,
      team_feed: button.dataset.teamFeed === 'true' ? 1 : undefined,
    },
    retry,
  )
  if (!feed || !isWanted()) return
  const hash = button.getAttribute('hash') ?? ''
  PL.feeds[hash] = { ...PL.feeds[hash], [channel]: feed }
  await use({
    ...feed,
    title: filled(feed.title, button),
    caption: filled(feed.caption, button),
    description: filled(feed.description, button),
  })
}

/** Who has gone on to another page or share button meanwhile no longer wants to share. */
export function whileWanted(): () => boolean {
  const page = currentPage()
  const button = PL.element
  const period = currentPeriod()
  return () => !period.aborted && currentPage() === page && PL.element === button
}

/** Other apps take no empty parts. */
export const orBlank = (part: FeedContent['description']): string => part?.trim() || ' '

/** What Facebook's dialog takes from such a text. */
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

/** Nothing when there is no such text: then the user has been told. */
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
  else if (!isVoid(outcome)) tellFailedFeed(retry)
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

function filled(template: string | undefined, button: HTMLElement): string {
  return nameDonor(replaceString(template ?? ''), button)
}

/** A text without a donor to thank stays as it is. */
export function nameDonor(
  template: string,
  button: HTMLElement,
  prepare = (name: string) => name,
): string {
  const name = button.getAttribute('donor-name')
  return name === null ? template : template.replaceAll(':donor_name', () => prepare(name))
}
