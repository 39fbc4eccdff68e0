import { render } from 'lit-html'
import { repeat } from 'lit-html/directives/repeat.js'
import { displayMsg } from '../core/dialogs/dialogs'
import {
  all,
  draw,
  fieldValue,
  find,
  hide,
  html,
  isShown,
  nothing,
  show,
  showIf,
} from '../core/drawing'
import { emptyNotice, failureNotice, loadingNotice } from '../core/parts/notice'
import { say } from '../core/parts/say'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { debounced } from '../core/reload'
import { labelFor, plain, text } from '../core/texts/text'
import {
  getAdditionalMessages,
  getChannelMessages,
  hasOlderPosts,
  shownPosts,
  takeNewPost,
} from './load-posts'
import { age, attachments, author, likes, moreButton } from './message'
import { type CommunityPost, type ForumKind, forumNames, isHidden, offeredForums } from './posts'
import { isViewed, showView } from './views'

/** Closes the open post and shows the list, without waiting until the newest posts are loaded. */
export function baseCommunityAllForumsClick(): void {
  const topic = PL.community_current_topic?.id
  // People who come from the private chats, which aren't a forum, see all forums.
  if (PL.showCommunityType === 'private') PL.showCommunityType = 'all'
  PL.community_current_topic = undefined
  showView('community_main_all')
  viewPosts(PL.showCommunityType)
  // Scrolls to the closed post, which may not have been opened from the list.
  if (topic) postRow(topic)?.scrollIntoView({ block: 'nearest' })
}

/** Shows the known posts, then loads the newest. */
async function loadForums(): Promise<void> {
  drawForums()
  if (shownPosts().length > 0) displayMainMessages()
  else draw('#community_messages', loadingNotice())
  const period = currentPeriod()
  const isLoaded = (await PL.initializeStreamChannel()) && (await getChannelMessages())
  if (period.aborted) return
  // The connection tells which forums the event has.
  drawForums()
  if (isLoaded || shownPosts().length > 0) displayMainMessages()
  else draw('#community_messages', failureNotice(loadForums))
}

const isListViewed = () => isViewed('base-community', 'community_main_all')

/** Loads the newest posts if the list is open. */
export async function refreshForums(): Promise<void> {
  if (isListViewed() && (await getChannelMessages())) displayMainMessages()
}
/** Loads the newest posts 20 seconds after its last call, so only once for several new posts in a row. */
const refreshForumsSoon = debounced(refreshForums)

/** Adds a new post or reply to the list if that is open. */
export function showNewPost(message: CommunityPost, kind: ForumKind): void {
  if (!isListViewed()) return
  takeNewPost(message, kind)
  displayMainMessages()
  refreshForumsSoon()
}

const postRow = (id?: string) =>
  all('#community_messages article').find((row) => row.dataset.post === id)

function drawForums(): void {
  showIf(PL.community_allow_private_messages, '#all_posts_tab_private')
  const forum = (kind: ForumKind | 'all') => {
    // The key of a button's text is also its id, by which a charity's own styles and script can find it.
    const key = kind === 'all' ? 'community_forums_all_button' : forumNames[kind].tab
    return html`<button type="button" id=${key} aria-pressed=${String(PL.showCommunityType === kind)}
      data-action="viewPosts" data-args=${JSON.stringify([kind])}>${text(key)}</button>`
  }
  draw('#community_forums', [forum('all'), ...offeredForums().map(forum)])
}

export function viewPosts(kind: ForumKind | 'all'): Promise<void> {
  PL.gaTrackEvent(
    'community',
    'forum',
    kind === 'all' ? kind : forumNames[kind].report.toLowerCase(),
  )
  PL.showCommunityType = kind
  return loadForums()
}

/** Opens the team's posts from a page about the team. */
export async function viewTeamPosts(): Promise<void> {
  showView('community_main_all')
  await viewPosts('team')
  // Scrolls the row of buttons to "Team", which may be outside a phone's screen.
  const button = find('#community_forums [aria-pressed=true]')
  button?.parentElement?.scrollTo({ left: button.offsetLeft })
}

