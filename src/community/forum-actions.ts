import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { save } from '../core/server/save'
import { chatCaller } from './chat-step'
import { displayMainMessages } from './forum-list'
import { keepPost } from './load-posts'
import { forumKind } from './posts'
import { reopenTopic, viewEventTopic } from './topic'
import { isViewed } from './views'

/** Opens a post from the list: at its beginning, or with `isToAnswer` at the field for a reply. */
export function openPost(id: string, forumId: string, isToAnswer: boolean): void {
  if (isToAnswer) PL.gaTrackEvent('community', 'posts page', 'reply')
  // "max" scrolls to the end, where the field is.
  viewEventTopic(id, forumId, isToAnswer ? 'max' : undefined)
  if (isToAnswer) find('#topic_message_event_reply')?.focus()
}

/** Likes a post or a reply. If that fails, a dialog calls it by `name`, its title or text. */
export async function reactToTopic(id: string, forumId: string, name: string): Promise<void> {
  const topic = PL.community_current_topic
  PL.gaTrackEvent('community', topic ? 'unique post' : 'posts page', 'like')
  // The id of the event's forum may lack the name of its kind.
  const forum = PL.forums[forumKind(forumId) ?? 'event']
  if (!forum) return
  const send = chatCaller(() => forum.channel.sendReaction(id, { type: 'love' }))
  const { isTaken, reply } = await save({ name, send })
  if (!isTaken) return
  if (reply?.data) keepPost(reply.data)
  // Doesn't open the topic again if people have left it meanwhile.
  if (topic) return isViewed('base-community', 'event_topic_feed') ? reopenTopic() : undefined
  displayMainMessages()
}
