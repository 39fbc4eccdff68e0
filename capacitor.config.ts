import type { CapacitorConfig } from '@capacitor/cli'
import {
  app,
  appId,
  code,
  hasAccounts,
  usesAnalytics,
  usesFacebook,
  usesPush,
  vendorsFile,
} from './native/app.ts'
import { pluginsOfAccounts } from './native/needs.ts'
import { oldest } from './native/oldest.ts'
import manifest from './package.json' with { type: 'json' }

const crashReports = '@capacitor-firebase/crashlytics'
const analytics = '@capacitor-firebase/analytics'
const socialSignIn = '@capgo/capacitor-social-login'
const healthData = '@capgo/capacitor-health'
const phonePasswords = '@capgo/capacitor-autofill-save-password'

/** The plugins that each system leaves out: without its vendor's file or id, a plugin would crash the app. */
const leftOut = {
  android: [healthData, phonePasswords, ...withoutFirebase('google-services.json')],
  ios: [!usesFacebook && socialSignIn, ...withoutFirebase('GoogleService-Info.plist')],
}

/** The plugin for Google Analytics counts the app's starts by itself, so without `ga_account` it stays out. */
function withoutFirebase(file: string) {
  return [!vendorsFile(file) && crashReports, !(vendorsFile(file) && usesAnalytics) && analytics]
}

const pluginsOf = (system: keyof typeof leftOut) =>
  Object.keys(manifest.dependencies).filter(
    (name) => !leftOut[system].includes(name) && (hasAccounts || !pluginsOfAccounts.includes(name)),
  )

const { site, ...keys } = app.airship
const airship = {
  config: {
    default: keys,
    site,
    // With its other features Airship would show messages of its own, and watch what people do.
    enabledFeatures: ['push'],
    android: { notificationConfig: { icon: 'notice' } },
  },
}

const apart = { symlink: true }

const config: CapacitorConfig = {
  appId,
  appName: app.app_title,
  webDir: `dist/${code}`,
  android: {
    // With the newer bridge Android stops reporting positions after five minutes in the background.
    useLegacyBridge: hasAccounts,
    minWebViewVersion: oldest.webview_android,
    includePlugins: pluginsOf('android'),
  },
  ios: {
    // Otherwise iPads call themselves Macs.
    preferredContentMode: 'mobile',
    includePlugins: pluginsOf('ios'),
  },
  // The page that web views older than `minWebViewVersion` show in place of the app.
  server: { errorPath: 'update.html' },
  plugins: {
    // The app hides the splash screen when its first page shows; otherwise it ends after five seconds.
    SplashScreen: { launchShowDuration: 5000 },
    // The pages are light, so the time and battery above them are dark.
    SystemBars: { style: 'LIGHT' },
    LocalNotifications: { smallIcon: 'notice' },
    ...(usesPush && { Airship: airship }),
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
  // The plugins and Firebase's own packages have the same names.
  experimental: { ios: { spm: { packageOptions: { [crashReports]: apart, [analytics]: apart } } } },
}

export default config
