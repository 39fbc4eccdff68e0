import type { EditionCode } from './edition/editions'

/** The links of the app and event, by name; the platform adds and replaces entries. */
export type UrlSet = Record<string, string | undefined>

/** A place of the cloud storage, and what allows this app to put files there. */
const bucket = () => ({ address: '', access_key: '', policy: '', signature: '' })

/** What an app of the folder `apps` says of itself; a value that it leaves out is this one. */
export const appValues = () => ({
  /** The edition as which it starts. */
  app_name: '' as EditionCode,
  app_title: '',
  /** How the stores know it: stays for good. Without one it is `app.` and the name of the app's folder. */
  package_name: '',
  app_version: '',
  build_number: '',
  /** Which version of the app's code the platform meets: the same in every app. */
  client_version: '',
  /** With "false" phones get the tablet's pages. */
  phone_enabled: 'true',
  /** Square, an SVG or PNG: as the icon it stands on `primary_color`. */
  logo: '',
  logo_fr: '',
  /**
   * The app's colours, in all its editions. White text stands on the primary one; only that of the bars may be
   * empty, which leaves the secondary one.
   */
  theme: {
    enable_login_pre_event_list: false,
    thermo_bar_color: '#A05FA6',
    primary_color: '',
    secondary_color: '',
  },

  // The platform server: `env` is the first label of its host.
  env: 'pldev',
  platform_host: 'platform.invalid',
  /** Other hosts whose pages may sign a participant in. */
  sign_on_hosts: [] as string[],
  /** Where pictures and videos go that others can open by their address. */
  storage: { social: bucket(), community: bucket(), mosaic: bucket() },

  // How others know it
  /** Facebook */
  app_id: '',
  facebook_client_token: '',
  /** Apple's store */
  store_id: '',
  ga_account: undefined as string | undefined,
  /** What comes before the edition code in the app's own address scheme. */
  scheme_prefix: '',
  /** Marks a donation link as coming from the platform. */
  donation_source: '',

  // Where it finds things
  urls: {} as UrlSet,
  /**
   * Pictures, films, scripts and pages of its editions, by name; what all share stands under `all`. A link of
   * the platform counts first. Cards cut their pictures to 3:2.
   */
  media: {} as Partial<Record<EditionCode | 'all', UrlSet>>,
  /** Where people find help with the app, unless their event has its own place for it. */
  support_site: '',
  /** The picture of those who have or show none in the community. */
  community_avatar: '',
  /** A marker to try the AR camera with, on the login page. */
  ar_marker: '',
  /** How to deposit a check, where the edition has no page of its own for it. */
  check_help: '',
  /** Where the school programme keeps its pictures. */
  picture_storage: '',
  /** Explain coordinators the page of their school, in each edition that has one. */
  school_help_films: {} as Partial<Record<EditionCode, string>>,
  /** The gifts that students can get at once, by the kind of event: their ids and names. */
  school_gifts: {} as Record<string, Record<string, string>>,
  /** The films that the app brings along, by what they are about. */
  films: {} as Record<string, string>,

  /** Typed as a user name, it shows the build instead of signing in. */
  diagnostic_username: '',
})

export type App = Partial<ReturnType<typeof appValues>>
