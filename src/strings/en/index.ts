import { activityStart } from './activity-start'
import { address } from './address'
import { allPages } from './all-pages'
import { appFrame } from './app-frame'
import { avatar } from './avatar'
import { calendar } from './calendar'
import { campaignCards } from './campaign-cards'
import { cashDonation } from './cash-donation'
import { checkDepositConfirmation } from './check-deposit-confirmation'
import { checkDepositList } from './check-deposit-list'
import { checkDepositReview } from './check-deposit-review'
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
import { games } from './games'
import { getDonations } from './get-donations'
import { homeActivity } from './home-activity'
import { homeBadges } from './home-badges'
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
import { homeWhatsNext } from './home-whats-next'
import { login } from './login'
import { manageTeam } from './manage-team'
import { menu } from './menu'
import { myAccount } from './my-account'
import { myPage } from './my-page'
import { news } from './news'
import { participantProgress } from './participant-progress'
import { participantTracking } from './participant-tracking'
import { personalInfo } from './personal-info'
import { personalPage } from './personal-page'
import { progressCards } from './progress-cards'
import { registration } from './registration'
import { registrationOptions } from './registration-options'
import { scheduledPosts } from './scheduled-posts'
import { schoolTeam } from './school-team'
import { sendMessages } from './send-messages'
import { shareOptions } from './share-options'
import { teamAndCompany } from './team-and-company'
import { teamPage } from './team-page'
import { trainingAndDiscounts } from './training-and-discounts'
import { updateVideo } from './update-video'
import { volunteerCheckIn } from './volunteer-check-in'
import { welcome } from './welcome'

/** Every text in English: the table that the other languages follow. */
export const en = {
  ...activityStart,
  ...address,
  ...allPages,
  ...appFrame,
  ...avatar,
  ...calendar,
  ...campaignCards,
  ...cashDonation,
  ...checkDepositConfirmation,
  ...checkDepositList,
  ...checkDepositReview,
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
  ...games,
  ...getDonations,
  ...homeActivity,
  ...homeBadges,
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
  ...homeWhatsNext,
  ...login,
  ...manageTeam,
  ...menu,
  ...myAccount,
  ...myPage,
  ...news,
  ...participantProgress,
  ...participantTracking,
  ...personalInfo,
  ...personalPage,
  ...progressCards,
  ...registration,
  ...registrationOptions,
  ...scheduledPosts,
  ...schoolTeam,
  ...sendMessages,
  ...shareOptions,
  ...teamAndCompany,
  ...teamPage,
  ...trainingAndDiscounts,
  ...updateVideo,
  ...volunteerCheckIn,
  ...welcome,
}
