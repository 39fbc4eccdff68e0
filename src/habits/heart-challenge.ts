import { type Content, draw, fieldValue, find, html, show, showIf } from '../core/drawing'
import type { Card } from '../core/pl'
import { tellAbout } from '../core/server/save'
import { text } from '../core/texts/text'
import { askForDays, chooseChallenge, countToday, type DailyChallengeReply } from './daily-reply'

const card = '#daily_heart_challenge_card'

/** The card on which students choose a healthy habit, and confirm each day that they kept it. */
export const heartChallenge: Card = {
  editions: ['zevund'],
  markup: `<section id="${card.slice(1)}" class="card hidden"></section>`,
  async prepare() {
    const reply = await askForDays()
    if (reply) drawChallenge(reply)
  },
}

const choice = '#daily_heart_challenge_dropdown'
const chosen = () => fieldValue(choice)
const chosenLabel = () => find(`${choice} :checked`)?.textContent ?? ''

function drawChallenge({ challenges = {}, student_data }: DailyChallengeReply): void {
  const current = String(student_data?.current ?? '')
  const choices = [['', ''], ...Object.entries(challenges)].map(
    ([number, label]) =>
      html`<option value=${number} ?selected=${number === current}>${label}</option>`,
  )
  draw(
    card,
    html`
      <h2>${text('daily_heart_dropdown_title')}</h2>
      <div id="completed_daily_challenge_div" class="stack"></div>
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
  show(card)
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

/** Shows the button that confirms today, or hides it while no challenge is chosen. */
function validateZEVUNDChallenge(): void {
  showIf(chosen() !== '', '#completed_daily_challenge_div')
}

/** Saves the chosen habit. */
export async function updateZEVUNDChallenge(): Promise<void> {
  const [challenge_number, name] = [chosen(), chosenLabel()]
  if (!challenge_number) return
  // The platform expects the choice by GET in this edition, and by POST in that of `daily-challenge.ts`.
  const call = { type: 'GET', dataType: 'json' } as const
  const { outcome } = await chooseChallenge(card, name, challenge_number, call)
  if (outcome !== 'taken') return
  tellAbout(name, text('daily_heart_challenge_message'), {
    title: 'daily_heart_challenge_message_title',
    button: 'close_text',
  })
}

/** Confirms that the student has kept the habit today. */
export async function completeZEVUNDChallenge(): Promise<void> {
  if (!chosen()) return
  const reply = await countToday(card, chosenLabel(), chosen())
  if (reply) draw('#completed_daily_challenge_div', completion(reply.student_data))
}
