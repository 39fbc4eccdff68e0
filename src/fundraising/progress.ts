import { appCfg } from '../core/config'
import { draw, drawMissing, find, html, show, showIf } from '../core/drawing'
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
  /** Counted by the platform, in whole numbers. */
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

/** By this name the latest answer about it is known. */
const onlyLatest = 'fundraising progress'

export async function getFundraisingProgress(): Promise<Outcome> {
  const url = address('myFundraising')
  const { reply, outcome } = await fetchReply<FundraisingProgress>(url, { onlyLatest })
  if (reply?.data) {
    // The first time the links have just come with the event.
    if (PL.current_event_id) PL.updateUrls()
    updateFundraisingProgress(reply)
    const { event } = reply
    if (event) {
      PL.current_event = event.name ?? ''
      PL.current_event_id = event.esid
      PL.current_event_date = event.prettyDate || event.date
    }
  }
  // Everybody has these two, and even without figures there is something behind them.
  show(`${tab}my_progress, ${tab}event_details`)
  if (!reply?.data && outcome !== 'dropped' && !PL.usersAchievedStored) offerRetry()
  return outcome
}

/** In place of a box, the card itself says that its figures are missing: home loads anew. */
function offerRetry(): void {
  drawMissing('.hero')
  draw(
    '#progress_bar_percentage',
    html`<button class="btn small" @click=${retryPage}>${text('retry_text')}</button>`,
  )
}

/** Shows the money raised, by the participant and by their team and company, wherever it stands. */
export function updateFundraisingProgress({ data, event }: FundraisingProgress): void {
  if (event) drawEvent(event)
  drawProgress('users', data)
  drawTeam(data)
  drawCompany(data)
  leaveLostTab()
  PL.showActivityGroups()
}

/** In these editions a whole school takes part, under the name of the programme. */
const isSchoolProgramme = () => isEdition('zevosk', 'zevelm')

function drawEvent({ name, date, prettyDate, daysLeft }: FundraisingEvent): void {
  if (name) draw('.eventHeader, .eventHeaderMotion', isSchoolProgramme() ? appCfg.app_title : name)

  const isAhead = Boolean(prettyDate) && dayIn(date).getTime() >= Date.now()
  PL.showSchedule(isAhead)
  // The platform writes its text for the date in English alone.
  const day = appCfg.db_language === 'en' ? prettyDate : localDate(date)
  const days = isAhead ? Number(daysLeft?.days ?? 0) : 0
  draw('.content__date', [prettyDate ? day : '', days ? html`<b>${daysToGo(days)}</b>` : ''])
}

const daysToGo = (days: number) =>
  days === 1
    ? text('mobile_fundraising_basic_data_day_to_go')
    : text('mobile_fundraising_basic_data_days_to_go', { '<X>': days })

/** The scheduled posts quote the goal: a new one makes the platform write them again. */
function forgetPostsWithOldGoal(goal: number): void {
  if (PL.oldPersonalGoal > 0 && PL.oldPersonalGoal !== goal) PL.scheduledChoices = undefined
  PL.oldPersonalGoal = goal
}

type Side = 'users' | 'team' | 'company'

/** The fields that hold the figures, and where they show: alone, after a word that says which it is, and as a bar. */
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

/** A new goal shows at once, wherever it stands: an answer from before would undo it. */
export function showGoal(side: Side, goal: number): void {
  dropOlderAnswers(onlyLatest)
  if (side === 'users') forgetPostsWithOldGoal(goal)
  PL[places[side].goal] = amountText(side, goal)
  drawAmount(side, 'goal')
  const achieved = PL[places[side].highestRaised]
  if (achieved && goal) drawPercent(side, Math.round((100 * Number(achieved)) / goal))
}

/** Some back ends send texts, or nothing for an amount that is not set. */
const inNumbers = ({ achieved, goal, percent }: Progress): Progress => ({
  achieved: Number(achieved) || 0,
  goal: Number(goal) || 0,
  percent: Number(percent) || 0,
})

/** Who looks after a whole school, without a team of their own, reads its totals as they are, to the cent. */
const isWholeSchool = (side: Side) => side === 'team' && isSchoolProgramme() && !PL.isOnTeam

const amountText = (side: Side, amount: number) =>
  isWholeSchool(side) ? exactMoneyText(amount) : moneyText(amount)

/** Some back ends count late: what was raised never goes down, and a company's goal stays. */
function keepAmounts(side: Side, achieved: number, goal: number): void {
  const fields = places[side]
  const keptRaised = Math.max(achieved, Number(PL[fields.highestRaised]))
  const keptGoal = (side === 'company' && Number(PL.companyGoalStored)) || goal
  PL[fields.highestRaised] = String(keptRaised)
  if (side === 'company') PL.companyGoalStored = String(keptGoal)

  // In French the texts follow the platform at once.
  const isKept = appCfg.db_language !== 'fr' && !isWholeSchool(side)
  PL[fields.raised] = amountText(side, isKept ? keptRaised : achieved)
  PL[fields.goal] = amountText(side, isKept ? keptGoal : goal)
}

function drawTeam({ TeamFundraising, teamProgress }: FundraisingProgress['data']): void {
  PL.isOnTeam = TeamFundraising === true
  showIf(PL.isOnTeam, `${tab}team_progress, ${activityTab}team_activity`)
  if (teamProgress && (PL.isOnTeam || isSchoolProgramme())) drawProgress('team', teamProgress)
  if (!PL.isOnTeam) return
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

/** Somebody who is on the team's card, but no longer on the team, finds their own. */
function leaveLostTab(): void {
  const tabs = '#fundraising_basic_data_selection_table'
  if (find(`${tabs} .hidden[aria-pressed=true]:not(:first-child)`)) {
    PL.fundraisingBasicDataSelectionMyProgressClick()
  } else {
    // Each drawing counts as a look at it, also where people stay at another tab.
    PL.gaTrackEvent('mobile home', 'click', 'my progress')
  }
}
