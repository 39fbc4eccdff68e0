import {
  type HealthDataType,
  Health as Plugin,
  type Workout as PluginWorkout,
} from '@capgo/capacitor-health'
import { metresPerMile } from './position'

export type HealthKind = 'steps' | 'walkingRunning' | 'cycling' | 'swimming'
/** What one hour brought: a number of steps, or a distance in miles. */
export type HourlySum = { startDate: string; endDate: string; quantity: number }
/** With all else that the device tells of it. */
export type Workout = Record<string, unknown> & {
  /** By which a workout that comes again is known. */
  UUID?: string
  startDate: string
  endDate: string
  activity: 'running' | 'walking' | 'cycling' | 'swimming' | 'other'
  /** In miles. */
  distance: number
}

const types: Record<HealthKind, HealthDataType> = {
  steps: 'steps',
  walkingRunning: 'distance',
  cycling: 'distanceCycling',
  swimming: 'distanceSwimming',
}
const sums = Object.values(types)

/** What the device's health app knows of the participant. Its questions can fail. */
export const health = {
  isAvailable: async (): Promise<boolean> => (await Plugin.isAvailable()).available,
  /** Asks the participant; `isAuthorised` tells what came of it. */
  async authorise(): Promise<void> {
    await Plugin.requestAuthorization({ read: [...sums, 'workouts'], write: sums })
  },
  /**
   * Whether all kinds are allowed. Apple hides whether an app may read, but not whether it may write: so
   * both are asked for.
   */
  async isAuthorised(): Promise<boolean> {
    const { writeAuthorized } = await Plugin.checkAuthorization({ write: sums })
    return sums.every((kind) => writeAuthorized.includes(kind))
  },
  async hourly(kind: HealthKind, from: Date, to: Date): Promise<HourlySum[]> {
    const { samples } = await Plugin.queryAggregated({
      dataType: types[kind],
      startDate: from.toISOString(),
      endDate: to.toISOString(),
      bucket: 'hour',
      aggregation: 'sum',
    })
    return samples.map(({ startDate, endDate, value }) => ({
      startDate,
      endDate,
      quantity: kind === 'steps' ? value : value / metresPerMile,
    }))
  },
  async workouts(from: Date, to: Date): Promise<Workout[]> {
    const { workouts } = await Plugin.queryWorkouts({
      startDate: from.toISOString(),
      endDate: to.toISOString(),
      limit: 1000,
      ascending: true,
    })
    return workouts.map(asWorkout)
  },
}

const activities = ['running', 'walking', 'cycling', 'swimming'] as const

function asWorkout({
  platformId,
  workoutType,
  totalDistance = 0,
  ...more
}: PluginWorkout): Workout {
  return {
    ...more,
    UUID: platformId,
    activityType: `HKWorkoutActivityType${workoutType[0].toUpperCase()}${workoutType.slice(1)}`,
    activity: activities.find((known) => workoutType.startsWith(known)) ?? 'other',
    distance: totalDistance / metresPerMile,
  }
}
