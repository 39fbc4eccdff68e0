import type { EditionCode } from './edition/list'

/** The links of the app and event, by name; the platform adds and replaces entries. */
export type UrlSet = Record<string, string | undefined>

/** A bucket of the cloud storage, with the values that allow uploads. */
const bucket = () => ({ address: '', access_key: '', policy: '', signature: '' })

/** The values that an app sets in `apps/<code>/app.ts`, with their defaults. */
export const appValues = () => ({
  /** The edition with which the app starts. */
  app_name: '' as EditionCode,
  app_title: '',
  /** The app's id in the stores, which can never change. The default is `app.` and the name of its folder. */
  package_name: '',
  app_version: '',
  build_number: '',
  /** The version of this code, which the platform reads: a new app keeps the value of the example. */
  client_version: '',
  /** With "false", phones show the tablet's pages. */
  phone_enabled: 'true',
  /** A square SVG or PNG; the app's icon shows it on `primary_color`. */
  logo: '',
  logo_fr: '',
  /** The look of the app, in all its editions. */
  theme: {
    /** Whether the login page asks for the event before the sign-in. */
    enable_login_pre_event_list: false,
    /** The colour of progress bars; if empty, they have the secondary colour. */
    thermo_bar_color: '#A05FA6',
    /** The background of white text. */
    primary_color: '',
    secondary_color: '',
  },

  // The platform server: `env` is the first label of its host.
  env: 'pldev',
  platform_host: 'platform.invalid',
  /** Other hosts whose pages may sign in participants. */
  sign_on_hosts: [] as string[],
  /** The storage for pictures and videos that others can open by their address. */
  storage: { social: bucket(), community: bucket(), mosaic: bucket() },

  // Ids at vendors and stores
  /** Facebook */
  app_id: '',
  facebook_client_token: '',
  /** Airship, which delivers the push messages; `site` is "eu" for an account in Europe. */
  airship: { appKey: '', appSecret: '', site: 'us' },
  /** Apple's store */
  store_id: '',
  /** Switches Google Analytics on, even as an empty text. Phones read the account from Firebase's files. */
  ga_account: undefined as string | undefined,
  /** The beginning of the app's own address schemes, which end with the code of the edition. */
  scheme_prefix: '',
  /** The `source` parameter of donation links. */
  donation_source: '',

  // Links and media
  /** An app sets only `forgot_password`; the platform sends the others. */
  urls: {} as UrlSet,
  /**
   * The addresses of pictures, films, scripts and pages, by edition and name; `all` is for every edition. A link
   * of the platform with the same name comes first. Cards crop their pictures to 3:2.
   */
  media: {} as Partial<Record<EditionCode | 'all', UrlSet>>,
  /** The site with help for the app, unless the event has its own. */
  support_site: '',
  /** The picture of people without one in the community. */
  community_avatar: '',
  /** The picture on the login page with which people try out the AR camera. */
  ar_marker: '',
  /** The page with instructions for check deposits, if the edition doesn't have its own. */
  check_help: '',
  /** The address of the school programme's pictures. */
  picture_storage: '',
  /** The films that explain the school's page to coordinators, by edition. */
  school_help_films: {} as Partial<Record<EditionCode, string>>,
  /** The ids and names of the gifts that students get at school, by the event's `instant_type`. */
  school_gifts: {} as Record<string, Record<string, string>>,
  /** The addresses of the films on the page `kylmar-mission-videos`, by title. */
  films: {} as Record<string, string>,

  /** The user name that shows details of the build instead of signing in. */
  diagnostic_username: '',
})

export type App = Partial<ReturnType<typeof appValues>>

/** The app's own URL scheme, such as "tmhalden", by which other services return to it. */
export const schemeOf = (app: ReturnType<typeof appValues>) => `${app.scheme_prefix}${app.app_name}`
