import { appCfg } from '../core/config'
import { all, find, hide, isDark, isShown, show, showIf } from '../core/drawing'
import { backEnd } from '../core/edition/back-end'
import { isEdition } from '../core/edition/editions'
import { hasFitnessSource } from '../core/edition/settings'
import { currentPage, hasBars } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { stored } from '../core/store'
import { later } from '../core/time'

/** Sets the label of the section for fundraising pages, which differs for one back end. */
export function setNavBarText(): void {
  const key = backEnd() === 'DonorDriveClass' ? 'base_pages_text_donordrive' : 'base_pages_text'
  for (const label of all('.basePagesText')) label.setAttribute('langId', key)
}

/** The sections that only some events have. */
const optionalSections = ['.baseTeamLink', '.baseCommunityLink', '.baseActiveLink']
/** The period for which the bar has got its sections. */
let arrangedFor: AbortSignal | undefined
/** The sections that the event had the last time; undefined in a new event. */
const lastSections = stored<string[]>('sections', 'registration', { type: 'list' })

/** The milliseconds for which the bar of a new event stays hidden until its sections are known. */
const patience = 3000

/**
 * Shows the sections that the event had the last time. In a new event the bar is hidden until it is known whether
 * the participant has a team, so that no section appears under a tapping finger.
 */
function arrangeSections(): void {
  if (arrangedFor === currentPeriod()) return
  arrangedFor = currentPeriod()
  offerByEdition()
  offerBySettings()
  const last = lastSections.read()
  setWaiting(!last)
  if (last) for (const section of optionalSections) showIf(last.includes(section), section)
  else {
    hide('.baseTeamLink')
    later(patience, () => setWaiting(false))
  }
}

function setWaiting(isWaiting: boolean): void {
  for (const bar of all('.nav')) bar.classList.toggle('waiting', isWaiting)
}

function offerByEdition(): void {
  const isArtez = backEnd() === 'ArtezClass'
  showIf(isEdition('zevelm'), '.baseGamesLink')
  showIf(isEdition('prynebi') || isArtez, '.basePagesLink')
  showIf(!isArtez, '.baseFundraiseLink')
}

function offerBySettings(): void {
  // Tablets have no activity pages, and neither have teachers: the captains in "zevelm", an edition for schools.
  const isTeacher = isEdition('zevelm') && appCfg.team_captain
  const isActive = hasFitnessSource() && appCfg.app_mode !== 'tablet' && !isTeacher
  showIf(isActive, '.baseActiveLink')
  showIf(PL.community_enabled, '.baseCommunityLink')
}

/**
 * Shows the sections of the event, and on the donations page the tab of the team; `mayShowTeam` is whether the
 * participant may see their team.
 */
export function showTeam(mayShowTeam: boolean): void {
  const hasTeam = mayShowTeam && backEnd() !== 'ArtezClass'
  showIf(hasTeam, '.baseTeamLink, #mobile_base_fundraise_selection_team_donations')
  // Without a team the tabs stay, because the page may have others.
  if (hasTeam) show('#base_fundraise_selection_table')
  // The back end, on which some sections depend, may have become known since the bar was arranged.
  offerByEdition()
  // The login page calls this to reset the bar; it has no event whose sections could be stored.
  if (!appCfg.isSignedIn) return
  offerBySettings()
  setWaiting(false)
  // `isShown` looks at the section alone, so the bar itself may be hidden.
  lastSections.keep(
    optionalSections.filter((section) => isShown(`#bottom_nav_container ${section}`)),
  )
}

/** Unmarks all sections and icons; the page that opens then marks its own. */
export function resetStaticMenuColors(): void {
  for (const link of all('.nav [aria-current]')) link.ariaCurrent = null
  for (const part of all('.nav .static-menu-item-secondary-color')) {
    part.classList.replace('static-menu-item-secondary-color', 'static-menu-item-primary-color')
  }
  for (const icon of all('.topnavbar-icon-secondary-color')) {
    icon.classList.replace('topnavbar-icon-secondary-color', 'topnavbar-icon-default-color')
  }
}

/** The pages with the event's background colour, besides those of the community. */
const pagesInEventColour = [
  'home',
  'stories',
  'story',
  'addOfflineParticipant-page',
  'addOfflineDonation-page',
  'qmr-team',
]

/** Shows the bars of the open page. */
export function showOrHideNavBar(): void {
  const page = currentPage()
  const isCampaign = isEdition('kylmu')
  // The gallery opens from home, whose bars stay.
  if (page === 'ar-kylop-gallery' && !isCampaign) return colourPage(page)

  // The campaign edition has no bars.
  const hasTop = hasBars() && !isCampaign
  // The bottom bar and the notifications belong to an event, which staff don't have.
  const hasBottom = hasTop && !appCfg.checkAdmin && appCfg.event_esid !== undefined
  if (hasBottom) arrangeSections()
  showIf(hasTop, '.topnavbar')
  showIf(hasBottom, '#topnavbarbell')
  for (const bar of all('.nav')) bar.classList.toggle('active', hasBottom)
  placeBottomBar(hasBottom)
  colourPage(page)
}

/** Puts the sections above the page if a screen reader is running, which then reads them first. */
export function placeBottomBar(shown = all('.nav.active').length > 0): void {
  showIf(shown && !PL.screenReader, '#bottom_nav_container')
  showIf(shown && PL.screenReader, '#top_bottom_nav_container')
}

/** Colours the ground of the page: the body, and the element around pages and bars (`.environment`). */
function colourPage(page: string): void {
  const inEventColour = pagesInEventColour.includes(page) || page.includes('community')
  for (const ground of [document.body, ...all('.environment')]) {
    ground.style.backgroundColor = (inEventColour && PL.background_color) || ''
  }
  const isOnDark = inEventColour && isDark(PL.background_color)
  find('#main_content_div')?.classList.toggle('on-dark', isOnDark)
}

/** Closes the event switcher under the top bar. */
export function collapseMyEvents(): void {
  const switcher = find('#mobile_home_header_switch_events')
  // The focus would be lost with the hidden list.
  if (find('#eventList')?.contains(document.activeElement)) switcher?.focus()
  hide('#eventList, #myEventsArrowUp')
  show('#myEventsArrowDown')
  if (switcher) switcher.ariaExpanded = 'false'
}
