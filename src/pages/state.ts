import type { PageContent } from './story'
import type { StoryEditor } from './story-editor'

/** The room's fields of `PL`, which begin anew with each event. */
export const pagesState = {
  event: () => ({
    // Whether the next visit of the page begins with the tab of the team or company
    routeTeamPage: false,
    routeCompanyPage: false,
    teamInfo: undefined as PageContent | undefined,
    companyInfo: undefined as PageContent | undefined,
    page_text_editor: undefined as StoryEditor | undefined,
    page_text_editor_team: undefined as StoryEditor | undefined,
    page_text_editor_company: undefined as StoryEditor | undefined,
    personalPagePhoto: undefined as string | undefined,
    // `PageLink` is the whole address of a page, and `PageSubText` its last part, which people can choose.
    personalPageLink: undefined as string | undefined,
    personalPageSubText: undefined as string | undefined,
    teamPageLink: undefined as string | undefined,
    teamPageSubText: undefined as string | undefined,
    companyPageLink: undefined as string | undefined,
    companyPageSubText: undefined as string | undefined,
  }),
}
