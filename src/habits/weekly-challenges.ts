import { appCfg } from '../core/config'
import {
  type Content,
  colourStyle,
  draw,
  drawEach,
  html,
  nothing,
  redraw,
  showIf,
} from '../core/drawing'
import { type Card, PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { inTurn, save, toPlatform } from '../core/server/save'
import { cleaned } from '../core/texts/outside-markup'
import { plain, text } from '../core/texts/text'
import type { CustomChallenge, CustomChallengeWeek } from './state'
import './weekly-challenges.css'

const card = '#weekly_challenges'

/** The card with the small good deeds of each week, which participants tick off. */
export const weeklyChallenges: Card = {
  editions: ['sopril'],
  markup: '<section id="weekly_challenges" class="card hidden"></section>',
  begin() {
    // Each visit of home begins with the current week, but people who return to the app stay at theirs.
    PL.chosenChallengesWeek = undefined
    foldResources()
  },
  prepare: loadWeeklyChallengesCard,
}

/** The name shared by the requests of which only the latest counts. */
const cardRequest = 'weekly challenges'

/** Loads the week that people have turned to, or the current one; until then the former card stays usable. */
async function loadWeeklyChallengesCard(): Promise<void> {
  const weeks = {}
  const loaded = await loadWeek(PL.chosenChallengesWeek, weeks, cardRequest)
  if (!loaded) return
  // Unfolded resources stay unfolded, and a tick that is being sent is newer than the answer.
  for (const one of loaded.challenge_list) {
    const { isOpen, isBeingSent, earned } = challenges().find(({ id }) => id === one.id) ?? {}
    Object.assign(one, { isOpen }, isBeingSent && { isBeingSent, earned })
  }
  PL.customChallengesData = weeks
  const hasChallenges = loaded.challenge_list.length > 0
  showIf(hasChallenges, card)
  if (hasChallenges) showWeek(Number(loaded.week))
}

/** Loads a week into `weeks`; without a number, the current one. */
async function loadWeek(
  week: number | undefined,
  weeks = PL.customChallengesData,
  onlyLatest?: string,
): Promise<CustomChallengeWeek | undefined> {
  const { user_esid, event_esid } = appCfg
  const url = address('getCustomChallengesList', { user_esid, event_esid, week })
  const { reply } = await fetchReply<CustomChallengeWeek & ServerReply>(url, {
    silent: true,
    onlyLatest,
  })
  if (!reply || isRefused(reply)) return
  weeks[Number(reply.week)] = reply
  return reply
}

/** Whether a mark of the platform is 1 or "1". */
const isYes = (mark: unknown) => Number(mark) === 1

/** Shows a week, and loads the weeks before and after it, so that the arrows answer at once. */
function showWeek(week: number): void {
  const weeks = PL.customChallengesData
  const shown = weeks[week]
  PL.customChallengesWeek = week
  if (isYes(shown.previous_week) && !weeks[week - 1]) loadWeek(week - 1)
  if (isYes(shown.next_week) && !weeks[week + 1]) loadWeek(week + 1)
  draw(
    card,
    html`<div class="head">
        ${arrow(-1, isYes(shown.previous_week))}
        <h2>${text('weekly_challenges_heading', { '<x>': week })}</h2>
        ${arrow(1, isYes(shown.next_week))}
      </div>
      <ul class="entries">${drawEach(shown.challenge_list, (one) => drawChallenge(one))}</ul>`,
  )
}

function arrow(step: 1 | -1, leadsOn: boolean): Content {
  const [icon, label] =
    step === 1
      ? (['chevron-right', 'mobile_story_card_next'] as const)
      : (['chevron-left', 'mobile_story_card_back'] as const)
  return html`<button
    class="icon-button"
    aria-label=${plain(label)}
    ?disabled=${!leadsOn}
    data-action="turnWeek"
    data-args=${JSON.stringify([step])}
  ><i class="icon-${icon}"></i></button>`
}

function drawChallenge(challenge: CustomChallenge, isNewlyMet = false): Content {
  const { id, header, content, earned, clickable, additional_resources, color } = challenge
  const isMet = isYes(earned)
  const tick = html`<i class="icon-${isMet ? 'circle-check' : 'circle'}"></i>`
  // A large heart praises people for a new tick. It removes itself, or it would move again each time home shows.
  const remove = ({ currentTarget }: Event) => (currentTarget as Element).remove()
  const praise = isNewlyMet
    ? html`<i class="icon-heart praise" @animationend=${remove}></i>`
    : nothing
  return html`<li data-row=${id} style=${colourStyle(color)}>
    <div>
      ${header}
      <small>${cleaned(content)}</small>
      ${additional_resources ? resources(challenge) : nothing}
    </div>
    ${
      isYes(clickable)
        ? html`<button
            class="icon-button"
            aria-label=${header}
            aria-pressed=${String(isMet)}
            data-action="tickChallenge"
            data-args=${JSON.stringify([id])}
          >${tick}</button>`
        : html`<span class="icon-button">${tick}</span>`
    }
    ${praise}
  </li>`
}

/** The foldable resources of a challenge; `isOpen` keeps them unfolded when they are drawn again. */
function resources(challenge: CustomChallenge): Content {
  const toggle = ({ currentTarget }: Event) => {
    const { open } = currentTarget as HTMLDetailsElement
    // A row can be older than the loaded week, whose challenges are new objects.
    const loaded = challenges().find(({ id }) => id === challenge.id)
    // The event also comes when resources are drawn unfolded, without a tap.
    if (!loaded || open === Boolean(loaded.isOpen)) return
    loaded.isOpen = open
    report(loaded, 'additional resources')
  }
  return html`<details ?open=${challenge.isOpen} @toggle=${toggle}>
    <summary><span>${text('weekly_challenges_resources')}</span><i class="icon-chevron-down"></i></summary>
    <div class="prose">${cleaned(challenge.additional_resources)}</div>
  </details>`
}

/** The category of a challenge in analytics. */
const categoryOf = (category: string | undefined) =>
  `week ${PL.customChallengesWeek} ${category ?? ''}`

const report = ({ ga_category, ga_tag }: CustomChallenge, label: string) =>
  PL.gaTrackEvent(categoryOf(ga_category), ga_tag, label)

const challenges = () => PL.customChallengesData[PL.customChallengesWeek]?.challenge_list ?? []

function foldResources(): void {
  for (const one of challenges()) one.isOpen = false
}

export async function turnWeek(step: 1 | -1): Promise<void> {
  const direction = step === 1 ? 'forward' : 'back'
  // Odd, but kept: analytics counts the arrows under the week's last challenge.
  PL.gaTrackEvent(categoryOf(challenges().at(-1)?.ga_category), `${direction} arrow`, direction)
  foldResources()
  const next = PL.customChallengesWeek + step
  if (!PL.customChallengesData[next]) await loadWeek(next)
  if (!PL.customChallengesData[next]) return showFailure()
  PL.chosenChallengesWeek = next
  // A reload that began before would lead back to the former week.
  dropOlderAnswers(cardRequest)
  showWeek(next)
}

/** Shows the tick at once. A refusal takes it back; after a missing answer the week is loaded again. */
export async function tickChallenge(id: CustomChallenge['id']): Promise<void> {
  const week = PL.customChallengesWeek
  const challenge = challenges().find((one) => one.id === id)
  if (!challenge || challenge.isBeingSent) return
  const completed = !isYes(challenge.earned)
  const { user_esid, event_esid } = appCfg
  const values = { user_esid, event_esid, challenge_id: id, completed }
  const mark = (isMet: boolean, { isBeingSent = false } = {}) => {
    // The week may have been loaded again since the tap, with new objects.
    const shown = PL.customChallengesData[week]?.challenge_list.find((one) => one.id === id)
    if (!shown) return
    const isChanged = isYes(shown.earned) !== isMet
    Object.assign(shown, { earned: Number(isMet), isBeingSent })
    // Only this row is drawn again, and only if it has changed, because a heart begins anew with its row.
    if (isChanged) redraw(`${card} [data-row="${id}"]`, drawChallenge(shown, isMet && isBeingSent))
  }
  mark(completed, { isBeingSent: true })
  report(challenge, completed ? 'complete' : 'incomplete')
  const { outcome, isTaken } = await save({
    name: challenge.header,
    send: inTurn(`tick ${id}`, toPlatform(address('completeCustomChallenge', values))),
  })
  if (outcome === 'dropped') return
  dropOlderAnswers(cardRequest)
  const isAnswered = isTaken || outcome === 'refused'
  // If the week can't be loaded either, the tick counts as not taken.
  if (isAnswered || !(await loadWeek(week))) mark(isTaken ? completed : !completed)
  else showWeek(PL.customChallengesWeek)
}
