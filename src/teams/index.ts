import { chatWithWholeTeam, editTeamPageFromTeam, generalTeam, tabTaps } from './general-team'
import { editCompanyName, editTeamName } from './name-prompts'
import {
  cheerTeammate,
  getTeamPage,
  getTeamPageCb,
  teamPageChat,
  teamPageEmail,
  teamPageSms,
} from './roster'
import { teamsState } from './state'

/** Teams and companies. */
export const teams = {
  state: teamsState,
  pages: [generalTeam],
  operations: { ...tabTaps, getTeamPage, getTeamPageCb },
  actions: {
    ...tabTaps,
    chatWithWholeTeam,
    cheerTeammate,
    editCompanyName,
    editTeamName,
    editTeamPageFromTeam,
    teamPageChat,
    teamPageEmail,
    teamPageSms,
  },
}
