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

/** A notification for the participant. */
export type RecentActivityRecord = {
  activity: string
  date: string
  /** The number 0 marks a new notification. Anything else means that it was seen, even the text "0". */
  viewed: unknown
  /** "CHALLENGEBADGE" or "COMMUNITY"; all other notifications lead to the team. */
  type?: string
  badge_id?: string
  channel_id?: string
  message_id?: string
}

/** Loads the number of unread notifications. */
export async function getRecentNotifications(): Promise<void> {
  const { reply } = await loadNotifications({ onlyLatest: unreadRequests })
  if (succeeded(reply)) showUnread(reply?.total_not_viewed ?? 0)
}

/** The name that requests for the number share, so that `showUnread` can drop their older answers. */
const unreadRequests = 'unread notifications'

export const loadNotifications = (options: { onlyLatest: string }) =>
  fetchReply<RecentActivityReply>(address('getRecentActivity'), { silent: true, ...options })

/** Shows the number of unread notifications. Three digits don't fit on the bell; only screen readers get them. */
export function showUnread(count: number): void {
  dropOlderAnswers(unreadRequests)
  draw('#navbar-bell-number', count)
  find('#navbar-bell-number')?.classList.toggle('visually-hidden', count > 99)
  showIf(count > 0, '#navbar-bell-circle')
}
