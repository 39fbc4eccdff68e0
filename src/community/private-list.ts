import type { Channel } from 'stream-chat'
import { draw, html, nothing } from '../core/drawing'
import { emptyNotice, failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { becomeLatest } from '../core/server/request'
import { plain } from '../core/texts/text'
import { attachments, portrait } from './message'
import { type ChatUser, type CommunityPost, forumKind, isBlocked, isHidden, isOwn } from './posts'
import { timeDate } from './times'
import { isViewed, showView } from './views'

/** The most chats that the chat service returns for one request. */
const pageSize = 30

/** Closes the open chat and shows the list of private chats. */
export function baseCommunityPrivateClick(): void {
  PL.showCommunityType = 'private'
  PL.community_current_topic = undefined
  PL.currentPrivateChannel = undefined
  showView('community_private_main')
  showInPlaceOfList('#community_private_messages_list', loadingNotice())
  drawChats()
}

/** Loads the list of chats again if it is open. */
export async function refreshChats(): Promise<void> {
  if (isViewed('community-private', 'community_private_main')) await drawChats()
}

async function drawChats(): Promise<void> {
  const period = currentPeriod()
  const isNewest = becomeLatest('private chats')
  const chats = await privateChats().catch(() => undefined)
  if (period.aborted || !isNewest()) return
  if (!chats) {
    return draw('#community_private_messages_list', failureNotice(baseCommunityPrivateClick))
  }
  const rows = chats.flatMap(row)
  draw(
    '#community_private_messages_list',
    rows.length > 0
      ? html`<div class="rows">${rows}</div>`
      : emptyNotice('messages-square', 'community_private_none'),
  )
}

async function privateChats(): Promise<Channel[] | undefined> {
  const isConnected = await PL.initializeStreamChannel()
  const chat = PL.streamChat
  if (!isConnected || !chat?.userID) return
  const filter = { type: 'messaging', members: { $in: [chat.userID] } }
  const chats: Channel[] = []
  while (true) {
    const page = await chat.queryChannels(
      filter,
      { last_message_at: -1 },
      { limit: pageSize, offset: chats.length },
      // By this option, even with an empty list, the client forgets the messages that it knows. Otherwise those
      // between them and the newest would be missing after a pause.
      { skipInitialization: [] },
    )
    chats.push(...page)
    if (page.length < pageSize) return chats.filter(({ id = '' }) => !forumKind(id))
  }
}

const members = ({ state }: Channel): ChatUser[] =>
  Object.values(state.members).flatMap(({ user }) => user ?? [])

/** Returns the members of a chat without the participant. */
export const others = (chat: Channel): ChatUser[] => members(chat).filter((user) => !isOwn(user))

export const namesOf = (users: ChatUser[]): string => users.map(({ name }) => name ?? '').join(', ')

/** Draws a chat in the list; chats without messages or with blocked people are left out. */
function row(chat: Channel) {
  const last = (chat.state.messages as CommunityPost[]).findLast((message) => !isHidden(message))
  if (!last || members(chat).some(({ id }) => isBlocked(id))) return []
  const pictured = others(chat).find(({ image }) => image)
  const media = attachments(last)
  const from = plain('community_private_message_from')
  const args = JSON.stringify([last.id, chat.id])
  return html`<button type="button" data-row=${chat.id} data-action="viewPrivateMessage" data-args=${args}>
    ${portrait(pictured ?? {})}
    <span>${from} ${namesOf(others(chat))}<small class="one-line">${last.text ?? ''}</small></span>
    <small>${timeDate(last.created_at)}</small>
  </button>
  ${
    media.length > 0
      ? html`<div class="media" data-action="viewPrivateMessage" data-args=${args}>${media}</div>`
      : nothing
  }`
}
