/*
 * Draws the participant's badges on home, with the number earned and the links that unfold and
 * fold the grid. `currentLook` merges the edition's differences into the common look, and
 * `drawBadges` builds the page from it. Whether the grid is unfolded is stored nowhere but in the
 * page, as the visibility of the "less" link. `expandExtraBadges` and `collapseExtraBadges` switch
 * that link, and the next drawing reads it.
 */
import {
  type Content,
  draw,
  drawEach,
  find,
  hide,
  html,
  isShown,
  nothing,
  show,
  showIf,
} from '../core/drawing'
import { type EditionCode, isKylmarEdition, ofEdition } from '../core/edition/editions'
import { picture } from '../core/parts/picture'
import { percentText } from '../core/texts/numbers'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { badgeCount } from './badge-count'
import { badgeItem, badgePicture, loadSvgBadges } from './badge-item'
import { type BadgeSummary, type FundraisingBadge, isEarned } from './badge-summary'

type Look = {
  /** How many badges show before "View More" is tapped. */
  limit: number
  /** SVG pictures are recoloured with the edition's colours. */
  isInColour: boolean
  /** A tap on a badge opens the dialog about it. */
  opens: boolean
  more: TextKey
  fewer: TextKey
}

const common: Look = {
  limit: 6,
  isInColour: true,
  opens: true,
  more: 'home_view_more_badges',
  fewer: 'home_view_less_badges',
}

const kylmar: Partial<Look> = {
  isInColour: false,
  more: 'home_kylmar_view_more_badges',
  fewer: 'home_kylmar_view_less_badges',
}
/**
 * No list is longer than `Infinity`, so no badge is hidden and neither link shows.
 */
const allAtOnce: Partial<Look> = { limit: Infinity, isInColour: false, opens: false }

const looks: Partial<Record<EditionCode, Partial<Look>>> = {
  kylop: { ...kylmar, limit: 3 },
  kylbra: { ...kylmar, limit: 4 },
  kylzo: { ...kylmar, limit: 4 },
  prynebi: {
    limit: 8,
    isInColour: false,
    opens: false,
    more: 'home_prynebi_view_more_badges',
    fewer: 'home_prynebi_view_less_badges',
  },
  nuvfr: allAtOnce,
  gestal: allAtOnce,
  marvok: allAtOnce,
  pavinor: { fewer: 'home_pavin_view_less_badges' },
  pavilu: { fewer: 'home_pavin_view_less_badges' },
  dravel: { fewer: 'home_dravel_view_less_badges' },
}

/**
 * Later values win: "kylop" gets its limit of 3 and the labels of `kylmar`, but still opens
 * dialogs, as in `common`. An edition without an entry keeps `common` as it is.
 */
const currentLook = (): Look => ({ ...common, ...ofEdition(looks) })

const grid = '.badges_home_grid'

/** Draws the number of earned badges, and the grid: badges beyond `limit` are hidden until somebody unfolds them. */
export function drawBadges({ acquired, available = [], percent_complete }: Summary): void {
  const look = currentLook()
  // Counts the platform's list of acquired badges, not the earned ones in the grid; a missing list
  // counts as zero.
  draw('.badges_homepage-text', badgeCount(acquired?.length ?? 0))
  draw(
    grid,
    drawEach(available, (badge, at) => drawBadge(badge, at, look)),
  )
  draw('.custom_view_more_badges_text span', text(look.more))
  draw('.custom_view_less_badges_text span', text(look.fewer))
  const hasMore = available.length > look.limit
  // Keeps an unfolded grid open when it is drawn again. With a limit of 6 and 8 badges, those at 6
  // and 7 are drawn hidden and shown by the next line. If only 6 remain, both links disappear.
  const isUnfolded = hasMore && isShown('.custom_view_less_badges_text')
  showIf(isUnfolded, '.extra_badges, .custom_view_less_badges_text')
  showIf(hasMore && !isUnfolded, '.custom_view_more_badges_text')
  // Compares with undefined so that 0 percent is shown too.
  const showsPercentage = isKylmarEdition() && percent_complete !== undefined
  draw(
    '#home_kylmar_achievement_badges_percentage',
    showsPercentage ? percentText(percent_complete) : '',
  )
  // Has to follow `showIf`, since the pictures of folded badges wait until `expandExtraBadges`.
  loadSvgBadges(grid)
}

type Summary = NonNullable<BadgeSummary['data']>

function drawBadge(badge: FundraisingBadge, at: number, look: Look): Content {
  const { title, badge_image_url, image_alt_text } = badge
  const image = look.isInColour ? badgePicture : picture
  const classes = [
    isEarned(badge) ? '' : 'off',
    at >= look.limit ? 'extra_badges hidden' : '',
  ].join(' ')
  // `openBadgePopup` looks up this position in the platform's list, so the grid must keep that
  // list's order and leave nothing out.
  const tap = look.opens ? ({ action: 'openBadgePopup', value: at } as const) : undefined
  // The class "off" marks an unearned badge only by its look, so people with a screen reader get
  // it in words.
  const state = isEarned(badge)
    ? nothing
    : html`<small class="visually-hidden">${text('badge_not_earned')}</small> `
  return badgeItem([image(badge_image_url, image_alt_text), state], title, tap, classes)
}

/** Shows the badges beyond the limit; their SVG pictures load only now. */
export function expandExtraBadges(): void {
  show('.extra_badges, .custom_view_less_badges_text')
  hide('.custom_view_more_badges_text')
  loadSvgBadges(grid)
  // The tapped link is hidden now and can't hold the focus, so it goes to the first unfolded
  // badge, without moving the page.
  find('.extra_badges')?.focus({ preventScroll: true })
}

export function collapseExtraBadges(): void {
  hide('.extra_badges, .custom_view_less_badges_text')
  show('.custom_view_more_badges_text')
  // Returns the focus to the link that takes the place of the tapped one.
  find('.custom_view_more_badges_text')?.focus()
}
