import type { Room } from '../core/pl'
import { bannedPage, sendCommunityBannedMessage } from './banned'
import { leaveComposer, saveCommunityPost, viewCreatePostAll } from './composer'
import { initializeStreamChannel } from './connection'
import { openPost, reactToTopic } from './forum-actions'
import {
  baseCommunityAllForumsClick,
  filterPosts,
  loadOlderPosts,
  showHideCategoryFilters,
  viewPosts,
  viewTeamPosts,
} from './forum-list'
import { forumPage } from './forum-page'
import { showMessageDialog } from './message-actions'
import { createPrivateChat, exitSelectRecipients, startPrivateChat } from './new-chat'
import { keepCommunityPhoto } from './own-photo'
import {
  photoPage,
  saveCommunityPhoto,
  takeCommunityPhoto,
  uploadCommunityPhotoLater,
} from './photo'
import { loadOlderMessages, viewPrivateMessage } from './private-chat'
import { baseCommunityPrivateClick } from './private-list'
import {
  communityEditPreferences,
  findChatMember,
  leaveNewChat,
  openCommunitySection,
  privatePage,
  writeNewChat,
} from './private-page'
import {
  communityProfileBack,
  openProfileChallenge,
  profilePage,
  sendMessageFromProfile,
  viewCommunityProfile,
  viewPostFromProfile,
} from './profile'
import { attachMedia, sendPrivateResponse, sendTopicResponse } from './reply'
import {
  changeCommunityPhoto,
  communitySettingsBack,
  isCommunityPhotoHidden,
  settingsPage,
} from './settings'
import { communityState } from './state'
import { accessCommunity, enterCommunity, forMembers, loadInitialCommunity } from './status'
import { agreeToCommunityTerms, showCommunityPrivacyPolicy, termsPage } from './terms'
import { viewEventTopic } from './topic'

/** Where people of an event talk: forums for all, and private chats. */
export const community = {
  state: communityState,
  pages: [
    ...[forumPage, privatePage, settingsPage, profilePage].map(forMembers),
    termsPage,
    photoPage,
    bannedPage,
  ],
  operations: {
    accessCommunity,
    enterCommunity,
    isCommunityPhotoHidden,
    keepCommunityPhoto,
    loadInitialCommunity,
    startPrivateChat,
    viewCreatePostAll,
    viewEventTopic,
    viewPrivateMessage,
    viewTeamPosts,
    // Files of this room call this through `PL`, too, because importing it would close a circle.
    initializeStreamChannel,
  },
  actions: {
    agreeToCommunityTerms,
    attachMedia,
    baseCommunityAllForumsClick,
    baseCommunityPrivateClick,
    changeCommunityPhoto,
    communityEditPreferences,
    communityProfileBack,
    communitySettingsBack,
    createPrivateChat,
    exitSelectRecipients,
    filterPosts,
    findChatMember,
    leaveComposer,
    leaveNewChat,
    loadOlderMessages,
    loadOlderPosts,
    openCommunitySection,
    openPost,
    openProfileChallenge,
    reactToTopic,
    saveCommunityPhoto,
    saveCommunityPost,
    sendCommunityBannedMessage,
    sendMessageFromProfile,
    sendPrivateResponse,
    sendTopicResponse,
    showCommunityPrivacyPolicy,
    showHideCategoryFilters,
    showMessageDialog,
    takeCommunityPhoto,
    uploadCommunityPhotoLater,
    viewCommunityProfile,
    viewCreatePostAll,
    viewPostFromProfile,
    viewPosts,
    viewPrivateMessage,
    writeNewChat,
  },
} satisfies Room
