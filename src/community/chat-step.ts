import type { Channel, Message } from 'stream-chat'
import { PL } from '../core/pl'
import { wentOut } from '../core/server/chat'
import type { ServerReply } from '../core/server/request'
import type { Answer } from '../core/server/save'
import type { Chat, CommunityPost } from './posts'
import { shownWriting } from './writing'

type Sent = { message?: CommunityPost }
/** The message as the chat service has stored or refused it. */
export type ChatReply = ServerReply<CommunityPost>

/** Turns a call of the chat service into a function that `save` can send. */
export const chatCaller =
  (step: (chat: Chat) => Promise<Sent>) => async (): Promise<Answer<ChatReply>> => {
    const chat = (await PL.initializeStreamChannel()) && PL.streamChat
    if (!chat) return { outcome: 'not sent' }
    try {
      const { message } = await answered(step(chat))
      return { outcome: wentOut(message) ? 'taken' : 'refused', reply: { data: message } }
    } catch (error) {
      // An error without a status leaves open whether the call has arrived.
      const { status = 500 } = error as { status?: number }
      return { outcome: status < 500 ? 'refused' : 'unanswered' }
    }
  }

/** Throws if the answer has no message: it came from a school's filter or a network's sign-in page. */
async function answered(sending: Promise<Sent>): Promise<Required<Sent>> {
  const { message } = await sending
  if (!message) throw new Error('This is no answer of the chat service')
  return { message }
}

/** Returns the function that sends a message of the open form. For a new chat it first creates the channel. */
export function messageSender(channelOf: (chat: Chat) => Channel | undefined, message: Message) {
  // A message that is sent again keeps its id, because the service takes each id only once.
  const ids = shownWriting()?.ids ?? new Map<string, string>()
  return chatCaller(async (chat) => {
    const channel = channelOf(chat)
    // With this status the message counts as refused: nothing was sent.
    if (!channel) throw Object.assign(new Error('There is no such channel'), { status: 404 })
    if (!channel.id) await channel.watch()
    const content = JSON.stringify([channel.cid, message])
    const id = ids.get(content) ?? crypto.randomUUID()
    ids.set(content, id)
    const answer = await answered(channel.sendMessage({ ...message, id }))
      // After an error, looks whether the message has arrived all the same.
      .catch((error) => answered(chat.getMessage(id)).catch(() => Promise.reject(error)))
    ids.delete(content)
    return answer
  })
}
