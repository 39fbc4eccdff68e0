import { draw } from '../core/drawing'
import { emptyForm, isHeld } from '../core/parts/entry'
import { block } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import {
  address,
  fetchReply,
  hasFailed,
  isRefused,
  type Outcome,
  type ServerReply,
} from '../core/server/request'
import { drawChannels, type ScheduledChannels } from './schedule-channels'
import { drawPosts, hasPosts, isChanged, list, type ScheduledChoice } from './schedule-list'
import { showSchedule } from './schedule-tab'

/** The posts that the platform can publish for the participant, and the chosen networks. */
export type ScheduledChoiceSet = {
  data?: ScheduledChoice[]
  scChannels?: ScheduledChannels
  /** The time of the last change to the choice. */
  modified_time?: string
}

/** The page with the form for scheduled posts. */
const page = 'base-messages'

type Amount = number | string | undefined
/** The amounts that the posts quote. */
export type GoalAndAchieved = { data?: { goal?: Amount; achieved?: Amount } }

/** Loads the posts, unless those in memory are still up to date. */
export async function getSelectedScheduledChoice(): Promise<void> {
  const outcome = await loadChoices()
  // After a failure at a visit of the messages page, drawn posts stay: opening their tab loads them again.
  if (outcome === 'dropped' || hasPosts()) return
  // An empty reply counts as a failure, too.
  if (hasFailed(outcome) || !PL.scheduledChoices) {
    draw(
      list,
      failureNotice(() => refreshScheduleChoices()),
    )
  }
}

async function loadChoices(): Promise<Outcome> {
  const inBackground = { silent: true }
  const goal = await fetchReply<GoalAndAchieved>(address('myGoalAndAchieved'), inBackground)
  if (goal.outcome !== 'success') return goal.outcome
  // The posts quote these amounts, so other amounts need other posts.
  const amounts = goal.reply ?? {}
  if (PL.scheduledChoices && areEqual(amounts, PL.scheduledGoalAndAchieved)) {
    const latest = await fetchReply<ScheduledChoiceSet>(
      address('getScheduledChoiceModified'),
      inBackground,
    )
    if (latest.outcome !== 'success') return latest.outcome
    // A save may have removed the posts from memory meanwhile.
    const kept = PL.scheduledChoices
    if (kept && kept.modified_time === latest.reply?.modified_time) {
      getSelectedScheduledChoiceCb(kept)
      return latest.outcome
    }
  }
  const url = address('getSelectedScheduledChoiceUserChannels')
  const { reply, outcome } = await fetchReply<ScheduledChoiceSet & ServerReply>(url, {
    onlyLatest: 'schedule',
  })
  if (isRefused(reply)) return 'error'
  if (reply) {
    PL.scheduledGoalAndAchieved = amounts
    getSelectedScheduledChoiceCb(reply)
  }
  return outcome
}

/** Compares amounts, which come as numbers or as texts. */
const areEqual = ({ data: one }: GoalAndAchieved, { data: other }: GoalAndAchieved = {}) =>
  Number(one?.goal) === Number(other?.goal) && Number(one?.achieved) === Number(other?.achieved)

/** Keeps the posts, and draws them unless people are changing their choice. */
export function getSelectedScheduledChoiceCb(choices: ScheduledChoiceSet): void {
  PL.scheduledChoices = choices
  if (!isChanged() || !hasPosts()) drawSchedule(choices)
  showSchedule()
}

/** Loads the saved choice at each visit of the tab; changes that the platform hasn't taken stay. */
export function refreshScheduleChoices(): void {
  if (isHeld(page)) return
  // The networks are switched off first, because the platform leaves them out if none was saved.
  drawChannels({ twitter_enabled: 0, linkedin_enabled: 0 })
  emptyForm(page)
  draw(list, loadingNotice())
  getSelectedScheduledChoice()
}

/** Loads the latest posts when people return to the app; the shown ones stay, but are blocked until then. */
export async function renewScheduleChoices(): Promise<void> {
  if (isHeld(page)) return
  const unblock = block('.schedule__form')
  const outcome = await loadChoices()
  unblock()
  // Removes the posts, which may be outdated, so that nobody saves them, and tries once more.
  if (hasFailed(outcome)) refreshScheduleChoices()
}

function drawSchedule({ data = [], scChannels }: ScheduledChoiceSet): void {
  drawPosts(data)
  drawChannels(scChannels)
}
