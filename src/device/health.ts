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

/** What the device's health app knows of the participant. Its questions can fail. */
export type Health = {
  isAvailable(): Promise<boolean>
  /** Asks the participant; `isAuthorised` tells what came of it. */
  authorise(): Promise<void>
  /** Whether all kinds are allowed. */
  isAuthorised(): Promise<boolean>
  hourly(kind: HealthKind, from: Date, to: Date): Promise<HourlySum[]>
  workouts(from: Date, to: Date): Promise<Workout[]>
}

const side = async (): Promise<Health> => (await import('./health-on-device')).health

export const health: Health = {
  isAvailable: async () => (await side()).isAvailable(),
  authorise: async () => (await side()).authorise(),
  isAuthorised: async () => (await side()).isAuthorised(),
  hourly: async (kind, from, to) => (await side()).hourly(kind, from, to),
  workouts: async (from, to) => (await side()).workouts(from, to),
}
