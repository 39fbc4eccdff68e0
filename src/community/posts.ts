import type { Attachment, Channel, StreamChat } from 'stream-chat'
import { PL } from '../core/pl'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

declare module 'stream-chat' {
  interface CustomMessageData {
    title?: string
    category?: string
    /** Whether somebody has reported the message as offensive. */
    flagged?: boolean
    flagged_by?: string
    flagged_at?: string
  }
  interface CustomUserData {
    image?: string
    isChannelModerator?: boolean
  }
}

/** A user of the chat service; the id is that of the person and that of the event, joined by "_". */
export type ChatUser = { id: string; name?: string; image?: string; isChannelModerator?: boolean }

/** A post, a reply to it or a private message. */
export type CommunityPost = {
  id: string
  /** The channel's id, which the chat service sends in either of these two fields. */
  cid?: string
  channel?: { cid?: string }
  /** "deleted" for a deleted message. */
  type?: string
  shadowed?: boolean
  text?: string
  html?: string
  title?: string
  category?: string
  parent_id?: string
  attachments?: Attachment[]
  user?: ChatUser | null
  created_at?: string | Date
  reply_count?: number
  reaction_counts?: Record<string, number> | null
}

/** The open post with its loaded replies, or the open private chat. */
export type Topic = { id: string; channel: string; thread?: CommunityPost[] }

export type ForumKind = 'event' | 'team' | 'company' | 'all_events'

export type Forum = {
  channel: Channel
  /** The loaded posts, oldest first, without replies. */
  posts: CommunityPost[]
  /** Whether older posts can be loaded. */
  hasMore: boolean
}

/** The names of the forums: on their tabs, for analytics and in the form for a new post. */
export const forumNames: Record<ForumKind, { tab: TextKey; report: string; choice: TextKey }> = {
  all_events: {
    tab: 'community_forums_all_events_button',
    report: 'All Events',
    choice: 'community_forums_dropdown_all_events',
  },
  event: {
    tab: 'community_forums_event_button',
    report: 'Event',
    choice: 'community_forums_dropdown_event',
  },
  company: {
    tab: 'community_forums_company_button',
    report: 'Company',
    choice: 'community_forums_dropdown_company',
  },
  team: {
    tab: 'community_forums_team_button',
    report: 'Team',
    choice: 'community_forums_dropdown_team',
  },
}

export const offeredForums = (): ForumKind[] =>
  (Object.keys(forumNames) as ForumKind[]).filter((kind) => PL.forums[kind])

/** Returns the forum whose name is in a channel's id; `undefined` for a private chat. */
export function forumKind(channel: string): ForumKind | undefined {
  // "all_events" comes before "event", because its ids contain both.
  const kinds: ForumKind[] = ['all_events', 'company', 'team', 'event']
  return kinds.find((kind) => channel.includes(kind))
}

/** Returns the platform's id of a chat user. */
export const esidOf = (user_id = ''): string => /^(.+?)_/.exec(user_id)?.[1] ?? user_id

/** Returns whether a user is the participant, whose own id may lack the event's part. */
export const isOwn = (user?: ChatUser | null): boolean => {
  const own = PL.streamChat?.userID
  return Boolean(own && (user?.id === own || user?.id.startsWith(`${own}_`)))
}

export const isBlocked = (user_id?: string): boolean =>
  PL.community_blocked_users?.map(String).includes(esidOf(user_id)) ?? false

/** Returns the title or text of a message, by which dialogs name it. */
export const titleOrText = ({ title, text }: Pick<CommunityPost, 'title' | 'text'>): string =>
  title || text || plain('community_upload_attachment_label')

/** The chat service also delivers deleted messages, and those under a shadow ban: the app hides both. */
export const isHidden = ({ type, shadowed }: CommunityPost): boolean =>
  type === 'deleted' || shadowed === true

/** The uploaded pictures and films, without the previews that the chat service adds to links in the text. */
export const filesOf = ({ attachments = [] }: CommunityPost): Attachment[] =>
  attachments.filter(({ og_scrape_url }) => !og_scrape_url)

/** The connection to the chat service. */
export type Chat = StreamChat
