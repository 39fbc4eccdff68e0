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
import { finishRecording, isRecording, pauseTimer, playTimer, stopTimerPrompt } from './session'
import { startTracking, triggerTimer } from './start'
import { recordingState } from './state'

/** Records a walk, run or ride. */
export const recording = {
  state: recordingState,
  pages: [...coursePages, ...recordPages],
  // What could not be saved is, as soon as its participant is back in the event.
  homeSteps: [{ prepare: saveRecorded }],
  operations: {
    distance,
    finishRecording,
    isRecording,
    recordedAmount,
    saveRecorded,
    tellInterrupted,
    // Files of this room call these too: importing them there would close a circle.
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
