import { draw } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, type Page, replacePage, whileOpen } from '../core/pages'
import { failureNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { tellRefusal } from '../core/server/refusal'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { communityChannels } from './channels'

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

export function banState({ banned, ban_appealed }: CommunityStatus['ban_data'] = {}): string {
  if (Number(banned) !== 1) return 'none'
  return Number(ban_appealed) === 1 ? 'submitted' : 'banned'
}

/** Only who has accepted the terms and is not banned takes part. */
export const isMember = (): boolean => PL.community_opt_in && PL.community_user_banned === 'none'

const onlyLatest = 'community status'

export const loadStatus = () =>
  fetchReply<CommunityStatus>(address('getUserCommunityEnabled'), { silent: true, onlyLatest })

/** What was asked before a change says how things stood then. */
export const forgetEarlierStatus = (): void => dropOlderAnswers(onlyLatest)

/** Home and the activity page ask anew at each visit, together with the notifications. */
export async function loadInitialCommunity(): Promise<void> {
  PL.getRecentNotifications()
  if (!PL.community_enabled) return
  const { reply } = await loadStatus()
  if (reply) takeStatus(reply)
  if (isMember() && !PL.streamChat) await communityChannels().catch(() => undefined)
}

const pages: Record<string, PageName | undefined> = {
  base: 'base-community',
  private: 'community-private',
  settings: 'community-settings',
  photo: 'community-photo',
  profile: 'community-profile',
}

/** The door of the community, to which the bottom bar leads; behind it come the terms and a photo. */
const door = 'community-banned'
const entrance: string[] = [door, 'community-terms', 'community-photo']

/** Where somebody was heading when the terms came first. */
let wanted = 'base'

/** Opens a page of the community, unless a ban or its terms come first. */
export async function accessCommunity(section: string): Promise<void> {
  const isStillHere = whileOpen()
  if (!(await isStatusKnown(section)) || !isStillHere()) return
  const isBanned = PL.community_user_banned !== 'none'
  const needsTerms = !isBanned && !PL.community_opt_in
  if (needsTerms) wanted = section
  const page = isBanned ? door : needsTerms ? 'community-terms' : pages[section]
  if (!page) return
  // Nothing leads back to a door that has been passed.
  if (entrance.includes(currentPage())) replacePage(page)
  else PL.changePage(`#${page}`)
}

/** Goes on from the terms, or the photo behind them, to where the participant was heading. */
export const enterCommunity = (): Promise<void> => accessCommunity(wanted)

/** Before the first answer an old member would meet the terms again. */
async function isStatusKnown(section: string): Promise<boolean> {
  if (PL.community_user_banned !== undefined) return true
  const { outcome, reply } = await showLoaderUntil(loadStatus())
  if (outcome === 'dropped') return false
  if (reply && !isRefused(reply)) {
    takeStatus(reply)
    return true
  }
  const retry = () => accessCommunity(section)
  if (currentPage() === door) draw('#community_door', failureNotice(retry))
  else if (reply) tellRefusal(reply)
  else failureBox(retry)
  return false
}

/** A page for members: whoever comes to it past the door is led there first. */
export const forMembers = (page: Page): Page => ({
  ...page,
  beforeShow() {
    if (isMember()) page.beforeShow?.()
    else replacePage(door)
  },
})
