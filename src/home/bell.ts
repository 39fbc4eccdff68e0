import { draw, find, showIf } from '../core/drawing'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  type ServerReply,
  succeeded,
} from '../core/server/request'

type RecentActivityReply = ServerReply & {
  total_not_viewed?: number | null
  activity_records?: RecentActivityRecord[]
}

/** One notification, as the platform keeps it for the participant. */
export type RecentActivityRecord = {
  activity: string
  date: string
  /** The number 0 until the participant has seen it. */
  viewed: unknown
  /** "CHALLENGEBADGE", "COMMUNITY" or anything else, which is about the team. */
  type?: string
  badge_id?: string
  channel_id?: string
  message_id?: string
}

/** Asks how many notifications the participant has not seen yet. */
export async function getRecentNotifications(): Promise<void> {
  const { reply } = await loadNotifications(bell)
  if (succeeded(reply)) showUnread(reply?.total_not_viewed ?? 0)
}

const bell = 'unread notifications'

export const loadNotifications = (onlyLatest: string) =>
  fetchReply<RecentActivityReply>(address('getRecentActivity'), { silent: true, onlyLatest })

/** Counts more than what was asked for before. For three digits the bell has no room: only screen readers get them. */
export function showUnread(count: number): void {
  dropOlderAnswers(bell)
  draw('#navbar-bell-number', count)
  find('#navbar-bell-number')?.classList.toggle('visually-hidden', count > 99)
  showIf(count > 0, '#navbar-bell-circle')
}
