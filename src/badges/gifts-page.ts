/*
 * Draws the page that lists all gifts, from the list that `loadGifts` left in
 * `PL.thankYouGiftsResponse`. It requests nothing itself, so the gifts must be loaded before the
 * page opens; with an empty list both title and grid stay empty. Title and subtitle change once
 * all gifts are earned.
 */
import { type Content, draw, drawEach, html, nothing } from '../core/drawing'
import type { Page } from '../core/pages'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { isEarned, type ThankYouGift } from './gifts'

/** The page of all gifts, with what students have to do for each. */
export const giftsPage: Page = {
  id: 'thank-you-gifts',
  withoutBars: true,
  editions: ['zevelm'],
  markup: `
    <header class="page-header">
      <button class="back" data-action="leaveGifts" langLabel="thank_you_gifts_back_to_app_text"></button>
      <h1 langId="thank_you_gifts_header"></h1>
    </header>
    <section class="card">
      <div>
        <h2 id="thank_you_gifts_title"></h2>
        <p id="thank_you_gifts_subtitle" class="sub"></p>
      </div>
      <div class="thank_you_gifts_grid badges"></div>
    </section>`,
  beforeShow() {
    const gifts = PL.thankYouGiftsResponse
    // `every` is true for an empty list, so without the length check a student with no gifts would
    // be congratulated.
    const hasAll = gifts.length > 0 && gifts.every(isEarned)
    draw('#thank_you_gifts_title', titleOf(gifts, hasAll))
    draw(
      '#thank_you_gifts_subtitle',
      text(hasAll ? 'thank_you_gifts_subtitle_complete' : 'thank_you_gifts_subtitle'),
    )
    draw('.thank_you_gifts_grid', drawEach(gifts, drawGift))
  },
}

/** The two sets of gifts differ in their texts; the number of gifts tells which set this is. */
const sets: Record<number, '' | '_noninstant'> = { 13: '', 6: '_noninstant' }

function titleOf(gifts: ThankYouGift[], hasAll: boolean): Content {
  const set = sets[gifts.length]
  // Compares with `undefined` because the suffix for 13 gifts is an empty string, which is falsy
  // too. With 5 of 13 earned, the title is `thank_you_gifts_title` with 5 for `<x>`; 8 gifts match
  // no set and get no title.
  if (set === undefined) return nothing
  return hasAll
    ? text(`thank_you_gifts_title_complete${set}`)
    : text(`thank_you_gifts_title${set}`, { '<x>': gifts.filter(isEarned).length })
}

function drawGift(gift: ThankYouGift): Content {
  const state = isEarned(gift) ? 'enabled' : 'disabled'
  return html`<div class=${isEarned(gift) ? '' : 'off'}>
    <span>${picture(gift.url)}</span>
    ${gift[`title_${state}`]}<small>${gift[`subtitle_${state}`]}</small>
  </div>`
}

export function leaveGifts(): void {
  // Analytics has this category with a no-break space.
  PL.gaTrackEvent('mobile\u00a0home', 'thank you gifts', 'back to app')
  PL.changePage('#home')
}
