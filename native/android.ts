// Completes the Android project: permissions, address scheme, other apps, colours, own code.
import {
  copyFileSync,
  globSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { schemeOf } from '../src/core/app.ts'
import { app, appId, hasAccounts, usesFacebook, vendorsFile } from './app.ts'
import { noticeChannel, optionalHardware, otherApps, permissions, refused } from './needs.ts'
import { type Change, edit } from './projects.ts'

const main = 'android/app/src/main'

export function completeAndroid() {
  edit('android/app/build.gradle', [
    ['versionCode 1', `versionCode ${app.build_number}`],
    ['versionName "1.0"', `versionName "${app.app_version}"`],
  ])
  // Lets the share sheet read the camera's pictures, which are in this folder.
  edit(`${main}/res/xml/file_paths.xml`, [
    ['</paths>', '    <files-path name="files" path="." />\n</paths>'],
  ])
  completeManifest()
  copyFileSync('native/shrinking.pro', 'android/app/proguard-rules.pro')
  copyFileSync('native/no-transfer.xml', `${main}/res/xml/no_transfer.xml`)
  if (hasAccounts) bringOwnCode()
  dress()
  const services = vendorsFile('google-services.json')
  if (services) useFirebase(services)
}

const list = (tag: string, names: string[], more = '') =>
  names.map((name) => `    <${tag} android:name="${name}"${more} />\n`).join('')

/** Facebook's automatic reports: without them it learns only of people who see its card or sign in there. */
const quietFacebook = [
  'com.facebook.sdk.AutoLogAppEventsEnabled',
  'com.facebook.sdk.AdvertiserIDCollectionEnabled',
]
/** The automatic reports of Google Analytics: the app reports its pages itself, and nothing for advertising. */
const quietAnalytics = [
  'google_analytics_automatic_screen_reporting_enabled',
  'google_analytics_adid_collection_enabled',
  'google_analytics_default_allow_ad_storage',
  'google_analytics_default_allow_ad_user_data',
  'google_analytics_default_allow_ad_personalization_signals',
]
const switchedOff = [...(usesFacebook ? quietFacebook : []), ...quietAnalytics]
  .map((name) => `        <meta-data android:name="${name}" android:value="false" />\n`)
  .join('')

function completeManifest() {
  // Strava and Fitbit return to the app by its URL scheme. Apps without accounts offer neither.
  const schemeFilter = `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="${schemeOf(app)}" />
            </intent-filter>
        </activity>`
  const needs = [
    list('uses-permission', permissions),
    list('uses-permission', refused, ' tools:node="remove"'),
    list('uses-feature', optionalHardware, ' android:required="false" tools:node="replace"'),
    `    <queries>\n${list('package', Object.values(otherApps))}    </queries>\n`,
  ].join('')
  edit(`${main}/AndroidManifest.xml`, [
    ['<manifest ', '<manifest xmlns:tools="http://schemas.android.com/tools" '],
    // `permissions` contains this one, too.
    ['    <uses-permission android:name="android.permission.INTERNET" />\n', needs],
    // Keeps the app's data out of backups and transfers to a new phone.
    [
      'android:allowBackup="true"',
      `android:allowBackup="false"
        android:dataExtractionRules="@xml/no_transfer"
        tools:replace="android:allowBackup,android:dataExtractionRules"`,
    ],
    // Android restarts the app after a change that isn't listed here, and a recording or a form is lost.
    ['android:configChanges="', 'android:configChanges="fontScale|fontWeightAdjustment|'],
    ['\n    </application>', `\n${switchedOff}    </application>`],
    ...(hasAccounts ? [['\n        </activity>', schemeFilter] satisfies Change] : []),
  ])
}

/**
 * Adds the classes of `native/android`, which serve sign-ins and recordings, and the library that
 * `OnlyMainPageCallsPlugins.java` needs. Apps without accounts have neither sign-ins nor recordings.
 */
function bringOwnCode() {
  const capacitorLine = "    implementation project(':capacitor-android')\n"
  edit('android/app/build.gradle', [
    [
      capacitorLine,
      `${capacitorLine}    implementation "androidx.webkit:webkit:\${rootProject.ext.androidxWebkitVersion}"\n`,
    ],
  ])
  const folder = `${main}/java/${appId.replaceAll('.', '/')}`
  for (const file of readdirSync('native/android')) {
    const code = readFileSync(`native/android/${file}`, 'utf8')
    writeFileSync(`${folder}/${file}`, `package ${appId};\n\n${code}`)
  }
  // Puts in `PocketWebView`, which goes on recording while the phone is locked. Android prefers the app's own
  // layout to a library's with the same name.
  const layout = 'src/main/res/layout/capacitor_bridge_layout_main.xml'
  copyFileSync(`node_modules/@capacitor/android/capacitor/${layout}`, `android/app/${layout}`)
  edit(`android/app/${layout}`, [['com.getcapacitor.CapacitorWebView', `${appId}.PocketWebView`]])
}

/** Sets the app's colours, start screen, and the icon and channel of its notifications. */
function dress() {
  const colour = app.theme.primary_color
  edit(`${main}/res/values/ic_launcher_background.xml`, [['#FFFFFF', colour]])
  edit(`${main}/res/values/styles.xml`, [
    // The pages have no dark theme.
    ['Theme.AppCompat.DayNight.NoActionBar', 'Theme.AppCompat.Light.NoActionBar'],
    [
      '<item name="android:background">@drawable/splash</item>',
      `<item name="windowSplashScreenBackground">@color/ic_launcher_background</item>
        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher_foreground</item>`,
    ],
  ])
  // Removes Capacitor's own pictures: the start screen shows the app's icon, which `pictures.ts` draws.
  for (const picture of globSync(`${main}/res/{drawable*/splash,mipmap-*/ic_launcher*}.png`)) {
    rmSync(picture)
  }
  writeFileSync(`${main}/res/drawable/notice.xml`, noticeIcon())
  for (const [language, name] of Object.entries(noticeChannel)) {
    const folder = `${main}/res/values${language === 'en' ? '' : `-${language}`}`
    mkdirSync(folder, { recursive: true })
    writeFileSync(`${folder}/notices.xml`, noticeTexts(name))
  }
}

const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;')

const noticeTexts = (channel: string) => `<?xml version="1.0" encoding="utf-8"?>
<resources>
    <string name="capacitor_background_geolocation_notification_channel_name">${escaped(channel)}</string>
    <string name="capacitor_background_geolocation_notification_icon">drawable/notice</string>
</resources>
`

/** Returns the notifications' icon, which Android needs as a drawing of one colour. */
function noticeIcon() {
  const drawing = readFileSync('node_modules/lucide-static/icons/footprints.svg', 'utf8')
  const lines = [...drawing.matchAll(/ d="([^"]+)"/g)].map(
    ([, path]) => `    <path android:pathData="${path}" android:strokeColor="#FFFFFF"
        android:strokeWidth="2" android:strokeLineCap="round" android:strokeLineJoin="round" />`,
  )
  return `<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="24dp" android:height="24dp" android:viewportWidth="24" android:viewportHeight="24">
${lines.join('\n')}
</vector>
`
}

function useFirebase(file: string) {
  writeFileSync(
    'android/app/google-services.json',
    // The file of `VENDORS=made-up` serves all apps, so it gets the id of this one.
    readFileSync(file, 'utf8').replace('made-up-package', appId),
  )
  const services = "classpath 'com.google.gms:google-services"
  edit('android/build.gradle', [
    [
      services,
      `classpath 'com.google.firebase:firebase-crashlytics-gradle:3.0.8'\n        ${services}`,
    ],
  ])
  const apply = "apply plugin: 'com.google.gms.google-services'"
  edit('android/app/build.gradle', [
    [apply, `${apply}\n        apply plugin: 'com.google.firebase.crashlytics'`],
  ])
}
