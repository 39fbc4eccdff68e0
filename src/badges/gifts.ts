/*
 * Loads the gifts into `PL.thankYouGiftsResponse` and draws them on the gifts tab of home.
 * `loadGifts` stores the list, shows or hides the tab, then fills its header and grid. The page of
 * all gifts reads the same list and shares `isEarned`, so both agree on what is earned.
 */
import { type Content, draw, drawEach, html, nothing, show, showIf } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { schoolTabs } from './school-tabs'

/** A gift that students get for their fundraising. */
export type ThankYouGift = {
  enabled: boolean | number
  // On home
  title: string
  subtitle: string
  url_enabled: string
  url_disabled: string
  // On the page of all gifts
  name: string
  url: string
  title_enabled: string
  subtitle_enabled: string
  title_disabled: string
  subtitle_disabled: string
}

type GiftReply = ServerReply<ThankYouGift[]> & { instant_type?: string | number }

/** The `instant_type` of events without gifts. */
const withoutGifts = '3'

/**
 * Takes `true` and 1 alike, since `Number(true)` is 1.
 */
export const isEarned = ({ enabled }: ThankYouGift): boolean => Number(enabled) === 1

export async function loadGifts(): Promise<void> {
  const { reply } = await fetchReply<GiftReply>(address('getThankYouGifts'), { silent: true })
  // After a failed request the former gifts and the drawn tab stay.
  if (reply?.status !== 'success') return
  const { instant_type, data: gifts = [] } = reply
  PL.thankYouGiftsResponse = gifts
  // The code may come as number or string, so 3 and '3' both mean no gifts. A missing code counts
  // as having gifts.
  const hasGifts = String(instant_type) !== withoutGifts
  // The styles hide a bar that has only one tab.
  show('#home_page_tabs_div')
  showIf(hasGifts, '#home_page_tabs_thank_you_gifts')
  // Otherwise a student on the gifts tab would still see its content after the tab is hidden.
  if (!hasGifts) schoolTabs.showTab('homePageTabsMissionsClick')
  draw(
    '.home_page_thank_you_gifts_tab_header',
    text('home_page_thank_you_gifts_tab_header_default', {
      '<x>': gifts.filter(isEarned).length,
      '<y>': gifts.length,
    }),
  )
  // The first unearned gift in the order of the reply; `undefined` if all are earned, and then
  // none is marked as next.
  const next = gifts.find((gift) => !isEarned(gift))
  draw(
    '.home_page_thank_you_gifts_tab_grid',
    drawEach(gifts, (gift) => drawGift(gift, gift === next)),
  )
}

function drawGift(gift: ThankYouGift, isNext: boolean): Content {
  const { title, subtitle, url_enabled, url_disabled } = gift
  const has = isEarned(gift)
  const extra = [
    // Says how many of these gifts students can earn.
    title === 'Mystery Gift' && plain('home_page_thank_you_gifts_tab_mystery_gift_subtitle'),
    isNext && plain('home_page_thank_you_gifts_tab_item_up_next_text'),
  ].filter((line) => line !== false)
  // With the role `img`, screen readers read this label in place of the content, so it repeats the
  // text lines.
  const label = plain(has ? 'home_page_gift_earned' : 'home_page_gift_not_earned', {
    '<gift>': [title, subtitle, ...extra].join(' '),
  })
  return html`<div class=${has ? '' : 'off'} role="img" aria-label=${label}>
    <span>${picture(has ? url_enabled : url_disabled)}</span>
    ${title} ${has ? html`<i class="icon-circle-check"></i>` : nothing}
    <small>${subtitle}</small>
    ${extra.map((line) => html`<small><b>${line}</b></small>`)}
  </div>`
}
