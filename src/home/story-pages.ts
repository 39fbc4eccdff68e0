import { appCfg } from '../core/config'
import { type Content, draw, drawEach, find, html, nothing } from '../core/drawing'
import { currentPage, type Page } from '../core/pages'
import { type ActionName, PL } from '../core/pl'
import { beginAt } from '../core/place'
import { tellPlatform } from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { text, textOf } from '../core/texts/text'
import type { TextKey } from '../strings'
import { openingPicture, openingTitle } from './stories-card'
import { likeButton, type Story, storyMedium, storyOf } from './story'

const header = (title: TextKey, back: string) => `
  <header class="page-header">
    <button class="back" data-action="${back}" langLabel="mobile_story_card_back"></button>
    <h1 id="${title}" langId="${title}"></h1>
  </header>`

export const storiesPage: Page = {
  id: 'stories',
  markup: `${header('mobile_stories_header', 'leaveStories')}
    <div id="mobile_stories_cards" class="stories"></div>`,
  beforeShow() {
    draw('#mobile_stories_cards', drawEach(PL.stories, drawListed))
  },
}

const drawListed = (story: Story): Content =>
  html`<section class="card">
    ${openingPicture(story, storyMedium(story, { isInList: true }))}
    <div>
      <small>${story.category_name}</small>
      <h2>${openingTitle(story, 'openListedStory')}</h2>
      <div class="sub">${cleaned(story.content_preview)}</div>
    </div>
    <div class="row">${likeButton(story, 'likeUnlikeStoryStories')}</div>
  </section>`

export function leaveStories(): void {
  PL.gaTrackEvent('stories', 'home', 'back arrow')
  PL.changePage('#home')
}

const article = '#mobile_story'

export const storyPage: Page = {
  id: 'story',
  markup: `${header('mobile_story_header', 'leaveStory')}
    <article id="mobile_story" class="card"></article>`,
}

export const homePageOpenStory = (id: number): void => openFrom(['home', 'stories'], id)
// For analytics all taps on the page "stories" have the action "home".
export const openListedStory = (id: number): void => openFrom(['stories', 'home'], id)

/** Opens a story after a tap; `report` is the analytics category and action. */
function openFrom(report: [string, string], id: number): void {
  const story = storyOf(id)
  if (story) PL.gaTrackEvent(...report, `${textOf(story.title)} link`)
  openStory(id)
}

/** Opens a story, and tells the platform that it was read. */
export function openStory(id: number): void {
  const story = storyOf(id)
  if (!story) return
  const at = PL.stories.indexOf(story)
  // Analytics only counts the way to the next story, so the previous one opens by the plain `openStory`.
  const buttonTo = (other: Story | undefined, label: TextKey, action: ActionName) =>
    other
      ? html`<button class="btn small ghost" data-action=${action} data-args=${JSON.stringify([other.id])}>
          ${text(label)}
        </button>`
      : nothing
  draw(
    article,
    html`${storyMedium(story, { controls: true })}
      <div class="row">
        <small>${story.category_name}</small>
        ${likeButton(story, 'likeUnlikeStory')}
      </div>
      <h2>${cleaned(story.title)}</h2>
      <div class="prose">${cleaned(story.content)}</div>
      <div class="row">
        ${buttonTo(PL.stories[at - 1], 'mobile_story_card_back', 'openStory')}
        ${buttonTo(PL.stories[at + 1], 'mobile_story_card_next', 'openNextStory')}
      </div>`,
  )
  tellPlatform('updateStoryView', undefined, { story_id: id, event_esid: appCfg.event_esid })
  if (currentPage() !== 'story') return PL.changePage('#story')
  // The next story on the open page begins at its top.
  beginAt(find('#story'))
}

export function openNextStory(id: number): void {
  PL.gaTrackEvent('stories', 'page', 'next link')
  openStory(id)
}

export function leaveStory(): void {
  PL.gaTrackEvent('stories', 'page', 'back link')
  PL.changePage('#stories')
}
