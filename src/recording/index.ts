import type { Room } from '../core/pl'
import { motionArOpenExperience } from './ar-milestones'
import { motionTrackingControlSkip, playCheckpoint, viewStartingLine } from './checkpoints'
import {
  motionTrackingControlMapShare,
  motionTrackingDetailsArHelp,
  motionTrackingDetailsHelp,
} from './course'
import {
  confirmNonLightboxMotionBackground,
  coursePages,
  nonLightboxMotionBackgroundsBack,
  nonLightboxMotionCancel,
  nonLightboxMotionDistanceNext,
  nonLightboxMotionMarkersBack,
  nonLightboxMotionMarkersNext,
} from './course-pages'
import { distance } from './distance'
import { saveRecorded, saveWaiting } from './finished'
import { recordedAmount } from './metric'
import {
  motionTrackingControlChangeBackground,
  motionTrackingMapSwitchIcon,
  motionTrackingMapSwitchTheme,
  motionTrackingUnlockContent,
  recordPages,
} from './record-pages'
import { tellInterrupted } from './saved-progress'
import {
  finishRecording,
  isRecording,
  pauseTimer,
  playTimer,
  recordedTime,
  stopTimerPrompt,
} from './session'
import { startTracking, triggerTimer } from './start'
import { recordingState } from './state'

/** The recording of a walk, run or ride. */
export const recording = {
  state: recordingState,
  pages: [...coursePages, ...recordPages],
  // Home opens with each event: recordings that could not be saved before are sent then.
  homeSteps: [{ prepare: saveRecorded }],
  operations: {
    distance,
    finishRecording,
    isRecording,
    recordedAmount,
    recordedTime,
    saveRecorded,
    tellInterrupted,
    // Also called within this room, through `PL`: importing it there would make a circular import.
    triggerTimer,
  },
  actions: {
    confirmNonLightboxMotionBackground,
    motionArOpenExperience,
    motionTrackingControlChangeBackground,
    motionTrackingControlMapShare,
    motionTrackingControlSkip,
    motionTrackingDetailsArHelp,
    motionTrackingDetailsHelp,
    motionTrackingMapSwitchIcon,
    motionTrackingMapSwitchTheme,
    motionTrackingUnlockContent,
    nonLightboxMotionBackgroundsBack,
    nonLightboxMotionCancel,
    nonLightboxMotionDistanceNext,
    nonLightboxMotionMarkersBack,
    nonLightboxMotionMarkersNext,
    pauseTimer,
    playCheckpoint,
    playTimer,
    saveWaiting,
    startTracking,
    stopTimerPrompt,
    viewStartingLine,
  },
} satisfies Room
