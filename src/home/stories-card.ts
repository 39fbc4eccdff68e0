import { appCfg } from '../core/config'
import { type Content, draw, html, nothing, showIf } from '../core/drawing'
import { currentPage, reopenPage } from '../core/pages'
import { type ActionName, type Card, PL } from '../core/pl'
import { fetchReply, isUnsentOrDropped, type ServerReply } from '../core/server/request'
import { dayIn } from '../core/texts/dates'
import { cleaned } from '../core/texts/outside-markup'
import { text } from '../core/texts/text'
import './stories.css'
import { isGiven, likeButton, type Story, storyMedium } from './story'

const card = '#home_stories_card'

/** The card with the event's first story, and a link to the others. */
export const stories: Card = {
  markup: `<section id="home_stories_card" class="card hidden"></section>`,
  prepare: loadStories,
}

/** The name that all requests for the stories share, so that only the latest one's answer is drawn. */
export const storyList = 'stories'

export async function loadStories(): Promise<void> {
  // Only this call has `ajaxRequest` in place of the `dataAjax` that `address` adds.
  const url = `${appCfg.server_url}/getStories?ajaxRequest=1`
  const options = { silent: true, onlyLatest: storyList }
  const { reply, outcome } = await fetchReply<ServerReply<Story[]>>(url, options)
  // Without a network the stories of the last load stay.
  if (isUnsentOrDropped(outcome)) return
  const current = reply?.status === 'success' ? (reply.data ?? []).filter(isCurrent) : undefined
  showIf(Boolean(current?.length), card)
  if (!current) return
  PL.stories = current
  if (current.length > 0) drawCard(current[0])
  // The open list is drawn again, because stories that have ended since can't be opened.
  if (currentPage() === 'stories') reopenPage()
}

/**
 * Whether the current time is between a story's start and end. A date without a time means the beginning of that
 * day, and an unreadable one hides the story.
 */
function isCurrent({ start_date, end_date }: Story): boolean {
  const now = new Date()
  return (!start_date || dayIn(start_date) < now) && (!end_date || dayIn(end_date) > now)
}

/** Draws a story. Analytics counts the taps on its button, but not those on its title and picture. */
function drawCard(story: Story): void {
  const label = isGiven(story.button_name)
    ? story.button_name
    : text('home_stories_card_read_button')
  draw(
    card,
    html`${openingPicture(story, storyMedium(story))}
      <div>
        <h2 id="home_stories_card_title">${openingTitle(story)}</h2>
        <div id="home_stories_card_content" class="sub">${cleaned(story.content_preview)}</div>
      </div>
      <div class="row">
        <button id="home_stories_card_read_button" class="btn small ghost" data-action="homePageOpenStory"
          data-args=${JSON.stringify([story.id])}>
          ${label}
        </button>
        ${likeButton(story, 'likeUnlikeStoryHome', 'home_stories_card_heart')}
      </div>
      <div class="row">
        <a id="home_stories_card_link_see_all" href="#stories" data-action="showAllStories">
          ${text('home_stories_card_link_see_all_text')} <i class="icon-chevron-right"></i>
        </a>
      </div>`,
  )
}

/** A link that opens a story. With `isPicture` keyboards and screen readers skip it, and use the title. */
const opening = (
  { id }: Story,
  action: ActionName,
  content: Content,
  { isPicture = false } = {},
): Content =>
  html`<a
    href=""
    data-action=${action}
    data-args=${JSON.stringify([id])}
    tabindex=${isPicture ? -1 : nothing}
    aria-hidden=${isPicture ? 'true' : nothing}
  >${content}</a>`

export const openingTitle = (story: Story, action: ActionName = 'openStory'): Content =>
  opening(story, action, cleaned(story.title))

/** A picture that opens the story, as its title does. */
export const openingPicture = (story: Story, picture: Content): Content =>
  picture === nothing ? nothing : opening(story, 'openStory', picture, { isPicture: true })

/** Reports the tap on the link, which itself opens the page. */
export function showAllStories(): void {
  PL.gaTrackEvent('home', 'stories', 'see all stories')
}
