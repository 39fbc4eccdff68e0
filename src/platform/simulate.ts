import type { BiometricAvailability } from './biometrics'
import { loadInStandIn, standIn } from './browser-side'
import { emit } from './events'
import { network } from './network'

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
  /** The in-app browser has loaded a page. */
  browserLoads: loadInStandIn,
  reports: standIn.reports,
}
