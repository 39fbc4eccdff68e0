import { plain, textOf } from '../core/texts/text'

export type EventSearchHit = { esid: string; name?: string | null; date?: string | null }

export type DonationFormHit = {
  form_id: string
  donation_level_id: string
  title?: string | null
  /** The smallest amount that the form takes. */
  level_value?: string | number
}

type PersonName = { FirstName?: string | null; LastName?: string | null }

/** The first hit tells whether the list was cut short. */
type Limited = { LimitedSql?: boolean }

export type ParticipantSearchHit = Limited & {
  Participant: { ConsId: string; ConsName?: PersonName; PrimaryEmail?: string | null }
  TeamName?: string | null
}

export type TeamSearchHit = Limited & { TeamId: string; Name?: string | null }

export type DonorSearchHit = Limited & {
  ConsId: string
  ConsName?: PersonName
  HomeAddress?: Partial<Record<'Street1' | 'Street2' | 'City' | 'State' | 'Zip', string | null>>
  PrimaryEmail?: string | null
}

/** What staff credit a deposit to: a donation form, or somebody in an event. Participants choose nothing. */
export type CreditTarget = {
  form?: DonationFormHit
  event?: EventSearchHit
  within: 'Participant' | 'Team' | 'Event'
  participant?: ParticipantSearchHit
  team?: TeamSearchHit
  /** Who gave the checks, where that has been looked up. */
  donor?: DonorSearchHit
}

/** "Marcus Bell"; a part that is missing is left out. */
export const fullName = (name?: PersonName): string =>
  [name?.FirstName, name?.LastName].filter(Boolean).join(' ')

/** Whom the deposit is for. */
export function nameOfCredit({ form, event, within, participant, team }: CreditTarget) {
  if (form) return textOf(form.title ?? '')
  if (within === 'Event') return textOf(event?.name ?? '')
  return within === 'Team' ? team?.Name : fullName(participant?.Participant.ConsName)
}

/** Whom the deposit is for, as the platform reads it. A donation form goes with each check instead. */
export const creditValues = ({ form, event, within, participant, team }: CreditTarget) =>
  form
    ? {}
    : {
        event_esid: event?.esid,
        user_esid: within === 'Participant' ? participant?.Participant.ConsId : undefined,
        team_esid: within === 'Team' ? team?.TeamId : undefined,
      }

/** What participants on a team can choose between; the platform reads these names in English alone. */
export const credits = ['My Participant Page', 'My Team'] as const

export const creditName = (credit: string): string =>
  plain(credit === 'My Team' ? 'check_deposit_credit_team' : 'check_deposit_credit_page')
