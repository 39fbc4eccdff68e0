export const pagesState = {
  run: () => ({
    page_text_editor: undefined as unknown,
    page_text_editor_team: undefined as unknown,
    page_text_editor_company: undefined as unknown,
  }),
  event: () => ({
    routeTeamPage: false,
    routeCompanyPage: false,
    personalPagePhoto: undefined as string | undefined,
    personalPageLink: undefined as string | undefined,
    personalPageSubText: undefined as string | undefined,
    teamPageLink: undefined as string | undefined,
    teamPageSubText: undefined as string | undefined,
    companyPageLink: undefined as string | undefined,
    companyPageSubText: undefined as string | undefined,
  }),
}
