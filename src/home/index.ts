import { getRecentNotifications } from './bell'
import { checklist, getCustomCheckList } from './checklist'
import { displayEventDayHomePage, eventDay, eventDayMessage } from './event-day'
import { getEventInfo, getEventInfoCb } from './event-info'
import {
  connectFacebookFundraiser,
  facebookFundraiser,
  openFacebookFundraiser,
} from './facebook-fundraiser'
import { customHomeAddToGroup, customHomeBadgeClick } from './groups'
import { headings, ownersHeading } from './headings'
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
import { nextYearRegistration, registerForNextYear } from './next-year'
import { getUserInfo, getUserInfoCb, participantKnown } from './participant'
import { addMyPhoto, personalPage } from './personal-page'
import { progress } from './progress-cards'
import { openTeamView, progressTaps, viewPersonalProgress, viewTeamProgress } from './progress-view'
import { recentActivity } from './recent-activity'
import { getRecognitions, recognitions } from './recognitions'
import { offerByRole } from './role-controls'
import { sponsors } from './sponsors'
import { homeState } from './state'
import { launchReviewApp, reviewApp } from './store-review'
import { showAllStories, stories } from './stories-card'
import { likeUnlikeStory, likeUnlikeStoryHome, likeUnlikeStoryStories } from './story'
import {
  homePageOpenStory,
  leaveStories,
  leaveStory,
  openListedStory,
  openNextStory,
  openStory,
  storiesPage,
  storyPage,
} from './story-pages'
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
  pages: [page, recentActivity, welcomePage, storiesPage, storyPage],
  cards: {
    headings,
    ownersHeading,
    eventDay,
    eventDayMessage,
    nextSteps,
    progress,
    nextYearRegistration,
    personalPage,
    facebookFundraiser,
    recognitions,
    checklist,
    stories,
    sponsors,
  },
  operations: {
    ...progressTaps,
    clearAllHomePageTopCard,
    customHomeAddToGroup,
    customHomeBadgeClick,
    determineHomePageTopCard,
    displayEventDayHomePage,
    displayWelcomeScreens,
    getCustomCheckList,
    getEventInfo,
    getEventInfoCb,
    getRecentNotifications,
    getRecognitions,
    getUserInfo,
    getUserInfoCb,
    getWelcomeScreens,
    getWelcomeScreensNotInitial,
    launchReviewApp,
    likeUnlikeStory,
    likeUnlikeStoryHome,
    likeUnlikeStoryStories,
    loadWhatsNext,
    offerByRole,
    openAfterWelcome,
    openStory,
    openTeamView,
    participantKnown,
    reviewApp,
    showAllStories,
    viewPersonalProgress,
    viewTeamProgress,
  },
  actions: {
    ...progressTaps,
    homePageOpenStory,
    leaveStories,
    leaveStory,
    likeUnlikeStory,
    likeUnlikeStoryHome,
    likeUnlikeStoryStories,
    openListedStory,
    openNextStory,
    openStory,
    registerForNextYear,
    showAllStories,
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
