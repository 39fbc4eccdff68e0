import { createOLMsg } from '../core/dialogs/dialogs'
import { type Content, find, html } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'
import { currentPage } from '../core/pages'
import { amountField } from '../core/parts/amount-field'
import { check } from '../core/parts/forms'
import { say } from '../core/parts/say'
import { PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import { address, type ServerReply } from '../core/server/request'
import { inTurn, saveFromDialog, tellAbout, toPlatform } from '../core/server/save'
import { moneyText, typedAmount } from '../core/texts/money'
import { colon, plain, text } from '../core/texts/text'
import { later } from '../core/time'
import type { TextKey } from '../strings'
import { showGoal } from './progress'

/** The differences between the participant's goal and the team's. */
type Goal = {
  /** The name in analytics. */
  name: string
  title: TextKey
  label: TextKey
  field: string
  side: 'users' | 'team'
  /** The field of `PL` that holds the typed amount, where a charity's own script can read it. */
  typed: 'goalAmountValue' | 'teamGoalAmountValue'
  endpoint: string
  parameter: string
  isTaken(reply?: ServerReply | null): boolean
  /** Loads the figures that depend on the goal. */
  reload(): void
}

const personalGoal: Goal = {
  name: 'personal goal',
  title: 'mobile_my_progress_update_goal_prompt',
  label: 'mobile_home_user_goal',
  field: 'mobile_my_progress_change_goal',
  side: 'users',
  typed: 'goalAmountValue',
  endpoint: 'updatePersonalGoal',
  parameter: 'goal',
  isTaken: (reply) => reply?.web_response?.contentStatus === true,
  reload() {
    // Keeps home on the participant's tab in the editions that open the team's.
    PL.defaultTeamProgress = false
    // Waits a second, in case the back end is still storing the goal.
    later(1000, PL.getFundraisingProgress)
  },
}

const teamGoal: Goal = {
  name: 'team goal',
  title: 'mobile_team_progress_update_goal_prompt',
  label: 'mobile_home_team_goal',
  field: 'mobile_team_progress_change_goal',
  side: 'team',
  typed: 'teamGoalAmountValue',
  endpoint: 'updateTeamGoal',
  parameter: 'teamGoal',
  isTaken: (reply) => reply?.status === 'success',
  reload() {
    PL.getFundraisingProgress()
    if (isSchoolEdition()) PL.getSchoolChallenges()
  },
}

export const editPersonalGoal = (): void => editGoal(personalGoal)
export const editTeamGoal = (): void => editGoal(teamGoal)

/** The analytics events on the school's page. Odd, but kept: two of the categories have a non-breaking space. */
const schoolReports = {
  edit: ['mobile\u00a0teams', 'my school', 'edit goal'],
  save: ['mobile\u00a0teams', 'my school', 'update goal amount'],
  cancel: ['mobile teams', 'my school', 'cancel editing goal'],
} satisfies Record<string, [string, string, string]>

function editGoal(goal: Goal): void {
  const report = (step: keyof typeof schoolReports) =>
    currentPage() === 'qmr-team'
      ? PL.gaTrackEvent(...schoolReports[step])
      : PL.gaTrackEvent('mobile home', 'click', `${step} ${goal.name}`)
  const submit = (dialog: HTMLDialogElement) => {
    saveGoal(dialog, goal)
    report('save')
  }
  report('edit')
  PL[goal.typed] = ''
  createOLMsg({
    title: text(goal.title),
    content: html`<form>${field(goal)}</form>`,
    positionTop: true,
    buttons: [
      { text: text('ok_text'), act: submit },
      { text: text('cancel_text'), onclick: () => report('cancel') },
    ],
  })
}

const field = (goal: Goal) =>
  amountField({
    id: goal.field,
    label: text(goal.label),
    takesOnlyDigits: true,
    keep: (typed) => {
      PL[goal.typed] = typed
    },
  })

async function saveGoal(dialog: HTMLDialogElement, goal: Goal): Promise<void> {
  const amount = typedAmount(PL[goal.typed] ?? '')
  if (amount) return sendGoal(dialog, goal, amount)
  const message = 'mobile_home_invalid_amount_prompt'
  const title = 'mobile_home_invalid_amount_title'
  check([{ field: `#${goal.field}`, isBroken: true, message }], { title })
  // Odd, but kept: analytics counts this error on the school's page, wherever people opened the form.
  if (goal === teamGoal) PL.gaTrackEvent('mobile teams', 'my school', 'enter valid amount error')
}

async function sendGoal(dialog: HTMLDialogElement, goal: Goal, amount: string): Promise<void> {
  const name = `${plain(goal.title)}${colon()} ${moneyText(Number(amount))}`
  const call = toPlatform(address(goal.endpoint), {
    data: { [goal.parameter]: amount, ajax: 1 },
    isTaken: goal.isTaken,
  })
  const { outcome } = await saveFromDialog(dialog, {
    name,
    send: inTurn(goal.endpoint, call),
    tell: (reply) =>
      tellAbout(name, refusal(reply), { goOn: () => find(`#${goal.field}`)?.focus() }),
  })
  // Without an answer only the platform knows the goal.
  if (outcome === 'unanswered') goal.reload()
  if (outcome !== 'taken') return
  showGoal(goal.side, Number(amount))
  say(`${plain(goal.label)} ${moneyText(Number(amount))}`)
  goal.reload()
  // The e-mails to donors contain the goal.
  PL.renewTexts()
}

/** The message about a refusal, in the back end's own words if it has some. */
function refusal(reply?: ServerReply): Content {
  const { web_response } = reply ?? {}
  const { status, code, error_message } = web_response ?? {}
  const reason = reasonOf(web_response)
  // Only with this code is the reason written for participants.
  if (status === 'failed' && code === '2610' && reason) return reason
  // The text "too_high" says that the goal must be higher.
  return text(
    error_message === 'too_low'
      ? 'mobile_my_progress_update_goal_too_high'
      : 'mobile_my_progress_update_goal_general_error',
  )
}
