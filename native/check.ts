// Checks that the native projects contain everything that the app's code and its plugins need.
import { existsSync, globSync, readFileSync } from 'node:fs'
import config from '../capacitor.config.ts'
import { usesPush } from './app.ts'

const read = (path: string) => (existsSync(path) ? readFileSync(path, 'utf8') : '')

const code = globSync('src/**/*.ts').map(read)
/** The app's plugins that have native code for this system. */
const pluginsOf = (system: 'android' | 'ios') =>
  (config[system]?.includePlugins ?? []).filter(
    (name) => JSON.parse(read(`node_modules/${name}/package.json`)).capacitor?.[system],
  )
/** A plugin's README names the permissions and settings that the app has to add. */
const readme = (name: string) => read(`node_modules/${name}/README.md`)
const manifest = (name: string) => read(`node_modules/${name}/android/src/main/AndroidManifest.xml`)
const permission = /<uses-permission android:name="([^"]+)"/g

/** Returns what the group in the pattern matches. */
const namesIn = (texts: string[], pattern: RegExp) =>
  texts.flatMap((text) => [...text.matchAll(pattern)].map(([, name]) => name))

const inPascalCase = (name: string) =>
  name.replace(/(?:^@?|[/-])(\w)/g, (_, letter: string) => letter.toUpperCase())

/** The texts that each file must contain. Those in `node_modules` come from `patches/`. */
const needed = {
  'package.json': usesPush ? ['@ua/capacitor-airship'] : [],
  'ios/App/App/Info.plist': [
    // `apps.isInstalled` finds only apps that the project lists.
    ...namesIn(code, /scheme: '(\w+):/g),
    ...namesIn(
      pluginsOf('ios').map(readme),
      /(NS\w+UsageDescription|Facebook(?:AppID|ClientToken|DisplayName))/g,
    ),
  ],
  'android/app/src/main/AndroidManifest.xml': [
    ...namesIn(code, /package: '([\w.]+)'/g),
    ...namesIn(
      pluginsOf('android').flatMap((name) => [readme(name), manifest(name)]),
      permission,
    ),
  ],
  'android/app/build.gradle': namesIn(
    pluginsOf('android').map(readme),
    /apply plugin: '([\w.]+)'/g,
  ),
  // Facebook's library must be started by the plugin, because the app doesn't start it.
  'node_modules/@capgo/capacitor-social-login/ios/Sources/SocialLoginPlugin/FacebookProvider.swift':
    ['didFinishLaunchingWithOptions'],
  // Without this mode Android may repeat a request after a lost connection, and book a gift twice.
  'node_modules/@capacitor/android/capacitor/src/main/java/com/getcapacitor/plugin/util/CapacitorHttpUrlConnection.java':
    ['setFixedLengthStreamingMode'],
  // Without this check every frame could call plugins.
  'node_modules/@capacitor/ios/Sources/Capacitor/WebViewDelegationHandler.swift': [
    'message.frameInfo.isMainFrame',
  ],
  'ios/App/CapApp-SPM/Package.swift': pluginsOf('ios').map(
    (name) => `package: "${inPascalCase(name)}"`,
  ),
  'android/app/capacitor.build.gradle': pluginsOf('android').map(
    (name) => `':${name.replace('@', '').replace('/', '-')}'`,
  ),
}

const sources = (folder: string) =>
  globSync(`node_modules/${folder}/**/*.{java,kt,swift}`).map(read)
/** The functions that Swift, Kotlin or Java code declares. */
const declared = (code: string[]) =>
  namesIn(code, /(?:func|fun|public [\w<>]+) (?:PluginCall\.)?(\w+)[<(]/g)

/** Returns the methods of Capacitor's `call` that plugins use, but the installed version no longer has. */
function outdatedCalls() {
  const capacitor = [
    ['android', '@capacitor/android/capacitor/src/main'],
    ['ios', '@capacitor/ios/Sources'],
  ] as const
  return capacitor.flatMap(([system, folder]) => {
    const known = declared(sources(folder))
    return pluginsOf(system).flatMap((name) => {
      const own = sources(`${name}/${system}`)
      const calls = namesIn(own, /\bcall[?!]?\.(\w+)\(/g)
      return calls
        .filter((call) => ![...known, ...declared(own)].includes(call))
        .map((call) => `${name} on ${system}: call.${call}()`)
    })
  })
}

/** Returns the plugins' build settings that the current Android build refuses. */
const outdatedBuilds = () =>
  pluginsOf('android').flatMap((name) =>
    namesIn(
      [read(`node_modules/${name}/android/build.gradle`)],
      /^(apply plugin: 'kotlin-android'|\s*(?:kotlinOptions|targetSdk|compileSdkVersion|.*proguard-android\.txt))/gm,
    ).map((line) => `${name} on android: ${line.trim()}`),
  )

export function checkProjects() {
  const missing = Object.entries(needed).flatMap(([file, names]) => {
    const content = read(file)
    return [...new Set(names)]
      .filter((name) => !content.includes(name))
      .map((name) => `${file}: ${name}`)
  })
  missing.push(...outdatedCalls(), ...outdatedBuilds())
  if (missing.length)
    throw new Error(
      `These are missing, or refused by the current Android build:\n${missing.join('\n')}`,
    )
}
