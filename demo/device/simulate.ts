import type { ConnectionType } from '@capacitor/network'
import type { BiometricAvailability } from '../../src/device/biometrics'
import type { CameraPart, Permission } from '../../src/device/camera'
import { emit } from '../../src/device/events'
import type { GoogleAnswer } from '../../src/device/google'
import { takeNetwork } from '../../src/device/network'
import type { Credentials } from '../../src/device/phone-passwords'
import type { LocationAccess, Position } from '../../src/device/position'
import type { StepAccess } from '../../src/device/steps'
import { openAddress, reportLoadedPage } from './in-app-browser'
import { playedPhone } from './played-phone'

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
      // The id of the watch is the new length of the list, in which an ended watch leaves a gap.
      return followers.push(found)
    },
    clearWatch: (id: number) => delete followers[id - 1],
  })
  // A watch gets nothing more once the permission is withdrawn.
  const isTold = here && playedPhone.locationAccess.permission === 'granted'
  if (isTold) for (const found of Object.values(followers)) found(fix)
}

function takeSteps(count: number): void {
  playedPhone.steps += count
  for (const onSteps of playedPhone.stepWatchers) onSteps()
}

/** The events and answers of a device, for developers and tests. */
export const simulate = {
  back: () => emit('back', undefined),
  pause: () => emit('pause', undefined),
  resume: () => emit('resume', undefined),
  /** A push message; `isTapped` if people have opened the app by its notification. */
  push: (message: string, extras: Record<string, string> = {}, isTapped = false) =>
    emit('push', { message, extras, isTapped }),
  openAddress,
  keyboard: (isUp: boolean) => emit('keyboard', isUp),
  textZoom: (percent: number) => emit('textZoom', percent),
  screenReader: (runs: boolean) => emit('screenReader', runs),
  /** Changes the network. Android reports a Wi-Fi on which it can't reach Google as not connected. */
  network: (type: string, connected = type !== 'none') =>
    takeNetwork({ connectionType: type as ConnectionType, connected }),
  biometrics: (answer: BiometricAvailability, recognisesPerson = true) =>
    Object.assign(playedPhone, { biometrics: answer, recognisesPerson }),
  /** Sets the sign-in that people choose from an iPhone's passwords. */
  password: (entry?: Credentials) => {
    playedPhone.password = entry
  },
  /** Sets the id by which the device gets push messages; with an empty one it has none yet. */
  pushChannel: (id: string) => {
    playedPhone.pushChannel = id
  },
  otherApps: (areInstalled: boolean) => {
    playedPhone.hasOtherApps = areInstalled
  },
  /** Moves the device; without a position it has none. */
  position: moveTo,
  /**
   * Sets the access to the position, and what it becomes by the next request. Without `answer` a first request is
   * granted, and any other changes nothing.
   */
  locationAccess: (access: LocationAccess, answer?: LocationAccess) => {
    const allowed: LocationAccess = { permission: 'granted', isPrecise: true }
    playedPhone.locationAccess = access
    playedPhone.locationAnswer = answer ?? (access.permission === 'notAsked' ? allowed : access)
  },
  /** Adds steps to the step counter. */
  steps: takeSteps,
  stepAccess: (access: StepAccess) => {
    playedPhone.stepAccess = access
  },
  /** Moves the device north as long as the page is open. */
  walk: () =>
    setInterval(() => {
      if (place) moveTo({ ...place, latitude: place.latitude + 0.00003 })
      takeSteps(4)
    }, 1000),
  permission: (part: CameraPart, state: Permission) => {
    playedPhone.permissions[part] = state
  },
  /**
   * Sets the file that the camera, the photos and the check capture return. With null the participant cancels;
   * without a file the developer is asked for one.
   */
  file: (file?: Blob | null) => {
    playedPhone.file = file
  },
  /** Sets the code that the scanner reads, with the same exceptions as `file`. */
  scan: (code?: string | null) => {
    playedPhone.code = code
  },
  health: (known: Partial<typeof playedPhone.health>) => Object.assign(playedPhone.health, known),
  /** Sets whether the participant has signed in with Google before, and the answer to a sign-in. */
  google: (isSignedIn: boolean, answer: GoogleAnswer = playedPhone.google) =>
    Object.assign(playedPhone, { isSignedInWithGoogle: isSignedIn, google: answer }),
  /** Sets the session with Facebook; without a token there is none. */
  facebook: (token?: string) => {
    playedPhone.facebookToken = token
  },
  arMessage: (text: string) => emit('arMessage', text),
  /** Makes a kind of app fail with this message; without one the app works again. */
  failure: (kind: string, text?: string) => {
    playedPhone.failures[kind] = text
  },
  /** What other apps and services have got, with the newest last: e-mails, shares, scenes ... */
  handedOver: playedPhone.handedOver,
  /** Reports that the in-app browser has loaded a page. */
  browserLoads: reportLoadedPage,
  /** The reports to analytics, with the newest last. */
  reports: playedPhone.reports,
}
