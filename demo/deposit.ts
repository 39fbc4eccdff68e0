/*
 * Answers the calls for depositing checks, recording cash gifts and searching for events, forms,
 * participants, teams and donors. Reading a check only reports its data and the problems that
 * `findings` derives from the amount; money is booked when a later call passes it to `give`. Two
 * vendors are served, each with its own form of reply, and the searches share `byName` over fixed
 * lists. The typed amount decides which problem appears, so each case can be brought about on
 * purpose.
 */
import { HttpResponse, http, type PathParams } from 'msw'
import { saturday, today } from './dates'
import { give } from './donors'
import { inLanguageOf } from './language'
import type { DemoRoom } from './settings'
import { demo, form } from './state'

const payers = [
  {
    first_name: 'Marcus',
    last_name: 'Bell',
    company: '',
    street_1: '27 Wharf Street',
    city: 'Portland',
    state: 'ME',
    zip: '04101',
  },
  // The zip on this check can't be read.
  {
    first_name: 'Priya',
    last_name: 'Nair',
    company: 'Nair & Daughters',
    street_1: '8 Mill Lane',
    city: 'Bangor',
    state: 'ME',
    zip: '',
  },
]
/**
 * Shared by all participants and never set back. The remainder of the division by 2 picks the
 * payer, so the calls get Marcus, Priya, Marcus and so on.
 */
let checksRead = 0

/**
 * The two flags are texts and not booleans. `about` holds both languages, and `risks` replaces it
 * with a single description.
 */
const confirmable = {
  about: {
    en: 'The amount in words is hard to read. Is the amount right?',
    fr: 'Le montant en lettres est difficile à lire. Le montant est-il exact ?',
  },
  Severity: 1,
  IsFixable: 'true',
  IsConfirmable: 'true',
}
const tooHigh = {
  about: {
    en: 'Checks can be $5,000 at most.',
    fr: 'Un chèque ne peut pas dépasser 5 000 $.',
  },
  Severity: 2,
  IsFixable: 'true',
  IsConfirmable: 'false',
}
const foreign = {
  about: {
    en: 'This check is not from a bank of this country.',
    fr: "Ce chèque ne provient pas d'une banque de ce pays.",
  },
  Severity: 3,
  IsFixable: 'false',
  IsConfirmable: 'false',
}

/** Returns the problems of a check: $13 has to be confirmed, above $5,000 corrected; $99 can't be deposited. */
function findings(amount: number) {
  // Exactly 5,000 passes, and 5,000.01 is too high. An amount that isn't a number arrives as NaN,
  // fails each comparison and yields no problems.
  if (amount === 99) return [foreign]
  if (amount > 5000) return [tooHigh]
  return amount === 13 ? [confirmable] : []
}

/**
 * The amount comes as text, so "13.00" has to become 13 to meet the test in `findings`. Taking
 * `about` out of the rest keeps the texts of both languages from being sent along.
 */
const risks = (edition: unknown, amount: string) =>
  findings(Number(amount)).map(({ about, ...finding }) => ({
    RiskFactorLocalizedDescription: inLanguageOf(edition, about),
    ...finding,
  }))

/**
 * The part of a handler's argument that the two readers need, so that they can be handlers
 * themselves and can also be called by the one for updateCheckDeposit.
 */
type Call = { request: Request; params: PathParams }

async function readCheck({ request, params }: Call) {
  // The pictures are sent back as they came. ItemNumber 0 gives the check number 1042, and 3 gives
  // 1045.
  const { CheckAmount, ItemNumber, CheckFront, CheckBack } = await form(request)
  return HttpResponse.json({
    success: true,
    Amount: CheckAmount,
    CheckNumber: String(1042 + Number(ItemNumber)),
    CheckFront,
    CheckBack,
    Risks: risks(params.edition, CheckAmount),
  })
}

