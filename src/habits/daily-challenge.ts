import { type Content, draw, find, html, nothing, show } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import { succeeded } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { askForDays, chooseChallenge, countToday, type DailyChallengeReply } from './daily-reply'

type Choice = { icon: string; label: TextKey; purpose: TextKey }

/** The challenges to choose from, by the platform's numbers. */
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

const card = '#mobile_home_daily_challenge'

export const dailyChallenge: Card = {
  editions: ['zevelm'],
  markup: `<section id="${card.slice(1)}" class="card hidden"></section>`,
  prepare: getDailyChallenges,
}

async function getDailyChallenges(): Promise<void> {
  const reply = await askForDays()
  // In this edition a reply has to say `success`; after any other the card stays as it was.
  if (reply && succeeded(reply)) drawChallenge(reply)
}

function drawChallenge(reply: DailyChallengeReply): void {
  PL.dailyChallengeData = reply
  const { student_data } = reply
  const { completed = 0, completedToday = false, current } = student_data ?? {}
  const chosen = choices[current ?? '']
  draw(
    card,
    html`
      <h2>${text('mobile_home_daily_challenge_header')}</h2>
      <div class="row">
        <div tabindex="-1">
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
  show(card)
}

const drawChoice = ([number, { icon, label }]: [string, Choice], current: string): Content =>
  html`<button
    aria-pressed=${String(number === current)}
    data-action="updateDailyChallenge"
    data-args=${JSON.stringify([number])}
  ><i class="icon-${icon}"></i>${text(label)}</button>`

/** Chooses a challenge. */
export async function updateDailyChallenge(challenge_number: string): Promise<void> {
  const name = plain(choices[challenge_number].label)
  const { outcome } = await chooseChallenge(card, name, challenge_number)
  const { dailyChallengeData: shown } = PL
  if (outcome === 'taken' && shown?.student_data) {
    drawChallenge({ ...shown, student_data: { ...shown.student_data, current: challenge_number } })
  }
  // After a refusal or a missing answer, too, the card shows what the platform has.
  if (outcome !== 'dropped') await getDailyChallenges()
}

/** Counts today for the chosen challenge. */
export async function dailyChallengeAddDay(challenge_number: string): Promise<void> {
  const reply = await countToday(card, plain(choices[challenge_number].label), challenge_number)
  if (!reply) return
  drawChallenge(reply)
  // Moves the focus, which `draw` has kept within the card, to the new count, so that screen readers read that.
  find(`${card}:focus-within .row > div`)?.focus()
}
