import type { Event } from 'stream-chat'
import { say } from '../core/parts/say'
import { PL } from '../core/pl'
import { colon } from '../core/texts/text'
import { refreshForums, showNewPost } from './forum-list'
import { largestPage } from './load-posts'
import { type CommunityPost, forumKind, isHidden, isOwn, titleOrText } from './posts'
import { drawPrivateChat } from './private-chat'
import { refreshChats } from './private-list'
import { reopenTopic } from './topic'
import { isViewed } from './views'

/** Shows a message that the chat service reports, if the view that it belongs to is open. */
export function showNewMessage({ message, cid = '', user }: Event): void {
  const forum = forumKind(cid)
  if (!message || isHidden(message)) return
  if (!forum) return showNewPrivateMessage(cid, message)
  const topic = PL.community_current_topic
  if (!isViewed('base-community', 'event_topic_feed')) {
    showNewPost(message, forum)
  } else if (message.parent_id === topic?.id && topic?.channel === forum) {
    // Scrolls to the participant's own reply.
    if (isOwn(user)) reopenTopic('max')
    // Odd, but kept: in the forums of the event and of teams, others' replies don't show in an open topic.
    else if (['company', 'all_events'].includes(forum)) reopenTopic()
  }
}

function showNewPrivateMessage(cid: string, message: CommunityPost): void {
  const isMine = isOwn(message.user)
  const isOpen = PL.currentPrivateChannel?.cid === cid
  if (!isOpen || !isChatViewed()) {
    refreshChats()
    return
  }
  const isAtEnd = scrollY + innerHeight > document.body.scrollHeight - 40
  drawPrivateChat()
  // Screen readers read out the sender and the text.
  if (!isMine) say(`${message.user?.name ?? ''}${colon()} ${titleOrText(message)}`)
  // Scrolls to the new message only for people who are writing or at the end of the chat.
  const isWriting = document.activeElement?.id === 'topic_message_private_reply'
  if (isMine || isWriting || isAtEnd) scrollTo(0, document.body.scrollHeight)
}

const isChatViewed = () => isViewed('community-private', 'private_topic_feed')

/** Loads the open view's news after a lost connection, or when the participant was added to a chat. */
export async function loadMissedNews(): Promise<void> {
  refreshForums()
  refreshChats()
  if (isViewed('base-community', 'event_topic_feed')) reopenTopic()
  if (!isChatViewed()) return
  // A smaller page could leave a gap between the known messages and the newest.
  const messages = { limit: largestPage }
  await PL.currentPrivateChannel?.watch({ messages }).catch(() => undefined)
  drawPrivateChat()
}
