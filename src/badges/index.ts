import type { Room } from '../core/pl'
import { achievements, offerActivitySources, visitAllChallenges } from './achievements'
import { openBadgePopup } from './badge-box'
import { collapseExtraBadges, expandExtraBadges } from './badge-grid'
import {
  challengePage,
  leaveChallengeDetails,
  openNotifiedChallenge,
  pauseLightBoxVideos,
  showAchievedBadgeDetails,
  showActiveBadgeDetails,
  showAvailableBadgeDetails,
  showUpcomingBadgeDetails,
} from './challenge-details'
import { challengeTabs } from './challenge-lists'
import {
  mobileGetActiveLeaveChallenge,
  mobileGetAvailableJoinChallenge,
} from './challenge-membership'
import {
  achievedChallengesPage,
  leaveAchievedChallenges,
  seeAchievedChallenges,
  showChallenges,
} from './challenge-panel'
import { badgeDetailsPost } from './challenge-sharing'
import { challengeStatusIconEditClicked } from './challenge-status'
import {
  collapseFeaturedSponsor,
  expandFeaturedSponsor,
  featuredSponsor,
  featuredSponsorClose,
  leaveSponsorBooth,
  openSponsorBooth,
  sponsorBooth,
} from './featured-sponsor'
import { giftsPage, leaveGifts } from './gifts-page'
import { getBadges } from './load-badges'
import { schoolProgramme } from './missions'
import { schoolTabs } from './school-tabs'
import { badgesState } from './state'
import { achievementTabs } from './tabs'
import {
  collapseWhatsNext,
  expandWhatsNext,
  lastBadgeEarnedClose,
  whatsNext,
  whatsNextTitle,
  whatsNextViewAllBadgesClick,
} from './whats-next'

/** The functions that open a challenge's details, for taps and for other rooms. Their names call it a badge. */
const openings = {
  showAchievedBadgeDetails,
  showActiveBadgeDetails,
  showAvailableBadgeDetails,
  showUpcomingBadgeDetails,
}

/**
 * Badges reward fundraising, challenges reward activity. The featured sponsor is in this room because it arrives in
 * the same reply as the badges.
 */
export const badges = {
  state: badgesState,
  pages: [achievedChallengesPage, challengePage, sponsorBooth, giftsPage],
  cards: { whatsNext, featuredSponsor, achievements, schoolProgramme },
  homeSteps: [whatsNextTitle],
  operations: {
    ...openings,
    getBadges,
    openNotifiedChallenge,
    openSponsorBooth,
    pauseLightBoxVideos,
    showChallenges,
  },
  actions: {
    ...achievementTabs.tabTaps,
    ...schoolTabs.tabTaps,
    ...challengeTabs.tabTaps,
    ...openings,
    badgeDetailsPost,
    collapseExtraBadges,
    collapseFeaturedSponsor,
    collapseWhatsNext,
    expandExtraBadges,
    expandFeaturedSponsor,
    expandWhatsNext,
    featuredSponsorClose,
    lastBadgeEarnedClose,
    leaveSponsorBooth,
    offerActivitySources,
    openBadgePopup,
    visitAllChallenges,
    whatsNextViewAllBadgesClick,
    challengeStatusIconEditClicked,
    leaveAchievedChallenges,
    leaveChallengeDetails,
    leaveGifts,
    mobileGetActiveLeaveChallenge,
    mobileGetAvailableJoinChallenge,
    seeAchievedChallenges,
  },
} satisfies Room
