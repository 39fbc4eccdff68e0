import { draw, find } from '../core/drawing'
import { PL } from '../core/pl'
import { dropOlderAnswers, type ServerReply } from '../core/server/request'
import { plain, text } from '../core/texts/text'
import { saveTyped } from './dialog-field'

/** Shows the team's name on all pages. */
export function showTeamName(name = ''): void {
  draw('.personal_team_name, #team_header_name, #home_fundraising_progress_team_name', name)
  const stats = plain('team_page_stats_title')
  draw('.team_page_team_name', text('team_stats_title', { '<stats>': stats, '<team>': name }))
}

export function showCompanyName(name = ''): void {
  draw('.personal_company_name, #team_company_header_name', name)
  draw('.team_page_company_name', text('company_teams_title', { '<company_name>': name }))
}

/** Saves the team's name from the open dialog. */
export async function updateTeamName(): Promise<void> {
  const teamName = typed('#mobile_team_name_edit')
  if (!(await rename('team', teamName))) return
  if (PL.teamInfo) PL.teamInfo.team_name = teamName
  showTeamName(teamName)
}

export async function updateCompanyName(): Promise<void> {
  const companyName = typed('#mobile_company_name_edit')
  if (!(await rename('company', companyName))) return
  if (PL.companyInfo) PL.companyInfo.company_name = companyName
  showCompanyName(companyName)
}

const typed = (field: string) => find<HTMLInputElement>(field)?.value ?? ''

const renamings = {
  team: {
    endpoint: 'updateTeamName',
    field: 'teamName',
    refusedLettersText: 'mobile_base_pages_team_page_update_team_name_ascii',
    nameInUseText: 'mobile_base_pages_team_page_update_team_name_same',
  },
  company: {
    endpoint: 'updateCompanyName',
    field: 'companyName',
    refusedLettersText: 'mobile_base_pages_company_page_update_company_name_ascii',
    nameInUseText: 'mobile_base_pages_company_page_update_company_name_same',
  },
} as const

/** Matches characters that the back ends don't accept: all but ASCII and the apostrophes that phones type. */
const refusedLetters = /[^\0-\x7F‘’]/

async function rename(owner: keyof typeof renamings, name: string): Promise<boolean> {
  const { endpoint, field, refusedLettersText, nameInUseText } = renamings[owner]
  const { isTaken } = await saveTyped<ServerReply>({
    endpoint,
    data: { [field]: name },
    // The text for a missing name is a general one, in spite of its key.
    problem: name.trim()
      ? refusedLetters.test(name) && refusedLettersText
      : 'mobile_check_deposit_review_missing_required',
    isTaken: (reply) => reply?.status === 'success',
    // The code "2630" means that another team has the name.
    explain: (reply) => text(String(reply?.code) === '2630' ? nameInUseText : 'error_desc_text'),
    // Without an answer, only the platform knows which name it has.
    reload: owner === 'team' ? PL.loadTeamPage : PL.loadCompanyPage,
  })
  // A reply that is still on its way would bring the old name back.
  if (isTaken) dropOlderAnswers(`${owner} name`)
  return isTaken
}
