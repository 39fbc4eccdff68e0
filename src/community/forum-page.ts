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
import { leaveView, sections } from './views'

/** The community's posts, one of them with its replies, and the form to write one. */
export const forumPage: Page = {
  id: 'base-community',
  markup: markup
    .replace('{sections}', sections('all'))
    .replace(
      '{reply}',
      replyForm(
        'topic_message_event_reply',
        'community_response_uploaded_thumbnails',
        'communityResponse',
        'sendTopicResponse',
      ),
    ),
  back: leaveView,
  beforeShow() {
    PL.gaTrackEvent('mobile nav', 'bar', 'community')
    PL.gaTrackEvent('community', 'posts page', 'visit')
    markSection('Community')
    const search = find<HTMLInputElement>('#post_search_field')
    if (search) {
      // Later, so that a tap which leaves the field still hits the post that it aims at.
      search.onchange = () => setTimeout(searchForumPosts)
      // Its own cross empties it.
      search.oninput = () => search.value || filterPosts()
    }
    // What somebody was writing before a look elsewhere waits for them.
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
