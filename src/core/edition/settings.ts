import { appCfg } from '../config'
import { hide, show, showIf } from '../drawing'
import { PL } from '../pl'
import { backEndCan } from './back-end'

/** One setting as the platform sends it. */
export type ConfigEntry = { hasConfig: number; config: string }

export type EventConfigReply = { configs: Record<string, ConfigEntry | undefined> }

type Setting<Value> = {
  initial: Value
  /** The platform's key, if it differs from the name of the field. */
  key?: string
  read(entry: ConfigEntry | undefined, now: Value): Value
}

/** The value of a setting; undefined unless `hasConfig` is 1. */
export const configOf = (entry: ConfigEntry | undefined) =>
  entry?.hasConfig === 1 ? entry.config : undefined

/** Whether a setting of the type `wholeEntry` is switched on. Unlike `flag`, this accepts blanks around "true". */
export const isOn = (entry: ConfigEntry | undefined): boolean => configOf(entry)?.trim() === 'true'

/** On only for "true". */
const flag = (key?: string): Setting<boolean> => ({
  initial: false,
  key,
  read: (entry) => configOf(entry) === 'true',
})

/** On only for "true"; the former value stays if a reply lacks the setting. */
const keptFlag = (key?: string): Setting<boolean> => ({
  initial: false,
  key,
  read: (entry, now) => (configOf(entry) === undefined ? now : configOf(entry) === 'true'),
})

/** On unless the platform says "false". */
const onUnlessFalse: Setting<boolean> = {
  initial: true,
  read: (entry, now) => (configOf(entry) === undefined ? now : configOf(entry) !== 'false'),
}

const value: Setting<string | undefined> = { initial: undefined, read: (entry) => configOf(entry) }

/** A text; the former one stays if a reply lacks the setting. */
const keptValue = <Initial extends string | undefined>(
  key?: string,
  initial?: Initial,
): Setting<string | Initial> => ({
  initial: initial as Initial,
  key,
  read: (entry, now) => configOf(entry) ?? now,
})

const valueOrFalse: Setting<string | false> = {
  initial: false,
  read: (entry) => configOf(entry) ?? false,
}

/** The whole entry, for readers that call `isOn` or `configOf` themselves. */
const wholeEntry = (key?: string): Setting<ConfigEntry | undefined> => ({
  initial: undefined,
  key,
  read: (entry) => entry,
})

// Odd, but kept: some settings keep their former value if a reply lacks them, and others don't.
const settings = {
  // Account and shell
  api_classname: wholeEntry(),
  login_unavailable_prompt_info: wholeEntry('login_unavailable_prompt'),
  mobile_login_email_address: keptFlag(),
  frictionless_registration: wholeEntry('selfcheckin_frictionlessregistration'),
  sunrove_reward_center_link_info: wholeEntry('sunrove_reward_center_link'),
  use_safari_view_controller_info: wholeEntry('use_safari_view_controller'),
  wifi_prompt_info: wholeEntry('wifi_prompt'),
  background_color: value,

  // Home and fundraising
  // The app's id in Google Play
  android_namespace: value,
  display_zev_leaderboards: flag(),
  enable_company: keptFlag('enable_companies'),
  hide_home_page_date: flag(),
  // Undefined if the platform doesn't send the setting, which then forbids nothing.
  mobile_edit_team_name: {
    initial: undefined,
    read: (entry) => (configOf(entry) === undefined ? undefined : configOf(entry) === 'true'),
  } as Setting<boolean | undefined>,
  mobile_facebookfundraise_info: wholeEntry('mobile_facebookfundraise'),
  // Home offers to register for the next year's event.
  previous_event_logic_enabled: flag(),
  rallybound_leaderboard: flag(),
  team_members_team_view: onUnlessFalse,
  team_page_sms: onUnlessFalse,

  // Photos and sharing
  filters_enabled_info: wholeEntry('filters_enabled'),
  mobile_custom_dialog_linkedin: flag(),
  social_channel_order: valueOrFalse,
  socialGalleryEnabled: flag('social_gallery_enabled'),
  socialGalleryType: keptValue('social_gallery_type'),
  socialGalleryDataId: keptValue('social_gallery_data_id'),
  socialGalleryPersonalizationId: keptValue('social_gallery_personalization_id'),
  socialGalleryHashtag: keptValue('social_gallery_hashtag'),

  // Check deposit
  admin_check_donor_search_enabled: flag(),
  check_deposit_admin_donor_zip_required: flag(),
  check_deposit_company_donations: flag(),
  check_deposit_first_name_length: value,
  check_deposit_last_name_length: value,
  check_deposit_team_donations: flag(),
  check_deposit_vendor: value,

  // Activity
  motion_apple_enabled: flag(),
  motion_google_enabled: flag(),
  motion_strava_enabled: flag(),
  motion_garmin_enabled: flag(),
  motion_fitbit_enabled: flag(),
  motion_google_web_client_id: value,
  // Removes blanks that somebody may have typed around the id.
  motion_strava_client_id: {
    initial: undefined,
    read: (entry, now) => configOf(entry)?.trim() ?? now,
  } as Setting<string | undefined>,
  motion_strava_client_secret: keptValue(),
  motion_fitbit_client_id: keptValue(),
  motion_fitbit_client_secret: keptValue(),
  motion_ar_enabled: flag(),
  motion_challenge_levels_enabled: flag(),
  motion_custom_map: flag(),
  motion_manual_activity_enabled: flag(),
  motion_map_custom_background: flag(),
  motion_map_custom_completion_dialog: flag(),
  motion_map_custom_length: flag(),
  motion_map_custom_marker: flag(),
  // People choose the course of a recording on pages instead of in dialogs.
  motion_map_custom_non_lightbox: flag(),
  motion_prompt_continue_on_crash: flag(),
  // Odd, but kept: a text, unlike the other switches. Only "true" switches recording off.
  motion_tracking_record_disabled: valueOrFalse,
  motion_workouts_only: flag(),
  // The `user_esid` of the participant whose recordings send each position, or "ALL"
  motionTrackingConsId: keptValue('motion_tracking_consid', ''),

  // Community
  charity_name: keptValue(),
  charity_email: keptValue(),
  charity_phone: keptValue(),
  community_enabled: flag(),
  communityAllEvents: flag('community_all_events_forum'),

  // Event day
  google_maps_api_key: keptValue('google_maps_api_key', ''),
  participant_tracking_enabled: flag(),
  selfcheckin_enabled: keptFlag(),
  selfcheckin_parentregistrations: keptFlag(),
  selfcheckin_radius: keptValue(),
  selfcheckin_teammembers: keptFlag(),
  selfcheckin_volunteers: flag(),
}

