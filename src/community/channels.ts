import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import type { CommunityChannelSet } from './state'

/**
 * Returns the data for the next connection to the chat service. Home requests them early, so that the community
 * opens faster; `connection.ts` takes the same answer, and forgets it, since it serves only one connection.
 */
export function communityChannels(): Promise<CommunityChannelSet> {
  PL.askingChannels ??= loadCommunityChannels().catch((error) => {
    PL.askingChannels = undefined
    throw error
  })
  return PL.askingChannels
}

/** Loads the participant's user at the chat service, each time with a new token, and the ids of the forums. */
export async function loadCommunityChannels(): Promise<CommunityChannelSet> {
  type Reply = { data?: CommunityChannelSet }
  const { reply } = await fetchReply<Reply>(address('getCommunityChannels'), { silent: true })
  if (!reply?.data?.user) throw new Error('The platform names no way to the chat service')
  const { user, valid_recipients } = reply.data
  PL.community_allow_private_messages = user.allow_private_messages === true
  if (valid_recipients) PL.communityValidRecipients = valid_recipients
  return reply.data
}
