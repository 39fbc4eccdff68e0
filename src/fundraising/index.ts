import { isAmountKey } from '../core/amount-field'
import { baseFundraise, depositCheck, enterCashGift, tabTaps } from './base-fundraise'
import { updateCounter } from './countdown'
import { openPersonalDonationFormUrl } from './donation-form'
import { getDonations, getTeamDonations } from './donor-lists'
import {
  editPersonalGoal,
  editTeamGoal,
  GoalChangeKeyUp,
  teamGoalChangeKeyUp,
  updatePersonalGoal,
  updateTeamGoal,
} from './goals'
import { getFundraisingProgress, updateFundraisingProgress } from './progress'
import { fundraisingState } from './state'

/** What participants and their teams raise, and what they want to raise. */
export const fundraising = {
  state: fundraisingState,
  pages: [baseFundraise],
  operations: {
    ...tabTaps,
    getDonations,
    getFundraisingProgress,
    getTeamDonations,
    GoalChangeKeyPress: isAmountKey,
    GoalChangeKeyUp,
    openPersonalDonationFormUrl,
    teamGoalChangeKeyPress: isAmountKey,
    teamGoalChangeKeyUp,
    updateCounter,
    updateFundraisingProgress,
    updatePersonalGoal,
    updateTeamGoal,
  },
  actions: { ...tabTaps, depositCheck, editPersonalGoal, editTeamGoal, enterCashGift },
}
