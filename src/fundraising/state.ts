import type { LeaderboardRow } from './money-leaderboards'
import type { StudentLeaderboardRow } from './student-leaderboards'

export const fundraisingState = {
  event: () => ({
    /** The event's name. */
    current_event: '',
    /** The same id as `appCfg.event_esid`, but empty until the fundraising progress has loaded. */
    current_event_id: '',
    current_event_date: '',
    isOnTeam: false,
    /** The participant's latest goal as a number; -1 before it has loaded. */
    oldPersonalGoal: -1,
    /** Whether home still has to open the team's tab of the progress, in editions that begin with it. */
    defaultTeamProgress: true,
    showCompanyProgress: false,
    /** Whether the donations page opens next on the tab where gifts are entered. */
    routeEnterDonations: false,
    homeFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    homeTeamFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    homeCompanyFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    /** The fundraising board of the participant's own school, though the name says "region". */
    homeRegionFundraiserLeaderboard: undefined as LeaderboardRow[] | undefined,
    // The students with the most points, at the same school and nationwide
    schoolLeaderBoard: undefined as StudentLeaderboardRow[] | undefined,
    nationWideLeaderBoard: undefined as StudentLeaderboardRow[] | undefined,
    // The amounts that are being typed as new goals
    goalAmountValue: undefined as string | undefined,
    teamGoalAmountValue: undefined as string | undefined,
    // The amounts as they show. `usersAchieved` begins with "$0.00", because an app's own script can show it
    // before the platform has sent the amount.
    // The "AchievedStored" fields have the highest raised amounts, which show instead of lower ones, because some
    // back ends count late.
    usersAchieved: '$0.00',
    usersGoal: '',
    usersAchievedStored: '',
    teamAchieved: '',
    teamGoal: '',
    teamAchievedStored: '',
    companyAchieved: '',
    companyGoal: '',
    companyAchievedStored: '',
    /** Odd, but kept: the company's first goal, which shows instead of a newer one. */
    companyGoalStored: '',
  }),
}
