// Completes the iOS project: texts of the questions, address scheme, other apps, rights, Facebook.
import { createHash } from 'node:crypto'
import { copyFileSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { app, fileOfApp, hasAccounts, version } from './app.mjs'
import { otherApps, questions } from './needs.mjs'
import { edit, escaped } from './projects.mjs'

const folder = 'ios/App/App'
const project = 'ios/App/App.xcodeproj/project.pbxproj'

/** The team that was chosen in Xcode to sign the app stays with the next project. */
export const signingTeam = () =>
  existsSync(project) && readFileSync(project, 'utf8').match(/DEVELOPMENT_TEAM = \w+;/)?.[0]

export function completeIos(team) {
  edit(`${folder}/Info.plist`, [
    ['\n</dict>\n</plist>', `\n${entries(information())}</dict>\n</plist>`],
  ])
  for (const language of ['en', 'fr']) {
    mkdirSync(`${folder}/${language}.lproj`)
    const texts = Object.entries(questions).map(([name, text]) => [name, text[language]])
    writeFileSync(
      `${folder}/${language}.lproj/InfoPlist.strings`,
      propertyList(Object.fromEntries(texts)),
    )
    addResource(`${language}.lproj`, 'folder')
  }
  writeFileSync(`${folder}/PrivacyInfo.xcprivacy`, propertyList(privacy))
  addResource('PrivacyInfo.xcprivacy', 'text.xml')
  const rights = hasAccounts ? { 'com.apple.developer.healthkit': true } : {}
  writeFileSync(`${folder}/App.entitlements`, propertyList(rights))
  edit(project, [
    ['MARKETING_VERSION = 1.0;', `MARKETING_VERSION = ${version};`],
    ['CURRENT_PROJECT_VERSION = 1;', `CURRENT_PROJECT_VERSION = ${app.build_number};`],
    [
      'CODE_SIGN_STYLE = Automatic;',
      ['CODE_SIGN_ENTITLEMENTS = App/App.entitlements;', 'CODE_SIGN_STYLE = Automatic;', team || '']
        .join('\n\t\t\t\t')
        .trimEnd(),
    ],
  ])
  if (app.app_id) useFacebook()
  if (fileOfApp('GoogleService-Info.plist')) useFirebase()
}

function information() {
  const { app_id, app_name, app_title, facebook_client_token, scheme_prefix } = app
  const schemes = [scheme_prefix && scheme_prefix + app_name, app_id && `fb${app_id}`].filter(
    Boolean,
  )
  const facebook = {
    FacebookAppID: app_id,
    FacebookClientToken: facebook_client_token,
    FacebookDisplayName: app_title,
  }
  return {
    ...Object.fromEntries(Object.entries(questions).map(([name, { en }]) => [name, en])),
    ...(hasAccounts && { UIBackgroundModes: ['location'] }),
    // As the pages: otherwise the time and the battery turn white on white at night.
    UIUserInterfaceStyle: 'Light',
    LSApplicationQueriesSchemes: [
      ...Object.keys(otherApps),
      ...(app_id
        ? ['fbapi', 'fbauth', 'fbauth2', 'fbshareextension', 'fb-messenger-share-api']
        : []),
    ],
    ...(schemes.length && { CFBundleURLTypes: [{ CFBundleURLSchemes: schemes }] }),
    ...(app_id && facebook),
  }
}

/** Apple asks why an app reads the dates of files, and settings: here, its own. */
const privacy = {
  NSPrivacyAccessedAPITypes: Object.entries({
    FileTimestamp: 'C617.1',
    UserDefaults: 'CA92.1',
  }).map(([kind, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${kind}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
}

const entries = (values) =>
  Object.entries(values)
    .map(([key, value]) => `\t<key>${key}</key>\n\t${asXml(value)}\n`)
    .join('')

function asXml(value) {
  if (value === true) return '<true/>'
  if (Array.isArray(value)) return `<array>${value.map(asXml).join('')}</array>`
  if (typeof value === 'object') return `<dict>\n${entries(value)}</dict>`
  return `<string>${escaped(value)}</string>`
}

const propertyList = (values) => `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
${asXml(values)}
</plist>
`

const idOf = (part) => createHash('md5').update(part).digest('hex').slice(0, 24).toUpperCase()

/** Xcode puts only those files into the app that its project lists. */
function addResource(name, type) {
  const [file, build] = [idOf(`file${name}`), idOf(`build${name}`)]
  const [asFile, asResource] = [`${file} /* ${name} */`, `${build} /* ${name} in Resources */`]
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

/** Each archive gives the crash service the names in its code: without them nobody can read a crash. */
function useFirebase() {
  copyFileSync(fileOfApp('GoogleService-Info.plist'), `${folder}/GoogleService-Info.plist`)
  addResource('GoogleService-Info.plist', 'text.plist.xml')
  const names = '$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)'
  const inputs = [
    names,
    `${names}/Contents/Resources/DWARF/$(PRODUCT_NAME)`,
    `${names}/Contents/Info.plist`,
    '$(TARGET_BUILD_DIR)/$(UNLOCALIZED_RESOURCES_FOLDER_PATH)/GoogleService-Info.plist',
    '$(TARGET_BUILD_DIR)/$(EXECUTABLE_PATH)',
  ]
  const tool = `\${BUILD_DIR%/Build/*}/SourcePackages/checkouts/firebase-ios-sdk/Crashlytics/run`
  const step = `${idOf('crash names')} /* Names for crash reports */`
  edit(project, [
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

/** Facebook's library learns of the start, and of the address with which its sign-in returns. */
function useFacebook() {
  const library = 'import Capacitor\nimport FBSDKCoreKit\n'
  edit(`${folder}/AppDelegate.swift`, [
    ['import Capacitor\n', library],
    [
      '        return true\n',
      `        FBSDKCoreKit.ApplicationDelegate.shared.application(
            application,
            didFinishLaunchingWithOptions: launchOptions
        )
        return true
`,
    ],
  ])
  edit(`${folder}/App.swift`, [
    ['import Capacitor\n', library],
    [
      '                    SceneDelegateProxy.shared.handle(openURL: url)\n',
      `                    let isFromFacebook = FBSDKCoreKit.ApplicationDelegate.shared.application(
                        UIApplication.shared, open: url, sourceApplication: nil, annotation: nil
                    )
                    if !isFromFacebook { SceneDelegateProxy.shared.handle(openURL: url) }
`,
    ],
  ])
}
