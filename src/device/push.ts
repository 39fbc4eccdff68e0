import { registerPlugin } from '@capacitor/core'
import { emit } from './events'

export type PushMessage = { message: string; extras: Record<string, string> }

type PushPlugin = {
  /** The channel by which this device is reached; empty while the service has none yet. */
  channelId(): Promise<{ id?: string }>
  enableNotifications(): Promise<void>
  addListener(name: 'received', listener: (message: PushMessage) => void): Promise<unknown>
}

const plugin = registerPlugin<PushPlugin>('Push')

export const push = {
  channelId: async (): Promise<string> => (await plugin.channelId()).id ?? '',
  enableNotifications: (): Promise<void> => plugin.enableNotifications().catch(() => {}),
  listen: (): void =>
    void plugin.addListener('received', (message) => emit('push', message)).catch(() => {}),
}
