import { getRecentNotifications } from './bell'
import { getEventInfo, getEventInfoCb } from './event-info'
import {
  connectFacebookFundraiser,
  facebookFundraiser,
  openFacebookFundraiser,
} from './facebook-fundraiser'
import { home as page } from './home'
import {
  askForDonations,
  depositChecks,
  editCompanyPage,
  editMyPage,
  editTeamPage,
  openEventWebsite,
  tryShowRecruitMessages,
} from './links'
import { loadWhatsNext, nextSteps, takeNextStep } from './next-steps'
import { getUserInfo, getUserInfoCb } from './participant'
import { addMyPhoto, personalPage } from './personal-page'
import { progress } from './progress-cards'
import { viewPersonalProgress, viewTeamProgress } from './progress-view'
import { recentActivity } from './recent-activity'
import { homeState } from './state'
import { tabTaps } from './tabs'
import { clearAllHomePageTopCard, determineHomePageTopCard } from './top-cards'
import {
  displayWelcomeScreens,
  getWelcomeScreens,
  getWelcomeScreensNotInitial,
  openAfterWelcome,
  showNextWelcomeScreen,
  skipWelcomeScreens,
  welcomePage,
} from './welcome-page'

/** The dashboard of the participant's event, and what stands around it. */
export const home = {
  state: homeState,
  pages: [page, recentActivity, welcomePage],
  cards: { nextSteps, progress, personalPage, facebookFundraiser },
  operations: {
    ...tabTaps,
    clearAllHomePageTopCard,
    determineHomePageTopCard,
    displayWelcomeScreens,
    getEventInfo,
    getEventInfoCb,
    getRecentNotifications,
    getUserInfo,
    getUserInfoCb,
    getWelcomeScreens,
    getWelcomeScreensNotInitial,
    loadWhatsNext,
    openAfterWelcome,
    viewPersonalProgress,
    viewTeamProgress,
  },
  actions: {
    ...tabTaps,
    addMyPhoto,
    askForDonations,
    connectFacebookFundraiser,
    depositChecks,
    editCompanyPage,
    editMyPage,
    editTeamPage,
    openEventWebsite,
    openFacebookFundraiser,
    showNextWelcomeScreen,
    skipWelcomeScreens,
    takeNextStep,
    tryShowRecruitMessages,
  },
}
