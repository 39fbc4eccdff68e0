import type { CapacitorConfig } from '@capacitor/cli'
import {
  app,
  appId,
  code,
  dependencies,
  hasAccounts,
  usesFacebook,
  vendorsFile,
} from './native/app.ts'
import { pluginsOfAccounts } from './native/needs.ts'
import { oldest } from './native/oldest.ts'

const crashReports = '@capacitor-firebase/crashlytics'
const socialSignIn = '@capgo/capacitor-social-login'
const healthData = '@capgo/capacitor-health'
const phonePasswords = '@capgo/capacitor-autofill-save-password'

/** Without its vendor's file or id a plugin ends the app; and Android's health data come from Google. */
const leftOut = {
  android: [healthData, phonePasswords, !vendorsFile('google-services.json') && crashReports],
  ios: [!usesFacebook && socialSignIn, !vendorsFile('GoogleService-Info.plist') && crashReports],
}

const pluginsOf = (system: keyof typeof leftOut) =>
  Object.keys(dependencies).filter(
    (name) => !leftOut[system].includes(name) && (hasAccounts || !pluginsOfAccounts.includes(name)),
  )

const config: CapacitorConfig = {
  appId,
  appName: app.app_title,
  webDir: `dist/${code}`,
  android: {
    // Without it Android stops reporting positions after five minutes in the background.
    useLegacyBridge: hasAccounts,
    minWebViewVersion: oldest.webview_android,
    includePlugins: pluginsOf('android'),
  },
  ios: {
    // Otherwise iPads ignore the size of the text.
    preferredContentMode: 'mobile',
    includePlugins: pluginsOf('ios'),
  },
  // For older web views it takes the place of the app.
  server: { errorPath: 'update.html' },
  plugins: {
    // It goes as soon as the first page stands, at the latest after five seconds.
    SplashScreen: { launchShowDuration: 5000 },
    // The pages reach below the time and the battery, which are dark on their light ground.
    SystemBars: { style: 'LIGHT' },
    LocalNotifications: { smallIcon: 'notice' },
    SocialLogin: {
      logLevel: 1,
      providers: {
        google: true,
        facebook: usesFacebook,
        apple: false,
        twitter: false,
      },
    },
  },
  // The plugin and Firebase's own package have the same name.
  experimental: { ios: { spm: { packageOptions: { [crashReports]: { symlink: true } } } } },
}

export default config
