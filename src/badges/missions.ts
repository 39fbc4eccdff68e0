import { type Content, draw, find, html, show } from '../core/drawing'
import { type EditionCode, isEdition, ofEdition, withMissions } from '../core/edition/editions'
import { fillLink, namedLink, openUrl } from '../core/links/links'
import type { PageName } from '../core/page-names'
import { picture } from '../core/parts/picture'
import { type Card, PL } from '../core/pl'
import { plain, text } from '../core/texts/text'
import { type BadgeSummary, badgeSummary, type Prize } from './badge-summary'
import { createOLMboxGetMoving } from './get-moving'
import { loadGifts } from './gifts'
import markup from './missions.html?raw'
import { schoolTabs } from './school-tabs'

/** The card with the ten missions of the school programme; in one edition a second tab has gifts. */
export const schoolProgramme: Card = {
  markup: markup.replace(
    '{tabs}',
    schoolTabs.tabBar('home_page_tabs_div', { hiddenAtFirst: 'bar' }),
  ),
  editions: withMissions,
  // Each visit of home begins with the tab of the missions.
  begin: schoolTabs.tabTaps.homePageTabsMissionsClick,
  prepare: () => Promise.all([PL.getBadges(), isEdition('zevelm') && loadGifts()]),
}

const page = (id: PageName) => () => PL.changePage(`#${id}`)
const quiz = (name: string) => () => openUrl(fillLink(namedLink(name)))

function giveToOneself(): void {
  // The donations page then opens on the tab where gifts are entered.
  PL.routeEnterDonations = true
  PL.changePage('#base-fundraise')
}

/** What a tap on each mission opens, if anything, in the order of the platform's `prizes`. */
const missions: Partial<Record<EditionCode, ((() => void) | undefined)[]>> = {
  zevelm: [
    undefined,
    undefined,
    page('general-pages'),
    giveToOneself,
    page('base-messages'),
    page('base-messages'),
    page('base-messages'),
    quiz('quiz_cpr'),
    () => createOLMboxGetMoving(showAnswer),
    quiz('quiz_stroke'),
  ],
  zevund: [
    undefined,
    undefined,
    page('general-pages'),
    undefined,
    page('base-messages'),
    page('base-messages'),
    page('base-messages'),
    page('base-messages'),
    quiz('quiz_cpr'),
    quiz('quiz_stroke'),
  ],
}

/** The index of the mission "Get moving" in "zevelm", which a plan to move more also fulfils. */
const getMovingAt = 8

/** Shows the student's answer to "Get moving" at once: 1 for yes, 2 for planned, 0 for no. */
function showAnswer(status: number): void {
  const summary = badgeSummary()
  const prize = summary?.oot_response?.prizes?.[getMovingAt]
  if (!summary || !prize) return
  prize.status = status
  drawMissions(summary)
}

/** Draws the missions, which the platform sends as the `prizes` of `oot_response`. */
export function drawMissions({ oot_response = {} }: BadgeSummary): void {
  const { prizes = [], current_mission_completed_count: count = 0 } = oot_response
  const isZevelm = isEdition('zevelm')
  // The dialog "Get moving" opens with this answer chosen.
  if (isZevelm) PL.getMovingBadgeStatus = prizes[getMovingAt]?.status ?? 0
  const { title, message } = isZevelm ? wordsOfZevelm(count) : wordsOfZevund(count)
  draw('#home_page_tabs_heading', title)
  draw('#home_page_missions_message', message)
  draw(
    '.missions',
    (ofEdition(missions) ?? []).flatMap((open, at) =>
      prizes[at] ? [drawMission(prizes[at], isEarned(prizes[at], at), open)] : [],
    ),
  )
  draw(
    '#home_page_missions_count',
    text(isZevelm ? 'home_page_missions_steps_done' : 'home_page_missions_done', { '<x>': count }),
  )
  find('#home_page_missions_bar')?.style.setProperty('width', `${Math.min(count, 10) * 10}%`)
  show('#home_page_missions_tab')
}

function isEarned({ status }: Prize, at: number): boolean {
  const isByTakingPart = at === 0 || (at === 1 && isEdition('zevund'))
  const hasPlan = at === getMovingAt && status === 2 && isEdition('zevelm')
  return isByTakingPart || status === 1 || hasPlan
}

function drawMission(prize: Prize, isEarned: boolean, open?: () => void): Content {
  const { label, earned_check_image_url, locked_image_url } = prize
  const content = html`<span>${picture(isEarned ? earned_check_image_url : locked_image_url)}</span>
    ${label}`
  const state = plain(isEarned ? 'home_page_mission_unlocked' : 'home_page_mission_locked')
  const spoken = `${label} ${state}`
  const classes = isEarned ? '' : 'off'
  return open
    ? html`<button class=${classes} aria-label=${spoken} @click=${open}>${content}</button>`
    : html`<div class=${classes} role="img" aria-label=${spoken}>${content}</div>`
}

const isDone = (count: number) => count === 10

const wordsOfZevelm = (count: number) => ({
  title: text('home_page_tabs_missions_title'),
  message: text(isDone(count) ? 'home_page_missions_message_done' : 'home_page_missions_message'),
})

function wordsOfZevund(count: number) {
  const lines = [1, 2, 3] as const
  return isDone(count)
    ? {
        title: text('home_page_zevund_svg_title_completed'),
        message: lines.map((line) => [
          text(`home_page_zevund_svg_message_line_${line}_completed`),
          ' ',
        ]),
      }
    : {
        title: text('home_page_zevund_svg_title'),
        message: lines.map((line) => [text(`home_page_zevund_svg_message_line_${line}`), ' ']),
      }
}
