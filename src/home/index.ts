import type { Room } from '../core/pl'
import { getRecentNotifications } from './bell'
import { checklist, getCustomCheckList } from './checklist'
import { displayEventDayHomePage, eventDay, eventDayMessage } from './event-day-greeting'
import { customHomeBadgeClick } from './groups'
import { headings, ownersHeading } from './headings'
import { fillBars, home as page, renewHome } from './home'
import { likeUnlikeStory, likeUnlikeStoryHome, likeUnlikeStoryStories } from './likes'
import {
  askForDonations,
  editCompanyPage,
  editMyPage,
  editTeamPage,
  openDonations,
  openEventWebsite,
  tryShowRecruitMessages,
} from './links'
import { nextSteps, takeNextStep } from './next-steps'
import { nextYearRegistration, registerForNextYear } from './next-year'
import { participantKnown } from './participant'
import { addMyPhoto, personalPage } from './personal-page'
import { progress } from './progress-cards'
import { openTeamView, progressTaps } from './progress-view'
import { recentActivity } from './recent-activity'
import { getRecognitions, recognitions } from './recognitions'
import { offerByRole } from './role-controls'
import { sponsors } from './sponsors'
import { homeState } from './state'
import { reviewApp } from './store-review'
import { showAllStories, stories } from './stories-card'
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
import { determineHomePageTopCard } from './top-cards'
import {
  openAfterWelcome,
  showNextWelcomeScreen,
  skipWelcomeScreens,
  welcomePage,
} from './welcome-page'

/** Home, the dashboard of the participant's event, with the pages that belong to it. */
export const home = {
  state: homeState,
  pages: [page, recentActivity, welcomePage, storiesPage, storyPage],
  cards: {
    eventDay,
    nextSteps,
    progress,
    nextYearRegistration,
    personalPage,
    recognitions,
    checklist,
    stories,
    sponsors,
  },
  homeSteps: [eventDayMessage, headings, ownersHeading],
  operations: {
    // Other rooms call these, and so do the files of this room whose imports would form a cycle.
    getCustomCheckList,
    // Opens the tab with the participant's own progress.
    fundraisingBasicDataSelectionMyProgressClick:
      progressTaps.fundraisingBasicDataSelectionMyProgressClick,
    // Opens a link, and adds the participant to a group.
    customHomeBadgeClick,
    determineHomePageTopCard,
    displayEventDayHomePage,
    fillBars,
    getRecentNotifications,
    getRecognitions,
    offerByRole,
    openAfterWelcome,
    openTeamView,
    // Waits for the participant's record.
    participantKnown,
    renewHome,
    reviewApp,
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
    openDonations,
    editCompanyPage,
    editMyPage,
    editTeamPage,
    openEventWebsite,
    showNextWelcomeScreen,
    skipWelcomeScreens,
    takeNextStep,
    tryShowRecruitMessages,
  },
} satisfies Room
