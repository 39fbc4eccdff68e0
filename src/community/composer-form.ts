import { draw, fieldValue, html, isShown } from '../core/drawing'
import { emptyForm, offerChoices } from '../core/parts/forms'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { text } from '../core/texts/text'
import { type ForumKind, forumNames, offeredForums } from './posts'

/** Offers the forums and categories that there are. */
export function offerPostChoices(): void {
  offerForums()
  offerChoices(
    '#new_post_category',
    PL.community_categories.map((category) => html`<option>${category}</option>`),
  )
}

/** The widest audience comes last: nobody should write to all events in haste. */
const byAudience: ForumKind[] = ['event', 'team', 'company', 'all_events']

function offerForums(): void {
  const offered = byAudience.filter((kind) => PL.forums[kind])
  offerChoices(
    '#new_post_forum',
    offered.map((kind) => html`<option value=${kind}>${text(forumNames[kind].choice)}</option>`),
  )
}

/** Whoever is led straight to the form is there before the forums are known. */
export async function awaitForums(): Promise<void> {
  if (offeredForums().length > 0) return
  const period = currentPeriod()
  const isConnected = await PL.initializeStreamChannel()
  if (period.aborted) return
  if (isConnected) offerForums()
  else failureBox(awaitForums)
}

/** A new post that has been begun, and neither sent nor given up. */
export const isPostBegun = (): boolean =>
  isShown('#create_event_topic_section') &&
  isShown('#new_post_forum') &&
  ['topic_subject_event', 'topic_message_event'].some((field) => fieldValue(`#${field}`) !== '')

let pictures: typeof PL.community_upload_files = []

/** Private chats collect theirs in the same list. */
export function keepPictures(): void {
  pictures = PL.community_upload_files
}

export function resumePost(): void {
  PL.community_upload_files = pictures
  PL.community_upload_page = 'topic'
}

/** Empties the form for a post, with the pictures that were to go with it. */
export function clearNewPostForm(): void {
  emptyForm('create_event_topic_section')
  clearAttachments('#community_topic_uploaded_thumbnails')
}

/** The same for the reply to a post. */
export function clearReply(): void {
  emptyForm('event_topic_feed')
  clearAttachments('#community_response_uploaded_thumbnails')
}

function clearAttachments(thumbnails: string): void {
  PL.community_upload_files = []
  draw(thumbnails, '')
}
