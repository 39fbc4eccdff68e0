import { appValues } from './app'
import type { EditionCode } from './edition/list'
import { event, participant } from './signed-in'

/** The app's own values, what it learns after its start, and who is signed in. */
export const appCfg = {
  ...appValues(),

  // Set after the start
  /** The values of the installed app, by which phones and Facebook know it; they don't change with the edition. */
  installed: appValues(),
  /** The seconds that requests to the chat service, and for next year's registration, may take. */
  timeout: 20,
  /** The address on the platform to which requests for the edition go. */
  server_url: '',
  /** The edition of the login page, to which a sign-out returns. */
  original_app: '' as EditionCode,
  app_mode: 'mobile' as 'mobile' | 'tablet',
  mobileOS: 'html5' as 'html5' | 'ios' | 'android',
  /** The table of texts in use. Spanish editions have "fr", too: the platform's texts replace the French ones. */
  language: 'en' as 'en' | 'fr',
  /** The country in the placeholder ":lang", such as "en_US". Odd, but kept: nothing sets "CA". */
  locale: 'US' as 'US' | 'CA',
  /** The language of the edition, in which dates and amounts are written; it can also be "es". */
  db_language: 'en',
  /** Prefix of analytics categories: "english ", "french ", "spanish " or empty. */
  gaLanguage: '',
  /** Whether Facebook's SDK is ready. */
  FBjsloaded: false,
  /** The kind of phone or tablet, even in its browser, where `mobileOS` is "html5". */
  Device: navigator.userAgent.match(/Android|iPhone|iPad|iPod/i),

  ...participant(),
  ...event(),

  resetData(): void {
    Object.assign(appCfg, participant())
  },

  resetEvent(): void {
    Object.assign(appCfg, event())
    // The other links belong to the participant or the event.
    const { forgot_password, register, help, feed } = appCfg.urls
    appCfg.urls = { forgot_password, register, help, feed }
  },
}

export function platformUrl(path: string): string {
  // The platform's development server has no HTTPS.
  const scheme = appCfg.env === 'pldev' ? 'http' : 'https'
  return `${scheme}://${appCfg.env}.${appCfg.platform_host}${path}`
}
