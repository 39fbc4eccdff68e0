import { PL } from '../core/pl'
import {
  createOLMboxSocialChannels,
  prepareSocialChannels,
  saveSocialChannelsPopup,
} from './channel-choice'
import { askForSocialChannels, loadSocialChannels } from './channels'
import { openEmailComposer, openTeamEmailComposer, renewTexts } from './email'
import { eventNews, loadPageNews, newsTabs } from './event-news'
import { FBContentOnly, openFacebookLink, openShareFbNews, shareFacebookFeed } from './facebook'
import { checkFacebookPermsWrite, loadFBjs } from './facebook-account'
import { createFacebookFundraiser, createFacebookFundraiserCheckLogin } from './facebook-fundraiser'
import {
  filtersFacebookPost,
  filtersPostFacebookPickPicture,
  postFacebookCustomDialog,
  postFiltersImageFacebook,
  shareFacebookFeedFilters,
} from './facebook-photo'
import { FBCopyContent, FBGetVideo, FBVideoPrompt } from './facebook-video'
import {
  loadViewGalleryPageData,
  socialGallery,
  viewGallery,
  viewSocialGallery,
  visitSocialSharing,
} from './gallery'
import { openInstagramLink, postInstagram, shareInstagramFeed } from './instagram'
import { linkChoicesFunctionality, openLinkChoices } from './link-choices'
import { authLinkedIn, openLinkedInLink, shareLinkedIn } from './linkedin'
import { getDonationFeeds, getDonationFeedsCb } from './message-list'
import { messages, messageTabs } from './messages'
import { printFacebookPage, printTwitterPage } from './news-lists'
import {
  getSelectedScheduledChoice,
  getSelectedScheduledChoiceCb,
  refreshScheduleChoices,
} from './schedule'
import {
  switchScheduleChannel,
  validateLinkedInPermsSchedule,
  validateTwitterPermsSchedule,
} from './schedule-channels'
import { selectAllPosts } from './schedule-list'
import { saveSchedule, setScheduledChoices, setScheduledChoicesCb } from './schedule-save'
import { showSchedule } from './schedule-tab'
import { openSnapchatLink, sendSnap, snap } from './snapchat'
import {
  getUserSocialChannels,
  setSocialChannelsAccessibility,
  setUserSocialChannels,
  socialChannels,
  switchSocialChannel,
} from './social-channels'
import { sharingState } from './state'
import { openSmsLink, openWhatsApp, shareSms } from './text-messages'
import { showEcard, trackingMessages } from './tracking'
import { openTwitterPostPrompt } from './tweet'
import { openTwitterLink, openTwitterPopupLinkChoices, shareTwitter } from './twitter'

/** What participants send to friends and donors, and on which channels. */
export const sharing = {
  state: sharingState,
  pages: [messages, socialChannels, eventNews, viewGallery],
  cards: {
    // My Account offers the news once it is known that there are some.
    eventNews: { prepare: () => PL.showNewsFeed ?? loadPageNews() },
    socialChannels: { prepare: prepareSocialChannels },
    socialGallery,
  },
  operations: {
    ...messageTabs,
    askForSocialChannels,
    authLinkedIn,
    checkFacebookPermsWrite,
    createFacebookFundraiser,
    createFacebookFundraiserCheckLogin,
    createOLMboxSocialChannels,
    FBContentOnly,
    FBCopyContent,
    FBGetVideo,
    FBVideoPrompt,
    filtersFacebookPost,
    filtersPostFacebookPickPicture,
    getDonationFeeds,
    getDonationFeedsCb,
    getSelectedScheduledChoice,
    getSelectedScheduledChoiceCb,
    getUserSocialChannels,
    linkChoicesFunctionality,
    loadFBjs,
    loadPageNews,
    loadSocialChannels,
    loadViewGalleryPageData,
    openEmailComposer,
    openFacebookLink,
    openInstagramLink,
    openLinkChoices,
    openLinkedInLink,
    openShareFbNews,
    openSmsLink,
    openSnapchatLink,
    openTeamEmailComposer,
    openTwitterLink,
    openTwitterPopupLinkChoices,
    openTwitterPostPrompt,
    openWhatsApp,
    postFacebookCustomDialog,
    postFiltersImageFacebook,
    postInstagram,
    printFacebookPage,
    printTwitterPage,
    refreshScheduleChoices,
    renewTexts,
    saveSocialChannelsPopup,
    sendSnap,
    setScheduledChoices,
    setScheduledChoicesCb,
    setSocialChannelsAccessibility,
    setUserSocialChannels,
    shareFacebookFeed,
    shareFacebookFeedFilters,
    shareInstagramFeed,
    shareLinkedIn,
    shareSms,
    shareTwitter,
    showEcard,
    showSchedule,
    snap,
    trackingMessages,
    validateLinkedInPermsSchedule,
    validateTwitterPermsSchedule,
  },
  actions: {
    ...messageTabs,
    ...newsTabs,
    saveSchedule,
    selectAllPosts,
    showEcard,
    switchScheduleChannel,
    switchSocialChannel,
    viewSocialGallery,
    visitSocialSharing,
  },
}
