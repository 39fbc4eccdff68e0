// Mends plugins, and their bridge, that were written for older tools or do more than the app wants.
import { globSync, readFileSync, writeFileSync } from 'node:fs'

const crashReports = '@capacitor-firebase/crashlytics'
const socialSignIn = '@capgo/capacitor-social-login'

/** What has been mended once is found no more. */
const mends = [
  // Today's Android build refuses the very mention of these rules, and libraries have no target.
  ['{*,@*/*}/android/build.gradle', /proguard-android\.txt/g, 'proguard-android-optimize.txt'],
  ['{*,@*/*}/android/build.gradle', /^ *targetSdk.*\r?\n/gm, ''],
  ['{*,@*/*}/android/build.gradle', /compileSdkVersion( =)?(?= project)/g, 'compileSdk ='],
  // This Capacitor no longer has the call.
  [`${crashReports}/android/**/*Plugin.java`, /call\.hasOption\(/g, 'call.getData().has('],
  [`${crashReports}/ios/**/*Plugin.swift`, /call\.hasOption\((.+)\)/g, '(call.options[$1] != nil)'],
  // Facebook's library would else have to begin with the app, also for people who never use it.
  [
    `${socialSignIn}/ios/**/FacebookProvider.swift`,
    /(?<!FBSDKCoreKit\n)import FBSDKLoginKit/g,
    'import FBSDKCoreKit\nimport FBSDKLoginKit',
  ],
  [
    `${socialSignIn}/ios/**/FacebookProvider.swift`,
    /\/\/ No initialization required .*/g,
    `DispatchQueue.main.sync {
            _ = ApplicationDelegate.shared.application(
                UIApplication.shared, didFinishLaunchingWithOptions: nil
            )
        }`,
  ],
  // On an iPhone any frame would reach the plugins: also the photo wall of others, with its scripts.
  [
    '@capacitor/ios/**/WebViewDelegationHandler.swift',
    /(?<=didReceive message: WKScriptMessage\) \{\s+guard )(?=let bridge)/g,
    'message.frameInfo.isMainFrame, ',
  ],
  // Only Android signs in with Google. The plugin's own setting leaves it in.
  [`${socialSignIn}/Package.swift`, /^.*GoogleSignIn.*\n/gm, ''],
]

export function mendPlugins() {
  for (const [files, old, better] of mends) {
    for (const path of globSync(`node_modules/${files}`)) {
      writeFileSync(path, readFileSync(path, 'utf8').replace(old, better))
    }
  }
}
