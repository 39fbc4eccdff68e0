import { succeeds } from './hand-over'

let latest = 0

const plugin = () => import('@capacitor/local-notifications')

export const notifications = {
  /** Asks the participant where that is still open. */
  async mayShow(): Promise<boolean> {
    const { LocalNotifications } = await plugin()
    return (await LocalNotifications.requestPermissions()).display === 'granted'
  },
  /** Shows a notice of the system at once, also while the app is open. */
  show: (title: string, text = ''): Promise<boolean> => succeeds(show(title, text)),
}

async function show(title: string, body: string): Promise<void> {
  if (!(await notifications.mayShow())) throw new Error('not permitted')
  const { LocalNotifications } = await plugin()
  latest += 1
  // An iPhone shows a notice without a sound silently; this name stands for the phone's usual one.
  const notice = { id: latest, title, body, foreground: true, sound: 'default' }
  // Otherwise Android opens its settings, and asks for alarms at an exact time.
  const notices = [{ ...notice, isExactNotification: false }]
  await LocalNotifications.schedule({ notifications: notices })
}
