import { type HomeStep, PL, type Room } from '../core/pl'
import { prepareSocialChannels } from './channel-choice'
import { askForSocialChannels } from './channels'
import { openEmailComposer, openTeamEmailComposer, renewTexts } from './email'
import { eventNews, loadPageNews, newsTabs } from './event-news'
import {
  type FacebookShareRequest,
  openFacebookLink,
  openShareFbNews,
  shareFacebookFeed,
} from './facebook'
import {
  connectFacebookFundraiser,
  createFacebookFundraiserCheckLogin,
  facebookFundraiser,
  openFacebookFundraiser,
} from './facebook-fundraiser'
import { socialGallery, viewGallery, viewSocialGallery, visitSocialSharing } from './gallery'
import { openInstagramLink } from './instagram'
import { openLinkChoices } from './link-choices'
import type { LinkedInShare } from './linkedin'
import { getDonationFeeds } from './message-list'
import { messages, messageTabs, offersRecruiting, showEcard } from './messages'
import { refreshScheduleChoices, renewScheduleChoices } from './schedule'
import { switchScheduleChannel } from './schedule-channels'
import { selectAllPosts } from './schedule-list'
import { saveSchedule } from './schedule-save'
import { showSchedule } from './schedule-tab'
import { socialChannels, switchSocialChannel } from './social-channels'
import { sharingState } from './state'
import { openSmsLink, openWhatsApp } from './text-messages'
import { trackingMessages } from './tracking'

/**
 * Posts on Facebook and LinkedIn that only a script in an app's `custom` folder can start, so their code loads at
 * the first call.
 */
const scriptedPosts = {
  filtersPostFacebookPickPictureAuth: () => PL.cameraRollAuthorization('filtersPost'),
  filtersPostFacebookPickPicture: async () =>
    (await import('./facebook-photo')).filtersPostFacebookPickPicture(),
  shareFacebookFeedFilters: async (request: FacebookShareRequest) =>
    (await import('./facebook-photo')).shareFacebookFeedFilters(request),
  shareFacebookCustomDialog: async (post: { picture: string; href?: string }) =>
    (await import('./facebook-photo')).shareFacebookCustomDialog(post),
  openLinkedInLink: async (button?: HTMLElement) =>
    (await import('./linkedin')).openLinkedInLink(button),
  shareLinkedInButton: async (share: LinkedInShare) =>
    (await import('./linkedin')).shareLinkedInButton(share),
}

const homeSteps: HomeStep[] = [
  // My Account offers the news once it is known that there are some.
  { prepare: () => PL.showNewsFeed ?? loadPageNews() },
  { prepare: prepareSocialChannels },
]

/** What participants send to friends and donors, and on which channels. */
export const sharing = {
  state: sharingState,
  pages: [messages, socialChannels, eventNews, viewGallery],
  cards: { facebookFundraiser, socialGallery },
  homeSteps,
  operations: {
    ...scriptedPosts,
    askForSocialChannels,
    createFacebookFundraiserCheckLogin,
    getDonationFeeds,
    offersRecruiting,
    openEmailComposer,
    openFacebookLink,
    openInstagramLink,
    openLinkChoices,
    openShareFbNews,
    openSmsLink,
    openTeamEmailComposer,
    openWhatsApp,
    prepareSocialChannels,
    refreshScheduleChoices,
    renewScheduleChoices,
    renewTexts,
    shareFacebookFeed,
    showSchedule,
    trackingMessages,
  },
  actions: {
    ...messageTabs,
    ...newsTabs,
    connectFacebookFundraiser,
    openFacebookFundraiser,
    saveSchedule,
    selectAllPosts,
    showEcard,
    switchScheduleChannel,
    switchSocialChannel,
    viewSocialGallery,
    visitSocialSharing,
  },
} satisfies Room
