export const teamsState = {
  run: () => ({
    lastSearchCriteria: undefined as Record<string, unknown> | undefined,
    lastClickedSortByItem: undefined as string | undefined,
    lastSortDirection: undefined as string | undefined,
  }),
  event: () => ({
    teamInfo: undefined as Record<string, unknown> | undefined,
    companyInfo: undefined as Record<string, unknown> | undefined,
    teamEmailList: '',
    teamMemberEmailList: undefined as Record<string, string> | undefined,
    teamMemberPhoneList: undefined as Record<string, string> | undefined,
    totalParticipants: undefined as number | undefined,
  }),
}
