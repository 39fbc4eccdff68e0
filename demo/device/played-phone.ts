import type { BiometricAvailability } from '../../src/device/biometrics'
import type { CameraPart, Permission } from '../../src/device/camera'
import type { GoogleAnswer } from '../../src/device/google'
import type { HealthKind, HourlySum, Workout } from '../../src/device/health'
import type { Credentials } from '../../src/device/phone-passwords'
import type { LocationAccess } from '../../src/device/position'
import type { StepAccess } from '../../src/device/steps'

/** What another app or service would have got. */
export type HandedOver = { kind: string; [detail: string]: unknown }

/** The state of the phone that the demo plays. */
export const playedPhone = {
  biometrics: { kind: 'face' } as BiometricAvailability,
  recognisesPerson: true,
  /** The sign-in that the owner chooses from an iPhone's passwords. */
  password: undefined as Credentials | undefined,
  pushChannel: 'browser-channel',
  hasOtherApps: true,
  /** Returns the scheme of the addresses that open the app; `demo/index.ts` sets it for the running app. */
  scheme: () => '',
  permissions: { camera: 'notAsked', photos: 'notAsked' } as Record<CameraPart, Permission>,
  steps: 0,
  stepWatchers: new Set<() => void>(),
  stepAccess: 'granted' as StepAccess,
  locationAccess: { permission: 'granted', isPrecise: true } as LocationAccess,
  /** The access after the app has requested it. */
  locationAnswer: { permission: 'granted', isPrecise: true } as LocationAccess,
  /**
   * What the camera and the photos return, and what the scanner reads; null if the participant cancels. Without a
   * value the developer is asked.
   */
  file: undefined as Blob | null | undefined,
  code: undefined as string | null | undefined,
  google: { idToken: 'browser-id-token', serverAuthCode: 'browser-code' } as GoogleAnswer,
  isSignedInWithGoogle: false,
  facebookToken: undefined as string | undefined,
  facebookPermissions: [] as string[],
  health: {
    isAvailable: true,
    isAuthorised: false,
    /** Whether the participant allows the access when asked. */
    allows: true,
    hourly: {} as Partial<Record<HealthKind, HourlySum[]>>,
    workouts: [] as Workout[],
  },
  /** The reports to analytics, with the newest last. */
  reports: [] as unknown[],
  handedOver: [] as HandedOver[],
  /** The error messages of apps that fail, by kind. */
  failures: {} as Record<string, string | undefined>,
  /** Shows an entry to the developer; `notices.ts` sets it for the running app, tests leave it empty. */
  onHandOver(_entry: HandedOver): void {},
}

/** Records what another app or service would get; throws if `failures` has a message for it. */
export function note(entry: HandedOver): void {
  playedPhone.handedOver.push(entry)
  playedPhone.onHandOver(entry)
  const failure = playedPhone.failures[entry.kind]
  if (failure !== undefined) throw new Error(failure)
}
