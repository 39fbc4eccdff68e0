import { isShown, showIf } from '../core/drawing'
import { isEdition, ofSchools } from '../core/edition/editions'
import { openNamedLink } from '../core/links/links'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { getColorTargets } from './coloring-book'
import { getArVideos } from './films'
import './games.css'
import markup from './games.html?raw'

const tab = (name: 'games' | 'filters' | 'videos') => ({
  bar: 'base_games_selection',
  id: `mobile_base_games_selection_${name}`,
  label: `mobile_base_games_selection_${name}` as const,
  panel: `#base_games_${name}`,
  report: ['mobile games', 'click', `${name} tab`] as [string, string, string],
})

const { showTab, tabBar, tabTaps } = tabSet({
  baseGamesSelectionGamesClick: tab('games'),
  baseGamesSelectionFiltersClick: tab('filters'),
  baseGamesSelectionVideosClick: tab('videos'),
})

/** Games in augmented reality, photo filters and films of the school programme. */
export const gamesPage: Page = {
  id: 'base-games',
  editions: ofSchools,
  markup: markup.replace('{tabs}', tabBar('base_games_selection')),
  get back() {
    return isShown('#games_colors') ? backtoBaseGames : undefined
  },
  beforeShow() {
    // Loads the stickers for the photo editor of the Filters tab, and the characters of the coloring book.
    PL.filtersLoad()
    getColorTargets()
    // Odd, but kept: the other editions for schools have the Videos tab, too, but no films in it.
    if (isEdition('zevelm')) getArVideos()
    PL.gaTrackEvent('mobile nav', 'icon', 'games')
    markSection('Games')
    showTab('baseGamesSelectionGamesClick')
    showColoringBook(false)
    offerGames()
  },
}

/** Hides the games from people with a screen reader, which can't read scenes; also runs when the app resumes. */
export function offerGames(): void {
  showIf(!PL.screenReader, '#mobile_base_games_selection_games')
  if (PL.screenReader && isShown('#base_games_games')) showTab('baseGamesSelectionFiltersClick')
}

export const gamesTaps = {
  ...tabTaps,
  baseGamesSelectionGamesClick() {
    tabTaps.baseGamesSelectionGamesClick()
    showColoringBook(false)
  },
}

function showColoringBook(isOpen: boolean): void {
  showIf(isOpen, '#games_colors')
  showIf(!isOpen, '#games_menu')
}

export function showColorAR(): void {
  PL.gaTrackEvent('mobile games', 'games', 'color AR')
  showColoringBook(true)
}

/** Opens the help on augmented reality. */
export const howDoesArcadeWork = (): void => openNamedLink('ar_scan_help')

export function backtoBaseGames(): void {
  PL.gaTrackEvent('mobile games', 'games', 'color AR back to games')
  showColoringBook(false)
}

export function startPhotoFilter(): void {
  PL.gaTrackEvent('mobile pages', 'photo filter', 'start photo filter')
  // The edited photo is only saved on the device, and isn't for one of the pages.
  PL.uploadPhotoPage = 'filterPhoto'
  PL.filtersFunctionality()
}
