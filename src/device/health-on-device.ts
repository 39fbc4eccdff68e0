import {
  type HealthDataType,
  Health as Plugin,
  type Workout as PluginWorkout,
} from '@capgo/capacitor-health'
import type { Health, HealthKind, Workout } from './health'

const metresInMile = 1609.344
const types: Record<HealthKind, HealthDataType> = {
  steps: 'steps',
  walkingRunning: 'distance',
  cycling: 'distanceCycling',
  swimming: 'distanceSwimming',
}
const sums = Object.values(types)

export const health: Health = {
  isAvailable: async () => (await Plugin.isAvailable()).available,
  async authorise() {
    await Plugin.requestAuthorization({ read: [...sums, 'workouts'], write: sums })
  },
  // Apple hides whether an app may read, but not whether it may write: so both are asked for.
  async isAuthorised() {
    const { writeAuthorized } = await Plugin.checkAuthorization({ write: sums })
    return sums.every((kind) => writeAuthorized.includes(kind))
  },
  async hourly(kind, from, to) {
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
      quantity: kind === 'steps' ? value : value / metresInMile,
    }))
  },
  async workouts(from, to) {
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
    distance: totalDistance / metresInMile,
  }
}
