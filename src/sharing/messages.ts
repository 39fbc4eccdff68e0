import { appCfg } from '../core/config'
import { draw, isShown, show, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { openLink } from '../core/links/links'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import { address } from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { getDonationFeeds } from './message-list'
import './messages.css'
import segments from './messages.html?raw'
import { getSelectedScheduledChoice, refreshScheduleChoices } from './schedule'
import { showSchedule } from './schedule-tab'

const bar = 'base_messages_selection_table'

/** The tabs of the messages page, which also switch its title. All but the first are hidden while empty. */
const tabs = tabSet({
  baseMessagesSelectionFundraiseClick: {
    bar,
    id: 'mobile_base_messages_selection_fundraise',
    label: 'mobile_base_messages_selection_fundraise',
    panel: '#base_messages_send_messages_segment, #mobile_base_messages_title',
    report: ['mobile send messages', 'click', 'fundraise tab'],
  },
  baseMessagesSelectionScheduleClick: {
    bar,
    id: 'mobile_base_messages_selection_schedule',
    label: 'mobile_base_messages_selection_schedule',
    panel: '#base_messages_schedule_posts_segment, #mobile_scheduled_posts_social_title',
    report: ['mobile send messages', 'click', 'schedule tab'],
  },
  baseMessagesSelectionRecruitClick: {
    bar,
    id: 'mobile_base_messages_selection_recruit',
    label: 'mobile_base_messages_selection_recruit',
    panel: '#base_messages_recruit_segment, #mobile_base_messages_recruit_title',
    report: ['mobile send messages', 'click', 'recruit tab'],
  },
})

export const messageTabs = {
  baseMessagesSelectionFundraiseClick(): void {
    tabs.tabTaps.baseMessagesSelectionFundraiseClick()
    explain('mobile_send_messages_subtitle')
  },
  baseMessagesSelectionScheduleClick(): void {
    tabs.tabTaps.baseMessagesSelectionScheduleClick()
    explain('mobile_scheduled_posts_subtitle')
    refreshScheduleChoices()
  },
  baseMessagesSelectionRecruitClick(): void {
    tabs.tabTaps.baseMessagesSelectionRecruitClick()
    explain('mobile_base_messages_recruit_subtitle')
  },
}

function explain(subtitle: TextKey): void {
  draw('#mobile_base_messages_subtitle', text(subtitle))
}

/** The button for eCards, among the tabs. */
const ecards = `
  <button id="mobile_base_messages_selection_ecard" class="hidden" data-action="showEcard"
    langId="mobile_base_messages_selection_ecard"></button>`

/** Opens the web site on which students make eCards for their donors. */
export async function showEcard(): Promise<void> {
  PL.gaTrackEvent('mobile send messages', 'click', 'ecard tab')
  // The reply is the address itself, not a record.
  const link = await fetchOrTell(address('ZEVECardLink'))
  if (link) openLink(String(link))
}

export const messages: Page = {
  id: 'base-messages',
  markup: `
    <h1 id="mobile_base_messages_title" langId="mobile_send_messages_title"></h1>
    <h1 id="mobile_scheduled_posts_social_title" class="hidden"
      langId="mobile_scheduled_posts_social_title"></h1>
    <h1 id="mobile_base_messages_recruit_title" class="hidden"
      langId="mobile_base_messages_recruit_title"></h1>
    ${tabs.tabBar(bar, { hiddenAtFirst: 'bar and later tabs' }).replace('</div>', `${ecards}</div>`)}
    <p id="mobile_base_messages_subtitle" class="sub"></p>
    ${segments}`,
  beforeShow() {
    showSchedule()
    getSelectedScheduledChoice()
    markSection('Messages')
    openTab()
    PL.gaTrackEvent('mobile nav', 'bar', 'messages')
    // All messages contain this address, which may have been changed on the web site.
    PL.loadPersonalPageUrl()
    // Loads the list of messages, unless it is there.
    if (!PL.donationsPagePreloaded) getDonationFeeds()
    // Asks for a rating in the app store, if it is time for that.
    PL.reviewApp()
    const hasEcards = isEdition('zevelm')
    showIf(hasEcards, '#mobile_base_messages_selection_ecard')
    // The bar is hidden while it has a single tab.
    if (hasEcards) show(`#${bar}`)
  },
}

/** Whether there are messages to recruit members; assumed for captains until the list is loaded. */
export const offersRecruiting = (): boolean =>
  isShown('#mobile_base_messages_selection_recruit') ||
  (appCfg.team_captain && !PL.donationsPagePreloaded)

/** Opens the first tab, or the one for recruiting if the screen before has asked for it. */
function openTab(): void {
  if (PL.routeRecruit) messageTabs.baseMessagesSelectionRecruitClick()
  else messageTabs.baseMessagesSelectionFundraiseClick()
  PL.routeRecruit = false
}
