import './home.css'
import { appCfg } from '../core/config'
import { all, showIf } from '../core/drawing'
import { isOffered } from '../core/edition/editions'
import { updateSettings } from '../core/edition/load'
import { reloadFailedLogo } from '../core/edition/logo'
import { below, type CardName, columns, topCards } from '../core/home-places'
import { currentPage, type Page, run } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { type Card, cards, type HomeStep, homeSteps, PL } from '../core/pl'
import { on } from '../device/events'
import { keepHeights, placeOf, releaseHeight, rememberHeights } from './card-heights'
import { keepColumnsEven } from './columns'
import { addDeviceToGroup } from './device-group'
import { getEventInfo } from './event-info'
import { greet, setDonationMessage } from './greeting'
import greeting from './greeting.html?raw'
import { getUserInfo } from './participant'
import { closeProgress } from './progress-view'
import { offerByRole } from './role-controls'

export const home: Page = {
  id: 'home',
  get markup() {
    const [first, second] = columns.map((names) => names.map(place).join(''))
    return `${greeting}
      <div class="columns">
        <div><div class="place unknown" data-card="top">${topPlaces()}</div>${first}</div>
        <div>${second}</div>
      </div>
      ${below.map(place).join('')}`
  },
  // Staff, who only deposit checks, have no home.
  mayOpen: () => !appCfg.checkAdmin,
  beforeShow: homePageBeforeShow,
  show() {
    returnToCard()
    homePageShow()
  },
  beforeHide() {
    noteCard()
    // The next visit begins with closed leaderboards, so their closed height has to be stored.
    closeBoards()
    rememberHeights()
  },
  hide: closeProgress,
}

const markupOf = (card: CardName) => cards()[card]?.markup ?? ''
/**
 * The place of a card, with the class `unknown` until its height is known: see `card-heights.ts`. In some
 * editions `headings.ts` writes a heading above the card.
 */
const place = (card: CardName) => `
  <div class="place unknown" data-card="${card}"><h2 class="heading"></h2>${markupOf(card)}</div>`
const topPlaces = () =>
  topCards.map(({ id, card }) => `<div id="${id}" class="hidden">${markupOf(card)}</div>`).join('')

/** The steps that prepare home, in this order; none waits for the replies of those before it. */
const preparation = [
  () => PL.loadInitialCommunity(),
  offerByRole,
  offerDate,
  greet,
  offerCards,
  // Fills the list of events in the top bar.
  () => PL.getEventsHomePage(),
]

function homePageBeforeShow(): void {
  PL.gaTrackEvent('mobile nav', 'bar', 'home')
  markSection('Home')
  closeBoards()
  keepColumnsEven()
  for (const card of Object.values(cards())) if (isOffered(card)) run(card.begin)
  prepareHome()
}

function closeBoards(): void {
  for (const board of all('#home .fold')) (board as HTMLDetailsElement).open = false
}

/** The card in the middle of the screen when people left home, and its distance from the upper edge. */
let cardRead: { card: HTMLElement; top: number } | undefined

function noteCard(): void {
  const y = innerHeight / 2
  const inMiddle = all('#home .card').filter((one) => {
    const { top, bottom } = one.getBoundingClientRect()
    // The gap below a card counts as part of the card.
    return top < y && y < bottom + 60
  })
  // If both columns have a card there, the app can't know which one people read.
  const columns = new Set(inMiddle.map((one) => one.closest('.columns > div')))
  const card = columns.size === 1 ? inMiddle.at(-1) : undefined
  cardRead = card && { card, top: card.getBoundingClientRect().top }
}

/**
 * Scrolls so that the card is where it was, because leaderboards, tabs and folded cards above it begin anew at each
 * visit. Only Back restores a scroll position; all other ways lead to the top.
 */
function returnToCard(): void {
  if (!cardRead || scrollY === 0) return
  const { top, height } = cardRead.card.getBoundingClientRect()
  if (height === 0) return
  // The card is shorter with its leaderboard closed, and at its former top it could be above the screen. So its
  // lower edge comes at least a quarter down the screen.
  const minTop = innerHeight / 4 - height
  scrollBy({ top: top - Math.max(cardRead.top, minTop), behavior: 'instant' })
}

function prepareHome(): void {
  for (const step of preparation) run(step)
}

/** Loads the latest data when people return to the app. Tabs and folded cards stay as they are. */
export function renewHome(): void {
  prepareHome()
  homePageShow()
}

/** Loads what the bars show, for people who have opened another page before home. */
export function fillBars(): void {
  if (currentPage() === 'home') return
  PL.loadInitialCommunity()
  PL.getEventsHomePage()
  getUserInfo()
}

function offerDate(): void {
  showIf(!PL.hide_home_page_date, '.content__date')
}

/** Shows the places of the edition's cards at each visit, because another event may have changed the edition. */
function offerCards(): void {
  for (const [name, card] of Object.entries(cards())) {
    showIf(isOffered(card), `[data-card=${name}]`)
  }
  keepHeights()
  prepareCards(({ needsParticipant }) => !needsParticipant)
}

function prepareCards(isDue: (step: Partial<HomeStep>) => boolean): void {
  for (const step of homeSteps()) {
    if (isOffered(step) && isDue(step)) run(step.prepare)
  }
  for (const [name, card] of Object.entries(cards())) {
    if (isOffered(card) && isDue(card)) prepareCard(name, card).catch(reportError)
  }
}

async function prepareCard(name: string, { prepare }: Card): Promise<void> {
  const place = placeOf(name)
  try {
    await prepare?.()
  } finally {
    releaseHeight(place)
  }
}

function homePageShow(): void {
  // The system may end an app in the background. A listener that is added again still runs once.
  on('pause', rememberHeights)
  reloadFailedLogo()
  updateSettings()
  loadParticipant()
  // The platform sends push messages to groups of devices.
  addDeviceToGroup()
  setDonationMessage()
}

/** Loads all at the same time, so that a failure doesn't keep the rest of home from loading. */
async function loadParticipant(): Promise<void> {
  PL.getFundraisingProgress()
  getEventInfo()
  const outcome = await getUserInfo()
  if (outcome !== 'dropped') prepareCards(({ needsParticipant }) => needsParticipant === true)
}
