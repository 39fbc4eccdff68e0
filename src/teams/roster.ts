import { appCfg } from '../core/config'
import { tellProblem } from '../core/dialogs/dialogs'
import { all, type Content, draw, drawEach, find, html, redraw } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import { cheering, isSelf, type Teammate } from '../core/parts/cheer'
import { emptyNotice, failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { whilePeriod } from '../core/period'
import { type ActionName, PL } from '../core/pl'
import { dropOlderAnswers, fetchReply, type ServerReply, withValues } from '../core/server/request'
import { fullName } from '../core/texts/full-name'
import { withSign } from '../core/texts/money'
import { labelFor, plain, text } from '../core/texts/text'
import { messages } from '../device/messages'
import type { TextKey } from '../strings'

type TeamMemberEntry = Teammate & {
  achieved: number | string
  goal: number | string
  team_captain?: boolean
}

type Roster = ServerReply<{ members?: TeamMemberEntry[] }>

/** The address of a call about the team. The platform expects no `dataAjax` here, which `address` would add. */
const teamAddress = (endpoint: string, values = {}) => {
  const { server_url, team_esid, event_esid } = appCfg
  const ids = { team_esid: team_esid ?? '', event_esid: event_esid ?? '' }
  return withValues(`${server_url}/${endpoint}`, { ...ids, ...values })
}

/**
 * The name of the requests for the list. A cheer drops their older answers, which would undo it on the screen.
 */
const onlyLatest = 'teamListOnly'

/** Loads the members of the team; the list of the last visit stays until then. "Retry" calls `retry`. */
export async function getTeamPage(retry: () => unknown = getTeamPage): Promise<void> {
  showInPlaceOfList('#teamWrapper', loadingNotice())
  // The participant's record has the id of the team.
  const participantOutcome = await PL.participantKnown()
  const { reply, outcome } =
    participantOutcome === 'success'
      ? await fetchReply<Roster>(teamAddress('teamListOnly'), { silent: true, onlyLatest })
      : { reply: undefined, outcome: participantOutcome }
  if (reply?.data) drawRoster(reply.data)
  else if (outcome !== 'dropped') showInPlaceOfList('#teamWrapper', failureNotice(retry))
}

function drawRoster({ members = [] }: NonNullable<Roster['data']>): void {
  // Members without a name are counted, but have no row.
  const listed = members.filter(
    ({ first_name, last_name }) => first_name != null && last_name != null,
  )
  draw('#team_page_members', [members.length, ' ', text('team_members_title')])
  const opened = all('#teamWrapper > li:has([open])').map(({ dataset }) => dataset.row)
  draw(
    '#teamWrapper',
    listed.length > 0
      ? drawEach(listed, (member) => drawMember(member, opened.includes(String(member.user_esid))))
      : emptyNotice('users', 'mobile_general_team_empty'),
  )
  // Only captains can write to members.
  if (appCfg.team_captain) {
    for (let at = 0; at < listed.length; at += mostContacts) {
      loadContacts(listed.slice(at, at + mostContacts))
    }
  }
}

const drawMember = (member: TeamMemberEntry, isOpen: boolean): Content =>
  html`<li data-row=${member.user_esid}>${drawPerson(member, isOpen)} ${cheerButton(member)}</li>`

function drawPerson(member: TeamMemberEntry, isOpen: boolean): Content {
  const { team_captain, achieved, goal } = member
  // "(You)" shows captains why only their own row has no buttons for messages.
  const you = isSelf(member) && team_captain ? [' ', text('mobile_general_team_you')] : ''
  const line = html`${fullName(member)}${you}<small><b>${withSign(achieved)}</b> / ${withSign(goal)}</small>`
  const ways = appCfg.team_captain && !isSelf(member) ? waysToReach(member) : []
  return ways.length > 0
    ? html`<details ?open=${isOpen}>
        <summary><span>${line}</span><i class="icon-chevron-down"></i></summary>
        <div class="buttons">${ways}</div>
      </details>`
    : html`<div>${line}</div>`
}

function waysToReach(member: TeamMemberEntry): Content[] {
  const { user_esid } = member
  const name = fullName(member)
  const way = (
    action: ActionName,
    icon: IconName,
    label: TextKey,
    spoken = labelFor(name, label),
  ) =>
    html`<button
      class="btn small ghost ${action}"
      data-action=${action}
      data-args=${JSON.stringify([String(user_esid), name])}
      aria-label=${spoken}
    ><i class="icon-${icon}"></i>${text(label)}</button>`
  const ways: Content[] = []
  // The number is empty if the member has none, and undefined while the numbers load.
  const mayHaveNumber = PL.teamMemberPhoneList?.[user_esid] !== ''
  if (!PL.team_page_sms) {
    // Screen readers read "Contact team member Leo Torres" for this button.
    const spoken = plain('mobile_general_team_email_spoken', { '<name>': name })
    ways.push(way('teamPageEmail', 'mail', 'mobile_general_team_email_icon_label', spoken))
  } else if (mayHaveNumber) {
    ways.push(way('teamPageSms', 'message-circle', 'mobile_general_team_sms_icon_label'))
  }
  if (canChatWith(user_esid)) {
    ways.push(way('teamPageChat', 'messages-square', 'mobile_general_team_chat_icon_label'))
  }
  return ways
}

const canChatWith = (user_esid: string | number) =>
  PL.community_enabled &&
  PL.community_opt_in &&
  PL.community_allow_private_messages &&
  PL.community_user_banned === 'none' &&
  PL.community_team.map(String).includes(String(user_esid))

const { cheerButton, sendCheer } = cheering({
  list: '#teamWrapper',
  action: 'cheerTeammate',
  words: 'mobile_general_team_cheer_icon_label',
  reload: () => getTeamPage(),
})

/** Sends a cheer to a teammate, or takes it back. */
export async function cheerTeammate(member: Teammate): Promise<void> {
  PL.gaTrackEvent('team page', 'roster', 'cheer')
  await sendCheer(member)
  dropOlderAnswers(onlyLatest)
}

type TeamContacts = {
  esid_emails?: Record<string, string>
  esid_phone?: Record<string, string>
}

/** The most members in one request for contacts, because all their ids stand in its address. */
const mostContacts = 100

/** Loads the e-mail addresses and phone numbers of up to `mostContacts` members. */
async function loadContacts(members: TeamMemberEntry[]): Promise<void> {
  const ids = members.map(({ user_esid }) => String(user_esid))
  const url = teamAddress('teamEmails', { team_members: ids.join('_') })
  const { reply } = await fetchReply<TeamContacts>(url, { silent: true })
  const { esid_emails, esid_phone } = reply ?? {}
  // A refusal has no contacts.
  if (!esid_phone) return
  const numbers = Object.fromEntries(ids.map((id) => [id, esid_phone[id] ?? '']))
  PL.teamMemberEmailList = { ...PL.teamMemberEmailList, ...esid_emails }
  PL.teamMemberPhoneList = { ...PL.teamMemberPhoneList, ...numbers }
  // Draws members without a number again, to remove the button for text messages.
  for (const member of members.filter(({ user_esid }) => !numbers[user_esid])) {
    const row = `#teamWrapper > [data-row="${member.user_esid}"]`
    redraw(`${row} > :first-child`, drawPerson(member, Boolean(find(`${row} [open]`))))
  }
}

/** Opens a text message to a member; while the numbers load, to nobody yet. */
export async function teamPageSms(user_esid: string): Promise<void> {
  PL.gaTrackEvent('team page', 'roster', 'text')
  const number = PL.teamMemberPhoneList?.[user_esid]
  const isOpened = await whilePeriod(messages.sms('', number ? [number] : []))
  if (isOpened === false) tellProblem('no_app_to_send')
}

export function teamPageEmail(user_esid: string): unknown {
  PL.gaTrackEvent('mobile manage team', 'team roster', 'send email')
  return PL.openTeamEmailComposer({ to: [PL.teamMemberEmailList?.[user_esid] ?? ''] })
}

export function teamPageChat(user_esid: string, name: string): void {
  PL.gaTrackEvent('team page', 'roster', 'chat')
  PL.startPrivateChat({ id: `${user_esid}_${appCfg.event_esid}`, name })
}
