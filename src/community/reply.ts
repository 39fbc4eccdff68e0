import type { MessageResponse } from 'stream-chat'
import { PL } from '../core/pl'
import { messageSender } from './chat-step'
import { forumKind, titleOrText } from './posts'
import { drawPrivateChat, viewPrivateMessage } from './private-chat'
import { saySent, sendWriting } from './sending'
import { showOwnReply } from './topic'
import { shownWriting, writtenMessage } from './writing'

/** Odd, but kept: after a refused reply, the button "Return to Community" only closes the dialog. */
const stay = () => {}

/** Sends a reply to the open post. */
export async function sendTopicResponse(): Promise<void> {
  const topic = PL.community_current_topic
  const reply = writtenMessage()
  if (!topic || !reply) return
  PL.gaTrackEvent('community', 'unique post', 'reply')
  // The id of the event's forum may lack the name of its kind.
  const forum = forumKind(topic.channel) ?? 'event'
  const send = messageSender(() => PL.forums[forum]?.channel, { ...reply, parent_id: topic.id })
  const { isTaken, isHere, message } = await sendWriting(titleOrText(reply), send, stay)
  if (isTaken) saySent(titleOrText(reply))
  if (isTaken && isHere && message) await showOwnReply(message)
}

/** Sends a message in the open private chat. */
export async function sendPrivateResponse(): Promise<void> {
  // `community_current_topic` is the open post or, on this page, the open private chat.
  const chat = PL.community_current_topic
  const reply = writtenMessage()
  if (!chat || !reply) return
  const { isTaken, isHere, message } = await sendWriting(
    titleOrText(reply),
    messageSender((service) => service.channel('messaging', chat.channel), reply),
    stay,
  )
  if (isTaken) saySent(titleOrText(reply))
  if (!isTaken || !isHere) return
  // The message can be sent before the chat's other messages are loaded.
  if (!PL.currentPrivateChannel) return viewPrivateMessage(chat.id, chat.channel)
  // Adds the message here, because the live connection that reports it may be broken.
  PL.currentPrivateChannel.state.addMessageSorted(message as MessageResponse)
  drawPrivateChat()
  scrollTo(0, document.body.scrollHeight)
}

/** Lets the participant add a picture or film to what they are writing. */
export function attachMedia(formName: Parameters<typeof PL.cameraRollAuthorization>[0]): unknown {
  // The room `photos` adds the chosen file to this list.
  PL.community_upload_files = shownWriting()?.files ?? []
  return PL.cameraRollAuthorization(formName)
}
