import { isShown } from '../core/drawing'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import { communitySendPrivateMessage, loadRecipients, showSelectMemberDialog } from './new-chat'
import { baseCommunityPrivateClick } from './private-list'
import markup from './private-page.html?raw'
import { replyForm } from './reply-form'
import { accessCommunity } from './status'
import { communityTabs, leaveView, showView } from './views'
import { giveUpWriting } from './writing'

/** The page with the list of private chats, the open chat and the form for a new one. */
export const privatePage: Page = {
  id: 'community-private',
  markup: markup.replace('{tabs}', communityTabs('private')).replace(
    '{reply}',
    replyForm({
      field: 'topic_message_private_reply',
      thumbnails: 'community_private_uploaded_thumbnails',
      source: 'communityPrivate',
      send: 'sendPrivateResponse',
    }),
  ),
  back() {
    if (!isShown('#community_private_chat_recipients')) return leaveView()
    // From the choice of recipients Back returns to the new chat, whose recipients stay as they were.
    showView('community_private_create_chat')
    return true
  },
  beforeShow() {
    markSection('Community')
    loadRecipients()
    // Shows the list of private chats.
    baseCommunityPrivateClick()
  },
}

/** Opens the posts or the private chats from the tabs. */
export function openCommunitySection(section: 'base' | 'private'): Promise<void> {
  PL.gaTrackEvent('community', 'navigation', section === 'base' ? 'all posts' : 'private chats')
  return accessCommunity(section)
}

/** Opens the form for a new chat. */
export function writeNewChat(): void {
  PL.gaTrackEvent('community', 'private', 'send chat')
  communitySendPrivateMessage()
}

export function findChatMember(): void {
  PL.gaTrackEvent('community', 'create private', 'find user')
  // Returns no promise: until that settled, the button would do nothing for people who have cancelled the choice.
  showSelectMemberDialog()
}

export function leaveNewChat(label: 'back' | 'cancel'): void {
  PL.gaTrackEvent('community', 'create private', label)
  if (label === 'cancel') giveUpWriting()
  baseCommunityPrivateClick()
}

export function communityEditPreferences(): Promise<void> {
  PL.gaTrackEvent('community', 'private', 'edit preferences')
  return accessCommunity('settings')
}
