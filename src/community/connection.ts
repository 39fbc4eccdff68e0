import type { Channel } from 'stream-chat'
import { appCfg } from '../core/config'
import { currentPeriod, untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { later } from '../core/time'
import { on } from '../device/events'
import { isBehindOthers } from '../device/pause'
import { communityChannels, loadCommunityChannels } from './channels'
import { loadMissedNews, showNewMessage } from './news'
import { keepCommunityPhoto } from './own-photo'
import type { Chat, ForumKind } from './posts'
import { isCommunityPhotoHidden } from './settings'
import type { CommunityChannelSet } from './state'
import { isMember } from './status'

let latestAttempt: { period: AbortSignal; isConnected: Promise<boolean> } | undefined

/** Connects to the chat service, once for each event; returns whether the connection works. */
export function initializeStreamChannel(): Promise<boolean> {
  if (!latestAttempt || latestAttempt.period.aborted) {
    const attempt = { period: currentPeriod(), isConnected: connect().catch(() => false) }
    latestAttempt = attempt
    attempt.isConnected.then((isConnected) => {
      if (!isConnected && latestAttempt === attempt) latestAttempt = undefined
    })
  }
  return latestAttempt.isConnected
}

async function connect(): Promise<boolean> {
  if (!isMember()) return false
  const period = currentPeriod()
  const channels = await communityChannels()
  const { StreamChat } = await import('stream-chat')
  const isHidden = PL.communityPhoto ? await isCommunityPhotoHidden() : undefined
  if (period.aborted) return false

  const { id, name } = channels.user
  // A placeholder replaces a hidden picture. If nobody knows whether it is hidden, none is sent, and the service
  // keeps the one that it has.
  const image = isHidden ? appCfg.community_avatar : isHidden === false && PL.communityPhoto
  const chat = new StreamChat(channels.api_key, {
    timeout: appCfg.timeout * 1000,
    // Otherwise the client would load thirty chats after each lost connection.
    recoverStateOnReconnect: false,
  })
  PL.streamChat = chat
  untilEnd(() => chat.disconnectUser())
  // Forgets the answer that `communityChannels` keeps, because the next connection needs a new token.
  PL.askingChannels = undefined
  try {
    await chat.connectUser({ id, name, ...(image && { image }) }, tokensFrom(channels))
    // The client sends this user at each new connection: with name and picture it would undo a later change,
    // for example a hidden picture. `_user` is private, so `package.json` fixes the client's version.
    chat._user = { id }
    if (period.aborted) return false
    chat.on('message.new', (event) => showNewMessage(event))
    chat.on('notification.added_to_channel', loadMissedNews)
    chat.on('connection.recovered', catchUp)
    pauseInBackground(chat)
    // Keeps the participant's own picture on the device, so that it can show again after they have hidden it. A
    // placeholder isn't kept.
    keepCommunityPhoto(PL.communityPhoto ?? chat.user?.image)
    await Promise.all(forumIds(channels).map(([kind, channel]) => openForum(kind, channel)))
    return !period.aborted
  } catch (error) {
    if (PL.streamChat === chat) PL.streamChat = undefined
    throw error
  }
}

/** The milliseconds in the background after which the connection ends: enough to take a picture. */
const patience = 30_000

/** Ends the connection while the app is in the background, and loads the missed messages afterwards. */
function pauseInBackground(chat: Chat): void {
  let isClosed = false
  const close = () => {
    if (!isBehindOthers()) return
    isClosed = true
    chat.closeConnection()
  }
  const closeOrReopen = async () => {
    if (isBehindOthers()) return later(patience, close)
    if (!isClosed) return
    isClosed = false
    try {
      await chat.openConnection()
      await catchUp()
    } catch {
      // The client tries again itself; if it gives up, the next `resume` connects again.
      isClosed = true
    }
  }
  // The app may have gone to the background during the connection.
  closeOrReopen()
  untilEnd(on('pause', closeOrReopen))
  untilEnd(on('resume', closeOrReopen))
}

/** Returns the function with which the client gets its token, and a new one when that has expired. */
function tokensFrom({ user }: CommunityChannelSet): () => Promise<string> {
  let { token } = user
  let isFirst = true
  return async () => {
    // Returns the old token after a failure: the client then asks again, while an error would end all calls.
    if (!isFirst)
      token = (await loadCommunityChannels().catch(() => undefined))?.user.token ?? token
    isFirst = false
    return token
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

async function openForum(kind: ForumKind, id: string): Promise<void> {
  const channel = PL.streamChat?.channel('messaging', id)
  if (!channel) return
  PL.forums[kind] = { channel, posts: [], hasMore: true }
  await watch(channel)
}

/** Asks for live messages of a forum; after a failure it still works without them. */
const watch = (forum: Channel) => forum.watch({ messages: { limit: 1 } }).catch(() => undefined)

/** Watches the forums again, which the service needs for each new connection, and loads missed messages. */
async function catchUp(): Promise<void> {
  await Promise.all(Object.values(PL.forums).map(({ channel }) => watch(channel)))
  loadMissedNews()
}
