import './home.css'
import { showIf } from '../core/drawing'
import { type Page, run } from '../core/pages'
import { PL } from '../core/pl'
import { markSection } from '../core/sections'
import { getRecentNotifications } from './bell'
import { getEventInfo } from './event-info'
import { loadFacebookFundraiser } from './facebook-fundraiser'
import facebookFundraiser from './facebook-fundraiser.html?raw'
import { greet, setDonationMessage } from './greeting'
import greeting from './greeting.html?raw'
import { offerNextSteps } from './next-steps'
import nextSteps from './next-steps.html?raw'
import { getUserInfo } from './participant'
import { loadPersonalPage } from './personal-page'
import personalPage from './personal-page.html?raw'
import { progressCards } from './progress-cards'
import { offerByRole } from './role-controls'
import { tabBar } from './tabs'
import { loadTeamName } from './team-name'
import { clearAllHomePageTopCard, expandWhatsNext } from './top-cards'
import topCards from './top-cards.html?raw'

/**
 * The cards from top to bottom: two columns on a tablet, one below the other on a phone. An empty
 * one keeps the place of a card that is still to be built.
 */
const columns = [
  {
    topCards,
    nextSteps,
    missions: `
      ${tabBar('home_page_tabs_div', 'bar')}
      <div id="home_page_missions_tab"></div>
      <div id="home_page_thank_you_gifts_tab" class="hidden"></div>`,
    progressCards,
    nextYearRegistration: '',
    activity: '',
  },
  {
    personalPage,
    facebookFundraiser,
    achievements: `
      ${tabBar('achievements_data_selection_table', 'bar')}
      <div id="achievements_data_badges"></div>
      <div id="achievements_data_challenges" class="hidden"></div>`,
    recognitions: '',
    leaderboards: `
      ${tabBar('zevelm_leaderboard_selection_table', 'bar')}
      <div class="zevelm_leaderboard_card hidden"></div>
      <div class="home_page_original_leaderboard_card"></div>`,
    eventDayPreparation: '',
    stories: '',
    socialGallery: '',
    sponsors: '',
  },
]

export const home: Page = {
  id: 'home',
  markup: `${greeting}
    <div class="columns">
      ${columns.map((cards) => `<div>${Object.values(cards).join('')}</div>`).join('')}
    </div>`,
  beforeShow: homePageBeforeShow,
  show: homePageShow,
}

/** What each visit starts, in this order; no step waits for the replies of those before it. */
const preparation = [
  clearAllHomePageTopCard,
  markHomeSection,
  getRecentNotifications,
  offerByRole,
  offerNextSteps,
  expandWhatsNext,
  offerDate,
  greet,
  loadTeamName,
  loadPersonalPage,
  offerOtherEvents,
]

function homePageBeforeShow(): void {
  for (const step of preparation) run(step)
}

function markHomeSection(): void {
  markSection('Home')
  PL.gaTrackEvent('mobile nav', 'bar', 'home')
}

function offerDate(): void {
  showIf(!PL.hide_home_page_date, '.content__date')
}

function offerOtherEvents(): void {
  PL.getEventsHomePage()
}

function homePageShow(): void {
  indexPageSyncCall()
  PL.addToGroup()
  setDonationMessage()
  loadFacebookFundraiser()
}

/** The calls run side by side: one that fails leaves the rest of home alone. */
function indexPageSyncCall(): void {
  getUserInfo()
  PL.getFundraisingProgress()
  getEventInfo()
}
