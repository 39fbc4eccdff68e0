import type { Destination } from '../core/page-names'
import type { MotionArMilestone } from './ar-milestones'
import type { MotionCheckpoint } from './checkpoints'
import type { MotionCourse, MotionCourseBackground, MotionCourseMarker } from './course'

export const recordingState = {
  event: () => ({
    /** The record page, from the start to the stop. */
    start_tracking_control_page: undefined as Destination | undefined,
    /** No run is in progress: before the start, while it rests, after the stop. */
    motionPause: true,
    /** When the time was taken last. */
    startTime: 0,
    /** Milliseconds recorded until then. */
    motionTimeTracked: 0,
    /** What has been counted so far, in the metric of the event. */
    motionAmountTracked: 0,
    /** What is counted: the way between two positions, or steps. */
    tracking_type: 'location' as 'location' | 'pedometer',
    /** The run that sends what was finished, as long as it lasts. */
    savingRecorded: undefined as Promise<void> | undefined,
    /** Where the start was tapped, for analytics. */
    gaMotionStartOrigin: { category: '', action: '' },

    /** The latest position of a recording. */
    latitude: undefined as number | undefined,
    longitude: undefined as number | undefined,

    // The virtual course and what was chosen for it
    motion_maps: [] as MotionCourse['data'],
    motion_map_backgrounds: [] as MotionCourseBackground[],
    motion_map_markers: [] as MotionCourseMarker[],
    /** What the field for any other length is called; empty where the event has fixed ones only. */
    motion_map_custom_amount_label: '',
    selectedDistance: undefined as number | undefined,
    motion_map_selected_marker_id: undefined as string | number | undefined,
    selected_map_background_name: undefined as string | undefined,
    /** Of the stage shown last. */
    motion_map_current_milestone: 0,

    motion_ar: [] as MotionArMilestone[],
    motionAudio: [] as MotionCheckpoint[],
    mp3ForMotion: undefined as HTMLAudioElement | undefined,
  }),
}
