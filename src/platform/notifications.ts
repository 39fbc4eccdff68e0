import { handOver } from './hand-over'

let latest = 0

export const notifications = {
  /** Shows a notice of the system at once, also while the app is open. */
  show: (title: string, text = ''): Promise<boolean> =>
    handOver('notification', { title, text }, async () => {
      const { LocalNotifications } = await import('@capacitor/local-notifications')
      const { display } = await LocalNotifications.requestPermissions()
      if (display !== 'granted') throw new Error('not permitted')
      latest += 1
      const notice = { id: latest, title, body: text, foreground: true }
      // Otherwise Android opens its settings, and asks for alarms at an exact time.
      const notifications = [{ ...notice, isExactNotification: false }]
      await LocalNotifications.schedule({ notifications })
    }),
}
