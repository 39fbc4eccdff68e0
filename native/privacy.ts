// The app's privacy manifest for Apple, in Apple's terms and spelling.
import { hasAccounts, usesAnalytics, usesFacebook, vendorsFile } from './app.ts'

/** The kinds of data that are linked to a person; a photo is by itself, even in apps without accounts. */
const personal = [
  'PhotosorVideos',
  ...(hasAccounts
    ? [
        'Name',
        'EmailAddress',
        'PhoneNumber',
        'PhysicalAddress',
        'UserID',
        'DeviceID',
        'PreciseLocation',
        'Health',
        'Fitness',
        'OtherFinancialInfo',
        'OtherUserContent',
        'ProductInteraction',
      ]
    : []),
]
const hasFirebase = vendorsFile('GoogleService-Info.plist')
const ofCrashes = hasFirebase ? ['CrashData', 'OtherDiagnosticData'] : []
/** Google Analytics gives each installation an id, and learns the region from the IP address. */
const ofUse =
  hasFirebase && usesAnalytics ? ['ProductInteraction', 'DeviceID', 'CoarseLocation'] : []
/** Apple counts Facebook's sign-in and analytics as tracking, for people who permit it. */
const ofFacebook = usesFacebook ? ['UserID', 'DeviceID', 'ProductInteraction'] : []
const byPurpose = {
  AppFunctionality: [...personal, ...ofCrashes],
  Analytics: [...ofUse, ...ofFacebook],
}

/** Apple's codes for apps that read only the dates of their own files, and their own settings. */
const reasons = { FileTimestamp: 'C617.1', UserDefaults: 'CA92.1' }

export const privacy = {
  NSPrivacyTracking: usesFacebook,
  // Facebook's software sends to this host what counts as tracking.
  NSPrivacyTrackingDomains: usesFacebook ? ['ep1.facebook.com'] : [],
  NSPrivacyCollectedDataTypes: [...new Set(Object.values(byPurpose).flat())].map((kind) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${kind}`,
    NSPrivacyCollectedDataTypeLinked: personal.includes(kind),
    NSPrivacyCollectedDataTypeTracking: ofFacebook.includes(kind),
    NSPrivacyCollectedDataTypePurposes: Object.entries(byPurpose)
      .filter(([, kinds]) => kinds.includes(kind))
      .map(([purpose]) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
  })),
  NSPrivacyAccessedAPITypes: Object.entries(reasons).map(([kind, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${kind}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
}
