import type { Channel } from 'stream-chat'
import { appCfg } from '../core/config'
import { currentPeriod, untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { later } from '../core/time'
import { on } from '../device/events'
import { isBehindOthers } from '../device/lifecycle'
import { communityChannels, loadCommunityChannels } from './channels'
import { showNewMessage, showNews } from './news'
import { keepCommunityPhoto } from './own-photo'
import type { Chat, ForumKind } from './posts'
import { isCommunityPhotoHidden } from './settings'
import type { CommunityChannelSet } from './state'
import { isMember } from './status'

let start: { period: AbortSignal; isConnected: Promise<boolean> } | undefined

/** Enters the chat service once for each event; answers whether that worked. */
export function initializeStreamChannel(): Promise<boolean> {
  if (!start || start.period.aborted) {
    const started = { period: currentPeriod(), isConnected: connect().catch(() => false) }
    start = started
    started.isConnected.then((isConnected) => {
      if (!isConnected && start === started) start = undefined
    })
  }
  return start.isConnected
}

async function connect(): Promise<boolean> {
  if (!isMember()) return false
  const period = currentPeriod()
  const channels = await communityChannels()
  const { StreamChat } = await import('stream-chat')
  // The service keeps the picture that it has, unless people bring another one and show it.
  const isHidden = PL.communityPhoto ? await isCommunityPhotoHidden() : undefined
  if (period.aborted) return false

  const { id, name } = channels.user
  const image = isHidden ? appCfg.community_avatar : isHidden === false && PL.communityPhoto
  const chat = new StreamChat(channels.api_key, {
    timeout: appCfg.timeout * 1000,
    // After a pause it would load thirty chats, whoever looks at them.
    recoverStateOnReconnect: false,
  })
  PL.streamChat = chat
  untilEnd(() => chat.disconnectUser())
  PL.askingChannels = undefined
  try {
    await chat.connectUser({ id, name, ...(image && { image }) }, tokensFrom(channels))
    // With name and picture there the client would send both again after each pause, also once they are
    // hidden. It offers no other way: `package.json` names the one version that is known to take this one.
    chat._user = { id }
    if (period.aborted) return false
    chat.on('message.new', (event) => showNewMessage(event))
    chat.on('notification.added_to_channel', showNews)
    chat.on('connection.recovered', takeUp)
    restOutOfSight(chat)
    keepCommunityPhoto(PL.communityPhoto ?? chat.user?.image)
    await Promise.all(forumIds(channels).map(([kind, channel]) => openForum(kind, channel)))
    return !period.aborted
  } catch (error) {
    if (PL.streamChat === chat) PL.streamChat = undefined
    throw error
  }
}

/** Who only takes a picture for a message is back before the connection ends. */
const patience = 30_000

/** Nobody reads out of sight: the connection ends, and comes back with the app and all that it missed. */
function restOutOfSight(chat: Chat): void {
  let isResting = false
  const rest = () => {
    if (!isBehindOthers()) return
    isResting = true
    chat.closeConnection()
  }
  const follow = async () => {
    if (isBehindOthers()) return later(patience, rest)
    if (!isResting) return
    isResting = false
    try {
      await chat.openConnection()
      await takeUp()
    } catch {
      // The client goes on trying; if it gives up, the next return begins anew.
      isResting = true
    }
  }
  // The app may have gone while it connected.
  follow()
  untilEnd(on('pause', follow))
  untilEnd(on('resume', follow))
}

/** A token ends after a while: then the chat service's client asks for the next one. */
function tokensFrom({ user }: CommunityChannelSet): () => Promise<string> {
  let { token } = user
  let isFirst = true
  return async () => {
    // After a failure the client would refuse all calls; with the former token it asks again.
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

/** A forum that can't be watched can still be read and written to. */
const watch = (forum: Channel) => forum.watch({ messages: { limit: 1 } }).catch(() => undefined)

/** The service tells each connection only of what that has asked for, and nothing of the time before. */
async function takeUp(): Promise<void> {
  await Promise.all(Object.values(PL.forums).map(({ channel }) => watch(channel)))
  showNews()
}
