export const recordingState = {
  run: () => ({
    /** Milliseconds between two ticks of the display. */
    incrementTime: 250,
    startTime: undefined as number | undefined,
    motionTimer: undefined as ReturnType<typeof setInterval> | undefined,
    /** Milliseconds recorded before the latest resume. */
    motionTimeTracked: 0,
    motionAmountTracked: 0,
    motionAmountInterval: 0,
    pedometerTrackingPrevious: 0,
    mp3ForMotion: undefined as unknown,
  }),
  participant: () => ({
    motionPause: true,
    tracking_type: 'location',
    start_tracking_control_page: undefined as string | undefined,
    gaMotionStartOrigin: { category: '', action: '' },

    // Position: 0 stands for none yet
    latitude: 0,
    longitude: 0,
    initial_latitude: 0,
    initial_longitude: 0,
    geolocationCount: 0,
    receivingGeolocationInfoCount: 0,
    receivingGeolocationInfo: false,
  }),
  event: () => ({
    // Progress of an interrupted recording
    farthest_duration: undefined as number | undefined,
    farthest_milestone: undefined as number | undefined,

    // The virtual course and what it offers
    motion_maps: undefined as Record<string, unknown>[] | undefined,
    motion_map_lengths: undefined as Record<string, unknown>[] | undefined,
    motion_map_backgrounds: undefined as Record<string, unknown>[] | undefined,
    motion_map_markers: undefined as Record<string, unknown>[] | undefined,
    motion_map_custom_amount_label: '',
    motion_ar: undefined as Record<string, unknown>[] | undefined,
    motionAudio: undefined as Record<string, unknown>[] | undefined,

    // Choices for the course; those of a popup or an index are not confirmed yet
    selectedDistance: undefined as string | undefined,
    selected_map_background_name: undefined as string | undefined,
    motion_map_selected_background_index: undefined as number | undefined,
    motion_map_selected_marker_id: undefined as string | undefined,
    motion_map_selected_marker_name: undefined as string | undefined,
    motion_map_selected_marker_id_popup: undefined as string | undefined,
    motion_map_selected_marker_name_popup: undefined as string | undefined,
    motion_map_current_milestone: 0,
  }),
}
