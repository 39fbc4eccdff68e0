import type { Destination } from '../core/page-names'
import type { MotionArMilestone } from './ar-milestones'
import type { MotionCheckpoint } from './checkpoints'

/** A stage of the course, with the picture that shows the marker there. */
export type MotionCourseStage = {
  /** The amount from which the picture shows; in percent of the length if participants choose that. */
  milestone: number | string
  filename: string
  /** The marker on the picture. */
  marker_id?: string | number | null
  /** The milestone as the platform sent it. */
  original_milestone?: number | string
  completed?: boolean
}
export type MotionCourseLength = { id: string | number; name: string; length: number | string }
export type MotionCourseBackground = {
  name: string
  filename: string
  thumbnail_filename: string
  thumbnail_filename_selected?: string
}
export type MotionCourseMarker = {
  id: string | number
  name: string
  selected_filename: string
  non_selected_filename: string
}

export const recordingState = {
  event: () => ({
    /** The page that shows the recording in progress; `undefined` if there is none. */
    start_tracking_control_page: undefined as Destination | undefined,
    /** Whether nothing is recorded now: before the start, during a pause, after the end. */
    motionPause: true,
    /** The time at which `motionTimeTracked` was last updated. */
    startTime: 0,
    /** The milliseconds recorded until `startTime`. */
    motionTimeTracked: 0,
    /** The recorded amount, in the unit of the event. */
    motionAmountTracked: 0,
    /** Whether distances between positions are counted, or steps. */
    tracking_type: 'location' as 'location' | 'pedometer',
    /** The current run of `saveRecorded`. */
    savingRecorded: undefined as Promise<void> | undefined,
    /** The analytics category and action of the tapped start button. */
    gaMotionStartOrigin: { category: '', action: '' },

    /** The latest position of the recording. */
    latitude: undefined as number | undefined,
    longitude: undefined as number | undefined,

    // The virtual course, on which a marker shows the participant's progress
    motion_maps: [] as MotionCourseStage[],
    /** The backgrounds and markers from which participants choose. */
    motion_map_backgrounds: [] as MotionCourseBackground[],
    motion_map_markers: [] as MotionCourseMarker[],
    /** The label of the field for a typed length; empty if the event only has fixed lengths. */
    motion_map_custom_amount_label: '',
    /** The length that the participant has chosen for the course. */
    selectedDistance: undefined as number | undefined,
    motion_map_selected_marker_id: undefined as string | number | undefined,
    selected_map_background_name: undefined as string | undefined,
    /** The milestone on the course that was reached last; each has a picture. */
    motion_map_current_milestone: 0,

    /** The AR scenes and the checkpoints of the recording, and the audio message that plays or played last. */
    motion_ar: [] as MotionArMilestone[],
    motionAudio: [] as MotionCheckpoint[],
    mp3ForMotion: undefined as HTMLAudioElement | undefined,
  }),
}
