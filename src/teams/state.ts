import type {
  SchoolRoster,
  SchoolSearchCriteria,
  SortDirection,
  SortKey,
  StudentEntry,
} from './school-roster'

export const teamsState = {
  run: () => ({
    lastClickedSortByItem: undefined as SortKey | undefined,
    lastSortDirection: undefined as SortDirection | undefined,
  }),
  event: () => ({
    teamMemberEmailList: undefined as Record<string, string> | undefined,
    teamMemberPhoneList: undefined as Record<string, string> | undefined,

    // Of a school: all its students, and those that a search has found
    schoolTeam: undefined as SchoolRoster | undefined,
    searchTeam: undefined as SchoolRoster | undefined,
    /** Whose delivery was taken back since the page has opened: a stray tap shows, and another undoes it. */
    takenBackGifts: new Set<string>(),
    lastSearchCriteria: undefined as SchoolSearchCriteria | undefined,
    /** Whose donation is being entered. */
    donatingStudent: undefined as StudentEntry | undefined,
  }),
}