/** Replies as the vendor EPS, which returns no pictures and has its own reference for each check. */
async function readAsEps({ request, params }: Call) {
  const { CheckAmount, ItemNumber } = await form(request)
  return HttpResponse.json({
    success: true,
    data: { Item: { Amount: CheckAmount, ItemReference: `HW-${7001 + Number(ItemNumber)}` } },
    Risks: risks(params.edition, CheckAmount),
  })
}

async function bookChecks({ request }: { request: Request }) {
  const values = await form(request)
  // The form is flat, with keys such as data_array[0][amount]. The loop ends at the first index
  // without such a key, so the indexes must run from 0 without gaps. An empty amount still has its
  // key and doesn't end the loop.
  for (let at = 0; `data_array[${at}][amount]` in values; at++) {
    const value = (field: string) => values[`data_array[${at}][${field}]`]
    // Uses || and not ??, because an empty company has to fall back to the person's name too.
    const name = value('company') || `${value('first_name')} ${value('last_name')}`
    const isForTeam = value('donation_credit') === 'My Team'
    // An anonymous gift is passed on with an empty name, and an empty email as undefined.
    give(
      value('anonymous') === 'YES' ? '' : name,
      Number(value('amount')),
      value('billing_email') || undefined,
      isForTeam,
    )
  }
  return HttpResponse.json({ success: true })
}

const done = () => HttpResponse.json({ success: true })

/** Answers a search with the entries whose name contains the searched text. */
const byName =
  <Hit extends object>(hits: Hit[], parameter: string, nameOf: (hit: Hit) => string) =>
  ({ request }: { request: Request }) => {
    // A missing parameter becomes an empty text, which each name contains, so the whole list is
    // returned.
    const wanted = new URL(request.url).searchParams.get(parameter)?.toLowerCase() ?? ''
    return HttpResponse.json(hits.filter((hit) => nameOf(hit).toLowerCase().includes(wanted)))
  }

/**
 * A search for "walk" finds three of these: both Harbour Walks and the event with the escaped
 * name. The dates are worked out once, when the module loads.
 */
const events = [
  { esid: '2701', name: 'Harbour Walk', date: `${saturday(20)} 09:00:00` },
  { esid: '2601', name: 'Harbour Walk', date: `${saturday(-32)} 09:00:00` },
  { esid: '2702', name: 'Lighthouse Run', date: `${today} 08:00:00` },
  // The platform escapes names as in markup, and doesn't know the date of each event.
  { esid: '3301', name: 'Walk &amp; Ride', date: null },
]

const donationForms = [
  { title: 'General fund', form_id: '71', donation_level_id: '711', level_value: '5.00' },
  { title: 'Winter appeal', form_id: '72', donation_level_id: '721', level_value: '25.00' },
]

const person = (ConsId: string, FirstName: string, LastName: string, city = 'Halifax') => ({
  ConsId,
  ConsName: { FirstName, LastName },
  PrimaryEmail: `${FirstName}.${LastName}@example.org`.toLowerCase(),
  HomeAddress: { Street1: '27 Wharf Street', Street2: null, City: city, State: 'ME', Zip: '04101' },
})

/**
 * All three share a last name, so a search for "tor" returns several hits, with and without a
 * team.
 */
const participants = [
  { Participant: person('4410201', 'Ana', 'Torres'), TeamName: 'Tide Walkers' },
  { Participant: person('4410202', 'Leo', 'Torres'), TeamName: null },
  { Participant: person('4410233', 'Marcus', 'Torres'), TeamName: 'Tide Walkers' },
]

const teams = [
  { TeamId: '901', Name: 'Tide Walkers' },
  { TeamId: '904', Name: 'Night Walkers' },
]

/**
 * The email is built from the name, so these two have the same one and differ only by ConsId and
 * city.
 */
const donors = [
  person('5501', 'Marcus', 'Bell', 'Portland'),
  person('5502', 'Marcus', 'Bell', 'Bangor'),
]

