import { appCfg } from '../core/config'
import { createOLMsg } from '../core/dialogs/dialogs'
import { fieldValue, html } from '../core/drawing'
import { check, rule } from '../core/parts/forms'
import { say } from '../core/parts/say'
import { PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import { address, type FormValues } from '../core/server/request'
import { inTurn, saveFromDialog, toPlatform } from '../core/server/save'
import { typedFigure } from '../core/texts/numbers'
import { labelFor, plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { ActivityData } from './activity-data'
import { type ActivityMetric, figureWithUnit, unitOf } from './figures'
import type { Side } from './home-figures'
import { changeSummary, getMotionActivityData, neededSummary } from './summary'

type Goal = {
  /** The analytics label for the opened form. */
  openedLabel: string
  /** The analytics action for what people do in the form. */
  editAction: string
  /** The analytics action for an invalid amount; missing if analytics doesn't count that. */
  refusalAction?: string
  title: TextKey
  field: string
  endpoint: string
  /** The field of the summary that holds the goal. */
  kept: 'participant_goal' | 'team_goal' | 'company_goal'
  values?(): FormValues
}

const goals: Record<Side, Goal> = {
  my: {
    openedLabel: 'edit my goal',
    editAction: 'my activity',
    title: 'mobile_update_my_activity_goal_prompt',
    field: 'mobile_my_progress_change_goal',
    endpoint: 'updateMotionParticipantGoal',
    kept: 'participant_goal',
  },
  team: {
    openedLabel: 'edit team goal',
    editAction: 'team activity',
    // Odd, but kept: analytics has this name for all teams, not only at schools.
    refusalAction: 'my school',
    title: 'mobile_update_team_activity_goal_prompt',
    field: 'mobile_team_progress_change_goal',
    endpoint: 'updateMotionTeamGoal',
    kept: 'team_goal',
    values: () => ({ team_esid: appCfg.team_esid }),
  },
  company: {
    openedLabel: 'edit company goal',
    editAction: 'company activity',
    refusalAction: 'my company',
    title: 'mobile_update_company_activity_goal_prompt',
    field: 'mobile_company_progress_change_goal',
    endpoint: 'updateMotionCompanyGoal',
    kept: 'company_goal',
  },
}

/** Opens the form for a new activity goal of the participant, their team or their company. */
export async function editActivityGoal(whose: Side): Promise<void> {
  PL.gaTrackEvent('home', 'activity', goals[whose].openedLabel)
  const summary = await neededSummary(() => editActivityGoal(whose))
  if (summary) openGoal(goals[whose], summary)
}

function openGoal(goal: Goal, { total_activity_metric: metric }: ActivityData): void {
  const report = (step: string) =>
    PL.gaTrackEvent('mobile home', goal.editAction, `edit goal ${step}`)
  const update = (dialog: HTMLDialogElement) => {
    updateGoal(dialog, goal, metric)
    report('update button')
  }
  createOLMsg({
    title: text(goal.title),
    content: html`<form>
      <label>
        ${text('home_page_motion_my_activity_goal_label')} ${goalUnit(metric)}
        <input
          id=${goal.field}
          inputmode="decimal"
          maxlength="13"
          autocomplete="off"
          autocorrect="off"
          autocapitalize="off"
          spellcheck="false"
          @input=${tidyGoal}
        />
      </label>
    </form>`,
    positionTop: true,
    close: () => report('close lightbox'),
    buttons: [
      { text: text('update_text'), act: update },
      { text: text('cancel_text'), onclick: () => report('cancel button') },
    ],
  })
}

/** "(Miles)"; goals for durations are in minutes. */
function goalUnit(metric: ActivityMetric): string {
  const word = metric === 'duration' ? 'minutes_text' : unitOf(metric)?.word
  return word ? `(${plain(word)})` : ''
}

/** Removes letters while people type. Not on Android, whose keyboards lose the cursor when the text changes. */
function tidyGoal({ target }: Event): void {
  const field = target as HTMLInputElement
  // Arabic digits are replaced when the goal is sent: here each change would move the cursor to the end.
  const tidied = field.value.replace(/[^\p{Nd}.,٫]/gu, '')
  if (appCfg.mobileOS !== 'android' && field.value !== tidied) field.value = tidied
}

/** Sends the new goal; the form stays open until the platform has taken it. */
async function updateGoal(
  dialog: HTMLDialogElement,
  goal: Goal,
  metric: ActivityMetric,
): Promise<void> {
  // Goals are whole numbers in each metric, like steps. Odd, but kept: people can type "12.5", which is refused.
  const amount = typedFigure(fieldValue(`#${goal.field}`), 'steps')
  const isWrong = amount === undefined
  if (isWrong && goal.refusalAction) {
    PL.gaTrackEvent('mobile teams', goal.refusalAction, 'enter valid activity amount error')
  }
  const rules = [rule(`#${goal.field}`, isWrong, 'mobile_home_invalid_amount_prompt')]
  if (!check(rules, { title: 'mobile_home_invalid_amount_title' })) return
  const figure = figureWithUnit(Number(amount), metric)
  const url = address(goal.endpoint, { goal: amount, ...goal.values?.() })
  const send = toPlatform(url, { isTaken: (reply) => reply?.status === 'success' })
  const { outcome, isTaken } = await saveFromDialog(dialog, {
    name: `${plain(goal.title)}, ${figure}`,
    send: inTurn(goal.endpoint, send),
    // `web_response` is the back end's own answer, whose reason counts first.
    explain: (reply) => reasonOf(reply?.web_response) || reasonOf(reply) || text('not_taken'),
  })
  if (isTaken) {
    changeSummary({ [goal.kept]: Number(amount) })
    say(labelFor(figure, 'home_page_motion_my_activity_goal_label'))
  }
  // Loads the goal again after a refusal or a missing answer, too, since the shown one may be out of date.
  if (outcome !== 'dropped') getMotionActivityData()
}
