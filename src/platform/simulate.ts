import type { BiometricAvailability } from './biometrics'
import { loadInStandIn, standIn } from './browser-side'
import { emit } from './events'
import { network } from './network'
import type { Position } from './position'

const followers: PositionCallback[] = []

function moveTo(here?: Position): void {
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
  if (here) for (const found of Object.values(followers)) found(fix)
}

/** Lets developers and tests trigger what a device would send. */
export const simulate = {
  back: () => emit('back', undefined),
  resume: () => emit('resume', undefined),
  push: (message: string, extras: Record<string, string> = {}) => emit('push', { message, extras }),
  openAddress: (address: string) => emit('address', address),
  keyboard: (height: number) => emit('keyboard', height),
  textZoom: (percent: number) => emit('textZoom', percent),
  screenReader: (runs: boolean) => emit('screenReader', runs),
  network: (type: string) => {
    network.type = type
  },
  biometrics: (answer: BiometricAvailability, recognisesPerson = true) =>
    Object.assign(standIn, { biometrics: answer, recognisesPerson }),
  pushChannel: (id: string) => {
    standIn.pushChannel = id
  },
  otherApps: (areInstalled: boolean) => {
    standIn.hasOtherApps = areInstalled
  },
  /** Where the device is from now on; nowhere without a position. */
  position: moveTo,
  /** The in-app browser has loaded a page. */
  browserLoads: loadInStandIn,
  reports: standIn.reports,
}
