import { numberFormat } from '../core/texts/numbers'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

type Unit = {
  /** After a figure, and above the event's total: "Miles". */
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

/** The metrics in which an event can count activity; durations are in minutes. */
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
    // Shows only above the event's total, because durations contain their unit.
    word: 'home_page_motion_total_activity_hours_label',
    achieved: (whose) => `home_page_motion_${whose}_activity_activity_label`,
  },
} satisfies Record<string, Unit>

export type ActivityMetric = keyof typeof units

/** Returns the texts of a metric; undefined if the platform sends one that the app doesn't know. */
export const unitOf = (metric: ActivityMetric): Unit | undefined => units[metric]

/** An amount from the platform; as text it may be "1,234.5". */
type Amount = number | string | null | undefined
const numberOf = (amount: Amount) => Number(String(amount).replaceAll(',', '')) || 0

/** Formats an amount in the unit of its metric. */
export const activityFigure = (amount: Amount, metric: ActivityMetric): string =>
  metric === 'duration' ? motionDurationConverter(amount) : formatActivityFigure(amount)

/** "Total Miles", or just "Total" for durations, whose figures contain their unit. */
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

/** Numbers in the device's own format, always with grouped thousands. */
const figureText = numberFormat(undefined, { maximumFractionDigits: 3, useGrouping: 'always' })
/** Formats any number of the activity pages, even one of people or teams. */
export const formatActivityFigure = (amount: Amount): string => figureText(numberOf(amount))
const shareText = numberFormat(undefined, { style: 'percent' })

/** The reached part of a goal, from 0 to 1 and as a percentage. Odd, but kept: without a goal it is 100%. */
export function activityGoalShare(achieved: Amount, goal: Amount): { value: number; text: string } {
  const value = numberOf(goal) === 0 ? 1 : Math.min(numberOf(achieved) / numberOf(goal), 1)
  return { value, text: shareText(value) }
}

/** "59.5 min", "1 hr", "20 hr 34 min": fractions of a minute show below an hour. */
export function motionDurationConverter(duration: Amount): string {
  const minutes = numberOf(duration)
  if (minutes < 60) return minutesText(minutes)
  const whole = Math.round(minutes)
  const rest = whole % 60
  const hours = `${Math.floor(whole / 60)} ${plain('duration_hours')}`
  return rest ? `${hours} ${minutesText(rest)}` : hours
}

const minutesText = (minutes: number) => `${minutes} ${plain('duration_minutes')}`
