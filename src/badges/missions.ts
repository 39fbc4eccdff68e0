import { appCfg } from '../core/config'
import { type Content, draw, find, html, show } from '../core/drawing'
import { openUrl } from '../core/links'
import { type Card, PL } from '../core/pl'
import { text } from '../core/text'
import { picture } from './badge-item'
import type { BadgeSummary, Prize } from './badge-summary'
import { createOLMboxGetMoving } from './get-moving'
import { loadGifts } from './gifts'
import markup from './missions.html?raw'
import { schoolTabs } from './school-tabs'

/** The ten missions of the school programme; one edition has gifts beside them. */
export const schoolProgramme: Card = {
  markup: markup.replace('{tabs}', schoolTabs.tabBar('home_page_tabs_div', 'bar')),
  editions: ['zevelm', 'zevund'],
  prepare: () => appCfg.app_name === 'zevelm' && loadGifts(),
}

type Mission = { name: string; open?(): void }

const page = (id: string) => () => PL.changePage(`#${id}`)
const quiz = (name: string) => () => openUrl(appCfg.urls[name] ?? '', false, true)

function giveToOneself(): void {
  PL.routeEnterDonations = true
  PL.changePage('#base-fundraise')
}

/** In the order of the prizes, each with what a tap on it opens. */
const missions: Record<string, Mission[]> = {
  zevelm: [
    { name: 'Online Registration Challenge' },
    { name: 'Take Challenge Challenge' },
    { name: 'Update Page Challenge', open: page('general-pages') },
    { name: 'Self Donation Challenge', open: giveToOneself },
    { name: 'Social Share Challenge', open: page('base-messages') },
    { name: 'Send Email Challenge', open: page('base-messages') },
    { name: 'First Donation Challenge', open: page('base-messages') },
    { name: 'CPR Quiz Challenge', open: quiz('quiz_cpr') },
    { name: 'Move More Challenge', open: createOLMboxGetMoving },
    { name: 'Stroke Quiz Challenge', open: quiz('quiz_stroke') },
  ],
  zevund: [
    { name: 'Online registration' },
    { name: 'Take challenge' },
    { name: 'Edit Personal Page', open: page('general-pages') },
    { name: 'Mobile App' },
    { name: 'Go Social', open: page('base-messages') },
    { name: 'Send Messages', open: page('base-messages') },
    { name: 'First Donation', open: page('base-messages') },
    { name: '3+ Donations', open: page('base-messages') },
    { name: 'CPR Quiz', open: quiz('quiz_cpr') },
    { name: 'Anti-Vaping Quiz', open: quiz('quiz_stroke') },
  ],
}

/** Moving more is earned with a plan, too. */
const moveMore = 8

export function drawMissions({ oot_response = {} }: BadgeSummary): void {
  const { prizes = [], current_mission_completed_count: count = 0 } = oot_response
  const isZevelm = appCfg.app_name === 'zevelm'
  if (isZevelm) PL.getMovingBadgeStatus = prizes[moveMore]?.status ?? 0
  const { title, message } = isZevelm ? wordsOfZevelm(count) : wordsOfZevund(count)
  draw('#home_page_tabs_heading', title)
  draw('#home_page_missions_message', message)
  draw(
    '.missions',
    missions[appCfg.app_name].flatMap((mission, at) =>
      prizes[at] ? [drawMission(mission, prizes[at], isEarned(prizes[at], at))] : [],
    ),
  )
  draw(
    '#home_page_missions_count',
    isZevelm
      ? html`<b id="home_page_missions_tab_svg_complete_current_count">${count}</b> out of 10 steps complete!`
      : html`<b>${count}</b> of 10 Complete`,
  )
  find('#home_page_missions_bar')?.style.setProperty('width', `${Math.min(count, 10) * 10}%`)
  show('#home_page_missions_tab')
}

function isEarned({ status }: Prize, at: number): boolean {
  const isByTakingPart = at === 0 || (at === 1 && appCfg.app_name === 'zevund')
  const hasPlan = at === moveMore && status === 2 && appCfg.app_name === 'zevelm'
  return isByTakingPart || status === 1 || hasPlan
}

function drawMission({ name, open }: Mission, prize: Prize, isEarned: boolean): Content {
  const { label, earned_check_image_url, locked_image_url } = prize
  const content = html`<span>${picture(isEarned ? earned_check_image_url : locked_image_url)}</span>
    ${label}`
  const fullName = `${name} ${isEarned ? 'Unlocked' : 'Locked'}`
  const marks = isEarned ? '' : 'off'
  return open
    ? html`<button class=${marks} aria-label=${fullName} @click=${open}>${content}</button>`
    : html`<div class=${marks} role="img" aria-label=${fullName}>${content}</div>`
}

const isDone = (count: number) => count === 10

const wordsOfZevelm = (count: number) => ({
  title: text('home_page_tabs_missions_title'),
  message: isDone(count)
    ? 'You did it! Thank you for being a hero for Lumora Challenge!'
    : "Tap the icons in any order to complete the path and reveal Tobin's Message Here!",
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
