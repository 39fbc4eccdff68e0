import { PL } from '../core/pl'
import { attempt } from './chat-step'
import { displayMainMessages } from './forum-list'
import { keepPost } from './load-posts'
import { forumKind } from './posts'
import { reopenTopic, viewEventTopic } from './topic'

/** Opens a post from the list: to be read, or at its latest replies, with room to answer. */
export function openPost(id: string, cid: string, isToAnswer: boolean): Promise<void> {
  PL.gaTrackEvent('community', 'posts page', 'reply')
  return viewEventTopic(id, cid, isToAnswer ? 'max' : undefined)
}

/** Likes a post or a reply. */
export async function reactToTopic(id: string, cid: string): Promise<void> {
  const topic = PL.community_current_topic
  PL.gaTrackEvent('community', topic ? 'unique post' : 'posts page', 'like')
  const forum = PL.forums[forumKind(cid) ?? 'event']
  const answer = await attempt(async () => forum?.channel.sendReaction(id, { type: 'love' }))
  if (!answer) return
  if (topic) return reopenTopic()
  keepPost(answer.message)
  displayMainMessages()
}
