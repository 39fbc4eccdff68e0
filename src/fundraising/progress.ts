import { appCfg } from '../core/config'
import { draw, drawDashes, find, html, show, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { retryPage } from '../core/edition/load'
import { fillBars } from '../core/parts/progress-bar'
import { PL } from '../core/pl'
import { address, dropOlderAnswers, fetchReply, type Outcome } from '../core/server/request'
import { dayIn, localDate } from '../core/texts/dates'
import { exactMoneyText, moneyText } from '../core/texts/money'
import { percentText } from '../core/texts/numbers'
import { text } from '../core/texts/text'
import { drawSchoolOverview } from './school-overview'

type Progress = {
  achieved: number
  goal: number
  /** A whole number. */
  percent: number
}

type FundraisingEvent = {
  name?: string
  esid: string
  /** Year, month and day: "2027-05-15". */
  date: string
  prettyDate?: string
  daysLeft?: { days: number }
}

export type FundraisingProgress = {
  data: Progress & {
    TeamFundraising?: boolean
    teamProgress?: Progress
    CompanyFundraising?: boolean
    CompanyName?: string
    CompanyTeamCount?: number
    CompanyParticipantCount?: number
    companyProgress?: Progress
  }
  event?: FundraisingEvent
}

const tab = '#mobile_fundraising_basic_data_selection_'
const activityTab = '#mobile_motion_activity_data_selection_'

/** The name that all requests for the progress share, so that only the latest one's answer counts. */
const onlyLatest = 'fundraising progress'

export async function getFundraisingProgress(): Promise<Outcome> {
  const url = address('myFundraising')
  const { reply, outcome } = await fetchReply<FundraisingProgress>(url, { onlyLatest })
  if (reply?.data) {
    // The links may have changed, too. Right after the choice of an event they have just been loaded.
    if (PL.current_event_id) PL.updateUrls()
    updateFundraisingProgress(reply)
    const { event } = reply
    if (event) {
      PL.current_event = event.name ?? ''
      PL.current_event_id = event.esid
      PL.current_event_date = event.prettyDate || event.date
    }
  }
  // These two tabs show even after a failure, because they have more than figures.
  show(`${tab}my_progress, ${tab}event_details`)
  if (!reply?.data && outcome !== 'dropped' && !PL.usersAchievedStored) offerRetry()
  return outcome
}

/** Shows "Retry" on the card instead of a dialog; it opens the page again. */
function offerRetry(): void {
  drawDashes('.hero')
  draw(
    '#progress_bar_percentage',
    html`<button class="btn small" @click=${retryPage}>${text('retry_text')}</button>`,
  )
}

/** Shows the raised money of the participant, their team and their company on all pages. */
export function updateFundraisingProgress({ data, event }: FundraisingProgress): void {
  if (event) drawEvent(event)
  drawProgress('users', data)
  drawTeam(data)
  drawCompany(data)
  leaveHiddenTab()
  // The activity page has tabs for the same team and company.
  PL.showActivityGroups()
}

/** Two editions for schools, in which coordinators, who are in no team, see the figures of the whole school. */
const isZevoskOrZevelm = () => isEdition('zevosk', 'zevelm')

function drawEvent({ name, date, prettyDate, daysLeft }: FundraisingEvent): void {
  // These two editions show their own name instead of the event's.
  if (name) draw('.eventHeader, .eventHeaderMotion', isZevoskOrZevelm() ? appCfg.app_title : name)

  // Without `prettyDate` neither the date nor the schedule shows.
  const isAhead = Boolean(prettyDate) && dayIn(date).getTime() >= Date.now()
  PL.showSchedule(isAhead)
  // `prettyDate` is always in English.
  const day = appCfg.db_language === 'en' ? prettyDate : localDate(date)
  const days = isAhead ? Number(daysLeft?.days ?? 0) : 0
  draw('.content__date', [prettyDate ? day : '', days ? html`<b>${daysToGo(days)}</b>` : ''])
}

const daysToGo = (days: number) =>
  days === 1
    ? text('mobile_fundraising_basic_data_day_to_go')
    : text('mobile_fundraising_basic_data_days_to_go', { '<X>': days })

/** Drops the loaded scheduled posts after a change of the goal, which they quote. */
function forgetPostsWithOldGoal(goal: number): void {
  if (PL.oldPersonalGoal > 0 && PL.oldPersonalGoal !== goal) PL.scheduledChoices = undefined
  PL.oldPersonalGoal = goal
}

type Side = 'users' | 'team' | 'company'

/**
 * The fields of `PL` that hold the figures, and the selectors of the places that show them: `alone`, or `inLine`
 * after a label. "*" stands for "raised" or "goal". The labels of a company are those of a team.
 */
const places = {
  users: {
    raised: 'usersAchieved',
    highestRaised: 'usersAchievedStored',
    goal: 'usersGoal',
    alone: '#mobile_my_progress_bar_*_numeric_span, .donations-*',
    inLine: 'p.myProgress_home_*',
    words: 'mobile_personal',
    bar: '#progress_bar',
  },
  team: {
    raised: 'teamAchieved',
    highestRaised: 'teamAchievedStored',
    goal: 'teamGoal',
    alone: '#mobile_team_progress_bar_*_numeric_span, .team-*',
    inLine: '.pages_team_progress_*',
    words: 'mobile_team',
    bar: '#team_progress_bar',
  },
  company: {
    raised: 'companyAchieved',
    highestRaised: 'companyAchievedStored',
    goal: 'companyGoal',
    alone: '#mobile_company_progress_bar_*_numeric_span, .team-company-*',
    inLine: '.pages_company_progress_*',
    words: 'mobile_team',
    bar: '#company_progress_bar',
  },
} as const

function drawProgress(side: Side, received: Progress): void {
  const { achieved, goal, percent } = inNumbers(received)
  if (side === 'users') forgetPostsWithOldGoal(goal)
  const former = PL[places[side].goal]
  keepAmounts(side, achieved, goal)
  // The goal may have been changed elsewhere, and the texts for sharing quote it.
  if (former && former !== PL[places[side].goal]) PL.renewTexts()
  drawAmount(side, 'raised')
  drawAmount(side, 'goal')
  drawPercent(side, percent)
}

function drawAmount(side: Side, figure: 'raised' | 'goal'): void {
  const { alone, inLine, words } = places[side]
  const amount = PL[places[side][figure]]
  const colon = text(`mobile_home_user_${figure}_colon`)
  draw(alone.replaceAll('*', figure), amount)
  draw(inLine.replaceAll('*', figure), [text(`${words}_${figure}`), colon, ' ', amount])
}

function drawPercent(side: Side, percent: number): void {
  const { bar } = places[side]
  draw(`${bar}_percentage`, percent >= 0 ? percentText(percent) : '')
  fillBars(`${bar}_overlay, .${side}_progress_overlay`, percent)
}

/** Shows a new goal on all pages, and drops older answers, which have the former one. */
export function showGoal(side: Side, goal: number): void {
  dropOlderAnswers(onlyLatest)
  if (side === 'users') forgetPostsWithOldGoal(goal)
  PL[places[side].goal] = amountText(side, goal)
  drawAmount(side, 'goal')
  const achieved = PL[places[side].highestRaised]
  if (achieved && goal) drawPercent(side, Math.round((100 * Number(achieved)) / goal))
}

/** Converts the figures to numbers: some back ends send texts, or nothing. */
const inNumbers = ({ achieved, goal, percent }: Progress): Progress => ({
  achieved: Number(achieved) || 0,
  goal: Number(goal) || 0,
  percent: Number(percent) || 0,
})

/** Whether the figures are those of a whole school, which its coordinator sees exactly, with cents. */
const isWholeSchool = (side: Side) => side === 'team' && isZevoskOrZevelm() && !PL.isOnTeam

const amountText = (side: Side, amount: number) =>
  isWholeSchool(side) ? exactMoneyText(amount) : moneyText(amount)

/**
 * Stores the figures. Some back ends count late, so the raised amount never goes down. Odd, but kept: a company's
 * goal stays as it was first loaded, but events in French and whole schools show the figures of each reply.
 */
function keepAmounts(side: Side, achieved: number, goal: number): void {
  const fields = places[side]
  const keptRaised = Math.max(achieved, Number(PL[fields.highestRaised]))
  const keptGoal = (side === 'company' && Number(PL.companyGoalStored)) || goal
  PL[fields.highestRaised] = String(keptRaised)
  if (side === 'company') PL.companyGoalStored = String(keptGoal)

  const isKept = appCfg.db_language !== 'fr' && !isWholeSchool(side)
  PL[fields.raised] = amountText(side, isKept ? keptRaised : achieved)
  PL[fields.goal] = amountText(side, isKept ? keptGoal : goal)
}

function drawTeam({ TeamFundraising, teamProgress }: FundraisingProgress['data']): void {
  PL.isOnTeam = TeamFundraising === true
  showIf(PL.isOnTeam, `${tab}team_progress, ${activityTab}team_activity`)
  if (teamProgress && (PL.isOnTeam || isZevoskOrZevelm())) drawProgress('team', teamProgress)
  if (!PL.isOnTeam) return
  // In some editions each visit of home begins with the team's tab.
  PL.openTeamView()
  if (isEdition('zevund')) drawSchoolOverview()
}

function drawCompany(data: FundraisingProgress['data']): void {
  PL.showCompanyProgress = data.CompanyFundraising === true && !isEdition('zevelm')
  const progress = PL.showCompanyProgress && PL.enable_company ? data.companyProgress : undefined
  showIf(Boolean(progress), `${tab}company_progress, ${activityTab}company_activity`)
  if (!progress) return
  drawProgress('company', progress)
  draw('#home_fundraising_progress_company_name', data.CompanyName ?? '')
  draw('#company_progress_team_count', data.CompanyTeamCount ?? '')
  draw('#company_progress_participant_count', data.CompanyParticipantCount ?? '')
}

/** Returns to the first tab if the chosen one is hidden, for example because people have left the team. */
function leaveHiddenTab(): void {
  const tabs = '#fundraising_basic_data_selection_table'
  if (find(`${tabs} .hidden[aria-pressed=true]:not(:first-child)`)) {
    PL.fundraisingBasicDataSelectionMyProgressClick()
  } else {
    // Analytics counts each update as a tap on the first tab, which the call above reports itself.
    PL.gaTrackEvent('mobile home', 'click', 'my progress')
  }
}
