import { succeeds } from './hand-over'

let latestId = 0

const plugin = () => import('@capacitor/local-notifications')

export const notifications = {
  /** Asks for the permission if it is undecided; returns whether it is granted. */
  async mayShow(): Promise<boolean> {
    const { LocalNotifications } = await plugin()
    return (await LocalNotifications.requestPermissions()).display === 'granted'
  },
  /** Shows a notification at once, even while the app is open. */
  show: (title: string, text = ''): Promise<boolean> => succeeds(show(title, text)),
}

async function show(title: string, body: string): Promise<void> {
  if (!(await notifications.mayShow())) throw new Error('not permitted')
  const { LocalNotifications } = await plugin()
  latestId += 1
  const notice = {
    id: latestId,
    title,
    body,
    foreground: true,
    // The phone's usual sound; without this line an iPhone is silent.
    sound: 'default',
    // An exact notification would make Android ask in its settings for the permission to set alarms.
    isExactNotification: false,
  }
  await LocalNotifications.schedule({ notifications: [notice] })
}
