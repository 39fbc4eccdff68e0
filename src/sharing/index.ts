import { askForSocialChannels, loadSocialChannels } from './channels'
import { openEmailComposer, openTeamEmailComposer } from './email'
import { FBContentOnly, openFacebookLink, openShareFbNews, shareFacebookFeed } from './facebook'
import { createFacebookFundraiser, createFacebookFundraiserCheckLogin } from './facebook-fundraiser'
import { FBCopyContent, FBGetVideo, FBVideoPrompt } from './facebook-video'
import { linkChoicesFunctionality, openLinkChoices } from './link-choices'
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
    createFacebookFundraiser,
    createFacebookFundraiserCheckLogin,
    FBContentOnly,
    FBCopyContent,
    FBGetVideo,
    FBVideoPrompt,
    getDonationFeeds,
    getDonationFeedsCb,
    linkChoicesFunctionality,
    openEmailComposer,
    openFacebookLink,
    openLinkChoices,
    openShareFbNews,
    openSmsLink,
    openSnapchatLink,
    openTeamEmailComposer,
    openTwitterLink,
    openTwitterPopupLinkChoices,
    openTwitterPostPrompt,
    openWhatsApp,
    sendSnap,
    shareFacebookFeed,
    shareSms,
    shareTwitter,
    showEcard,
    showSchedule,
    snap,
    trackingMessages,
  },
  actions: { ...messageTabs, showEcard },
}
