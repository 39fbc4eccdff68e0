import { displayMsg } from '../core/dialogs/dialogs'
import { type Content, draw, fieldValue, html, show, showIf } from '../core/drawing'
import type { Card } from '../core/pl'
import { loadQuietly } from '../core/server/load-record'
import { requestOrTell, saveChoice } from '../core/server/one-step'
import { address, isRefused } from '../core/server/request'
import { text } from '../core/texts/text'
import type { DailyChallengeReply } from './daily-reply'

/** Students choose something good for their heart, and say each day whether they did it. */
export const heartChallenge: Card = {
  editions: ['zevund'],
  markup: '<section id="daily_heart_challenge_card" class="card hidden"></section>',
  prepare: () =>
    loadQuietly<DailyChallengeReply>('getZEVDailyChallenges', (reply) => {
      if (!isRefused(reply)) drawChallenge(reply)
    }),
}

const chosen = () => fieldValue('#daily_heart_challenge_dropdown')

function drawChallenge({ challenges = {}, student_data }: DailyChallengeReply): void {
  const current = String(student_data?.current ?? '')
  const choices = Object.entries({ '': '', ...challenges }).map(
    ([number, label]) =>
      html`<option value=${number} ?selected=${number === current}>${label}</option>`,
  )
  draw(
    '#daily_heart_challenge_card',
    html`
      <h2>${text('daily_heart_dropdown_title')}</h2>
      <div id="completed_daily_challenge_div"></div>
      <form>
        <label>
          <span>${text('daily_heart_dropdown_label')}</span>
          <select id="daily_heart_challenge_dropdown" @change=${validateZEVUNDChallenge}>
            ${choices}
          </select>
        </label>
        <button class="btn small ghost" data-action="updateZEVUNDChallenge">
          ${text('daily_heart_dropdown_submit_button_text')}
        </button>
      </form>`,
  )
  draw('#completed_daily_challenge_div', completion(student_data))
  validateZEVUNDChallenge()
  show('#daily_heart_challenge_card')
}

function completion(student?: DailyChallengeReply['student_data']): Content {
  if (!student?.completedToday || !student.completed) {
    return html`<button class="btn ghost" data-action="completeZEVUNDChallenge">
      ${text('daily_heart_completion_button')}
    </button>`
  }
  const label = student.completed > 1 ? 'daily_heart_completed_days' : 'daily_heart_completed_day'
  return html`<p class="confirmed">
    <i class="icon-circle-check"></i>${text(label, { '<count>': student.completed })}
  </p>`
}

/** Only a chosen challenge can be met. */
function validateZEVUNDChallenge(): void {
  showIf(chosen() !== '', '#completed_daily_challenge_div')
}

/** Nobody waits for its end: who chooses anew meanwhile sends that too. */
export function updateZEVUNDChallenge(): void {
  saveChoice('heart challenge', chosen(), (isLatest) =>
    send('updateZEVDailyChallenge', () => {
      if (!isLatest()) return
      displayMsg(
        text('daily_heart_challenge_message'),
        text('daily_heart_challenge_message_title'),
        text('close_text'),
      )
    }),
  )
}

export function completeZEVUNDChallenge(): Promise<void> {
  return send('updateZEVDailyChallengeCompleted', ({ student_data }) =>
    draw('#completed_daily_challenge_div', completion(student_data)),
  )
}

async function send(endpoint: string, goOn: (reply: DailyChallengeReply) => void): Promise<void> {
  const challenge_number = chosen()
  if (!challenge_number) return
  const url = address(endpoint, { challenge_number })
  await requestOrTell<DailyChallengeReply>({ url, type: 'GET', dataType: 'json' }, goOn)
}
