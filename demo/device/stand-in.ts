import type { BiometricAvailability } from '../../src/device/biometrics'
import type { CameraPart, Permission } from '../../src/device/camera'
import type { GoogleAnswer } from '../../src/device/google'
import type { HealthKind, HourlySum, Workout } from '../../src/device/health'
import type { Credentials } from '../../src/device/phone-passwords'
import type { LocationAccess } from '../../src/device/position'
import type { StepAccess } from '../../src/device/steps'

/** Something that another app or service of a device would have been given. */
export type HandedOver = { kind: string; [detail: string]: unknown }

/** How things stand with the played device. */
export const standIn = {
  biometrics: { kind: 'face' } as BiometricAvailability,
  recognisesPerson: true,
  /** What its owner lets out of an iPhone's passwords. */
  password: undefined as Credentials | undefined,
  pushChannel: 'browser-channel',
  hasOtherApps: true,
  /** By which a phone knows the app, as its project says; others open nothing. */
  schemes: (): string[] => [],
  permissions: { camera: 'notAsked', photos: 'notAsked' } as Record<CameraPart, Permission>,
  steps: 0,
  stepWatchers: new Set<() => void>(),
  stepAccess: 'granted' as StepAccess,
  locationAccess: { when: 'granted', isPrecise: true } as LocationAccess,
  /** What is allowed once the app has asked. */
  locationAnswer: { when: 'granted', isPrecise: true } as LocationAccess,
  /** What the camera, the photos and the scanner find; null when the participant gives up. */
  file: undefined as Blob | null | undefined,
  code: undefined as string | null | undefined,
  google: { idToken: 'browser-id-token', serverAuthCode: 'browser-code' } as GoogleAnswer,
  isSignedInWithGoogle: false,
  facebookToken: undefined as string | undefined,
  facebookPermissions: [] as string[],
  health: {
    isAvailable: true,
    isAuthorised: false,
    /** What the participant answers when asked. */
    allows: true,
    hourly: {} as Partial<Record<HealthKind, HourlySum[]>>,
    workouts: [] as Workout[],
  },
  /** What has been reported, newest last. */
  reports: [] as unknown[],
  handedOver: [] as HandedOver[],
  /** By kind, with what text the other side fails. */
  failures: {} as Record<string, string | undefined>,
  onHandOver(_entry: HandedOver): void {},
}

export function note(entry: HandedOver): void {
  standIn.handedOver.push(entry)
  standIn.onHandOver(entry)
  const failure = standIn.failures[entry.kind]
  if (failure !== undefined) throw new Error(failure)
}
