import { draw, find } from '../core/drawing'
import { type LoadOptions, loadQuietly, loadRecord } from '../core/load-record'
import { failureNotice, loadingNotice } from '../core/notice'
import { PL } from '../core/pl'
import { hasFailed, type Outcome } from '../core/request'
import { drawChannels, type ScheduledChannels } from './schedule-channels'
import { drawPosts, isChanged, list, type ScheduledChoice } from './schedule-list'
import { showSchedule } from './schedule-tab'

/** The posts that the platform publishes for the participant, and on which networks. */
export type ScheduledChoiceSet = {
  data?: ScheduledChoice[]
  scChannels?: ScheduledChannels
  /** Changes with the participant's choice. */
  modified_time?: string
}

type Amount = number | string | undefined
/** The posts quote these amounts. */
export type GoalAndAchieved = { data?: { goal?: Amount; achieved?: Amount } }

/** Loads the posts, unless those that are held are still up to date. */
export async function getSelectedScheduledChoice(options: LoadOptions = {}): Promise<void> {
  const outcome = await loadChoices(options)
  if (hasFailed(outcome) && !find(`${list} .rows`)) {
    draw(
      list,
      failureNotice(() => refreshScheduleChoices()),
    )
  }
}

async function loadChoices(options: LoadOptions): Promise<Outcome> {
  let amounts: GoalAndAchieved = {}
  const asked = await loadQuietly<GoalAndAchieved>('myGoalAndAchieved', (reply) => {
    amounts = reply
  })
  if (asked !== 'success') return asked
  if (PL.scheduledChoices && areEqual(amounts, PL.scheduledGoalAndAchieved)) {
    let stamp: string | undefined
    const compared = await loadQuietly<ScheduledChoiceSet>(
      'getScheduledChoiceModified',
      (reply) => {
        stamp = reply.modified_time
      },
    )
    if (compared !== 'success') return compared
    const held = PL.scheduledChoices
    if (held && held.modified_time === stamp) {
      getSelectedScheduledChoiceCb(held)
      return compared
    }
  }
  PL.scheduledGoalAndAchieved = amounts
  return loadRecord('getSelectedScheduledChoiceUserChannels', options, getSelectedScheduledChoiceCb)
}

/** An amount may come as a number or as its text. */
const areEqual = ({ data: one }: GoalAndAchieved, { data: other }: GoalAndAchieved = {}) =>
  Number(one?.goal) === Number(other?.goal) && Number(one?.achieved) === Number(other?.achieved)

export function getSelectedScheduledChoiceCb(choices: ScheduledChoiceSet): void {
  PL.scheduledChoices = choices
  // What somebody is just choosing is not taken from under their fingers.
  if (!isChanged()) drawSchedule(choices)
  showSchedule((choices.data ?? []).some(({ ScheduleChoice }) => ScheduleChoice.active))
}

/** Coming back to the tab shows what is saved: what was changed and not saved is gone. */
export function refreshScheduleChoices(): void {
  if (PL.scheduledChoices) return drawSchedule(PL.scheduledChoices)
  draw(list, loadingNotice())
  getSelectedScheduledChoice()
}

function drawSchedule({ data = [], scChannels }: ScheduledChoiceSet): void {
  drawPosts(data)
  drawChannels(scChannels)
}
