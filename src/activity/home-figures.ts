import { draw, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { fillBars } from '../core/parts/progress-bar'
import { text } from '../core/texts/text'
import type { ActivityData } from './activity-data'
import { activityFigure, activityGoalShare, formatActivityFigure, unitOf } from './figures'

export type Side = 'my' | 'team' | 'company'

/** The prefix of the ids of a side's progress bar. */
export const progressBar = (whose: Side): string =>
  whose === 'my' ? 'motion_progress_bar' : `motion_${whose}_progress_bar`

export function drawHomeCard(summary: ActivityData): void {
  const { total_activity, total_team_activity, total_company_activity } = summary
  drawSide('my', total_activity, summary.participant_goal, summary)
  drawSide('team', total_team_activity, summary.team_goal, summary)
  drawSide('company', total_company_activity, summary.company_goal, summary)
  drawTotals(summary)
}

function drawSide(
  whose: Side,
  achieved: number,
  goal: number,
  { total_activity_metric: metric }: ActivityData,
): void {
  const figures = `.home_page_motion_${whose}_activity`
  const bar = progressBar(whose)
  const unit = unitOf(metric)
  if (unit) draw(`${figures}_amount_label`, text(unit.achieved(whose)))
  draw(`${figures}_amount`, activityFigure(achieved, metric))
  draw(`${figures}_goal`, [
    activityFigure(goal, metric),
    // Durations contain their unit.
    unit && metric !== 'duration'
      ? html`<span class="visually-hidden"> ${text(unit.word)}</span>`
      : '',
  ])

  const share = activityGoalShare(achieved, goal)
  draw(`#${bar}_percentage`, share.text)
  // Should the platform send a total below zero, the bar is empty; `fillBars` alone would draw a short one.
  fillBars(`#${bar}_overlay`, Math.max(share.value * 100, 0))
}

/** Draws the event's totals. In "zevelm" they are the school's: its amount, and its members in place of teams. */
function drawTotals(summary: ActivityData): void {
  const showsSchool = isEdition('zevelm')
  const { total_activity_metric: metric, total_team_activity, total_program_activity } = summary
  const total = showsSchool ? total_team_activity : total_program_activity
  const teams = showsSchool ? summary.team_member_count : summary.total_teams
  const unit = unitOf(metric)
  const figures = '.home_page_motion_total_activity'
  if (unit) draw(`${figures}_amount_label`, text(unit.word))
  draw(`${figures}_amount`, activityFigure(total, metric))
  draw(`${figures}_walkers`, formatActivityFigure(summary.total_participants))
  draw(`${figures}_teams`, formatActivityFigure(teams))
  showIf(!showsSchool, '#home_page_motion_total_activity_details_walkers')
}
