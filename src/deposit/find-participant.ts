import { type Content, draw, fieldValue, html } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { check as checkForm, rule } from '../core/parts/forms'
import { type ActionName, PL } from '../core/pl'
import { text } from '../core/texts/text'
import { chosenEvent } from './chosen-event'
import {
  type CreditTarget,
  nameOfPerson,
  type ParticipantSearchHit,
  type TeamSearchHit,
} from './credit'
import { deposit } from './deposit'
import { isChoosing } from './deposit-pages'
import { goOnWithCredit } from './find-donor'
import { reportUnlessEnter } from './pressed'
import { staffCategoryNbsp } from './report'
import { searchPlace, staffSearch } from './search'
import { searchField } from './search-field'

const report = (label: string) => PL.gaTrackEvent(staffCategoryNbsp, 'donation credit', label)

const participants = staffSearch<ParticipantSearchHit>({
  table: 'mobile_check_deposit_admin_find_participant_part_table',
  endpoint: 'findParticipantREST',
  columns: [
    {
      label: 'mobile_check_deposit_admin_find_participant_name',
      value: ({ Participant }) => nameOfPerson(Participant.ConsName),
    },
    {
      label: 'mobile_check_deposit_admin_find_participant_email',
      value: ({ Participant }) => Participant.PrimaryEmail,
    },
  ],
  linesBelowName: ({ Participant, TeamName }) => [String(Participant.ConsId), TeamName],
  longPressDialog: {
    title: 'mobile_check_deposit_admin_find_participant_part_details',
    gaLabel: 'tap and hold for participant lightbox',
    lines: ({ Participant: { ConsId, ConsName, PrimaryEmail }, TeamName }) => [
      String(ConsId),
      nameOfPerson(ConsName),
      PrimaryEmail,
      TeamName,
    ],
  },
  chooseLabel: 'staff_select_participant',
  choose(participant) {
    report('participant action arrow')
    deposit().credit.participant = participant
    goOnWithCredit()
  },
  nothingFound: 'mobile_check_deposit_admin_find_participant_none_found',
  report: ['donation credit', 'no results error'],
})

const teams = staffSearch<TeamSearchHit>({
  table: 'mobile_check_deposit_admin_find_participant_team_table',
  endpoint: 'findTeam',
  columns: [
    { label: 'mobile_check_deposit_admin_find_participant_name', value: ({ Name }) => Name },
  ],
  longPressDialog: {
    title: 'mobile_check_deposit_admin_find_participant_team_details',
    gaLabel: 'tap and hold for team lightbox',
    lines: ({ Name }) => [Name],
  },
  chooseLabel: 'staff_select_team',
  choose(team) {
    report('team action arrow')
    deposit().credit.team = team
    goOnWithCredit()
  },
  nothingFound: 'mobile_check_deposit_admin_find_participant_none_found',
  report: ['donation credit', 'no results error'],
})

/** The page on which staff choose who gets the credit for a check: a participant, a team or the whole event. */
export const findParticipantPage: Page = {
  id: 'check-deposit-admin-find-participant',
  mayOpen: isChoosing,
  markup: `
    <header class="page-header">
      <button class="back" data-action="leaveCreditSearch"
        langLabel="mobile_check_deposit_admin_find_participant_back_button"></button>
      <h1 langId="mobile_check_deposit_admin_find_participant_title"></h1>
      <p id="check_deposit_find_participant_event" class="sub"></p>
    </header>
    <form id="check_deposit_find_participant" class="card" role="search" novalidate></form>
    ${searchPlace('mobile_check_deposit_admin_find_participant_part_table')}
    ${searchPlace('mobile_check_deposit_admin_find_participant_team_table')}`,
  beforeShow: drawSearch,
}

type Recipient = CreditTarget['recipient']
const recipients: [Recipient, 'part' | 'team' | 'event'][] = [
  ['Participant', 'part'],
  ['Team', 'team'],
  ['Event', 'event'],
]

