import { Capacitor } from '@capacitor/core'
import { type ConnectionStatus, Network } from '@capacitor/network'
import { emit, on } from './events'

/** The current kind of connection: "wifi", "cellular" or "none". */
export const network = { type: navigator.onLine ? 'wifi' : 'none' }

/**
 * Keeps the connection's kind, and emits "online" when the network is back. An unknown kind counts as "wifi".
 * `connected` is ignored, because Android sets it to false in networks that block Google.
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
    // Android's plugin misses changes while the app is in the background, where a recording goes on.
    on('resume', look)
    setInterval(() => network.type === 'none' && look(), 30_000)
  }
  Network.addListener('networkStatusChange', takeNetwork)
}
