import { fieldValue } from '../core/drawing'
import { PL } from '../core/pl'
import { attempt } from './chat-step'
import { handleMessageResult } from './message-result'
import { forumKind, isRefused } from './posts'
import { drawPrivateChat } from './private-chat'
import { reopenTopic } from './topic'
import { whileViewed } from './views'

/** Answers the open post. */
export async function sendTopicResponse(): Promise<void> {
  const topic = PL.community_current_topic
  const forum = topic && PL.forums[forumKind(topic.channel) ?? 'event']
  const reply = written('#topic_message_event_reply')
  if (!forum || !reply) return
  PL.gaTrackEvent('community', 'unique post', 'reply')
  const isStillHere = whileViewed()
  const answer = await attempt(() => forum.channel.sendMessage({ ...reply, parent_id: topic.id }))
  if (!answer) return
  if (isRefused(answer.message) || isUnchanged('#topic_message_event_reply', reply)) {
    await handleMessageResult(answer.message, 'topic', isStillHere())
  } else await reopenTopic()
}

/** Answers in the open private chat. */
export async function sendPrivateResponse(): Promise<void> {
  const channel = PL.currentPrivateChannel
  const reply = written('#topic_message_private_reply')
  if (!channel || !reply) return
  const isStillHere = whileViewed()
  const answer = await attempt(() => channel.sendMessage(reply))
  if (!answer) return
  if (isRefused(answer.message) || isUnchanged('#topic_message_private_reply', reply)) {
    await handleMessageResult(answer.message, 'private_topic', isStillHere())
  } else drawPrivateChat()
}

/** A message with its pictures; nothing where there is neither a word nor a picture. */
export function written(field: string) {
  const text = fieldValue(field)
  const attachments = PL.community_upload_files
  return text || attachments.length > 0 ? { text, flagged: false, attachments } : undefined
}

/** Whoever has gone on writing while a message was sent keeps what stands there now. */
const isUnchanged = (field: string, { text }: { text: string }): boolean =>
  ['', text].includes(fieldValue(field))

/** Lets the participant add a picture or film to what they are writing. */
export const attachMedia = (source: MediaSource): unknown => PL.cameraRollAuthorization(source)
type MediaSource =
  'communityTopic' | 'communityResponse' | 'communityPrivate' | 'communityPrivateNew'
