import { askForSocialChannels, loadSocialChannels } from './channels'
import { openEmailComposer, openTeamEmailComposer } from './email'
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
import { openInstagramLink, postInstagram, shareInstagramFeed } from './instagram'
import { linkChoicesFunctionality, openLinkChoices } from './link-choices'
import { authLinkedIn, openLinkedInLink, shareLinkedIn } from './linkedin'
import { getDonationFeeds, getDonationFeedsCb } from './message-list'
import { messages, messageTabs } from './messages'
import { showSchedule } from './schedule-tab'
import { openSnapchatLink, sendSnap, snap } from './snapchat'
import { sharingState } from './state'
import { openSmsLink, openWhatsApp, shareSms } from './text-messages'
import { showEcard, trackingMessages } from './tracking'
import { openTwitterPostPrompt } from './tweet'
import { openTwitterLink, openTwitterPopupLinkChoices, shareTwitter } from './twitter'

/** What participants send to friends and donors, and on which channels. */
export const sharing = {
  state: sharingState,
  pages: [messages],
  cards: { socialChannels: { prepare: loadSocialChannels } },
  operations: {
    ...messageTabs,
    askForSocialChannels,
    authLinkedIn,
    checkFacebookPermsWrite,
    createFacebookFundraiser,
    createFacebookFundraiserCheckLogin,
    FBContentOnly,
    FBCopyContent,
    FBGetVideo,
    FBVideoPrompt,
    filtersFacebookPost,
    filtersPostFacebookPickPicture,
    getDonationFeeds,
    getDonationFeedsCb,
    linkChoicesFunctionality,
    loadFBjs,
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
    sendSnap,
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
  },
  actions: { ...messageTabs, showEcard },
}
