import { appCfg } from '../core/config'
import { all, draw, find, hide, show, showIf } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { backEnd, hasFitnessSource } from '../core/settings'
import { text } from '../core/text'
import type { TextKey } from '../strings'

const labels: Record<string, TextKey> = {
  baseHomeText: 'home_text',
  baseMessagesText: 'base_messages_text',
  baseFundraiseText: 'base_fundraise_text',
  baseGamesText: 'base_games_text',
  basePagesText: 'base_pages_text',
  baseTeamText: 'base_team_text',
  baseCommunityText: 'base_community_text',
  baseActiveText: 'base_active_text',
}

export function setNavBarText(): void {
  for (const [label, key] of Object.entries(labels)) draw(`.${label}`, text(key))
  if (backEnd() === 'DonorDriveClass') draw('.basePagesText', text('base_pages_text_donordrive'))
}

/** Decides which sections the bottom bar offers; `mayShowTeam`: the participant may see the team. */
export function showTeam(mayShowTeam: boolean): void {
  const isArtez = backEnd() === 'ArtezClass'
  const hasTeam = mayShowTeam && !isArtez
  showIf(hasTeam, '.baseTeamLink, #mobile_base_fundraise_selection_team_donations')
  if (hasTeam) show('#base_fundraise_selection_table')
  showIf(appCfg.app_name === 'zevelm', '.baseGamesLink')
  showIf(appCfg.app_name === 'prynebi' || isArtez, '.basePagesLink')
  showIf(!isArtez, '.baseFundraiseLink')
  if (currentPage() !== 'login') offerActivity()
}

/** The activity and community sections wait for the event's activity period. */
async function offerActivity(): Promise<void> {
  const outcome = await PL.loadActivityPeriod()
  if (outcome === 'not sent' || outcome === 'dropped') return
  const isZevelmCaptain = appCfg.app_name === 'zevelm' && appCfg.team_captain
  showIf(hasFitnessSource() && appCfg.app_mode !== 'tablet' && !isZevelmCaptain, '.baseActiveLink')
  showIf(PL.community_enabled, '.baseCommunityLink')
}

/** No section is marked as the current one; each section page then marks its own. */
export function resetStaticMenuColors(): void {
  for (const link of all('.nav [aria-current]')) link.ariaCurrent = null
  for (const part of all('.nav .static-menu-item-secondary-color')) {
    part.classList.replace('static-menu-item-secondary-color', 'static-menu-item-primary-color')
  }
  for (const icon of all('.topnavbar-icon-secondary-color')) {
    icon.classList.replace('topnavbar-icon-secondary-color', 'topnavbar-icon-default-color')
  }
}

const pagesWithoutBars = new Set([
  '',
  'welcome-page',
  'event-day-checkin-page',
  'standalone-kylzo',
  'login',
  'register',
  'register-info',
  'register-login',
  'register-after-login',
  'register-zip',
  'addOfflineParticipant-page',
  'manageInstantGifts-page',
  'badgeDelivery-page',
  'addOfflineDonation-page',
  'teamSearch-page',
  'manageInstantGiftsSearch-page',
  'teamMember-page',
  'notablet',
  'check-deposit-confirmation',
  'check-deposit-confirmation-kyl',
  'check-deposit-error',
  'check-deposit-help',
  'check-deposit-review',
  'check-deposit-review-kyl',
  'check-deposit-scan',
  'check-deposit-waiting',
  'check-deposit-admin-completion',
  'check-deposit-review-deposits',
  'check-deposit-complete',
  'thank-you-gifts',
  'ar-kylbra',
  'participant-tracking-map',
  'motion-tracking-control',
  'motion-tracking-control-map',
  'motion-tracking-control-ar',
])

const staffSearchPages = [
  'check-deposit-admin-find-event',
  'check-deposit-admin-find-donor',
  'check-deposit-admin-find-participant',
]

const pagesInEventColour = [
  'home',
  'stories',
  'story',
  'addOfflineParticipant-page',
  'addOfflineDonation-page',
  'qmr-team',
]

/** Shows the bars that belong to the page now open. */
export function showOrHideNavBar(): void {
  const page = currentPage()
  const keepsBars = ['kylmar-mission-videos', 'ar-kylop-gallery'].includes(page)
  if (keepsBars && appCfg.app_name !== 'kylmu') return colourPage(page)

  const hasTop = !pagesWithoutBars.has(page) && !keepsBars
  const isForStaff = staffSearchPages.includes(page) || (page === 'my-account' && appCfg.checkAdmin)
  const hasBottom = hasTop && !isForStaff
  showIf(hasTop, '.topnavbar')
  for (const bar of all('.nav')) bar.classList.toggle('active', hasBottom)
  placeBottomBar(hasBottom)
  colourPage(page)
}

/** With a screen reader the sections stand above the page, where they are read first. */
export function placeBottomBar(shown = all('.nav.active').length > 0): void {
  showIf(shown && !PL.screenReader, '#bottom_nav_container')
  showIf(shown && PL.screenReader, '#top_bottom_nav_container')
}

function colourPage(page: string): void {
  const inEventColour = pagesInEventColour.includes(page) || page.includes('community')
  for (const ground of [document.body, ...all('.environment')]) {
    ground.style.backgroundColor = (inEventColour && PL.background_color) || ''
  }
}

/** Closes the event switcher under the top bar. */
export function collapseMyEvents(): void {
  const switcher = find('#mobile_home_header_switch_events')
  // The focus must not vanish with the list.
  if (find('#eventList')?.contains(document.activeElement)) switcher?.focus()
  hide('#eventList, #myEventsArrowUp')
  show('#myEventsArrowDown')
  if (switcher) switcher.ariaExpanded = 'false'
}