function drawSearch(): void {
  const chosen = deposit().credit.recipient
  participants.clear()
  teams.clear()
  const event = text('mobile_check_deposit_admin_find_participant_event_name')
  draw('#check_deposit_find_participant_event', [event, chosenEvent()])
  // In the Kylmar editions only a participant or a team can get the credit.
  const offered = recipients.filter(([recipient]) => recipient !== 'Event' || !isKylmarEdition())
  draw(
    '#check_deposit_find_participant',
    html`
      <p>${text('mobile_check_deposit_admin_find_participant_subtitle')}</p>
      <div class="tabs" role="group">
        ${offered.map(
          ([recipient, label]) => html`<button type="button"
            aria-pressed=${String(recipient === chosen)}
            data-action="chooseRecipient" data-args=${JSON.stringify([recipient])}>
            ${text(`mobile_check_deposit_admin_find_participant_radio_${label}`)}
          </button>`,
        )}
      </div>
      ${sections[chosen]()}`,
  )
}

const firstNameId = 'check_deposit_find_first_name'
const lastNameId = 'check_deposit_find_last_name'
const teamNameId = 'check_deposit_find_team_name'

const field = (id: string, label: `${'first' | 'last' | 'team'}name`, reportedName: string) =>
  searchField(
    {
      id,
      label: `mobile_check_deposit_admin_find_participant_${label}`,
      name: `${reportedName} enter field box`,
    },
    report,
  )
const button = (action: ActionName, label: Content) =>
  html`<button class="btn" data-action=${action}>${label}</button>`
const searchText = () => text('mobile_check_deposit_admin_find_event_button')

const sections: Record<Recipient, () => Content> = {
  Participant: () => html`
    <h2>${text('mobile_check_deposit_admin_find_participant_findpart')}</h2>
    <div class="pair">
      ${field(firstNameId, 'firstname', 'participant first name')}
      ${field(lastNameId, 'lastname', 'participant last name')}
    </div>
    ${button('searchPart', searchText())}`,
  Team: () => html`
    <h2>${text('mobile_check_deposit_admin_find_participant_findteam')}</h2>
    ${field(teamNameId, 'teamname', 'team name')}
    ${button('searchTeam', searchText())}`,
  Event: () =>
    button(
      'creditWholeEvent',
      text('mobile_check_deposit_admin_find_participant_event_next_button'),
    ),
}

export function chooseRecipient(recipient: Recipient): void {
  deposit().credit.recipient = recipient
  report(`${recipient.toLowerCase()} radio button`)
  drawSearch()
}

const typed = (id: string) => fieldValue(`#${id}`)

/** Searches for participants. A search by Enter isn't reported as a tap on the button. */
export function searchPart(): void {
  reportUnlessEnter(() => report('participant search button'))
  const names = { first_name: typed(firstNameId), last_name: typed(lastNameId) }
  const isEmpty = !names.first_name && !names.last_name
  const tooShort = (id: string) =>
    rule(
      `#${id}`,
      typed(id) !== '' && typed(id).length < 3,
      'mobile_check_deposit_admin_find_part_chars',
    )
  const rules = [
    rule(`#${firstNameId}`, isEmpty, 'mobile_check_deposit_admin_find_part_missing'),
    tooShort(firstNameId),
    tooShort(lastNameId),
  ]
  const isComplete = checkForm(rules, { title: 'notice' })
  if (!isComplete) return report(isEmpty ? 'one field required error' : 'character count error')
  participants.find({
    event_esid: deposit().credit.event?.esid,
    first_name: names.first_name || undefined,
    last_name: names.last_name || undefined,
  })
}

export function searchTeam(): void {
  reportUnlessEnter(() => report('team search button'))
  const team_name = typed(teamNameId)
  const missing = 'mobile_check_deposit_admin_find_event_missing'
  if (!checkForm([rule(`#${teamNameId}`, team_name === '', missing)], { title: 'notice' })) {
    return report('one field required error')
  }
  teams.find({ event_esid: deposit().credit.event?.esid, team_name })
}

export function creditWholeEvent(): void {
  report('event next button')
  goOnWithCredit()
}

export function leaveCreditSearch(): void {
  report(`${deposit().credit.recipient.toLowerCase()} back button`)
  PL.changePage('#check-deposit-admin-find-event')
}
