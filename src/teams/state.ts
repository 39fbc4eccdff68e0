export const teamsState = {
  run: () => ({
    lastSearchCriteria: undefined as Record<string, unknown> | undefined,
    lastClickedSortByItem: undefined as string | undefined,
    lastSortDirection: undefined as string | undefined,
  }),
  event: () => ({
    teamEmailList: '',
    teamMemberEmailList: undefined as Record<string, string> | undefined,
    teamMemberPhoneList: undefined as Record<string, string> | undefined,
    totalParticipants: undefined as number | undefined,
  }),
}
