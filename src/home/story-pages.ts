import { appCfg } from '../core/config'
import { type Content, draw, drawEach, find, html, nothing } from '../core/drawing'
import { currentPage, type Page } from '../core/pages'
import { type ActionName, PL } from '../core/pl'
import { report } from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { text, textOf } from '../core/texts/text'
import type { TextKey } from '../strings'
import { openingPicture, openingTitle } from './stories-card'
import { likeButton, type Story, storyMedium } from './story'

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

function drawListed(story: Story, at: number): Content {
  return html`<section class="card">
    ${openingPicture(at, storyMedium(story, { isInList: true }))}
    <div>
      <small>${story.category_name}</small>
      <h2>${openingTitle(at, 'openListedStory')}</h2>
      <div class="sub">${cleaned(story.content_preview)}</div>
    </div>
    <div class="row">${likeButton(at, 'likeUnlikeStoryStories')}</div>
  </section>`
}

export function leaveStories(): void {
  PL.gaTrackEvent('stories', 'home', 'back arrow')
  PL.changePage('#home')
}

const page = '#mobile_story'

export const storyPage: Page = {
  id: 'story',
  markup: `${header('mobile_story_header', 'leaveStory')}
    <article id="mobile_story" class="card"></article>`,
  // Home leads here too: the device returns there, the arrow to all stories.
  back: () => history.back(),
}

export function homePageOpenStory(): void {
  PL.gaTrackEvent('home', 'stories', `${textOf(PL.stories[0].title)} link`)
  openStory(0)
}

export function openListedStory(at: number): void {
  PL.gaTrackEvent('stories', 'home', `${textOf(PL.stories[at].title)} link`)
  openStory(at)
}

/** Fills the page with a story, counts the view and shows it. */
export function openStory(at: number): void {
  const story = PL.stories[at]
  if (!story) return
  const turn = (to: number, label: TextKey, action: ActionName) =>
    PL.stories[to] &&
    html`<button class="btn small ghost" data-action=${action} data-args=${JSON.stringify([to])}>
      ${text(label)}
    </button>`
  draw(
    page,
    html`${storyMedium(story, { controls: true })}
      <div class="row">
        <small>${story.category_name}</small>
        ${likeButton(at, 'likeUnlikeStory')}
      </div>
      <h2>${cleaned(story.title)}</h2>
      <div class="prose">${cleaned(story.content)}</div>
      <div class="row">
        ${turn(at - 1, 'mobile_story_card_back', 'openStory') ?? nothing}
        ${turn(at + 1, 'mobile_story_card_next', 'openNextStory') ?? nothing}
      </div>`,
  )
  report('updateStoryView', undefined, { story_id: story.id, event_esid: appCfg.event_esid })
  if (currentPage() !== 'story') return PL.changePage('#story')
  scrollTo(0, 0)
  find('#story')?.focus({ preventScroll: true })
}

export function openNextStory(at: number): void {
  PL.gaTrackEvent('stories', 'page', 'next link')
  openStory(at)
}

export function leaveStory(): void {
  PL.gaTrackEvent('stories', 'page', 'back link')
  PL.changePage('#stories')
}
