import type { ConnectionType } from '@capacitor/network'
import type { BiometricAvailability } from '../../src/device/biometrics'
import type { CameraPart, Permission } from '../../src/device/camera'
import { emit } from '../../src/device/events'
import type { GoogleAnswer } from '../../src/device/google'
import { takeNetwork } from '../../src/device/network'
import type { Credentials } from '../../src/device/phone-passwords'
import type { LocationAccess, Position } from '../../src/device/position'
import type { StepAccess } from '../../src/device/steps'
import { loadInPlayed, openAddress } from './in-app-browser'
import { standIn } from './stand-in'

const followers: PositionCallback[] = []
let place: Position | undefined

function moveTo(here?: Position): void {
  place = here
  const fix = { coords: here, timestamp: Date.now() } as GeolocationPosition
  Object.assign(navigator.geolocation, {
    getCurrentPosition: (found: PositionCallback, failed: () => void) =>
      here ? found(fix) : failed(),
    watchPosition(found: PositionCallback) {
      if (here) found(fix)
      return followers.push(found)
    },
    clearWatch: (id: number) => delete followers[id - 1],
  })
  const isTold = here && standIn.locationAccess.when === 'granted'
  if (isTold) for (const found of Object.values(followers)) found(fix)
}

function takeSteps(count: number): void {
  standIn.steps += count
  for (const onSteps of standIn.stepWatchers) onSteps()
}

/** Lets developers and tests trigger what a device would send. */
export const simulate = {
  back: () => emit('back', undefined),
  pause: () => emit('pause', undefined),
  resume: () => emit('resume', undefined),
  push: (message: string, extras: Record<string, string> = {}) => emit('push', { message, extras }),
  openAddress,
  keyboard: (isUp: boolean) => emit('keyboard', isUp),
  textZoom: (percent: number) => emit('textZoom', percent),
  screenReader: (runs: boolean) => emit('screenReader', runs),
  /** Android's plugin says "not connected" also on a Wi-Fi where it can't reach Google. */
  network: (type: string, connected = type !== 'none') =>
    takeNetwork({ connectionType: type as ConnectionType, connected }),
  biometrics: (answer: BiometricAvailability, recognisesPerson = true) =>
    Object.assign(standIn, { biometrics: answer, recognisesPerson }),
  password: (entry?: Credentials) => {
    standIn.password = entry
  },
  pushChannel: (id: string) => {
    standIn.pushChannel = id
  },
  otherApps: (areInstalled: boolean) => {
    standIn.hasOtherApps = areInstalled
  },
  /** Where the device is from now on; nowhere without a position. */
  position: moveTo,
  /** Android asks anew after a "denied" that only meant Back: then `answer` says what the participant allows. */
  locationAccess: (access: LocationAccess, answer?: LocationAccess) => {
    const allowed: LocationAccess = { when: 'granted', isPrecise: true }
    standIn.locationAccess = access
    standIn.locationAnswer = answer ?? (access.when === 'notAsked' ? allowed : access)
  },
  /** The participant makes so many more steps. */
  steps: takeSteps,
  stepAccess: (access: StepAccess) => {
    standIn.stepAccess = access
  },
  /** From now on the participant goes north, for as long as the page is open. */
  walk: () =>
    setInterval(() => {
      if (place) moveTo({ ...place, latitude: place.latitude + 0.00003 })
      takeSteps(4)
    }, 1000),
  permission: (part: CameraPart, state: Permission) => {
    standIn.permissions[part] = state
  },
  /** What camera, photos and check capture give from now on; null: the participant gives up. */
  file: (file?: Blob | null) => {
    standIn.file = file
  },
  scan: (code?: string | null) => {
    standIn.code = code
  },
  health: (known: Partial<typeof standIn.health>) => Object.assign(standIn.health, known),
  /** Whether the participant has signed in with Google before, and what that gives. */
  google: (isSignedIn: boolean, answer: GoogleAnswer = standIn.google) =>
    Object.assign(standIn, { isSignedInWithGoogle: isSignedIn, google: answer }),
  /** The session with Facebook; none without a token. */
  facebook: (token?: string) => {
    standIn.facebookToken = token
  },
  arMessage: (text: string) => emit('arMessage', text),
  /** Lets other apps refuse what they are given, by its kind; without a text they take it again. */
  failure: (kind: string, text?: string) => {
    standIn.failures[kind] = text
  },
  /** What other apps and services were given, newest last: e-mails, shares, scenes ... */
  handedOver: standIn.handedOver,
  /** The in-app browser has loaded a page. */
  browserLoads: loadInPlayed,
  reports: standIn.reports,
}
