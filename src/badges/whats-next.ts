import { type Content, draw, find, html, isShown, nothing, showIf } from '../core/drawing'
import { type EditionCode, isEdition, ofEdition } from '../core/edition/editions'
import { playFilm } from '../core/parts/film'
import { picture } from '../core/parts/picture'
import { foldTile, unfoldTile } from '../core/parts/tile-folding'
import { type Card, type HomeStep, PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { greetByName } from '../core/texts/greet-by-name'
import { cleaned } from '../core/texts/outside-markup'
import { text } from '../core/texts/text'
import { badgeAction } from './badge-actions'
import { badgePicture, loadSvgBadges } from './badge-item'
import { badgeSummary, type LastEarned } from './badge-summary'
import { achievementTabs } from './tabs'
import './whats-next.css'
import markup from './whats-next.html?raw'

/** The card at the top of home with the badge earned last, and what to do next. */
export const whatsNext: Card = { markup, begin: expandWhatsNext }

const section = '.last_earned_badge_section'

const tile = {
  id: 'mobile_home_whats_next',
  menu: '.whats_next_top_menu',
  body: '.last_earned_badge_section_wrapper',
  report: { tile: 'whats next tile', open: 'expand card', fold: 'collapse card' },
}

export function expandWhatsNext(): void {
  unfoldTile(tile)
  drawTitle()
}

export function collapseWhatsNext(): void {
  foldTile(tile)
  drawTitle()
}

/** Whether the card also shows without a badge, for the virtual tour alone. */
const showsTourAlone = () => isEdition('kylbra', 'kylzo')
/**
 * Closing the card is for good, so it isn't offered where the tour would be lost. Odd, but kept: it isn't in
 * "nuvfr", either.
 */
const mayBeClosed = () => !showsTourAlone() && !isEdition('nuvfr')

/** On the day of the event the room `home` may fill this card with a greeting, and marks it by this class. */
const hasGreeting = () => find('.last_earned_badge_event_day') !== undefined

export function drawLastEarned(data: LastEarned): void {
  const { last_earned_enabled, last_earned_event_day, show_kylmar_video } = data
  const isClosed = mayBeClosed() && data.badges_closed
  // In "nuvfr" the card also shows on the day of the event, whether or not the platform has enabled it.
  const hasBadge = last_earned_enabled || (isEdition('nuvfr') && last_earned_event_day)
  const hasTour = showsTourAlone() && show_kylmar_video
  PL.show_whats_next = hasGreeting() || (Boolean(hasBadge || hasTour) && !isClosed)
  if (!PL.show_whats_next) return
  // The platform can offer this close button by either field, even by the one named after the sponsor's card.
  showIf(
    mayBeClosed() && Boolean(data.last_earned_close_button || data.featured_sponsor_close_button),
    '#last_badge_earned_close',
  )
  if (hasGreeting()) return

  const { last_earned_image_url: image, last_earned_image_alt_text: description } = data
  drawTitle()
  draw(`${section}_img`, image ? badgePicture(image, description) : nothing)
  loadSvgBadges(`${section}_img`)
  draw(`${section}_description`, cleaned(data.last_earned_message))
  draw(`${section}_button`, drawButton(data))
  draw('.whats-next-up', isEdition('nuveta') ? drawNextUp(data) : nothing)
  showIf(Boolean(hasBadge), `${section}_wrapper > .last-earned, ${section}_button`)
  draw('.kylmar_badge_video', show_kylmar_video ? drawTour(data) : nothing)
}

/** Runs again as a step of home, because the badges may load before the participant's name. */
function drawTitle(): void {
  if (hasGreeting()) return
  // In this edition the title of the folded card speaks of stamps, as in a passport.
  const isOfStamps = isEdition('kylop') && isShown(`#${tile.id}_expand`)
  draw(
    `${section}_title`,
    isOfStamps
      ? text('mobile_home_whats_next_last_earned_badge_section_header')
      : greetByName(badgeSummary()?.data?.last_earned_header ?? ''),
  )
}

export const whatsNextTitle: HomeStep = { prepare: drawTitle, needsParticipant: true }

/** The categories of the card in analytics. */
const categories: Partial<Record<EditionCode, string>> = {
  vog: 'english home',
  vogfr: 'french home',
  nuvfr: 'home',
  kylbra: 'home',
  kylzo: 'home',
  prynebi: 'home',
}

/** Odd, but kept: "nuvfr" shows a button only for these codes of `badge-actions.ts`. */
const stepsOfNuvfr = ['MOTION', 'SENDMESSAGES', 'THANKDONORS', 'PERSONALDONATION', 'VIDEO']

/** Draws the badge's button. Its `last_earned_url` is a code of `badge-actions.ts` or a link. */
function drawButton(data: LastEarned): Content {
  const { last_earned_url: code = '', last_earned_url_name: name = '' } = data
  const { last_earned_sort_order, last_earned_video_url: film } = data
  if (isEdition('nuvfr') && !stepsOfNuvfr.includes(code)) return nothing
  const act = badgeAction(code, { group: data.last_earned_url_group_id, film })
  if (!act) return nothing
  const category = ofEdition(categories) ?? 'mobile home'
  const takeStep = () => {
    PL.gaTrackEvent(category, 'whats next tile', `${last_earned_sort_order} ${name}`)
    act()
  }
  return html`<button class="btn small ghost" @click=${takeStep}>${name}</button>`
}

function drawNextUp(data: LastEarned): Content {
  const { last_earned_title, whats_next_title, whats_next_unearned_image_url: next } = data
  return html`<dl class="facts">
    <div>
      <dt>${text('whats_next_earned')}</dt>
      <dd class="whats_next_earned_image_name">${last_earned_title}</dd>
    </div>
    <div>
      <dt>${text('whats_next_next_up')}</dt>
      <dd class="whats_next_unearned_image_name">${whats_next_title}</dd>
      <dd class="tile off whats_next_unearned_image_url">${next ? picture(next) : nothing}</dd>
    </div>
  </dl>`
}

/** The virtual tour of the hospital, for participants who have raised enough. */
function drawTour({ kylmar_video_badge, kylmar_video_url }: LastEarned): Content {
  const watch = () => {
    PL.gaTrackEvent('mobile home', 'click', 'virtual tour')
    if (kylmar_video_url) playFilm(kylmar_video_url)
  }
  return html`<div class="last-earned">
    <span class="tile">${kylmar_video_badge ? picture(kylmar_video_badge) : nothing}</span>
    <div>
      <b>${text('home_kylmar_show_kylmar_video_title')}</b>
      <p>${text('home_kylmar_show_kylmar_video_message')}</p>
      <button class="quiet" @click=${watch}>${text('home_kylmar_show_kylmar_video_url')}</button>
    </div>
  </div>`
}

export function whatsNextViewAllBadgesClick(): void {
  PL.gaTrackEvent('home', 'whats next tile', 'view all badges')
  // A tab has the name of the action that a tap on it runs.
  achievementTabs.showTab('achievementsDataSelectionBadgesClick')
  find('#achievements-data')?.scrollIntoView()
  find('#my_badges')?.focus({ preventScroll: true })
}

/** Closes the card for good: the platform remembers that. */
export function lastBadgeEarnedClose(): void {
  PL.show_whats_next = false
  PL.determineHomePageTopCard()
  // Odd, but kept: the platform gets the value twice, in the address and as a form.
  const values = { badges_closed: 1 }
  tellPlatform('updateUserBadgesClosed', values, values)
}
