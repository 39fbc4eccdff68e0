import { appCfg } from '../core/config'
import { draw, nothing } from '../core/drawing'
import { isEdition, isSchoolEdition } from '../core/edition/editions'
import { retryPage } from '../core/edition/load'
import { failureNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import {
  address,
  fetchReply,
  isRefused,
  type Outcome,
  type ServerReply,
} from '../core/server/request'
import type { ParticipantRecord } from '../core/state'
import { fullName } from '../core/texts/full-name'
import { loadCheckProcessing } from './check-processing'
import { greet } from './greeting'
import { offerByRole } from './role-controls'

/** Loads the participant's record; `participantKnown` waits for the same request. */
export function getUserInfo(): Promise<Outcome> {
  PL.askingParticipant = askForRecord()
  return PL.askingParticipant
}

async function askForRecord(): Promise<Outcome> {
  const url = address('getUserInfo', { event_esid: appCfg.event_esid })
  const { reply, outcome } = await fetchReply<ServerReply & ParticipantRecord>(url)
  if (outcome === 'dropped') return outcome
  if (reply) getUserInfoCb(reply)
  const isMissing = !PL.responses.getUserInfo
  if (isMissing) PL.askingParticipant = undefined
  draw('#participant-missing', isMissing ? failureNotice(retryPage) : nothing)
  // The outcome "success" only says that the platform has answered; it may have refused the record.
  return isMissing && outcome === 'success' ? 'error' : outcome
}

/** Waits for the participant's record, which tells for example who is captain; a missing one is loaded again. */
export async function participantKnown(): Promise<Outcome> {
  if (PL.responses.getUserInfo) return 'success'
  return PL.askingParticipant ?? getUserInfo()
}

export function getUserInfoCb(participant: ServerReply & ParticipantRecord): void {
  if (isRefused(participant)) return
  const { first_name, team, company } = participant
  PL.responses.getUserInfo = participant
  PL.getUserInfoFirstName = first_name ?? ''
  appCfg.team_esid = team?.id?.toString()
  appCfg.team_captain = team?.captain === true
  appCfg.company_coordinator = company?.coordinator === true

  greet()
  draw('.user_first_last_name', fullName(participant))
  offerTeam(participant)
  offerByRole()
  loadCheckProcessing()
}

/** Shows or hides "Team" in the bottom bar; in school editions `school-rules.ts` of the badges does. */
function offerTeam({ team }: ParticipantRecord): void {
  if (isSchoolEdition()) return
  // Without a team its id is -1, or the record lacks `captain`.
  const isOnTeam = typeof team?.captain === 'boolean' && appCfg.team_esid !== '-1'
  const maySeeTeam = appCfg.team_captain || PL.team_members_team_view
  // In the edition `zevabe` teams stay out of the app.
  PL.showTeam(isOnTeam && maySeeTeam && !isEdition('zevabe'))
}
