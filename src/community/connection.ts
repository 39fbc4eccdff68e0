import { appCfg } from '../core/config'
import { loadQuietly } from '../core/load-record'
import { currentPeriod, PL } from '../core/pl'
import { showNewMessage, showNews } from './news'
import type { ForumKind } from './posts'
import type { CommunityChannelSet } from './state'

/** Whom the participant is at the chat service, and which forums there are. */
export async function loadCommunityChannels(): Promise<void> {
  if (PL.communityChannels) return
  await loadQuietly<{ data?: CommunityChannelSet }>('getCommunityChannels', ({ data }) => {
    if (!data?.user) return
    PL.communityChannels = data
    PL.community_allow_private_messages = data.user.allow_private_messages === true
    if (data.valid_recipients) PL.communityValidRecipients = data.valid_recipients
  })
}

let start: { period: number; isConnected: Promise<boolean> } | undefined

/** Enters the chat service once for each event; answers whether that worked. */
export function initializeStreamChannel(): Promise<boolean> {
  if (start?.period !== currentPeriod()) {
    const started = { period: currentPeriod(), isConnected: connect().catch(() => false) }
    start = started
    started.isConnected.then((isConnected) => {
      if (!isConnected && start === started) start = undefined
    })
  }
  return start.isConnected
}

async function connect(): Promise<boolean> {
  const period = currentPeriod()
  await loadCommunityChannels()
  const { StreamChat } = await import('stream-chat')
  const channels = PL.communityChannels
  if (!channels || period !== currentPeriod()) return false

  const { id, name, token } = channels.user
  const chat = new StreamChat(channels.api_key, { timeout: appCfg.timeout * 1000 })
  // From here on a sign-out or another event ends the connection.
  PL.streamChat = chat
  try {
    await chat.connectUser(
      { id, name, ...(PL.communityPhoto && { image: PL.communityPhoto }) },
      token,
    )
    if (period !== currentPeriod()) return false
    chat.on('message.new', (event) => showNewMessage(event))
    chat.on('notification.added_to_channel', showNews)
    chat.on('connection.recovered', showNews)
    PL.communityPhoto = chat.user?.image
    await Promise.all(forumIds(channels).map(([kind, channel]) => openForum(kind, channel)))
    return period === currentPeriod()
  } catch (error) {
    if (PL.streamChat === chat) PL.streamChat = undefined
    throw error
  }
}

function forumIds(channels: CommunityChannelSet): [ForumKind, string][] {
  const hasCompany = channels.community_company_forum === 'true'
  const ids: [ForumKind, string | null | undefined | false][] = [
    ['event', channels.event_channel_id],
    ['team', channels.team_channel_id],
    ['company', hasCompany && channels.company_channel_id],
    ['all_events', PL.communityAllEvents && channels.all_events_channel_id],
  ]
  return ids.filter((entry): entry is [ForumKind, string] => Boolean(entry[1]))
}

/** A forum that can't be watched can still be read and written to. */
async function openForum(kind: ForumKind, id: string): Promise<void> {
  const channel = PL.streamChat?.channel('messaging', id)
  if (!channel) return
  PL.forums[kind] = { channel, posts: [], hasMore: false }
  await channel.watch({ messages: { limit: 1 } }).catch(() => undefined)
}
