import type { ActivityData } from './activity-data'
import type { ActivityLeaderboard } from './leaderboards'

export const activityState = {
  participant: () => ({
    /** Whether the activity figures have been requested since the sign-in. */
    initial_motion_tracking: false,
  }),
  event: () => ({
    /** Whether the event's activity period is open. */
    motion_inside_range: false,
    /** Whether the platform has said that the period is closed; false until it has answered. */
    isActivityPeriodClosed: false,
    /** The latest summary that the platform has sent. */
    get_active_activity_data: undefined as ActivityData | undefined,
    get_active_my_leaderboard: undefined as ActivityLeaderboard | undefined,
    get_active_team_leaderboard: undefined as ActivityLeaderboard | undefined,
    get_active_company_leaderboard: undefined as ActivityLeaderboard | undefined,

    // Linked services belong to the event's participant: one account may have registered several people.
    motion_strava_connected: false,
    motion_strava_access_token: '',
    motion_fitbit_connected: false,
    motion_fitbit_access_token: '',
    motion_garmin_connected: false,
    /** The services of which the platform has said whether they are linked. */
    knownLinks: [] as string[],
    /** Whether the phone's health data are being uploaded. */
    appleHealthRunning: false,
    /** In events that count only workouts: the time until which the phone's workouts have been sent. */
    workoutsSavedUntil: undefined as Date | undefined,
  }),
}
