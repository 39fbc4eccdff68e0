import type { LeaderboardRow } from './money-leaderboards'
import type { StudentLeaderboardRow } from './student-leaderboards'

export const fundraisingState = {
  event: () => ({
    current_event: '',
    current_event_id: '',
    current_event_date: '',
    isOnTeam: false,
    oldPersonalGoal: -1,
    defaultTeamProgress: true,
    showCompanyProgress: false,
    routeEnterDonations: false,
    homeFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    homeTeamFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    homeCompanyFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    homeRegionFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    schoolLeaderBoard: undefined as StudentLeaderboardRow[] | undefined,
    nationWideLeaderBoard: undefined as StudentLeaderboardRow[] | undefined,
    goalAmountValue: undefined as string | undefined,
    teamGoalAmountValue: undefined as string | undefined,
    usersAchieved: '$0.00',
    usersGoal: '',
    usersAchievedStored: '',
    teamAchieved: '',
    teamGoal: '',
    teamAchievedStored: '',
    companyAchieved: '',
    companyGoal: '',
    companyAchievedStored: '',
    companyGoalStored: '',
  }),
}
