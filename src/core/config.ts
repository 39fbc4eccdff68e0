import { appValues } from './app'
import type { EditionCode } from './edition/editions'
import { event, participant } from './signed-in'

/** What the app says of itself, how this run goes, and who is signed in. */
export const appCfg = {
  ...appValues(),

  // This run
  /** The app as people have installed it: phones and Facebook know it by that, whatever it is now. */
  installed: appValues(),
  /** Seconds that the direct calls wait for an answer. */
  timeout: 20,
  server_url: '',
  /** The edition that the login page started with: sign-out returns to it. */
  original_app: '' as EditionCode,
  app_mode: 'mobile' as 'mobile' | 'tablet',
  mobileOS: 'html5' as 'html5' | 'ios' | 'android',
  language: 'en' as 'en' | 'fr',
  locale: 'US' as 'US' | 'CA',
  db_language: 'en',
  /** Prefix of analytics categories: "english ", "french ", "spanish " or empty. */
  gaLanguage: '',
  FBjsloaded: false,
  Device: navigator.userAgent.match(/Android|iPhone|iPad|iPod/i),

  ...participant(),
  ...event(),

  resetData(): void {
    Object.assign(appCfg, participant())
  },

  resetEvent(): void {
    Object.assign(appCfg, event())
    // All other links lead to pages and forms of a person or an event.
    const { forgot_password, register, help, feed } = appCfg.urls
    appCfg.urls = { forgot_password, register, help, feed }
  },
}

export function platformUrl(path: string): string {
  const scheme = appCfg.env === 'pldev' ? 'http' : 'https'
  return `${scheme}://${appCfg.env}.${appCfg.platform_host}${path}`
}
