import { keyValueStore } from '../device/key-value-store'
import { secureStore } from '../device/secure-store'
import type { EditionCode } from './edition/editions'

/** The links of the edition and event, by name; the platform adds and replaces entries. */
export type UrlSet = Record<string, string | undefined>

/** What belongs to the signed-in participant. */
const participant = () => ({
  isSignedIn: false,
  /** Staff check-deposit mode. */
  checkAdmin: false,
  admin_check_general_donations: false,
  /** Scheduled posts are available. */
  has_sc: false,
  user_esid: undefined as string | undefined,
  registration_id: undefined as string | undefined,
  access_token: undefined as string | undefined,
  FBconnected: false,
  FBwrite: false,
  LinkedInConnected: false,
  TwitterConnected: false,
})

/** What belongs to the participant's current event. */
const event = () => ({
  team_captain: false,
  company_coordinator: false,
  team_esid: undefined as string | undefined,
  event_esid: undefined as string | undefined,
  event_app: undefined as string | undefined,
  event_name: undefined as string | undefined,
  event_display_name: undefined as string | undefined,
  event_dfid: undefined as string | undefined,
})

/** A place of the cloud storage, and what allows this app to put files there. */
const bucket = () => ({ address: '', access_key: '', policy: '', signature: '' })

/** What the edition is, how this run talks to the platform, and who is signed in. */
export const appCfg = {
  // The platform server: `env` is the first label of its host.
  env: 'pldev',
  platform_host: 'platform.invalid',
  prodUrls: ['plapps1', 'plapps2', 'load', 'loadzev2', 'loadprod', 'loadzev'],
  is_prod: false,
  secure_mode: true,
  debug_mode: true,
  /** Seconds that the direct calls wait for an answer. */
  timeout: 20,
  server_url: '',
  app_version: '',
  build_number: '',
  client_version: '',

  // The edition
  app_name: '' as EditionCode,
  /** The edition that the login page started with: sign-out returns to it. */
  original_app: '' as EditionCode,
  app_title: '',
  app_mode: 'mobile' as 'mobile' | 'tablet',
  mobileOS: 'html5' as 'html5' | 'ios' | 'android',
  language: 'en' as 'en' | 'fr',
  locale: 'US' as 'US' | 'CA',
  db_language: 'en',
  /** Prefix of analytics categories: "english ", "french ", "spanish " or empty. */
  gaLanguage: '',
  phone_enabled: 'true',
  show_help: true,
  /** How Facebook knows this edition. */
  app_id: '',
  facebook_client_token: '',
  /** How Apple's store names the app. */
  store_id: '',
  ga_account: undefined as string | undefined,
  /** What comes before the edition code in the app's own address scheme. */
  scheme_prefix: '',
  /** Where people find help with the app, unless their event has its own place for it. */
  support_site: '',
  /** The picture of those who have or show none in the community. */
  community_avatar: '',
  /** A marker to try the AR camera with, on the login page. */
  ar_marker: '',
  /** How to deposit a check, where the edition has no page of its own for it. */
  check_help: '',
  /** Typed as a user name, it shows the build instead of signing in. */
  diagnostic_username: '',
  logo: '',
  logo_fr: '',
  /** Where the school programme keeps its pictures. */
  picture_storage: '',
  /** Explains coordinators the page of their school. */
  school_help_film: '',
  /** The gifts that students can get at once, by the kind of event: their ids and names. */
  school_gifts: {} as Record<string, Record<string, string>>,
  /** The films that an edition brings along, by what they are about. */
  films: {} as Record<string, string>,
  /** Marks a donation link as coming from the platform. */
  donation_source: '',
  /** Where pictures and videos go that others can open by their address. */
  storage: { social: bucket(), community: bucket(), mosaic: bucket() },
  /** Other hosts whose pages may sign a participant in. */
  sign_on_hosts: [] as string[],
  theme: {
    enable_login_pre_event_list: false,
    thermo_bar_color: '#A05FA6',
    primary_color: '',
    secondary_color: '',
    tertiary_color: '',
  },
  urls: {} as UrlSet,
  rss: {
    css_height: 55,
    twitter: undefined as string | undefined,
    facebook: undefined as string | undefined,
  },

  // Social channels
  FBjsloaded: false,
  facebook_read_permissions: 'email',
  facebook_write_permissions: '',
  UAirshipEnabled: true,
  Device: navigator.userAgent.match(/Android|iPhone|iPad|iPod/i),

  // The next sign-in replaces these two; until then the login page's calls carry them.
  sessionId: undefined as string | undefined,
  /** The request token of the latest sign-in or event activation. */
  hash: undefined as string | undefined,

  ...participant(),
  ...event(),

  resetData(): void {
    Object.assign(appCfg, participant())
    for (const key of ['event_esid', 'user_esid']) keyValueStore.remove(key)
    secureStore.remove('sessionId')
  },

  resetEvent(): void {
    Object.assign(appCfg, event())
    appCfg.urls.mpc = appCfg.urls.personal_page = undefined
    appCfg.rss.twitter = appCfg.rss.facebook = undefined
  },
}

export type Edition = Partial<typeof appCfg>

export function platformUrl(path: string): string {
  const scheme = appCfg.secure_mode ? 'https' : 'http'
  return `${scheme}://${appCfg.env}.${appCfg.platform_host}${path}`
}

/** Production or test: decided by the name of the server environment. */
export function setEnvironment(): void {
  if (appCfg.prodUrls.includes(appCfg.env)) {
    appCfg.is_prod = true
    appCfg.debug_mode = false
    appCfg.secure_mode = true
  } else if (appCfg.env === 'pldev' || appCfg.env === 'pltest') {
    appCfg.debug_mode = true
    appCfg.secure_mode = appCfg.env === 'pltest'
  }
}
