import { registerPlugin } from '@capacitor/core'

type AnalyticsPlugin = {
  setAccount(options: { account: string }): Promise<void>
  pageView(page: { name: string; title: string }): Promise<void>
  event(event: { category: string; action: string; label?: string }): Promise<void>
}

/** How the app is used. A report that fails changes nothing. */
const analytics = registerPlugin<AnalyticsPlugin>('Analytics')

const ignore = () => {}

/** Reaches the crash service though nothing has crashed, at the next start at the latest. */
async function report(message: string, attributes: Record<string, string> = {}): Promise<void> {
  const { FirebaseCrashlytics } = await import('@capacitor-firebase/crashlytics')
  const keysAndValues = Object.entries(attributes).map(
    ([key, value]) => ({ key, value, type: 'string' }) as const,
  )
  // By the domain iOS tells one kind of report from another.
  await FirebaseCrashlytics.recordException({ message, domain: message, keysAndValues })
}

export const reports = {
  setAccount: (account: string) => void analytics.setAccount({ account }).catch(ignore),
  pageView: (name: string, title: string) => void analytics.pageView({ name, title }).catch(ignore),
  event: (category: string, action: string, label?: string) =>
    void analytics.event({ category, action, label }).catch(ignore),
  log: (message: string) => void report(message).catch(ignore),
  milestone: (name: string, attributes: Record<string, string>) =>
    void report(name, attributes).catch(ignore),
}
