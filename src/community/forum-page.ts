import { find } from '../core/drawing'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import './community.css'
import { isPostBegun } from './composer'
import { pauseOtherFilms, pauseUnseenFilms } from './films'
import {
  baseCommunityAllForumsClick,
  drawCategoryFilters,
  filterPosts,
  searchForumPosts,
} from './forum-list'
import markup from './forum-page.html?raw'
import { replyForm } from './reply-form'
import { communityTabs, leaveView } from './views'

/** The page with the list of posts, the open post with its replies, and the form for a post. */
export const forumPage: Page = {
  id: 'base-community',
  markup: markup.replace('{tabs}', communityTabs('all')).replace(
    '{reply}',
    replyForm({
      field: 'topic_message_event_reply',
      thumbnails: 'community_response_uploaded_thumbnails',
      source: 'communityResponse',
      send: 'sendTopicResponse',
    }),
  ),
  back: leaveView,
  beforeShow() {
    PL.gaTrackEvent('mobile nav', 'bar', 'community')
    PL.gaTrackEvent('community', 'posts page', 'visit')
    markSection('Community')
    const search = find<HTMLInputElement>('#post_search_field')
    if (search) {
      // Filters after the tap that leaves the field, or the tapped post would move away under the finger.
      search.onchange = () => setTimeout(searchForumPosts)
      // The browser's button in the field empties it without a `change` event.
      search.oninput = () => search.value || filterPosts()
    }
    // People who come back to an unsent post find its form; otherwise the visit begins with the list of posts.
    if (isPostBegun()) return
    drawCategoryFilters()
    baseCommunityAllForumsClick()
  },
  show() {
    document.addEventListener('play', pauseOtherFilms, true)
    document.addEventListener('scroll', pauseUnseenFilms, { passive: true })
  },
  hide() {
    document.removeEventListener('play', pauseOtherFilms, true)
    document.removeEventListener('scroll', pauseUnseenFilms)
  },
}
