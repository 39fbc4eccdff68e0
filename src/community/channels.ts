import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import type { CommunityChannelSet } from './state'

/** Asks once for each connection: home does so before anybody enters the community. */
export function communityChannels(): Promise<CommunityChannelSet> {
  PL.askingChannels ??= loadCommunityChannels().catch((error) => {
    PL.askingChannels = undefined
    throw error
  })
  return PL.askingChannels
}

/** Whom the participant is at the chat service, and which forums there are. */
export async function loadCommunityChannels(): Promise<CommunityChannelSet> {
  type Reply = { data?: CommunityChannelSet }
  const { reply } = await fetchReply<Reply>(address('getCommunityChannels'), { silent: true })
  if (!reply?.data?.user) throw new Error('The platform names no way to the chat service')
  const { user, valid_recipients } = reply.data
  PL.community_allow_private_messages = user.allow_private_messages === true
  if (valid_recipients) PL.communityValidRecipients = valid_recipients
  return reply.data
}
