import { all, draw, fieldValue, hide, show, showIf } from '../core/drawing'
import { check, rule, setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { once } from '../core/server/one-step'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { attempt } from './chat-step'
import { awaitForums, clearNewPostForm, isPostBegun, offerPostChoices } from './composer-form'
import { baseCommunityAllForumsClick } from './forum-list'
import { handleMessageResult } from './message-result'
import { type ForumKind, forumKind, forumNames, isRefused } from './posts'
import { written } from './reply'
import { showView, whileViewed } from './views'

/** Opens the form for a new post; whoever leads here may fill in a subject afterwards. */
export function viewCreatePostAll(): void {
  PL.gaTrackEvent('community', 'posts', 'create a post')
  PL.editingCommunityPostId = undefined
  PL.communityEditingTypeComment = false
  clearNewPostForm()
  offerPostChoices()
  openForm('create_event_topic_title', 'post_event_topic_button')
  show('#new_post_forum')
  hide('#edit_post_forum_label')
  awaitForums()
}

function openForm(title: TextKey, save: TextKey): void {
  draw('#create_event_topic_heading', text(title))
  draw('#save_post_button', text(save))
  showIf(
    !PL.communityEditingTypeComment,
    '#community_post_title_section, #community_post_category_section',
  )
  for (const choice of all('#new_post_forum, #new_post_category') as HTMLSelectElement[]) {
    choice.onchange = () => PL.gaTrackEvent('community', 'create a post', choice.value)
  }
  showView('create_event_topic_section')
  scrollTo(0, 0)
}

/** Opens the form with a post or reply of one's own, once that is there to be changed. */
export async function editCommunityPost(id: string): Promise<void> {
  PL.gaTrackEvent('community', 'posts', 'edit post')
  const isStillHere = whileViewed()
  const answer = await attempt((chat) => chat.getMessage(id))
  if (!answer || !isStillHere()) return
  const { message } = answer
  clearNewPostForm()
  PL.editingCommunityPostId = message.id
  PL.communityEditingTypeComment = Boolean(message.parent_id)
  offerPostChoices()
  openForm('update_event_topic_title', 'update_post_event_topic_button')
  hide('#new_post_forum')
  show('#edit_post_forum_label')
  const kind = forumKind(message.channel?.cid ?? message.cid ?? '')
  draw('#edit_post_forum_label', kind ? text(forumNames[kind].choice) : '')
  setValue('#topic_subject_event', message.title)
  setValue('#topic_message_event', message.text)
  if (message.category) setValue('#new_post_category', message.category)
  PL.community_upload_files = (message.attachments ?? []) as typeof PL.community_upload_files
  PL.community_upload_page = 'topic'
  PL.displayCommunityUploadedMedia()
}

/** Sends the new post, or the changed one. */
export async function saveCommunityPost(): Promise<void> {
  const id = PL.editingCommunityPostId
  const isReply = PL.communityEditingTypeComment
  const [title, forum, category] = [
    'topic_subject_event',
    'new_post_forum',
    'new_post_category',
  ].map((field) => fieldValue(`#${field}`))
  const message = written('#topic_message_event')
  const isComplete = check([
    rule('#topic_subject_event', !isReply && !title, 'community_message_required_subject_field'),
    rule('#new_post_forum', !id && !forum, 'community_message_required_forum_field'),
    rule(
      '#new_post_category',
      !isReply && !category && PL.community_categories.length > 0,
      'community_message_required_category_field',
    ),
    rule('#topic_message_event', !message, 'community_message_required_message_field'),
  ])
  if (!isComplete || !message) return
  const post = isReply ? message : { ...message, title, category }
  if (id) await updateCommunityPost({ ...post, id })
  else
    await once(JSON.stringify([forum, post]), () => createCommunityPost(post, forum as ForumKind))
}

type Post = NonNullable<ReturnType<typeof written>>

async function createCommunityPost(post: Post, forum: ForumKind): Promise<void> {
  PL.gaTrackEvent('community', 'create a post', 'post topic')
  const isStillHere = whileViewed()
  const answer = await attempt(async () => PL.forums[forum]?.channel.sendMessage(post))
  if (!answer) return
  const isHere = isStillHere()
  // Nobody must find it in the form again, as if it had not been sent.
  const isInForm = isPostBegun() && fieldValue('#topic_message_event') === post.text
  if (!isHere && isInForm && !isRefused(answer.message)) baseCommunityAllForumsClick()
  await handleMessageResult(answer.message, 'post', isHere)
}

async function updateCommunityPost(post: Post & { id: string }): Promise<void> {
  const isStillHere = whileViewed()
  const answer = await attempt((chat) => chat.updateMessage(post))
  if (!answer) return
  // A refused change can be mended where it stands.
  const isEdited = PL.editingCommunityPostId === post.id
  if (isEdited && !isRefused(answer.message)) PL.editingCommunityPostId = undefined
  await handleMessageResult(answer.message, 'update', isStillHere())
}

/** Another picture or video less. */
export function removeCommunityImage(asset_url: string): void {
  PL.community_upload_files = PL.community_upload_files.filter(
    (file) => file.asset_url !== asset_url,
  )
  PL.displayCommunityUploadedMedia()
}