type Settings = typeof settings
/** What the platform sets for the edition and event. */
type EventSettings = { [Field in keyof Settings]: Settings[Field]['initial'] } & {
  /** Whether the login page offers the AR teaser. */
  showARMyMonsterDiv: boolean
}

export const settingsState = {
  app: (): EventSettings => {
    const initial = Object.entries(settings).map(([field, { initial }]) => [field, initial])
    return { ...Object.fromEntries(initial), showARMyMonsterDiv: false }
  },
}

/** Whether participants of the event can link a service that counts their activity. */
export function hasFitnessSource(): boolean {
  return (
    PL.motion_apple_enabled ||
    PL.motion_google_enabled ||
    PL.motion_strava_enabled ||
    PL.motion_fitbit_enabled ||
    PL.motion_garmin_enabled
  )
}

/** The latest reply of each edition. */
const known = new Map<string, EventConfigReply>()
export const latestSettings = () => known.get(appCfg.app_name)

/** Applies the settings of the current edition. */
export function setMultipleConfigSettings(reply: EventConfigReply): void {
  known.set(appCfg.app_name, reply)
  applySettings(reply)
}

/** After a change of edition: resets all settings, and applies those that the new one has sent before. */
export function renewSettings(): void {
  Object.assign(PL, settingsState.app())
  applySettings(latestSettings() ?? { configs: {} })
}

function applySettings({ configs }: EventConfigReply): void {
  const fields = PL as unknown as Record<string, unknown>
  for (const [field, setting] of Object.entries(settings) as [string, Setting<unknown>][]) {
    fields[field] = setting.read(configs[setting.key ?? field], fields[field])
  }
  offerTeaser(configOf(configs.disable_ar))
  // The link for lost passwords and the biometric sign-in depend on more, and are shown elsewhere.
  if (backEndCan('signInOnWebPage')) hide('#login .credentials')
  else show('#login .credentials:not(.forgot_password, #biometric-login-box-fieldset)')
  showIf(isOn(configs.mobile_social_login), '#socialLogin')
}

/** Offers the AR teaser if the platform sends the setting `disable_ar`, with any value but "true". */
function offerTeaser(disabled: string | undefined): void {
  PL.showARMyMonsterDiv = disabled !== undefined && disabled !== 'true'
  showIf(PL.showARMyMonsterDiv && !PL.screenReader, '#unlockMyMonsterDiv')
}
