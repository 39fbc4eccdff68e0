import type { Room } from '../core/pl'
import {
  chatWithWholeTeam,
  editTeamPageFromTeam,
  generalTeam,
  renewTeam,
  tabTaps,
} from './general-team'
import { deliverAllGifts, toggleGift } from './gift-delivery'
import { editCompanyName, editTeamName } from './name-prompts'
import {
  enterStudentDonation,
  leaveStudentDonation,
  offlineDonationPage,
  saveStudentDonation,
} from './offline-donation'
import {
  leaveOfflineParticipant,
  offlineParticipantPage,
  saveOfflineParticipant,
} from './offline-participant'
import { cheerTeammate, teamPageChat, teamPageEmail, teamPageSms } from './roster'
import { getSchoolChallenges, onlineOrdering, setSchoolGoal } from './school-challenges'
import { filterPage, filterStudents, leaveSchoolFilter } from './school-filter'
import {
  addOfflineParticipant,
  contactSchool,
  openSchoolFilter,
  openSchoolResources,
  renewSchool,
  schoolPage,
  searchQMRTeam,
  showAllGifts,
  showAllStudents,
  showOrHideInstant,
  showUndeliveredGifts,
  teamPageHelpVideo,
} from './school-page'
import { closeSort, openSort, sortStudents, turnSort } from './school-sort'
import { skipList } from './skip-list'
import { teamsState } from './state'
import { emailStudent } from './student-list'

/** Teams, companies and schools. */
export const teams = {
  state: teamsState,
  pages: [generalTeam, schoolPage, filterPage, offlineParticipantPage, offlineDonationPage],
  // "Instant" gifts are those that coordinators hand out at school.
  operations: { getSchoolChallenges, renewSchool, renewTeam, showOrHideInstant },
  actions: {
    ...tabTaps,
    addOfflineParticipant,
    chatWithWholeTeam,
    cheerTeammate,
    closeSort,
    contactSchool,
    deliverAllGifts,
    editCompanyName,
    editTeamName,
    editTeamPageFromTeam,
    emailStudent,
    enterStudentDonation,
    filterStudents,
    leaveOfflineParticipant,
    leaveSchoolFilter,
    leaveStudentDonation,
    onlineOrdering,
    openSchoolFilter,
    openSchoolResources,
    openSort,
    saveOfflineParticipant,
    saveStudentDonation,
    searchQMRTeam,
    setSchoolGoal,
    showAllGifts,
    showAllStudents,
    showUndeliveredGifts,
    skipList,
    sortStudents,
    teamPageChat,
    teamPageEmail,
    teamPageHelpVideo,
    teamPageSms,
    toggleGift,
    turnSort,
  },
} satisfies Room
