import { isAmountKey } from '../core/amount-field'
import { connectSource, explainConnecting } from './connect-panel'
import { displayMotionAuthedOrNotAuthed, enableDisableMotionUI } from './display'
import { disconnectGarmin, motionResyncActivityData } from './garmin'
import { displayMotionAndroidOrApple } from './gate'
import { editCompanyActivityGoal, editMyActivityGoal, editTeamActivityGoal } from './goals'
import { activityCard, tabTaps, viewActivity } from './home-card'
import { loadActivityPeriod } from './period'
import { disconnectFitbit, disconnectStrava } from './service-links'
import { activityState } from './state'
import { getMotionActivityData } from './summary'

/** How far people walk, run and ride, and the watches and phones that count it. */
export const activity = {
  state: activityState,
  cards: { activity: activityCard },
  operations: {
    ...tabTaps,
    activityGoalChangeKeyPress: isAmountKey,
    companyActivityGoalChangeKeyPress: isAmountKey,
    disconnectFitbit,
    disconnectGarmin,
    disconnectStrava,
    displayMotionAndroidOrApple,
    displayMotionAuthedOrNotAuthed,
    enableDisableMotionUI,
    getMotionActivityData,
    loadActivityPeriod,
    teamActivityGoalChangeKeyPress: isAmountKey,
  },
  actions: {
    ...tabTaps,
    connectSource,
    editCompanyActivityGoal,
    editMyActivityGoal,
    editTeamActivityGoal,
    explainConnecting,
    motionResyncActivityData,
    viewActivity,
  },
}
