import type { Channel, StreamChat } from 'stream-chat'
import type { ChatUser, Forum, ForumKind, Topic } from './posts'

/** The platform's data for the connection to the chat service. */
export type CommunityChannelSet = {
  api_key: string
  user: ChatUser & { token: string; allow_private_messages?: boolean }
  event_channel_id: string
  team_channel_id?: string | null
  company_channel_id?: string | null
  /** "true" if the company has a forum. */
  community_company_forum?: string
  all_events_channel_id?: string | null
  valid_recipients?: (string | number)[]
}

/** The profile of a participant, as others see it. */
export type CommunityProfile = ChatUser & {
  team_name?: string
  badges?: { badge_image_url: string; title?: string; description?: string }[]
  challenges?: { id: string | number; earned?: boolean; image_url: string; title?: string }[]
  recent?: {
    /** "CHALLENGEBADGE", "COMMUNITY" or another. */
    type?: string
    activity: string
    activity_title?: string
    date: string
    badge_id?: string | number
    message_id?: string
    channel?: string
  }[]
}

/** The fields of `PL` for the community, which start anew with each event. */
export const communityState = {
  event: () => ({
    /** Whether the participant has accepted the terms of the community. */
    community_opt_in: false,
    /** "none", "banned" or "submitted" after an appeal; `undefined` while the status isn't loaded. */
    community_user_banned: undefined as string | undefined,
    /** The ids of the team's members. */
    community_team: [] as (string | number)[],
    /** The ids of the people whom the participant has blocked. */
    community_blocked_users: undefined as (string | number)[] | undefined,
    /** The ids of the people who accept private messages. */
    communityValidRecipients: [] as (string | number)[],
    community_categories: [] as string[],
    /** Whether the participant accepts private messages. */
    community_allow_private_messages: false,
    /** The participant's own picture, which others see unless it is hidden. */
    communityPhoto: undefined as string | undefined,
    /** Whether the participant hides their picture; `undefined` is treated as hidden. */
    community_photo_hidden: undefined as boolean | undefined,

    /** The request for the data of the next connection, which home sends early. */
    askingChannels: undefined as Promise<CommunityChannelSet> | undefined,
    streamChat: undefined as StreamChat | undefined,
    forums: {} as Partial<Record<ForumKind, Forum>>,

    /** The forum on show, "all" posts or the "private" chats. */
    showCommunityType: 'all' as ForumKind | 'all' | 'private',
    /** The open post or private chat. */
    community_current_topic: undefined as Topic | undefined,
    /** The channel of the open private chat, once its messages are loaded. */
    currentPrivateChannel: undefined as Channel | undefined,
    /** The id of the post or reply in the form; undefined for a new post. */
    editingCommunityPostId: undefined as string | undefined,
    /** Whether the form holds a reply, which has neither a title nor a category. */
    communityEditingTypeComment: false,
    /** The people offered for a new chat. */
    all_community_recipients: undefined as ChatUser[] | undefined,
    /** The person whose profile the participant has opened. */
    community_profile_user: undefined as CommunityProfile | undefined,
  }),
}
