import { registerPlugin } from '@capacitor/core'
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics'

/**
 * Google Analytics, only on phones. The plugin's package isn't imported, because unlike that of the crash service
 * it would load Firebase for browsers. A failed report changes nothing.
 */
const analytics = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics')

const ignore = () => {}

/** Reports an event to the crash service, which sends it at the next start at the latest. */
async function reportToCrashService(
  message: string,
  attributes: Record<string, string> = {},
): Promise<void> {
  const { FirebaseCrashlytics } = await import('@capacitor-firebase/crashlytics')
  const keysAndValues = Object.entries(attributes).map(
    ([key, value]) => ({ key, value, type: 'string' }) as const,
  )
  // iOS groups the reports by their domain.
  await FirebaseCrashlytics.recordException({ message, domain: message, keysAndValues })
}

export const reports = {
  /** Google Analytics lists the pages by `screenName`, so that gets the title. */
  pageView: (name: string, title: string) =>
    void analytics.setCurrentScreen({ screenName: title, screenClassOverride: name }).catch(ignore),
  /**
   * All events share one name, because Google Analytics takes at most 500. A text has at most 100 letters. `action`
   * can be a text of the platform, such as the title of a welcome screen, and is missing if that is empty.
   */
  event(category: string, action?: string, label?: string): void {
    const params = { category, action: action?.slice(0, 100), label: label?.slice(0, 100) }
    analytics.logEvent({ name: 'interaction', params }).catch(ignore)
  },
  /** Reports a failure. */
  log: (message: string) => void reportToCrashService(message).catch(ignore),
  /** Reports a step that people have reached, such as the sign-in, so that it is listed beside the crashes. */
  milestone: (name: string, attributes: Record<string, string>) =>
    void reportToCrashService(name, attributes).catch(ignore),
}
