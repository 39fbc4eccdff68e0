import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { type Content, draw, html, showIf } from '../core/drawing'
import { type EditionCode, isEdition } from '../core/edition/editions'
import type { IconName } from '../core/icon-names'
import { namedLink, openUrl } from '../core/links/links'
import type { PageName } from '../core/page-names'
import { currentPage, hasPage, type Page } from '../core/pages'
import { markTopIcon } from '../core/parts/sections'
import { PL } from '../core/pl'
import { onNextAnswer } from '../core/server/request'
import { signOut } from '../core/sign-out'
import { text } from '../core/texts/text'
import { pause } from '../core/time'
import type { TextKey } from '../strings'
import { getEvents } from './event-choice'
import markup from './my-account.html?raw'
import { getPushNotificationTypes } from './push-notifications'
import { findRewardCentre, hasRewardCentre, visitRewardCentre } from './reward-centre'
import { enterParticipantMode, enterStaffMode } from './staff-mode'

export const myAccount: Page = {
  id: 'my-account',
  markup,
  beforeShow() {
    markTopIcon('#topnavbarsettings')
    PL.gaTrackEvent('mobile nav', 'top', 'my account')
    // Staff need the back button, because they have no bar with sections.
    showIf(appCfg.checkAdmin, '#my-account .back')
    draw('#my_account_rows', rows.map(drawRow))
    offerRows()
    findRewardCentre()
    getPushNotificationTypes()
    // Closes the event switcher under the top bar.
    PL.collapseMyEvents()
  },
  show: () => onNextAnswer(followAnswer),
  hide() {
    // Other pages unmark this page's icon by marking their own, but those of staff have none.
    if (appCfg.checkAdmin) PL.resetStaticMenuColors()
  },
}

type Row = {
  /** The id of the row is `my_account_<name>_row`. */
  name: string
  label: TextKey
  icon: IconName
  isOffered?: () => boolean
  /**
   * What a tap does: it opens a page, runs `tap` or opens a link. A row whose page or link is missing is hidden,
   * even if it has a `tap`.
   */
  page?: PageName
  link?: string
  tap?: () => unknown
  /** The analytics label, if it isn't the row's name; null if the tap isn't reported. */
  gaLabel?: string | null
  gaCategory?: string
  /** The analytics label for staff. */
  staffGaLabel?: string
}

const helpSite = () => appCfg.urls.help || appCfg.support_site
const isParticipant = () => !appCfg.checkAdmin
const inEdition =
  (...codes: EditionCode[]) =>
  () =>
    isEdition(...codes)

