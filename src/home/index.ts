import { getRecentNotifications } from './bell'
import { getEventInfo, getEventInfoCb } from './event-info'
import { connectFacebookFundraiser, openFacebookFundraiser } from './facebook-fundraiser'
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
import { loadWhatsNext, takeNextStep } from './next-steps'
import { getUserInfo, getUserInfoCb } from './participant'
import { viewPersonalProgress, viewTeamProgress } from './progress-view'
import { recentActivity } from './recent-activity'
import { homeState } from './state'
import { tabTaps } from './tabs'
import {
  clearAllHomePageTopCard,
  collapseWhatsNext,
  determineHomePageTopCard,
  expandWhatsNext,
} from './top-cards'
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
    askForDonations,
    collapseWhatsNext,
    connectFacebookFundraiser,
    depositChecks,
    editCompanyPage,
    editMyPage,
    editTeamPage,
    expandWhatsNext,
    openEventWebsite,
    openFacebookFundraiser,
    showNextWelcomeScreen,
    skipWelcomeScreens,
    takeNextStep,
    tryShowRecruitMessages,
  },
}
