// Completes the iOS project: permission texts, URL schemes, other apps, entitlements, Facebook.
import { createHash } from 'node:crypto'
import { copyFileSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { build, type PlistValue, parse } from 'plist'
import { schemeOf } from '../src/core/app.ts'
import { app, hasAccounts, usesFacebook, usesPush, vendorsFile } from './app.ts'
import { otherApps, permissionTexts } from './needs.ts'
import { oldest } from './oldest.ts'
import { privacy } from './privacy.ts'
import { edit } from './projects.ts'

const folder = 'ios/App/App'
const project = 'ios/App/App.xcodeproj/project.pbxproj'

/** Returns the line of the project with the signing team chosen in Xcode, so that the new project keeps it. */
export const signingTeam = () =>
  existsSync(project) ? readFileSync(project, 'utf8').match(/DEVELOPMENT_TEAM = \w+;/)?.[0] : ''

export function completeIos(signingTeamLine = '') {
  const former = parse(readFileSync(`${folder}/Info.plist`, 'utf8')) as object
  writePlist('Info.plist', { ...former, ...appInformation() })
  for (const language of ['en', 'fr'] as const) {
    mkdirSync(`${folder}/${language}.lproj`)
    const texts = Object.entries(permissionTexts).map(([name, text]) => [name, text[language]])
    writePlist(`${language}.lproj/InfoPlist.strings`, Object.fromEntries(texts))
    addResource(`${language}.lproj`, 'folder')
  }
  writePlist('PrivacyInfo.xcprivacy', privacy)
  addResource('PrivacyInfo.xcprivacy', 'text.xml')
  writePlist('App.entitlements', hasAccounts ? entitlements : {})
  edit(project, [
    [
      'IPHONEOS_DEPLOYMENT_TARGET = 16.0;',
      `IPHONEOS_DEPLOYMENT_TARGET = ${oldest.safari_ios.toFixed(1)};`,
    ],
    ['MARKETING_VERSION = 1.0;', `MARKETING_VERSION = ${app.app_version};`],
    ['CURRENT_PROJECT_VERSION = 1;', `CURRENT_PROJECT_VERSION = ${app.build_number};`],
    [
      'CODE_SIGN_STYLE = Automatic;',
      [
        'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;',
        'CODE_SIGN_STYLE = Automatic;',
        signingTeamLine,
      ]
        .join('\n\t\t\t\t')
        .trimEnd(),
    ],
  ])
  stayOutOfBackup()
  if (usesFacebook) useFacebook()
  const services = vendorsFile('GoogleService-Info.plist')
  if (services) useFirebase(services)
}

const entitlements = {
  'com.apple.developer.healthkit': true,
  // Links the app to the platform's host, under which the phone saves passwords.
  'com.apple.developer.associated-domains': [`webcredentials:${app.env}.${app.platform_host}`],
  // Push messages. For the App Store, Xcode changes this to "production".
  ...(usesPush && { 'aps-environment': 'development' }),
}

/** The app itself reports its pages to Google Analytics, and nothing is collected for advertising. */
const quietAnalytics = {
  FirebaseAutomaticScreenReportingEnabled: false,
  GOOGLE_ANALYTICS_DEFAULT_ALLOW_AD_STORAGE: false,
  GOOGLE_ANALYTICS_DEFAULT_ALLOW_AD_USER_DATA: false,
  GOOGLE_ANALYTICS_DEFAULT_ALLOW_AD_PERSONALIZATION_SIGNALS: false,
}

function appInformation() {
  const { app_id, app_title, facebook_client_token } = app
  const facebook = {
    FacebookAppID: app_id,
    FacebookClientToken: facebook_client_token,
    FacebookDisplayName: app_title,
    // Facebook learns only of people who see its card or sign in there.
    FacebookAutoLogAppEventsEnabled: false,
    FacebookAdvertiserIDCollectionEnabled: false,
  }
  const schemes = [schemeOf(app), ...(usesFacebook ? [`fb${app_id}`] : [])]
  return {
    ...Object.fromEntries(Object.entries(permissionTexts).map(([name, { en }]) => [name, en])),
    ...(hasAccounts && { UIBackgroundModes: ['location'] }),
    // The pages have no dark theme: in dark mode the status bar would be white on white.
    UIUserInterfaceStyle: 'Light',
    // The app has no encryption besides HTTPS; without this value the store asks at each upload.
    ITSAppUsesNonExemptEncryption: false,
    LSApplicationQueriesSchemes: [
      ...Object.keys(otherApps),
      ...(usesFacebook
        ? ['fbapi', 'fbauth', 'fbauth2', 'fbshareextension', 'fb-messenger-share-api']
        : []),
    ],
    ...(hasAccounts && { CFBundleURLTypes: [{ CFBundleURLSchemes: schemes }] }),
    ...(usesFacebook && facebook),
    ...quietAnalytics,
  }
}

const writePlist = (name: string, values: PlistValue) =>
  writeFileSync(`${folder}/${name}`, build(values))

/** Returns an id for a part of the project, in Xcode's form of 24 hexadecimal digits. */
const idOf = (part: string) =>
  createHash('md5').update(part).digest('hex').slice(0, 24).toUpperCase()

/**
 * Adds a file to the project, because Xcode builds only listed files into the app. Its entries follow those of
 * `public`, the folder with the app's pages.
 */
function addResource(name: string, type: string) {
  const asFile = `${idOf(`file${name}`)} /* ${name} */`
  const asResource = `${idOf(`build${name}`)} /* ${name} in Resources */`
  edit(project, [
    [
      '/* End PBXBuildFile section */',
      `\t\t${asResource} = {isa = PBXBuildFile; fileRef = ${asFile}; };\n/* End PBXBuildFile section */`,
    ],
    [
      '/* End PBXFileReference section */',
      `\t\t${asFile} = {isa = PBXFileReference; lastKnownFileType = ${type}; path = ${name}; sourceTree = "<group>"; };\n/* End PBXFileReference section */`,
    ],
    ['/* public */,', `/* public */,\n\t\t\t\t${asFile},`],
    ['/* public in Resources */,', `/* public in Resources */,\n\t\t\t\t${asResource},`],
  ])
}

/**
 * Adds the crash service. When the app is built for the store, a step uploads the symbols that make the reports
 * readable.
 */
function useFirebase(file: string) {
  copyFileSync(file, `${folder}/GoogleService-Info.plist`)
  addResource('GoogleService-Info.plist', 'text.plist.xml')
  const symbols = '$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)'
  const inputs = [
    symbols,
    `${symbols}/Contents/Resources/DWARF/$(PRODUCT_NAME)`,
    `${symbols}/Contents/Info.plist`,
    '$(TARGET_BUILD_DIR)/$(UNLOCALIZED_RESOURCES_FOLDER_PATH)/GoogleService-Info.plist',
    '$(TARGET_BUILD_DIR)/$(EXECUTABLE_PATH)',
  ]
  const tool = `\${BUILD_DIR%/Build/*}/SourcePackages/checkouts/firebase-ios-sdk/Crashlytics/run`
  const step = `${idOf('crash names')} /* Names for crash reports */`
  edit(project, [
    // Google Analytics extends classes by Objective-C categories, which the linker leaves out otherwise.
    ['CODE_SIGN_STYLE =', 'OTHER_LDFLAGS = "$(inherited) -ObjC";\n\t\t\t\tCODE_SIGN_STYLE ='],
    ['/* Resources */,\n\t\t\t);', `/* Resources */,\n\t\t\t\t${step},\n\t\t\t);`],
    [
      '/* Begin PBXSourcesBuildPhase section */',
      `/* Begin PBXShellScriptBuildPhase section */
\t\t${step} = {
\t\t\tisa = PBXShellScriptBuildPhase;
\t\t\tbuildActionMask = 8;
\t\t\tfiles = ();
\t\t\tinputPaths = (${inputs.map((path) => `"${path}"`).join(', ')});
\t\t\tname = "Names for crash reports";
\t\t\toutputPaths = ();
\t\t\trunOnlyForDeploymentPostprocessing = 1;
\t\t\tshellPath = /bin/sh;
\t\t\tshellScript = "\\"${tool}\\"\\n";
\t\t};
/* End PBXShellScriptBuildPhase section */

/* Begin PBXSourcesBuildPhase section */`,
    ],
  ])
}

/** Keeps the app's data out of backups, as on Android: each start of the app excludes its folders. */
function stayOutOfBackup() {
  edit(`${folder}/AppDelegate.swift`, [
    [
      '        return true\n',
      `        for folder in [FileManager.SearchPathDirectory.documentDirectory, .libraryDirectory] {
            guard var place = FileManager.default.urls(for: folder, in: .userDomainMask).first
            else { continue }
            var values = URLResourceValues()
            values.isExcludedFromBackup = true
            try? place.setResourceValues(values)
        }
        return true
`,
    ],
  ])
}

/** Passes the addresses with Facebook's scheme, and only those, to Facebook's library. */
function useFacebook() {
  edit(`${folder}/App.swift`, [
    ['import Capacitor\n', 'import Capacitor\nimport FBSDKCoreKit\n'],
    [
      '                    SceneDelegateProxy.shared.handle(openURL: url)\n',
      `                    if url.scheme == "fb${app.app_id}" {
                        _ = FBSDKCoreKit.ApplicationDelegate.shared.application(
                            UIApplication.shared, open: url, sourceApplication: nil, annotation: nil
                        )
                    } else {
                        SceneDelegateProxy.shared.handle(openURL: url)
                    }
`,
    ],
  ])
}
