import { draw } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, type Page, replacePage, whileOpen } from '../core/pages'
import { failureNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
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

/** The platform's answer about the participant in the community. */
export type CommunityStatus = ServerReply & {
  /** Whether the participant has accepted the terms. */
  community_enabled?: boolean
  /** The ids of the team's members. */
  community_team?: (string | number)[]
  blocked_users?: (string | number)[]
  community_categories?: string[]
  ban_data?: { banned?: string | number; ban_appealed?: string | number }
}

export function takeStatus(status: CommunityStatus): void {
  // A refusal, for example of an ended session, doesn't mean that the participant isn't a member.
  if (isRefused(status)) return
  PL.community_opt_in = status.community_enabled === true
  PL.community_team = status.community_team ?? []
  // Once the chat is connected, the values below stay: a late answer could undo a block made meanwhile.
  if (PL.streamChat) return
  PL.community_blocked_users = status.blocked_users
  PL.community_categories = status.community_categories ?? []
  PL.community_user_banned = PL.community_opt_in ? banState(status.ban_data) : 'none'
}

/** Returns "submitted" for banned people who have sent an appeal. */
export function banState({ banned, ban_appealed }: CommunityStatus['ban_data'] = {}): string {
  if (Number(banned) !== 1) return 'none'
  return Number(ban_appealed) === 1 ? 'submitted' : 'banned'
}

/** Returns whether the participant has accepted the terms and isn't banned. */
export const isMember = (): boolean => PL.community_opt_in && PL.community_user_banned === 'none'

const onlyLatest = 'community status'

export const loadStatus = () =>
  fetchReply<CommunityStatus>(address('getUserCommunityEnabled'), { silent: true, onlyLatest })

/** Ignores the answers to requests sent before a change, because they have the old status. */
export const dropOlderStatusAnswers = (): void => dropOlderAnswers(onlyLatest)

/** Loads the status and the notifications, at each visit of home and the activity page. */
export async function loadInitialCommunity(): Promise<void> {
  PL.getRecentNotifications()
  // Whether the event has a community; in the platform's answer, `community_enabled` is about the terms.
  if (!PL.community_enabled) return
  const isFirst = PL.community_user_banned === undefined
  const { reply } = await loadStatus()
  if (reply) takeStatus(reply)
  // Loads the data for the chat in advance, so that the community opens faster.
  if (isMember() && !PL.streamChat) await communityChannels().catch(() => undefined)
  // The team's page may have been drawn without chats, because nobody knew whom the participant may write to.
  if (isFirst && reply && currentPage() === 'general-team') PL.renewTeam()
}

/** The pages by the names of their sections. */
const pages: Record<string, PageName | undefined> = {
  base: 'base-community',
  private: 'community-private',
  settings: 'community-settings',
  photo: 'community-photo',
  profile: 'community-profile',
}

/** The page that the bottom bar opens. Only banned people stay there; it leads all others on. */
const door = 'community-banned'
/** The pages before the community itself. */
const entrance: string[] = [door, 'community-terms', 'community-photo']

/** The section to open after the terms. */
let wanted = 'base'

/** Opens a section of the community; instead, the page about a ban or the terms if one of them is due. */
export async function accessCommunity(section: string): Promise<void> {
  const isStillHere = whileOpen()
  if (!(await isStatusKnown(section)) || !isStillHere()) return
  const isBanned = PL.community_user_banned !== 'none'
  const needsTerms = !isBanned && !PL.community_opt_in
  if (needsTerms) wanted = section
  const page = isBanned ? door : needsTerms ? 'community-terms' : pages[section]
  if (!page) return
  // Replaces the entrance pages, so that "back" doesn't return to them.
  if (entrance.includes(currentPage())) replacePage(page)
  else PL.changePage(`#${page}`)
}

/** Opens the wanted section after the terms or the photo. */
export const enterCommunity = (): Promise<void> => accessCommunity(wanted)

/** Loads the status if it is unknown, because the terms would show to members otherwise. */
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
  else showFailure(retry)
  return false
}

/** Returns the page with a check: people who aren't members are led to the entrance. */
export const forMembers = (page: Page): Page => ({
  ...page,
  beforeShow() {
    if (isMember()) page.beforeShow?.()
    else replacePage(door)
  },
})
