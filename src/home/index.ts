import { getRecentNotifications } from './bell'
import { home as page } from './home'
import { loadRecentActivity, recentActivity } from './recent-activity'
import { homeState } from './state'

export const home = {
  state: homeState,
  pages: [page, recentActivity],
  operations: { getRecentNotifications },
  actions: { loadRecentActivity },
}