const platform = '*/mobiles/:edition'

const help = {
  en: `
    <h2>Before you start</h2>
    <p>Write "For Deposit Only" on the back of the check, and lay it on a dark, even surface.</p>
    <h2>After the deposit</h2>
    <p>Write VOID across the check, keep it for 14 days, then dispose of it.</p>`,
  fr: `
    <h2>Avant de commencer</h2>
    <p>Écrivez « Pour dépôt seulement » au dos du chèque et posez-le sur une surface sombre et plane.</p>
    <h2>Après le dépôt</h2>
    <p>Écrivez NUL sur le chèque, conservez-le pendant 14 jours, puis jetez-le.</p>`,
}

/**
 * The vendor set for "zevora" and the test for that edition in updateCheckDeposit belong together:
 * if only one of them changed, the app could get the reply of the other vendor.
 */
export const deposit: DemoRoom = {
  settings: {
    all: {
      check_deposit_company_donations: 'true',
      check_deposit_team_donations: 'true',
      admin_check_donor_search_enabled: 'true',
    },
    zevora: { check_deposit_vendor: 'eps' },
  },
  replies: [
    http.post(`${platform}/createCheckDeposit`, done),
    http.post(`${platform}/createCheckDepositEps`, done),
    http.post(`${platform}/addDepositItem`, readCheck),
    http.post(`${platform}/addDepositItemEps`, readAsEps),
    // Both vendors share this call, so the event's edition tells which of them answers.
    http.post(`${platform}/updateCheckDeposit`, (call) =>
      demo.event.edition === 'zevora' ? readAsEps(call) : readCheck(call),
    ),
    http.post(`${platform}/getCheckPayerInformation`, () =>
      HttpResponse.json({ success: true, ...payers[checksRead++ % payers.length] }),
    ),
    http.post(`${platform}/removeCheckDeposit`, done),
    http.post(`${platform}/removeCheckDepositEps`, done),
    http.post(`${platform}/postCheckDepositMultiple`, bookChecks),
    http.post(`${platform}/postCheckDepositMultipleEps`, bookChecks),
    http.post(`${platform}/endCheckDepositSession`, done),
    http.post(`${platform}/endCheckDepositSessionEps`, done),
    http.post(`${platform}/endCheckDepositSessionNoDeleteEps`, done),
    http.post(`${platform}/addCheckDepositKylmar`, async ({ request }) => {
      // In this form `anonymous` is "true", while `bookChecks` looks for "YES".
      const { donorFirstName, donorLastName, anonymous, giftAmount } = await form(request)
      give(anonymous === 'true' ? '' : `${donorFirstName} ${donorLastName}`, Number(giftAmount))
      return done()
    }),
    http.post(`${platform}/addCashGift`, async ({ request }) => {
      const { first_name, last_name, email, amount } = await form(request)
      // The argument that credits a gift to the team is left out here, unlike in `bookChecks`.
      give(`${first_name} ${last_name}`, Number(amount), email || undefined)
      return done()
    }),

    http.get(
      `${platform}/getEventsByName`,
      byName(events, 'eventname', ({ name }) => name),
    ),
    http.get(
      `${platform}/getDonationForms`,
      byName(donationForms, 'donationform', (hit) => hit.title),
    ),
    http.get(
      `${platform}/findParticipantREST`,
      byName(participants, 'last_name', ({ Participant }) => Participant.ConsName.LastName),
    ),
    http.get(
      `${platform}/findTeam`,
      byName(teams, 'team_name', ({ Name }) => Name),
    ),
    http.get(
      `${platform}/findDonor`,
      byName(donors, 'last_name', (hit) => hit.ConsName.LastName),
    ),

    http.get('*/applications/:edition/mobile/checkprocessing/checkprocessing.html', ({ params }) =>
      HttpResponse.html(inLanguageOf(params.edition, help)),
    ),
  ],
}