/** Draws the posts that match the search, without those of unticked categories. */
export function displayMainMessages(): void {
  const unticked = all('#post_category_filters input:not(:checked)') as HTMLInputElement[]
  const hidden = unticked.map(({ value }) => value)
  const wanted = fieldValue('#post_search_field')
  // Odd, but kept: the search is case-sensitive.
  const posts = shownPosts().filter(
    (post) =>
      !isHidden(post) &&
      !hidden.includes(post.category ?? '') &&
      (post.title?.includes(wanted) || post.text?.includes(wanted) || !wanted),
  )
  const content = [
    repeat(posts, ({ id }) => id, row),
    posts.length === 0 && shownPosts().length > 0
      ? emptyNotice('search', 'admin_checkin_no_results')
      : nothing,
    hasOlderPosts() ? moreButton('loadOlderPosts') : nothing,
  ]
  render(content, list)
  if (!list.isConnected) find('#community_messages')?.replaceChildren(list)
}

/** The element of the list. It is kept when the page is drawn anew, so that a playing film goes on. */
const list = document.createElement('div')
list.className = 'post-list'

/**
 * Draws a post. The title is a link without an address, by which keyboards reach the `data-action` around it. The
 * last value for `openPost` tells whether people want to reply.
 */
const row = (post: CommunityPost) => html`<article class="card post" data-post=${post.id}>
  ${author(post, 'main', html`${text('community_category_title')} ${post.category ?? ''}`)}
  <div data-action="openPost" data-args=${JSON.stringify([post.id, post.cid, false])}>
    <h2><a href="">${post.title ?? ''}</a></h2>
    <p class="two-lines">${post.text ?? ''}</p>
  </div>
  ${attachments(post)}
  <div class="row">
    <small>${age(post)}</small>
    <div>
      ${likes(post)}
      <button type="button" class="quiet" data-action="openPost"
        data-args=${JSON.stringify([post.id, post.cid, true])}
        aria-label=${labelFor(post.title, 'community_topic_reply_label')}>${text('community_topic_reply_label')}</button>
    </div>
  </div>
</article>`

export async function loadOlderPosts(): Promise<void> {
  const isLoaded = await getAdditionalMessages()
  displayMainMessages()
  if (!isLoaded) displayMsg(text('time_out'), text('connection_error'), text('ok_text'))
}

export function drawCategoryFilters(): void {
  draw(
    '#post_category_filters',
    PL.community_categories.map(
      (category) => html`<label class="check">
        <input type="checkbox" value=${category} checked @change=${() => selectForumCategory(category)} />
        ${category}
      </label>`,
    ),
  )
  foldCategoryFilters(true)
}

function selectForumCategory(category: string): void {
  // Analytics reports go by this spelling: only the first space is replaced.
  PL.gaTrackEvent('community', 'category', category.replace(' ', '_'))
  filterPosts()
}

export const showHideCategoryFilters = (): void =>
  foldCategoryFilters(isShown('#post_category_filters'))

function foldCategoryFilters(isFolded: boolean): void {
  if (isFolded) hide('#post_category_filters')
  else show('#post_category_filters')
  const button = find('#category_filters')
  if (button) button.ariaExpanded = String(!isFolded)
}

export function searchForumPosts(): void {
  PL.gaTrackEvent('community', 'search', 'posts')
  filterPosts()
}

/** Draws the list again, unless no post has loaded: a loading notice or the offer to retry may show then. */
export function filterPosts(): void {
  if (shownPosts().length === 0) return
  displayMainMessages()
  const count = all('#community_messages article').length
  // These texts of the staff's check-in also name a total; here all posts that were found show.
  const values = { '<display_count>': count, '<total_results>': count }
  say(plain(count > 0 ? 'admin_checkin_results_text' : 'admin_checkin_no_results', values))
}
