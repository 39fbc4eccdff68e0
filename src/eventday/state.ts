export const eventdayState = {
  run: () => ({
    admin_checkin_pagination_amount: 10,
    volunteerTimerStarted: false,
    volunteer_checkin_connection_check_interval: undefined as
      | ReturnType<typeof setInterval>
      | undefined,
    QRScanRunning: false,
    participant_tracking_data: undefined as Record<string, unknown> | undefined,
    track_participant_interval: undefined as ReturnType<typeof setInterval> | undefined,
    get_track_participant_interval: undefined as ReturnType<typeof setInterval> | undefined,
    participant_tracking_google_map: undefined as unknown,
    participant_tracking_google_map_marker: undefined as unknown,
  }),
  event: () => ({
    selfcheckin_latitude: undefined as number | undefined,
    selfcheckin_longitude: undefined as number | undefined,
    selfcheckin_display: false,
    selfcheckin_prompted: false,
    all_checkin_registrations: undefined as Record<string, unknown>[] | undefined,
    admin_checkin_participants: undefined as Record<string, unknown>[] | undefined,
    admin_checkin_display_participants: undefined as Record<string, unknown>[] | undefined,
    admin_checkin_display_count: 0,
    adminCheckinSortType: undefined as string | undefined,
    adminCheckinSortDir: true,
    volunteer_on_event_day_sync: true,
    volunteer_sync_frequency_minutes: undefined as number | undefined,
  }),
}
