import type { Room } from '../core/pl'
import { showAllActivities } from './all-activities'
import { allRankingsTaps, showAllActivityRankings } from './all-rankings'
import { modifyChallengeLevel } from './challenge-levels'
import { viewMoreTeams } from './company-activity'
import { connectSource, explainConnecting } from './connect-panel'
import { countAlike } from './entries'
import { deleteActivity } from './entry-deletion'
import { addActivity, editActivity } from './entry-form'
import { disconnectGarmin } from './garmin'
import { editActivityGoal } from './goals'
import { activityCard, tabTaps, viewActivity } from './home-card'
import {
  hub,
  hubTabTaps,
  loadGetActivePageData,
  offerHubTabs,
  renewActivity,
  showActivityGroups,
} from './hub'
import { boardTabs, getMotionLeaderBoards, reportActivityLeaderboard } from './leaderboards'
import { resyncActivities } from './resync'
import { runBoardTaps, runLeaderboards } from './run-leaderboards'
import { disconnectFitbit, disconnectStrava } from './service-links'
import { activityState } from './state'
import { changeSummary, getMotionActivityData, neededSummary } from './summary'
import { chatWithMember, chatWithTeam, cheer } from './team-activity'

/** The activity of participants, and the fitness services that count it. */
export const activity = {
  state: activityState,
  pages: [hub],
  cards: {
    activity: activityCard,
    runLeaderboards,
  },
  homeSteps: [{ prepare: getMotionLeaderBoards }],
  operations: {
    // Other rooms open the tabs of the activity page, too.
    ...hubTabTaps,
    countAlike,
    disconnectFitbit,
    disconnectGarmin,
    disconnectStrava,
    getMotionActivityData,
    offerHubTabs,
    renewActivity,
    showActivityGroups,
    // Files of this room also call these through `PL`, because imports would form a cycle.
    changeSummary,
    loadGetActivePageData,
    neededSummary,
  },
  actions: {
    ...tabTaps,
    ...hubTabTaps,
    ...boardTabs.tabTaps,
    ...runBoardTaps,
    ...allRankingsTaps,
    addActivity,
    chatWithMember,
    chatWithTeam,
    cheer,
    deleteActivity,
    editActivity,
    modifyChallengeLevel,
    reportActivityLeaderboard,
    resyncActivities,
    showAllActivities,
    showAllActivityRankings,
    viewMoreTeams,
    connectSource,
    editActivityGoal,
    explainConnecting,
    viewActivity,
  },
} satisfies Room
