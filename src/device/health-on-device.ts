import {
  type HealthDataType,
  Health as Plugin,
  type Workout as PluginWorkout,
} from '@capgo/capacitor-health'
import type { Health, HourlySum, Workout } from './health'

const metresInMile = 1609.344
const sums: HealthDataType[] = ['steps', 'distance', 'distanceCycling']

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
    if (kind === 'swimming' || kind === 'cycling') {
      return wayOf(kind, await health.workouts(from, to))
    }
    const { samples } = await Plugin.queryAggregated({
      dataType: kind === 'steps' ? 'steps' : 'distance',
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

function asWorkout(workout: PluginWorkout): Workout {
  const { startDate, endDate, workoutType, totalDistance = 0, duration, sourceName } = workout
  const activity =
    (['running', 'walking', 'cycling', 'swimming'] as const).find((known) =>
      workoutType.startsWith(known),
    ) ?? 'other'
  const distance = totalDistance / metresInMile
  return { startDate, endDate, activity, distance, duration, source: sourceName }
}

/** The plugin refuses to sum these up by the hour; the workouts hold how far they went. */
function wayOf(kind: 'swimming' | 'cycling', workouts: Workout[]): HourlySum[] {
  return workouts
    .filter(({ activity }) => activity === kind)
    .map(({ startDate, endDate, distance }) => ({ startDate, endDate, quantity: distance }))
}