const rows: Row[] = [
  {
    name: 'reward_center',
    label: 'mobile_my_account_reward_center',
    icon: 'gift',
    // Even while the address loads: a tap waits for it.
    isOffered: () => hasRewardCentre() && PL.rewardsCenterUrl !== '',
    tap: visitRewardCentre,
  },
  {
    name: 'my_personal_info',
    label: 'mobile_my_account_my_pers',
    icon: 'user',
    isOffered: inEdition('zevora'),
    page: 'my-personal-info',
    gaLabel: 'my contact info',
  },
  {
    name: 'my_address',
    label: 'mobile_my_account_my_addr',
    icon: 'map-pin',
    isOffered: inEdition('zevora'),
    page: 'my-address',
  },
  {
    name: 'discount_card',
    label: 'mobile_my_account_discount',
    icon: 'ticket-percent',
    isOffered: inEdition('wembry'),
    link: 'account_discount_code',
  },
  {
    name: 'training_ride',
    label: 'mobile_my_account_training',
    icon: 'bike',
    isOffered: inEdition('wembry'),
    link: 'account_training_ride',
  },
  {
    name: 'parents_corner',
    label: 'mobile_my_account_parents_corner',
    icon: 'users',
    isOffered: inEdition('zevosk', 'zevelm'),
    link: 'parents_corner',
  },
  {
    name: 'ar_help',
    label: 'mobile_my_account_ar_help',
    icon: 'circle-help',
    isOffered: inEdition('zevosk', 'zevelm'),
    link: 'ar_scan_help',
    tap: () => PL.howDoesArcadeWork(),
    gaCategory: 'mobile games',
  },
  {
    name: 'check_admin_switch',
    label: 'mobile_my_account_check_admin_switch',
    icon: 'repeat',
    // For staff who have switched to the participants' pages.
    isOffered: () => isParticipant() && PL.forceParticipantMode,
    tap: enterStaffMode,
  },
  {
    name: 'participant_switch',
    label: 'mobile_my_account_participant_switch',
    icon: 'repeat',
    // For staff who also take part in an event.
    isOffered: () => appCfg.checkAdmin && PL.checkAdminAndNormal,
    tap: enterParticipantMode,
    staffGaLabel: 'admin participant view',
  },
  {
    name: 'event_news',
    label: 'mobile_my_account_eventnews',
    icon: 'newspaper',
    // `showNewsFeed` is a text: "true" if the event has news.
    isOffered: () => isParticipant() && PL.showNewsFeed === 'true',
    page: 'event-news',
  },
  {
    name: 'switch_events',
    label: 'mobile_my_account_switchevents',
    icon: 'repeat',
    isOffered: () => isParticipant() && PL.eventsLength > 1,
    tap: () => getEvents({ showDialog: true }),
  },
  {
    name: 'push_notifications',
    label: 'mobile_my_account_push',
    icon: 'bell',
    isOffered: () => isParticipant() && PL.hasPushNotificationTypes,
    page: 'push-notifications',
  },
  {
    name: 'event_questions',
    label: 'mobile_my_account_event_questions',
    icon: 'mail',
    isOffered: () => isParticipant() && Boolean(PL.eventQuestionsEmail),
    tap: () =>
      PL.openTeamEmailComposer({
        to: [PL.eventQuestionsEmail],
        subject: PL.eventQuestionsSubject,
        message: PL.eventQuestionsBody,
      }),
  },
  {
    name: 'disconnect_strava',
    label: 'mobile_my_account_disconnect_strava',
    icon: 'unlink',
    isOffered: () => isParticipant() && PL.motion_strava_connected,
    tap: () => confirmDisconnect('strava', PL.disconnectStrava),
    gaLabel: null,
  },
  {
    name: 'disconnect_fitbit',
    label: 'mobile_my_account_disconnect_fitbit',
    icon: 'unlink',
    isOffered: () => isParticipant() && PL.motion_fitbit_connected,
    tap: () => confirmDisconnect('fitbit', PL.disconnectFitbit),
    gaLabel: null,
  },
  {
    name: 'disconnect_garmin',
    label: 'mobile_my_account_disconnect_garmin',
    icon: 'unlink',
    isOffered: () => isParticipant() && PL.motion_garmin_connected,
    tap: () => confirmDisconnect('garmin', PL.disconnectGarmin),
    gaLabel: null,
  },
  {
    name: 'user_guide',
    label: 'mobile_my_account_user_guide',
    icon: 'book-open',
    link: 'user_guide',
  },
  {
    name: 'activity_conversion_chart',
    label: 'mobile_my_account_activity_conversion_chart',
    icon: 'chart-line',
    isOffered: isParticipant,
    link: 'activity_conversion_chart',
  },
  {
    name: 'resources',
    label: 'mobile_my_account_resources',
    icon: 'book-open',
    isOffered: inEdition('zevora'),
    link: 'resources',
  },
  {
    name: 'social_channels',
    label: 'mobile_my_account_social_channels',
    icon: 'share-2',
    isOffered: isParticipant,
    page: 'social-channels',
  },
  {
    name: 'community_settings',
    label: 'mobile_my_account_community_settings',
    icon: 'messages-square',
    isOffered: () => isParticipant() && PL.community_enabled && PL.community_opt_in,
    tap: () => PL.accessCommunity('settings'),
  },
  {
    name: 'need_help',
    label: 'mobile_my_account_need_help',
    icon: 'circle-help',
    isOffered: () => helpSite() !== '',
    tap: () => openUrl(helpSite()),
    gaLabel: 'need app support',
    staffGaLabel: 'admin needs help',
  },
  {
    name: 'privacy',
    label: 'mobile_my_account_privacy',
    icon: 'shield-check',
    link: 'privacy_policy',
  },
  {
    name: 'training_resources',
    label: 'mobile_training_resources',
    icon: 'graduation-cap',
    isOffered: inEdition('quobe'),
    link: 'training_resources',
  },
  {
    name: 'logout',
    label: 'mobile_my_account_log_out',
    icon: 'log-out',
    tap: signOut,
    gaLabel: 'log out',
    staffGaLabel: 'admin logs out',
  },
]

function offerRows(): void {
  for (const row of rows) {
    const isOffered = leadsSomewhere(row) && (row.isOffered?.() ?? true)
    showIf(isOffered, `#my_account_${row.name}_row`)
  }
}

/** Updates the rows after each reply of the platform, since many depend on data that load after the page. */
async function followAnswer(): Promise<void> {
  // Waits until the reply has been processed.
  await pause(0)
  if (currentPage() !== 'my-account') return
  offerRows()
  onNextAnswer(followAnswer)
}

function drawRow(row: Row): Content {
  return html`<button
    id="my_account_${row.name}_row"
    class="my_account_row_class"
    data-action="openAccountRow"
    data-args=${JSON.stringify([row.name])}
  >
    <i class="icon-${row.icon}"></i><span>${text(row.label)}</span><i class="icon-chevron-right"></i>
  </button>`
}

function leadsSomewhere({ page, link }: Row): boolean {
  if (page) return hasPage(page)
  return !link || namedLink(link) !== ''
}

/** Runs after a tap on a row. */
export function openAccountRow(name: string): unknown {
  const row = rows.find((one) => one.name === name)
  if (!row) return
  report(row)
  if (row.page) return PL.changePage(`#${row.page}`)
  if (row.tap) return row.tap()
  return openUrl(namedLink(row.link ?? ''))
}

function report(row: Row): void {
  const { name, gaLabel = name.replaceAll('_', ' '), gaCategory = 'mobile settings' } = row
  if (appCfg.checkAdmin && row.staffGaLabel) PL.gaTrackEvent('admin check', 'cog', row.staffGaLabel)
  else if (gaLabel) PL.gaTrackEvent(gaCategory, 'my account', gaLabel)
}

function confirmDisconnect(
  service: 'strava' | 'fitbit' | 'garmin',
  disconnect: () => unknown,
): void {
  const part = (which: 'title' | 'message' | 'confirm' | 'cancel') =>
    text(`mobile_my_account_disconnect_${service}_${which}`)
  createOLMbox({
    title: part('title'),
    message: part('message'),
    buttons: [{ text: part('confirm'), onclick: disconnect }, { text: part('cancel') }],
  })
}
