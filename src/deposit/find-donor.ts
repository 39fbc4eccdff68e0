import { draw, fieldValue, find, hide, html, show } from '../core/drawing'
import { type Page, turnBack } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { check as checkForm, rule, setChoice } from '../core/parts/forms'
import { usStates } from '../core/parts/states'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { chosenEvent } from './chosen-event'
import { InitializeDeposit } from './course'
import { type DonorSearchHit, nameOfCredit, nameOfPerson } from './credit'
import { deposit } from './deposit'
import { isChoosing } from './deposit-pages'
import markup from './find-donor.html?raw'
import { ignoreEnter, reportUnlessEnter } from './pressed'
import { staffCategoryNbsp } from './report'
import { searchPlace, staffSearch } from './search'

const report = (label: string) => PL.gaTrackEvent(staffCategoryNbsp, 'find donor', label)

const donors = staffSearch<DonorSearchHit>({
  table: 'mobile_check_deposit_admin_find_donor_table',
  endpoint: 'findDonor',
  columns: [
    {
      label: 'mobile_check_deposit_admin_find_participant_name',
      value: ({ ConsName }) => nameOfPerson(ConsName),
    },
    { label: 'mobile_check_deposit_admin_find_donor_city', value: (hit) => hit.HomeAddress?.City },
    {
      label: 'mobile_check_deposit_admin_find_donor_state',
      value: (hit) => hit.HomeAddress?.State,
    },
  ],
  linesBelowName: ({ ConsId, HomeAddress, PrimaryEmail }) => [
    String(ConsId),
    [HomeAddress?.Street1, HomeAddress?.Street2, HomeAddress?.Zip].filter(Boolean).join(', '),
    PrimaryEmail,
  ],
  longPressDialog: {
    title: 'mobile_check_deposit_admin_find_donor_details',
    gaLabel: 'tap and hold for donor lightbox',
    lines: ({ ConsId, ConsName, HomeAddress, PrimaryEmail }) => [
      String(ConsId),
      nameOfPerson(ConsName),
      HomeAddress?.Street1,
      HomeAddress?.Street2,
      `${HomeAddress?.City ?? ''}, ${HomeAddress?.State ?? ''} ${HomeAddress?.Zip ?? ''}`,
      '',
      PrimaryEmail,
    ],
  },
  chooseLabel: 'staff_select_donor',
  choose(donor) {
    report('donor action arrow')
    startStaffDeposit(donor)
  },
  nothingFound: 'mobile_check_deposit_admin_find_donor_none_found',
  report: ['find donor', 'no results found error'],
})

const bar = 'check_deposit_find_donor_tabs'
const { tabBar, tabTaps } = tabSet({
  checkDepositAdminFindDonorMenuConsIdClick: {
    bar,
    id: 'check_deposit_find_donor_by_id_tab',
    label: 'mobile_check_deposit_admin_find_donor_menu_cons_id',
    panel: '#check_deposit_donor_by_id',
    report: [staffCategoryNbsp, 'find donor', 'donor search by cons id'],
  },
  checkDepositAdminFindDonorMenuNameClick: {
    bar,
    id: 'check_deposit_find_donor_by_name_tab',
    label: 'mobile_check_deposit_admin_find_donor_menu_name',
    panel: '#check_deposit_donor_by_name',
    report: [staffCategoryNbsp, 'find donor', 'donor search by name'],
  },
})
export const donorTabs = tabTaps

/** The page on which staff look up the donor of the checks, whose details are then filled in. */
export const findDonorPage: Page = {
  id: 'check-deposit-admin-find-donor',
  mayOpen: isChoosing,
  markup: markup
    .replace('{tabs}', tabBar(bar))
    .replace('{results}', searchPlace('mobile_check_deposit_admin_find_donor_table')),
  beforeShow() {
    donors.clear()
    emptyForm(findDonorPage.id)
    setChoice(field('state'), usStates)
    drawCredit()
    const zip = PL.check_deposit_admin_donor_zip_required ? 'zip_required' : 'zip'
    draw('#check_deposit_donor_zip_label', text(`mobile_check_deposit_admin_find_donor_${zip}`))
    hide('#check_deposit_donor_not_found')
    // Odd, but kept: Enter searches for the names, but not for the id.
    find(field('cons_id'))?.addEventListener('keydown', ignoreEnter)
    for (const name of fields) {
      const input = find(field(name))
      if (input) input.onclick = () => report(`donor ${name.replace('_', ' ')} field`)
    }
  },
}

/** Continues after the choice of the credit: with the search for the donor, or with the first check. */
export function goOnWithCredit(): void {
  if (PL.admin_check_donor_search_enabled) PL.changePage(`#${findDonorPage.id}`)
  else startStaffDeposit()
}

function startStaffDeposit(donor?: DonorSearchHit): Promise<void> {
  deposit().credit.knownDonor = donor
  return InitializeDeposit()
}

/** Shows to whom the deposit is credited. */
function drawCredit(): void {
  const label = (name: 'donation_form' | 'participant' | 'team') =>
    text(`mobile_check_deposit_admin_find_donor_${name}`)
  const { credit } = deposit()
  const name = nameOfCredit(credit) ?? ''
  if (credit.form) return draw('#check_deposit_find_donor_credit', [label('donation_form'), name])
  const event = text('mobile_check_deposit_admin_find_participant_event_name')
  const creditedName = {
    Participant: [label('participant'), name],
    Team: [label('team'), name],
    Event: [],
  }
  draw('#check_deposit_find_donor_credit', [
    event,
    chosenEvent(),
    html`<br />`,
    ...creditedName[credit.recipient],
  ])
}

const fieldsByName = ['first_name', 'last_name', 'city', 'state', 'zip']
const fields = ['cons_id', ...fieldsByName]
const field = (name: string) => `#check_deposit_donor_${name}`
const typed = (name: string) => fieldValue(field(name))

async function search(values: Record<string, string>): Promise<void> {
  const known = Object.entries(values).filter(([, value]) => value !== '')
  await donors.find(Object.fromEntries(known))
  // "Can't find the donor?" also shows below results, which may be other people of the same name.
  show('#check_deposit_donor_not_found')
}

const missing = (name: string, message: TextKey) => rule(field(name), typed(name) === '', message)

export async function searchDonorConsId(): Promise<void> {
  report('donor search cons id button')
  const isComplete = checkForm(
    [missing('cons_id', 'mobile_check_deposit_admin_find_donor_cons_id_missing')],
    { title: 'notice' },
  )
  if (!isComplete) return report('no cons id error')
  await search({ cons_id: typed('cons_id') })
}

export async function searchDonor(): Promise<void> {
  // Enter in a field searches, too, but analytics counts only taps.
  reportUnlessEnter(() => report('donor search button'))
  const names = [
    missing('first_name', 'mobile_check_deposit_admin_find_donor_name'),
    missing('last_name', 'mobile_check_deposit_admin_find_donor_name'),
  ]
  const zip = PL.check_deposit_admin_donor_zip_required
    ? [missing('zip', 'mobile_check_deposit_admin_find_donor_zip_error')]
    : []
  if (!checkForm([...names, ...zip], { title: 'notice' })) {
    return report(names.some(({ isBroken }) => isBroken) ? 'no name error' : 'no zip error')
  }
  await search(Object.fromEntries(fieldsByName.map((name) => [name, typed(name)])))
}

/** Begins the deposit without a known donor, who is then read off each check. */
export function createConstituent(): Promise<void> {
  report('donor create constituent')
  return startStaffDeposit()
}

export function leaveDonorSearch(): void {
  report('donor back button')
  turnBack()
}
