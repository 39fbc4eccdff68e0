import { failureBox } from '../core/connection'
import { loadQuietly } from '../core/load-record'
import { showLoaderUntil } from '../core/loader'
import { currentPage, replacePage } from '../core/pages'
import { PL } from '../core/pl'
import { tellRefusal } from '../core/refusal'
import { hasFailed, isRefused, type ServerReply } from '../core/request'

/** What the platform knows of the participant in the community. */
export type CommunityStatus = ServerReply & {
  /** The participant has accepted its terms. */
  community_enabled?: boolean
  community_team?: (string | number)[]
  blocked_users?: (string | number)[]
  community_categories?: string[]
  ban_data?: { banned?: string | number; ban_appealed?: string | number }
}

export function takeStatus(status: CommunityStatus): void {
  // An ended session says nothing of the participant: a member stays one.
  if (isRefused(status)) return
  PL.community_opt_in = status.community_enabled === true
  PL.community_team = status.community_team ?? []
  // The rest holds as long as the participant is connected.
  if (PL.streamChat) return
  PL.community_blocked_users = status.blocked_users
  PL.community_categories = status.community_categories ?? []
  PL.community_user_banned = PL.community_opt_in ? banState(status.ban_data) : 'none'
}

function banState({ banned, ban_appealed }: CommunityStatus['ban_data'] = {}): string {
  if (Number(banned) !== 1) return 'none'
  return Number(ban_appealed) === 1 ? 'submitted' : 'banned'
}

const loadStatus = (answered = takeStatus) =>
  loadQuietly<CommunityStatus>('getUserCommunityEnabled', answered)

/** Home and the activity page ask anew at each visit, together with the notifications. */
export async function loadInitialCommunity(): Promise<void> {
  PL.getRecentNotifications()
  if (!PL.community_enabled) return
  await loadStatus()
  if (PL.community_opt_in && PL.community_user_banned === 'none') await PL.loadCommunityChannels()
}

const pages: Record<string, string | undefined> = {
  base: 'base-community',
  private: 'community-private',
  settings: 'community-settings',
  terms: 'community-terms',
  photo: 'community-photo',
  profile: 'community-profile',
}

/** Opens a page of the community, unless a ban or its terms come first. */
export async function accessCommunity(section: string): Promise<void> {
  // Before the first answer an old member would meet the terms again.
  if (PL.community_user_banned === undefined) {
    let isKnown = true
    const loading = loadStatus((status) => {
      takeStatus(status)
      isKnown = !isRefused(status)
      if (!isKnown) tellRefusal(status)
    })
    const outcome = await showLoaderUntil(loading)
    if (outcome === 'dropped' || !isKnown) return
    if (hasFailed(outcome)) return failureBox(() => accessCommunity(section))
  }
  const isBanned = PL.community_user_banned !== 'none'
  const needsTerms = section === 'base' && !PL.community_opt_in
  const page = isBanned ? 'community-banned' : pages[needsTerms ? 'terms' : section]
  if (!page) return
  // Nothing leads back to a door that has been passed.
  if (doors.includes(currentPage())) replacePage(page)
  else PL.changePage(`#${page}`)
}

const doors = ['community-banned', 'community-terms', 'community-photo']
