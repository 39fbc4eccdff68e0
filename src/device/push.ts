import { registerPlugin } from '@capacitor/core'
import { emit, type PushMessage } from './events'

type Received = {
  pushPayload: { alert?: string; extras: PushMessage['extras'] }
  isForeground: boolean
}

/** The plugin of `@ua/capacitor-airship`. Only apps that use Airship have the package, so nothing imports it. */
type AirshipPlugin = {
  perform(call: { method: string; value?: boolean }): Promise<{ value?: string }>
  addListener(name: string, listener: (received: Received) => void): Promise<unknown>
}

const airship = registerPlugin<AirshipPlugin>('Airship')

const setOption = (method: string, value: boolean) =>
  void airship.perform({ method, value }).catch(() => {})

export const push = {
  /** The id by which push messages reach this device; empty until the service has assigned one. */
  channelId: async (): Promise<string> =>
    (await airship.perform({ method: 'channel#getChannelId' })).value ?? '',
  /** At the first call the phone asks for the permission. Without it no notification shows. */
  enableNotifications: () => setOption('push#setUserNotificationsEnabled', true),
  listen(): void {
    // While the app is open, it shows a message in a dialog. Android would add a notification.
    setOption('push#android#setForegroundNotificationsEnabled', false)
    const tap = 'notification_response_received'
    for (const name of ['push_received', tap]) {
      airship.addListener(name, (received) => tell(received, name === tap)).catch(() => {})
    }
  },
}

/** In the background the phone shows a notification. A tap on it brings the message again, in the foreground. */
function tell({ pushPayload: { alert = '', extras }, isForeground }: Received, isTapped: boolean) {
  if (isForeground) emit('push', { message: alert, extras, isTapped })
}
