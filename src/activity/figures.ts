import { numberFormat } from '../core/texts/numbers'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

type Unit = {
  /** After a figure: "Miles". */
  word: TextKey
  /** Above the figure of the participant, their team or company: "Miles Achieved". */
  achieved(whose: 'my' | 'team' | 'company'): TextKey
  /** After "Total". */
  total?: TextKey
  /** After the amount of one activity: "mi". */
  short?: TextKey
  /** On the screens that record an activity. */
  recorded?: TextKey
}

/** What the activity of an event is counted in; a duration comes in minutes. */
const units = {
  steps: {
    word: 'home_page_motion_total_activity_steps_label',
    achieved: (whose) => `home_page_motion_${whose}_activity_steps_label`,
    total: 'mobile_get_active_my_activity_total_label_steps',
    short: 'mobile_get_active_my_activity_activities_steps',
    recorded: 'motion_tracking_control_steps_label',
  },
  miles: {
    word: 'home_page_motion_total_activity_miles_label',
    achieved: (whose) => `home_page_motion_${whose}_activity_miles_label`,
    total: 'mobile_get_active_my_activity_total_label_miles',
    short: 'mobile_get_active_my_activity_activities_miles',
    recorded: 'motion_tracking_control_miles_label',
  },
  km: {
    word: 'home_page_motion_total_activity_km_label',
    achieved: (whose) => `home_page_motion_${whose}_activity_km_label`,
    total: 'mobile_get_active_my_activity_total_label_km',
    short: 'mobile_get_active_my_activity_activities_km',
    recorded: 'motion_tracking_control_km_label',
  },
  duration: {
    word: 'home_page_motion_total_activity_hours_label',
    achieved: (whose) => `home_page_motion_${whose}_activity_activity_label`,
  },
} satisfies Record<string, Unit>

export type ActivityMetric = keyof typeof units

export const unitOf = (metric: ActivityMetric): Unit | undefined => units[metric]

/** As the platform gives it: a text may group its thousands, and some of them are missing. */
type Amount = number | string | null | undefined
const numberOf = (amount: Amount) => Number(String(amount).replaceAll(',', '')) || 0

/** An amount in the unit of its metric, as people read it. */
export const activityFigure = (amount: Amount, metric: ActivityMetric): string =>
  metric === 'duration' ? motionDurationConverter(amount) : formatActivityFigure(amount)

/** "Total Miles"; durations tell their unit themselves. */
export function totalLabel(label: TextKey, metric: ActivityMetric): string {
  const unit = unitOf(metric)?.total
  const metricText = unit ? plain(unit) : ''
  return plain(label, { '<metric>': metricText }).trim()
}

/** "121.4 Miles" */
export function figureWithUnit(amount: number, metric: ActivityMetric): string {
  const figure = activityFigure(amount, metric)
  const unit = unitOf(metric)
  return metric === 'duration' || !unit ? figure : `${figure} ${plain(unit.word)}`
}

/** As the device writes numbers, with thousands always apart. */
const figureText = numberFormat(undefined, { maximumFractionDigits: 3, useGrouping: 'always' })
export const formatActivityFigure = (amount: Amount): string => figureText(numberOf(amount))
const shareText = numberFormat(undefined, { style: 'percent' })

/** How much of a goal is reached, at most all of it; without a goal nothing is missing. */
export function activityGoalShare(achieved: Amount, goal: Amount): { value: number; text: string } {
  const value = numberOf(goal) === 0 ? 1 : Math.min(numberOf(achieved) / numberOf(goal), 1)
  return { value, text: shareText(value) }
}

/** "45 min", "1 hr", "20 hr 34 min" */
export function motionDurationConverter(duration: Amount): string {
  const minutes = numberOf(duration)
  if (minutes < 60) return minutesText(minutes)
  const whole = Math.round(minutes)
  const rest = whole % 60
  const hours = `${Math.floor(whole / 60)} ${plain('duration_hours')}`
  return rest ? `${hours} ${minutesText(rest)}` : hours
}

const minutesText = (minutes: number) => `${minutes} ${plain('duration_minutes')}`
