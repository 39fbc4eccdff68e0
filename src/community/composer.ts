import { draw, fieldValue, isShown, showIf } from '../core/drawing'
import { leavePage } from '../core/pages'
import { rule, setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { chatCaller, messageSender } from './chat-step'
import { awaitForums, offerPostChoices } from './composer-form'
import { baseCommunityAllForumsClick } from './forum-list'
import { keepPost, takeNewPost } from './load-posts'
import {
  type CommunityPost,
  type ForumKind,
  filesOf,
  forumKind,
  forumNames,
  titleOrText,
} from './posts'
import { checkMessage, returnToCommunity, sendWriting, tell } from './sending'
import { accessCommunity } from './status'
import { reopenTopic } from './topic'
import { showView, whileViewed } from './views'
import {
  giveUpWriting,
  isBegun,
  lastBegun,
  showMessageForm,
  type Writing,
  writtenMessage,
} from './writing'

const view = 'create_event_topic_section'

/** Returns the key of a new post: the app keeps one unsent post for each subject that other pages suggest. */
const aboutNew = (subject = '') => `new ${subject}`

/** Opens the form for a new post, with the subject that a page outside the community suggests, if any. */
export function viewCreatePostAll(subject = ''): void {
  PL.gaTrackEvent('community', 'posts', 'create a post')
  const post = openForm(aboutNew(subject))
  if (!isBegun(post)) setValue('#topic_subject_event', subject)
  awaitForums()
}

function openForm(about: string, edited?: CommunityPost): Writing {
  const writing = prepareForm(about, edited)
  showView(view)
  return writing
}

/** Prepares the form for a new post, or to edit one. Once that is sent, an empty form for a new post follows. */
function prepareForm(about: string, edited?: CommunityPost): Writing {
  PL.editingCommunityPostId = edited?.id
  PL.communityEditingTypeComment = Boolean(edited?.parent_id)
  const writing = showMessageForm(view, about, () => prepareForm(aboutNew()))
  const label = (name: TextKey, whileEditing: TextKey) => text(edited ? whileEditing : name)
  draw('#create_event_topic_heading', label('create_event_topic_title', 'update_event_topic_title'))
  draw('#save_post_button', label('post_event_topic_button', 'update_post_event_topic_button'))
  showIf(
    !PL.communityEditingTypeComment,
    '#community_post_title_section, #community_post_category_section',
  )
  showIf(!edited, '#new_post_forum')
  showIf(edited !== undefined, '#edit_post_forum_label')
  offerPostChoices()
  return writing
}

/** Loads a post or reply of the participant's own and opens the form to edit it. */
export async function editCommunityPost(id: string): Promise<void> {
  PL.gaTrackEvent('community', 'posts', 'edit post')
  const isStillHere = whileViewed()
  const { reply } = await showLoaderUntil(chatCaller((chat) => chat.getMessage(id))())
  if (!isStillHere()) return
  const message = reply?.data
  if (!message) return showFailure(() => editCommunityPost(id))
  const post = openForm(id, message)
  const kind = forumKind(message.channel?.cid ?? message.cid ?? '')
  draw('#edit_post_forum_label', kind ? text(forumNames[kind].choice) : '')
  if (isBegun(post)) return
  setValue('#topic_subject_event', message.title)
  setValue('#topic_message_event', message.text)
  if (message.category) setValue('#new_post_category', message.category)
  post.files.push(...(filesOf(message) as typeof post.files))
  // The room `photos` shows these files in the form.
  PL.community_upload_files = post.files
  PL.community_upload_page = 'topic'
  PL.displayCommunityUploadedMedia()
}

/** Sends the new or edited post. */
export async function saveCommunityPost(): Promise<void> {
  const id = PL.editingCommunityPostId
  const isReply = PL.communityEditingTypeComment
  const [title, forum, category] = [
    'topic_subject_event',
    'new_post_forum',
    'new_post_category',
  ].map((field) => fieldValue(`#${field}`))
  const message = writtenMessage()
  const isComplete = checkMessage([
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
  if (!id) PL.gaTrackEvent('community', 'create a post', 'post topic')
  const send = id
    ? chatCaller((chat) => chat.updateMessage({ ...post, id }))
    : messageSender(() => PL.forums[forum as ForumKind]?.channel, post)
  // The dialog about a refused new post leads back to the list; after a refused edit people stay in the form.
  const goBack = id ? undefined : baseCommunityAllForumsClick
  const { isTaken, isHere, message: taken } = await sendWriting(titleOrText(post), send, goBack)
  if (!isTaken) return
  if (taken && id) keepPost(taken)
  else if (taken) takeNewPost(taken, forum as ForumKind)
  // Only an edited post returns to the open topic; a new one returns to the list.
  const isOfTopic = id && PL.community_current_topic
  // Leaves the form, which is empty now, before the dialog opens.
  if (isHere) await (isOfTopic ? reopenTopic() : baseCommunityAllForumsClick())
  // After a new post the list is open already, and must not count twice in analytics. Odd, but kept: after an edit it
  // does.
  const goOn = isHere && !id ? () => accessCommunity('base') : returnToCommunity
  tell(titleOrText(post), 'message_sent', goOn)
}

/**
 * Returns whether the page shows a new post that people have begun. Only the form for a new post has a choice of
 * forums, and only the shown form is in the document.
 */
export const isPostBegun = (): boolean =>
  isShown(`#${view}`) && isShown('#new_post_forum') && lastBegun(view)?.form.isConnected === true

/** Leaves the form. "Cancel" discards the text; "back" keeps a new post, and asks before it discards an edit. */
export function leaveComposer(label: 'back' | 'cancel'): unknown {
  PL.gaTrackEvent('community', 'create a post', label)
  const giveUp = () => {
    giveUpWriting()
    baseCommunityAllForumsClick()
  }
  if (label === 'cancel') return giveUp()
  return PL.editingCommunityPostId ? leavePage(giveUp) : baseCommunityAllForumsClick()
}
