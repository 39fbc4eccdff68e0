import {
  type HealthDataType,
  Health as Plugin,
  type Workout as PluginWorkout,
} from '@capgo/capacitor-health'
import { metresPerMile } from './position'

export type HealthKind = 'steps' | 'walkingRunning' | 'cycling' | 'swimming'
/** The steps or miles of one hour. */
export type HourlySum = { startDate: string; endDate: string; quantity: number }
/** A workout with all values of the device's health app. */
export type Workout = Record<string, unknown> & {
  /** The id by which the platform recognises a workout that is sent again. */
  UUID?: string
  startDate: string
  endDate: string
  activity: 'running' | 'walking' | 'cycling' | 'swimming' | 'other'
  /** The distance in miles. */
  distance: number
}

const types: Record<HealthKind, HealthDataType> = {
  steps: 'steps',
  walkingRunning: 'distance',
  cycling: 'distanceCycling',
  swimming: 'distanceSwimming',
}
const summedTypes = Object.values(types)

/** The data of the device's health app. All functions can reject. */
export const health = {
  isAvailable: async (): Promise<boolean> => (await Plugin.isAvailable()).available,
  /** Asks for the permissions to read, and for those to write, which only `isAuthorised` needs. */
  async authorise(): Promise<void> {
    await Plugin.requestAuthorization({ read: [...summedTypes, 'workouts'], write: summedTypes })
  },
  /**
   * Returns whether all kinds are permitted. It goes by the permission to write, because Apple doesn't tell
   * whether an app may read.
   */
  async isAuthorised(): Promise<boolean> {
    const { writeAuthorized } = await Plugin.checkAuthorization({ write: summedTypes })
    return summedTypes.every((kind) => writeAuthorized.includes(kind))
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
    // The platform knows the kinds of workouts by Apple's names.
    activityType: `HKWorkoutActivityType${workoutType[0].toUpperCase()}${workoutType.slice(1)}`,
    activity: activities.find((known) => workoutType.startsWith(known)) ?? 'other',
    distance: totalDistance / metresPerMile,
  }
}
