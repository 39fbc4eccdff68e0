import type { CapacitorConfig } from '@capacitor/cli'
import { appId, code, dependencies, edition, fileOfEdition } from './native/edition.mjs'
import { needsFirebase, onlyOnIos } from './native/needs.mjs'

const pluginsWithout = (left: string[], firebaseFile: string) =>
  Object.keys(dependencies).filter(
    (name) => !left.includes(name) && (name !== needsFirebase || fileOfEdition(firebaseFile)),
  )

const config: CapacitorConfig = {
  appId,
  appName: edition.app_title,
  webDir: `dist/${code}`,
  android: {
    // Without it Android stops reporting positions after five minutes in the background.
    useLegacyBridge: true,
    includePlugins: pluginsWithout(onlyOnIos, 'google-services.json'),
  },
  ios: {
    // Otherwise iPads ignore the size of the text.
    preferredContentMode: 'mobile',
    includePlugins: pluginsWithout([], 'GoogleService-Info.plist'),
  },
  plugins: {
    LocalNotifications: { smallIcon: 'notice' },
    SocialLogin: {
      logLevel: 1,
      providers: {
        google: true,
        // Its library ends an iOS app that has no id.
        facebook: Boolean(edition.app_id),
        apple: false,
        twitter: false,
      },
    },
  },
  // The plugin and Firebase's own package have the same name.
  experimental: { ios: { spm: { packageOptions: { [needsFirebase]: { symlink: true } } } } },
}

export default config
