import { Capacitor } from '@capacitor/core'
import { type ConnectionStatus, Network } from '@capacitor/network'
import { emit, on } from './events'

/** The kind of connection, kept up to date: "none" without one. */
export const network = { type: navigator.onLine ? 'wifi' : 'none' }

/**
 * Android calls a Wi-Fi "not connected" where Google can't be reached, and tells of the same network at each
 * return: so the kind decides, and only a network after none counts as "online".
 */
export function takeNetwork({ connectionType }: ConnectionStatus): void {
  const wasMissing = network.type === 'none'
  network.type = ['none', 'cellular'].includes(connectionType) ? connectionType : 'wifi'
  if (wasMissing && network.type !== 'none') emit('online', undefined)
}

export function watchNetwork(): void {
  const look = () => Network.getStatus().then(takeNetwork, () => {})
  if (Capacitor.isNativePlatform()) {
    look()
    // Android's plugin doesn't listen while the app is paused.
    on('resume', look)
  }
  Network.addListener('networkStatusChange', takeNetwork)
}
