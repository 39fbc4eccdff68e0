import { Capacitor } from '@capacitor/core'
import { type ConnectionStatus, Network } from '@capacitor/network'
import { emit } from './events'

/** The kind of connection, kept up to date: "none" without one. */
export const network = { type: navigator.onLine ? 'wifi' : 'none' }

/** A connection of a kind that the device can't name is one all the same. */
function take({ connected, connectionType }: ConnectionStatus): void {
  if (!connected) network.type = 'none'
  else network.type = connectionType === 'cellular' ? 'cellular' : 'wifi'
  if (connected) emit('online', undefined)
}

export function watchNetwork(): void {
  if (Capacitor.isNativePlatform()) Network.getStatus().then(take, () => {})
  Network.addListener('networkStatusChange', take)
}
