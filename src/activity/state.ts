import type { ActivityData } from './activity-data'
import type { ActivityLeaderboard } from './leaderboards'

export const activityState = {
  participant: () => ({
    initial_motion_tracking: false,
  }),
  event: () => ({
    /** The event's activity period is open. */
    motion_inside_range: false,
    /** The platform says that it isn't. */
    isActivityPeriodClosed: false,
    /** The last good summary. */
    get_active_activity_data: undefined as ActivityData | undefined,
    get_active_my_leaderboard: undefined as ActivityLeaderboard | undefined,
    get_active_team_leaderboard: undefined as ActivityLeaderboard | undefined,
    get_active_company_leaderboard: undefined as ActivityLeaderboard | undefined,

    // Linked accounts of the person who takes part: an account may have registered several.
    motion_strava_connected: false,
    motion_strava_access_token: '',
    motion_fitbit_connected: false,
    motion_fitbit_access_token: '',
    motion_garmin_connected: false,
    /** Of which services the platform has told whether they are linked. */
    knownLinks: [] as string[],
    appleHealthRunning: false,
    /** Where only workouts are sent: all that ended before this moment are saved. */
    workoutsSavedUntil: undefined as Date | undefined,
  }),
}
