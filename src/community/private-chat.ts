import type { Channel } from 'stream-chat'
import { draw, html, nothing } from '../core/drawing'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { attachments, author, moreButton } from './message'
import { type CommunityPost, isHidden } from './posts'
import { namesOf, others } from './private-list'
import { timeDate } from './times'
import { isViewed, showView } from './views'
import { showMessageForm } from './writing'

const pageSize = 25
/** Without `limit` the client can't tell whether there are older messages (`hasPrev`). */
const latestMessages = { messages: { limit: pageSize } }

/** Opens a private chat at its latest message. Odd, but kept: the message's `id` makes no difference. */
export async function viewPrivateMessage(id: string, channelName: string): Promise<void> {
  const channel = channelName.replace('messaging:', '')
  PL.community_current_topic = { id, channel }
  showView('private_topic_feed')
  showMessageForm('private_topic_feed', channel)
  const held = PL.streamChat?.activeChannels[`messaging:${channel}`]
  draw('#private_topic_title', held ? namesOf(others(held)) : '')
  draw('#private_topic_messages', loadingNotice())
  const chat = await watch(channel).catch(() => undefined)
  if (PL.community_current_topic?.channel !== channel) return
  if (!chat) {
    const retry = () => viewPrivateMessage(id, channel)
    return draw('#private_topic_messages', failureNotice(retry))
  }
  PL.currentPrivateChannel = chat
  drawPrivateChat()
  if (isViewed('community-private', 'private_topic_feed')) scrollTo(0, document.body.scrollHeight)
}

async function watch(id: string): Promise<Channel | undefined> {
  const isConnected = await PL.initializeStreamChannel()
  const chat = isConnected ? PL.streamChat?.channel('messaging', id) : undefined
  await chat?.watch(latestMessages)
  return chat
}

export async function loadOlderMessages(): Promise<void> {
  const chat = PL.currentPrivateChannel
  if (!chat) return
  const messages = { limit: pageSize, id_lt: chat.state.messages[0]?.id }
  const older = await chat.query({ messages }).catch(() => undefined)
  if (chat !== PL.currentPrivateChannel) return
  if (!older) return showFailure(loadOlderMessages)
  // The client itself misses the end if the last page has only shadow-banned messages, which it leaves out.
  if (older.messages.length < pageSize)
    Object.assign(chat.state.messagePagination, { hasPrev: false })
  drawPrivateChat()
}

/** Draws the open chat, whose messages the chat service's client keeps up to date. */
export function drawPrivateChat(): void {
  const chat = PL.currentPrivateChannel
  if (!chat) return
  draw('#private_topic_title', namesOf(others(chat)))
  const messages = (chat.state.messages as CommunityPost[]).filter((message) => !isHidden(message))
  // With the year, such as "Jan 5, 2027".
  const days = messages.map(({ created_at }) => timeDate(created_at, true))
  draw('#private_topic_messages', [
    chat.state.messagePagination.hasPrev ? moreButton('loadOlderMessages') : nothing,
    html`<ul class="card replies">
      ${messages.map((message, at) => [
        days[at] === days[at - 1] ? '' : html`<li class="day"><small>${days[at]}</small></li>`,
        html`<li class="post" data-row=${message.id}>
          ${author(message, 'private')}
          <p class="written">${message.text ?? ''}</p>
          ${attachments(message)}
        </li>`,
      ])}
    </ul>`,
  ])
}
