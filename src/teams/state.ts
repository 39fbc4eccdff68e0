import type {
  SchoolRoster,
  SchoolSearchCriteria,
  SortDirection,
  SortKey,
  StudentEntry,
} from './school-roster'

/** The room's fields of `PL`: those of `app` stay until the app closes, those of `event` only during an event. */
export const teamsState = {
  app: () => ({
    lastClickedSortByItem: undefined as SortKey | undefined,
    lastSortDirection: undefined as SortDirection | undefined,
  }),
  event: () => ({
    // The e-mail addresses and phone numbers of the team's members, by their ids; an empty number means that a
    // member has none.
    teamMemberEmailList: undefined as Record<string, string> | undefined,
    teamMemberPhoneList: undefined as Record<string, string> | undefined,

    // All students of the school, and the results of the search
    schoolTeam: undefined as SchoolRoster | undefined,
    searchTeam: undefined as SchoolRoster | undefined,
    /** The gifts whose delivery was taken back in this visit; they are marked, in case that was a stray tap. */
    takenBackGifts: new Set<string>(),
    lastSearchCriteria: undefined as SchoolSearchCriteria | undefined,
    /** The student whose donation is being entered. */
    donatingStudent: undefined as StudentEntry | undefined,
  }),
}
