import type { ActivityMetric } from './figures'

/** The activity of the participant, their team, their company and the whole event, in the unit of the metric. */
export type ActivityData = {
  total_activity: number
  /** This and the other goals are 0 if none was set. */
  participant_goal: number
  total_team_activity: number
  team_goal: number
  total_company_activity: number
  company_goal: number
  total_program_activity: number
  total_participants: number
  total_teams: number
  team_member_count: number
  total_activity_metric: ActivityMetric
  /** The kind that the event counts: "walk", "run", "cycle", "other" or "all". */
  activity_type: string
  /** The number of challenges that are open to the participant. */
  activity_badge_count: number
  /** With "workout" people also enter and see how long each activity has lasted. */
  general_workout: string
  activity_tracking_list: ActivityEntry[]
  /** The first and last moment of the activity period: "2027-05-15 00:00:00", in local time. */
  start_date: { date: string }
  end_date: { date: string }
  /** The levels from which participants choose theirs. */
  motion_challenge_levels: { id: number | string; level_name: string }[]
  motion_challenge_level_id: number | string | null
}

export type ActivityEntry = {
  /** Only activities that were entered in the app have an id, and can be changed. */
  id?: number | string | null
  /** The kind of activity, or the name of the service from which it comes. */
  type: string
  /** The day as the list shows it: "May 15, 2027". */
  date: string
  activity_title?: string | null
  /** Hours and minutes: "01:05". */
  time: string
  amount: number
  /** In feet. */
  elevation?: number | null
}
