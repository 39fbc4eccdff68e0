import type { Room } from '../core/pl'
import {
  baseFundraise,
  depositCheck,
  enterCashGift,
  renewDonations,
  tabTaps,
} from './base-fundraise'
import { updateCounter } from './countdown'
import { enterDonation, openPersonalDonationFormUrl } from './donation-form'
import { editPersonalGoal, editTeamGoal } from './goals'
import {
  leaderboards,
  offerLeaderboards,
  reportLeaderboard,
  schoolTabTaps,
  showAllRankings,
} from './money-leaderboards'
import { getFundraisingProgress } from './progress'
import { rallyboundLeaderboards } from './rallybound-leaderboards'
import { fundraisingState } from './state'
import { studentLeaderboards } from './student-leaderboards'

/** Donations, goals and leaderboards of participants, teams and companies. */
export const fundraising = {
  state: fundraisingState,
  pages: [baseFundraise],
  cards: {
    leaderboards,
    rallyboundLeaderboards,
    schoolLeaderboards: studentLeaderboards,
  },
  operations: {
    editTeamGoal,
    getFundraisingProgress,
    offerLeaderboards,
    openPersonalDonationFormUrl,
    renewDonations,
    updateCounter,
  },
  actions: {
    ...tabTaps,
    ...schoolTabTaps,
    depositCheck,
    editPersonalGoal,
    editTeamGoal,
    enterCashGift,
    enterDonation,
    reportLeaderboard,
    showAllRankings,
  },
} satisfies Room
