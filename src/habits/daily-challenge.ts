import { type Content, draw, html, nothing, show } from '../core/drawing'
import type { Card } from '../core/pl'
import { loadQuietly } from '../core/server/load-record'
import { requestOrTell, saveChoice, sendChange } from '../core/server/one-step'
import { address, isRefused } from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { DailyChallengeReply } from './daily-reply'

type Choice = { icon: string; label: TextKey; purpose: TextKey }

/** By their numbers at the platform. */
const choices: Record<string, Choice> = {
  1: {
    icon: 'heart-handshake',
    label: 'mobile_home_daily_challenge_challenges_text_1',
    purpose: 'mobile_home_daily_challenge_day_streak_line_2_1',
  },
  2: {
    icon: 'footprints',
    label: 'mobile_home_daily_challenge_challenges_text_2',
    purpose: 'mobile_home_daily_challenge_day_streak_line_2_2',
  },
}

export const dailyChallenge: Card = {
  editions: ['zevelm'],
  markup: '<section id="mobile_home_daily_challenge" class="card hidden"></section>',
  prepare: getDailyChallenges,
}

async function getDailyChallenges(): Promise<void> {
  await loadQuietly<DailyChallengeReply>('getZEVDailyChallenges', (reply) => {
    if (reply.success === true) drawChallenge(reply)
  })
}

function drawChallenge({ student_data }: DailyChallengeReply): void {
  const { completed = 0, completedToday = false, current } = student_data ?? {}
  const chosen = choices[current ?? '']
  draw(
    '#mobile_home_daily_challenge',
    html`
      <h2>${text('mobile_home_daily_challenge_header')}</h2>
      <div class="row">
        <div>
          <strong>${completed}</strong>
          <small>
            ${text('mobile_home_daily_challenge_day_streak_line_1')}
            ${chosen ? text(chosen.purpose) : nothing}
          </small>
        </div>
        ${
          completedToday || !chosen
            ? nothing
            : html`<button class="btn small ghost" data-action="dailyChallengeAddDay"
                data-args=${JSON.stringify([current])}>
                ${text('mobile_home_daily_challenge_add_day_button')}
              </button>`
        }
      </div>
      <p>${text('mobile_home_daily_challenge_challenges_title')}</p>
      <div class="actions">
        ${Object.entries(choices).map((entry) => drawChoice(entry, String(current)))}
      </div>`,
  )
  show('#mobile_home_daily_challenge')
}

const drawChoice = ([number, { icon, label }]: [string, Choice], current: string): Content =>
  html`<button
    aria-pressed=${String(number === current)}
    data-action="updateDailyChallenge"
    data-args=${JSON.stringify([number])}
  ><i class="icon-${icon}"></i>${text(label)}</button>`

/** Nobody waits for its end: of several taps the last one counts. */
export function updateDailyChallenge(challenge_number: string): void {
  const values = { challenge_number }
  saveChoice('daily challenge', challenge_number, () =>
    sendChange('updateZEVDailyChallenge', values, getDailyChallenges, (reply) => !isRefused(reply)),
  )
}

/** Counts today for the chosen challenge. */
export function dailyChallengeAddDay(challenge_number: string): Promise<void> {
  const url = address('updateZEVDailyChallengeCompleted', { challenge_number })
  return requestOrTell<DailyChallengeReply>(
    { url, type: 'GET', dataType: 'json' },
    drawChallenge,
    (reply) => reply?.success === true,
  )
}
