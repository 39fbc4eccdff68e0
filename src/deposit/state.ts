import type { PageName } from '../core/page-names'
import type { ServerReply } from '../core/server/request'
import type { Credit } from './names'

/** What the vendor finds fault with on a check. */
type DepositRisk = {
  RiskFactorLocalizedDescription?: string
  Severity?: number | string
  IsFixable?: string
  IsConfirmable?: string
}

/** How the vendor reads a check; each of the two vendors has its own fields. */
export type DepositItemReply = ServerReply<{
  Item?: { Amount?: string | number; ItemReference?: string }
}> & {
  Amount?: string | number
  CheckNumber?: string
  CheckFront?: string
  CheckBack?: string
  Risks?: DepositRisk[]
}

/** What the platform reads of the payer on the front of a check. */
export type PayerInformation = Record<
  'first_name' | 'last_name' | 'company' | 'street_1' | 'city' | 'state' | 'zip',
  string | undefined
>

export type Donor = Record<
  | 'first_name'
  | 'last_name'
  | 'recognition_name'
  | 'company'
  | 'billing_street1'
  | 'billing_street2'
  | 'billing_city'
  | 'billing_state'
  | 'billing_zip'
  | 'billing_email',
  string
>

/** One check of a deposit; it stands in the list at the place of its number. */
export type DepositCheck = Partial<Donor> & {
  ItemNumber: number
  checkDeleted: boolean
  /** Until its review is saved for the first time. */
  firstTimeGoingThroughCheckDeposit: boolean
  is_company: 'YES' | 'NO'
  /** As the vendor has read it. */
  amount: string
  /** The vendor's pictures, and the device's own. */
  CheckFront?: string
  CheckBack?: string
  CheckFrontColor?: string
  CheckBackColor?: string
  anonymous?: 'YES' | 'NO'
  sub_source?: string
  check_number?: string
  donation_credit?: Credit
  donation_form_id?: string
  donation_level_id?: string
}

/** The one check of a Kylmar edition. */
type KylmarCheck = {
  donorFirstName: string
  donorLastName: string
  giftAmount: string
  anonymous: boolean
  frontImage?: string
  backImage?: string
}

export type EventSearchHit = { esid: string; name?: string | null; date?: string | null }

export type DonationFormHit = {
  form_id: string
  donation_level_id: string
  title?: string | null
  /** The smallest amount that the form takes. */
  level_value?: string | number
}

export type PersonName = { FirstName?: string | null; LastName?: string | null }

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

/** What each check begins with, the further ones of a deposit too. */
export const newCheck = () => ({
  currentCheckAdminCheckItemNumber: undefined as number | undefined,
  /** The pictures of both sides, as base64 text. */
  checkFront: undefined as string | undefined,
  checkBack: undefined as string | undefined,
  initialCheckAmount: '',
  /** The review form is filled once: from then on the donor stays as corrected. */
  isReviewBegun: false,
  addDepositItemResponse: undefined as DepositItemReply | undefined,
  depositRisks: [] as DepositRisk[],
  checkErrorEditOccurred: false,
  checkPayerInformationData: undefined as PayerInformation | undefined,
  /** As the vendor has read the amount, and as it shows, maybe corrected. */
  originalAmount: '',
  shownCheckAmount: '',
  shownCheckNumber: '',
})

export const newDeposit = () => ({
  ...newCheck(),
  /** What the vendor holds of the deposit. */
  vendorSession: 'none' as 'none' | 'open' | 'posted',
  arrayOfChecks: [] as DepositCheck[],
  isCompanyCheck: false,
  enterAnotherCheckButton: false,
  comingFromEditClickCheckReviewDeposits: false,
  changeAmountValue: '',
  kyLCheck: undefined as KylmarCheck | undefined,
})

/** What staff credit the checks to: a donation form, or somebody in an event. */
export const noCredit = () => ({
  checkEvent: undefined as EventSearchHit | undefined,
  checkDonationForm: undefined as DonationFormHit | undefined,
  checkParticipant: undefined as ParticipantSearchHit | undefined,
  checkTeam: undefined as TeamSearchHit | undefined,
  /** The donor, whose details each review begins with. */
  checkConsts: undefined as DonorSearchHit | undefined,
})

export const depositState = {
  run: () => ({
    /** What staff search for. */
    event_radio: 'donation_form' as 'donation_form' | 'p2p_event',
  }),
  participant: () => ({
    ...newDeposit(),
    ...noCredit(),
    /** A deposit that staff make for others; the donations page begins a participant's own. */
    adminCheck: true,
    /** What staff credit it to within the event. */
    partteam: 'Participant' as 'Participant' | 'Team' | 'Event',
    checkHelpReturnPage: 'login' as PageName,
  }),
}
