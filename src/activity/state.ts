export const activityState = {
  run: () => ({
    appleHealthRunning: false,
    getAppleHealthDataContinue: true,
  }),
  participant: () => ({
    initial_motion_tracking: false,

    // Linked fitness services
    motion_strava_access_token: undefined as string | undefined,
    motion_strava_refresh_token: undefined as string | undefined,
    motion_strava_connected: false,
    motion_fitbit_access_token: undefined as string | undefined,
    motion_fitbit_refresh_token: undefined as string | undefined,
    motion_fitbit_connected: false,
    motion_garmin_connected: false,
  }),
  event: () => ({
    /** The event's activity period is open. */
    motion_inside_range: false,
    get_active_activity_data: undefined as Record<string, unknown> | undefined,
    get_active_my_leaderboard: undefined as Record<string, unknown> | undefined,
    get_active_team_leaderboard: undefined as Record<string, unknown> | undefined,
    get_active_company_leaderboard: undefined as Record<string, unknown> | undefined,
    get_active_team_data_email_list: undefined as string[] | undefined,

    // Goals as typed in their dialogs
    goalActivityAmountValue: undefined as string | undefined,
    teamActivityGoalAmountValue: undefined as string | undefined,
    companyActivityGoalAmountValue: undefined as string | undefined,

    // Charts go with the home page that they are drawn on
    homeMyProgressChart: undefined as unknown,
    homeMyProgressChartNoTeam: undefined as unknown,
    homeTeamProgressChart: undefined as unknown,
  }),
}
