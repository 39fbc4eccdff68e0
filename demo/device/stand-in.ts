import type { AnalyticsPlugin } from '../../src/device/analytics'
import { inBase64 } from '../../src/device/base64'
import type { BiometricAvailability } from '../../src/device/biometrics'
import type { CameraPart, Permission } from '../../src/device/camera'
import type { CheckCapturePlugin } from '../../src/device/check-capture'
import { emit } from '../../src/device/events'
import type { GoogleAnswer, GoogleRequest } from '../../src/device/google'
import type { Health, HealthKind, HourlySum, Workout } from '../../src/device/health'
import type { Credentials } from '../../src/device/phone-passwords'
import type { LocationAccess } from '../../src/device/position'
import type { PushPlugin } from '../../src/device/push'
import type { StepAccess } from '../../src/device/steps'
import { closeStandIn, loadInStandIn, openStandIn } from './in-app-browser'
import { chooseFile, drawSample } from './pictures'

export { closeStandIn, loadInStandIn, openStandIn }

/** Something that another app or service of a device would have been given. */
export type HandedOver = { kind: string; [detail: string]: unknown }

/** Only the demo and the tests play a device. In a real build a browser has none of its parts. */
const isPlayed = import.meta.env.MODE !== 'production'

/** What answers in a desktop browser for the parts of a device that it does not have. */
export const standIn = {
  biometrics: (isPlayed ? { kind: 'face' } : { error: 'none' }) as BiometricAvailability,
  recognisesPerson: isPlayed,
  /** What its owner lets out of an iPhone's passwords. */
  password: undefined as Credentials | undefined,
  pushChannel: isPlayed ? 'browser-channel' : '',
  hasOtherApps: isPlayed,
  /** By which a phone knows the app, as its project says; others open nothing. */
  schemes: (): string[] => [],
  permissions: { camera: 'notAsked', photos: 'notAsked' } as Record<CameraPart, Permission>,
  steps: 0,
  stepAccess: 'granted' as StepAccess,
  locationAccess: { when: 'granted', isPrecise: true } as LocationAccess,
  /** What the camera, the photos and the scanner find; null when the participant gives up. */
  file: undefined as Blob | null | undefined,
  code: undefined as string | null | undefined,
  google: { idToken: 'browser-id-token', serverAuthCode: 'browser-code' } as GoogleAnswer,
  isSignedInWithGoogle: false,
  facebookToken: undefined as string | undefined,
  facebookPermissions: [] as string[],
  health: {
    isAvailable: isPlayed,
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
  if (!isPlayed) throw new Error(`A browser has no ${entry.kind}.`)
  standIn.handedOver.push(entry)
  standIn.onHandOver(entry)
  const failure = standIn.failures[entry.kind]
  if (failure !== undefined) throw new Error(failure)
}

export const push: PushPlugin = {
  channelId: async () => ({ id: standIn.pushChannel }),
  async enableNotifications() {},
  async addListener() {},
}

export const report = async (entry: unknown): Promise<void> => void standIn.reports.push(entry)
export const analytics: AnalyticsPlugin = { setAccount: report, pageView: report, event: report }

/** The participant allows what was never asked before. */
export function allow(part: CameraPart): boolean {
  if (standIn.permissions[part] === 'notAsked') standIn.permissions[part] = 'granted'
  return standIn.permissions[part] === 'granted'
}

export function allowPosition(): void {
  if (standIn.locationAccess.when !== 'notAsked') return
  standIn.locationAccess = { when: 'granted', isPrecise: true }
}

/** Without a prepared answer the developer is asked for one. */
export async function takeFile(type: string): Promise<Blob | undefined> {
  return (standIn.file === undefined ? await chooseFile(type) : standIn.file) ?? undefined
}

export function scanCode(prompt: string): string | undefined {
  if (!isPlayed) return
  const code = standIn.code === undefined ? window.prompt(prompt) : standIn.code
  return code || undefined
}

export const stepWatchers = new Set<() => void>()

export function signInWithGoogle(request: GoogleRequest): GoogleAnswer | undefined {
  note({ kind: 'googleSignIn', ...request })
  if (!request.silent) standIn.isSignedInWithGoogle = true
  return standIn.isSignedInWithGoogle ? standIn.google : undefined
}

export function signInWithFacebook(permissions: string[]): string {
  note({ kind: 'facebookSignIn', permissions })
  standIn.facebookPermissions.push(...permissions)
  standIn.facebookToken = 'browser-facebook-token'
  return standIn.facebookToken
}

export function signOutOfFacebook(): void {
  standIn.facebookPermissions = []
  standIn.facebookToken = undefined
}

/** Another app or service opens an address. */
export function openAddress(address: string): void {
  if (standIn.schemes().some((scheme) => address.startsWith(`${scheme}:`))) emit('address', address)
}

const isWithin = (from: Date, to: Date) => (entry: { startDate: string; endDate: string }) =>
  new Date(entry.startDate) >= from && new Date(entry.endDate) <= to

export const health: Health = {
  isAvailable: async () => standIn.health.isAvailable,
  async authorise() {
    standIn.health.isAuthorised = standIn.health.allows
  },
  isAuthorised: async () => standIn.health.isAuthorised,
  hourly: async (kind, from, to) => (standIn.health.hourly[kind] ?? []).filter(isWithin(from, to)),
  workouts: async (from, to) => standIn.health.workouts.filter(isWithin(from, to)),
}

export const checkCapture: CheckCapturePlugin = {
  async capture({ side }) {
    if (isPlayed && standIn.file === undefined) return { Base64: drawSample(side) }
    const picture = await takeFile('image/jpeg')
    return { Base64: picture && (await inBase64(picture)) }
  },
}

export const arEngine = {
  captureScreen: async () => ({ picture: drawSample('AR') }),
}
