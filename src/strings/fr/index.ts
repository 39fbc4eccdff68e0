import { activityEntry } from './activity-entry'
import { activityStart } from './activity-start'
import { address } from './address'
import { allPages } from './all-pages'
import { appFrame } from './app-frame'
import { arGallery } from './ar-gallery'
import { avatar } from './avatar'
import { calendar } from './calendar'
import { campaignCards } from './campaign-cards'
import { cashDonation } from './cash-donation'
import { challengeDetails } from './challenge-details'
import { challengeMessages } from './challenge-messages'
import { challengePrompts } from './challenge-prompts'
import { checkDepositConfirmation } from './check-deposit-confirmation'
import { checkDepositError } from './check-deposit-error'
import { checkDepositList } from './check-deposit-list'
import { checkDepositReview } from './check-deposit-review'
import { checkDepositScan } from './check-deposit-scan'
import { checkDepositStaff } from './check-deposit-staff'
import { communityAccess } from './community-access'
import { communityPosts } from './community-posts'
import { communityPrivateChats } from './community-private-chats'
import { communityProfile } from './community-profile'
import { companyPage } from './company-page'
import { dailyChallenge } from './daily-challenge'
import { deviceAccess } from './device-access'
import { dialogs } from './dialogs'
import { donations } from './donations'
import { eventNews } from './event-news'
import { facebookFundraiser } from './facebook-fundraiser'
import { facebookVideo } from './facebook-video'
import { flowers } from './flowers'
import { games } from './games'
import { getActive } from './get-active'
import { getActiveChallenges } from './get-active-challenges'
import { getActiveLeaderboards } from './get-active-leaderboards'
import { getActiveTeamAndCompany } from './get-active-team-and-company'
import { homeActivity } from './home-activity'
import { homeBadges } from './home-badges'
import { homeDailyChallenge } from './home-daily-challenge'
import { homeEventDay } from './home-event-day'
import { homeFindParticipant } from './home-find-participant'
import { homeHealthApps } from './home-health-apps'
import { homePage } from './home-page'
import { homeProgress } from './home-progress'
import { homeRecording } from './home-recording'
import { homeRun } from './home-run'
import { homeSchoolProgramme } from './home-school-programme'
import { homeSelfCheckIn } from './home-self-check-in'
import { homeSponsors } from './home-sponsors'
import { homeStories } from './home-stories'
import { homeVolunteer } from './home-volunteer'
import { homeWalkAndRide } from './home-walk-and-ride'
import { homeWalkDay } from './home-walk-day'
import { homeWhatsNext } from './home-whats-next'
import { leaderboards } from './leaderboards'
import { login } from './login'
import { manageTeam } from './manage-team'
import { menu } from './menu'
import { myAccount } from './my-account'
import { myAccountActivity } from './my-account-activity'
import { myPage } from './my-page'
import { news } from './news'
import { participantProgress } from './participant-progress'
import { participantTracking } from './participant-tracking'
import { personalInfo } from './personal-info'
import { personalPage } from './personal-page'
import { progressCards } from './progress-cards'
import { recentActivity } from './recent-activity'
import { recordingAr } from './recording-ar'
import { recordingMap } from './recording-map'
import { recordingSetup } from './recording-setup'
import { registration } from './registration'
import { registrationOptions } from './registration-options'
import { scheduledPosts } from './scheduled-posts'
import { schoolTeam } from './school-team'
import { sendMessages } from './send-messages'
import { shareOptions } from './share-options'
import { socialChannels } from './social-channels'
import { socialGallery } from './social-gallery'
import { teamAndCompany } from './team-and-company'
import { teamPage } from './team-page'
import { thankYouGifts } from './thank-you-gifts'
import { trainingAndDiscounts } from './training-and-discounts'
import { updatePhoto } from './update-photo'
import { volunteerCheckIn } from './volunteer-check-in'
import { welcome } from './welcome'

/** Every text in French, for Canadian participants. */
export const fr = {
  ...activityEntry,
  ...activityStart,
  ...address,
  ...allPages,
  ...appFrame,
  ...arGallery,
  ...avatar,
  ...calendar,
  ...campaignCards,
  ...cashDonation,
  ...challengeDetails,
  ...challengeMessages,
  ...challengePrompts,
  ...checkDepositConfirmation,
  ...checkDepositError,
  ...checkDepositList,
  ...checkDepositReview,
  ...checkDepositScan,
  ...checkDepositStaff,
  ...communityAccess,
  ...communityPosts,
  ...communityPrivateChats,
  ...communityProfile,
  ...companyPage,
  ...dailyChallenge,
  ...deviceAccess,
  ...dialogs,
  ...donations,
  ...eventNews,
  ...facebookFundraiser,
  ...facebookVideo,
  ...flowers,
  ...games,
  ...getActive,
  ...getActiveChallenges,
  ...getActiveLeaderboards,
  ...getActiveTeamAndCompany,
  ...homeActivity,
  ...homeBadges,
  ...homeDailyChallenge,
  ...homeEventDay,
  ...homeFindParticipant,
  ...homeHealthApps,
  ...homePage,
  ...homeProgress,
  ...homeRecording,
  ...homeRun,
  ...homeSchoolProgramme,
  ...homeSelfCheckIn,
  ...homeSponsors,
  ...homeStories,
  ...homeVolunteer,
  ...homeWalkAndRide,
  ...homeWalkDay,
  ...homeWhatsNext,
  ...leaderboards,
  ...login,
  ...manageTeam,
  ...menu,
  ...myAccount,
  ...myAccountActivity,
  ...myPage,
  ...news,
  ...participantProgress,
  ...participantTracking,
  ...personalInfo,
  ...personalPage,
  ...progressCards,
  ...recentActivity,
  ...recordingAr,
  ...recordingMap,
  ...recordingSetup,
  ...registration,
  ...registrationOptions,
  ...scheduledPosts,
  ...schoolTeam,
  ...sendMessages,
  ...shareOptions,
  ...socialChannels,
  ...socialGallery,
  ...teamAndCompany,
  ...teamPage,
  ...thankYouGifts,
  ...trainingAndDiscounts,
  ...updatePhoto,
  ...volunteerCheckIn,
  ...welcome,
}
