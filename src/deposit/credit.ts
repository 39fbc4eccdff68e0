import { plain, textOf } from '../core/texts/text'

/** `date` is like "2027-05-15 09:00:00". */
export type EventSearchHit = { esid: string; name?: string | null; date?: string | null }

export type DonationFormHit = {
  form_id: string
  donation_level_id: string
  title?: string | null
  /** The smallest amount that the form accepts. */
  level_value?: string | number
}

type PersonName = { FirstName?: string | null; LastName?: string | null }

/** `LimitedSql` on the first hit means that the platform has left out further hits. */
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

/** What staff have found to credit a deposit to: a donation form or an event, and at first neither. */
type FormOrEvent =
  { form: DonationFormHit; event?: undefined } | { form?: undefined; event?: EventSearchHit }

/** To whom staff credit a deposit. Participants choose one of `donationCredits` below. */
export type CreditTarget = FormOrEvent & {
  /** Who in the event gets the credit. For a donation form this stays "Participant". */
  recipient: 'Participant' | 'Team' | 'Event'
  participant?: ParticipantSearchHit
  team?: TeamSearchHit
  /** The donor of the checks, if staff have looked them up. */
  knownDonor?: DonorSearchHit
}

/** "Marcus Bell", or only the part that is known. */
export const nameOfPerson = (name?: PersonName): string =>
  [name?.FirstName, name?.LastName].filter(Boolean).join(' ')

/** The name of the form, event, team or participant to whom the deposit is credited. */
export function nameOfCredit({ form, event, recipient, participant, team }: CreditTarget) {
  // The names of forms and events can contain markup.
  if (form) return textOf(form.title ?? '')
  if (recipient === 'Event') return textOf(event?.name ?? '')
  return recipient === 'Team' ? team?.Name : nameOfPerson(participant?.Participant.ConsName)
}

/** The platform's fields for the credit; empty for a donation form, which is sent with each check. */
export const creditValues = ({ form, event, recipient, participant, team }: CreditTarget) =>
  form
    ? {}
    : {
        event_esid: event?.esid,
        user_esid: recipient === 'Participant' ? participant?.Participant.ConsId : undefined,
        team_esid: recipient === 'Team' ? team?.TeamId : undefined,
      }

/** The choices of participants on a team, as the platform gets them; people see them translated. */
export const donationCredits = ['My Participant Page', 'My Team'] as const

export const translatedCredit = (credit: string): string =>
  plain(credit === 'My Team' ? 'check_deposit_credit_team' : 'check_deposit_credit_page')
