import { createOLMbox } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import { PL } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'
import { badgeAction } from './badge-actions'
import { badgePicture, loadSvgBadges } from './badge-item'
import { badgeSummary, type FundraisingBadge, isEarned } from './badge-summary'

/** Opens the dialog that explains a badge and offers the next step towards it. */
export function openBadgePopup(at: number): void {
  const badge = badgeSummary()?.data?.available?.[at]
  if (!badge) return
  const { state, ending, header, content, button } = wordsOf(badge)
  // Analytics counts each tap, even if the badge has no texts for a dialog. The label goes without apostrophes.
  const label = `${(badge.title ?? '').replaceAll("'", '')} ${ending}`
  PL.gaTrackEvent('home', `my achievements ${state} lightbox`, label)
  if (!header || !content || !button) return

  const act = badgeAction(badge.lightbox_button_url, { group: badge.group_id })
  const takeStep = () => {
    act?.()
    // The misspelling stays, because analytics compares the reports of several years.
    PL.gaTrackEvent('home', `my acheivements ${state} lightbox`, label)
  }
  createOLMbox({
    className: 'badge-box',
    title: cleaned(header),
    image: html`<span class="emblem ${isEarned(badge) ? '' : 'off'}"><span>${badgePicture(badge.badge_image_url, badge.image_alt_text)}</span></span>`,
    message: cleaned(content),
    buttons: act ? [{ text: cleaned(button), onclick: takeStep }] : [],
    close: () => PL.gaTrackEvent('home', 'my achievements lightbox', 'close lightbox'),
  })
  // Loads the badge's picture if it is an SVG, which `badgePicture` leaves empty.
  loadSvgBadges('.badge-box')
}

/** The texts of the dialog; `state` and `ending` are for analytics. */
const wordsOf = (badge: FundraisingBadge) =>
  isEarned(badge)
    ? {
        state: 'earned',
        ending: 'action button',
        header: badge.lightbox_earned_header,
        content: badge.lightbox_content,
        button: badge.lightbox_button_name,
      }
    : {
        state: 'not earned',
        ending: 'button',
        header: badge.lightbox_unearned_header,
        content: badge.lightbox_unearned_content,
        button: badge.lightbox_unearned_button_name,
      }
