import {
  editPersonalGoal,
  editTeamGoal,
  GoalChangeKeyUp,
  isAmountKey,
  teamGoalChangeKeyUp,
  updatePersonalGoal,
  updateTeamGoal,
} from './goals'
import { getFundraisingProgress } from './progress'
import { fundraisingState } from './state'

export const fundraising = {
  state: fundraisingState,
  operations: {
    getFundraisingProgress,
    GoalChangeKeyPress: isAmountKey,
    GoalChangeKeyUp,
    teamGoalChangeKeyPress: isAmountKey,
    teamGoalChangeKeyUp,
    updatePersonalGoal,
    updateTeamGoal,
  },
  actions: { editPersonalGoal, editTeamGoal },
}
