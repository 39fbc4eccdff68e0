import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { currentPage, isUnfinished, leavePage } from '../core/pages'
import { PL, resetSession } from '../core/pl'
import { pause } from '../core/time'
import { camera } from '../device/camera'
import { checkCapture } from '../device/check-capture'
import { files } from '../device/files'
import { captureSide } from './capture'
import { dayOf } from './chosen-event'

const requests = recordRequests()
const sentTo = (name: string) => requests.to(name).map(({ form }) => form)

const review = 'check-deposit-review'
const scan = 'check-deposit-scan'
const list = 'check-deposit-review-deposits'
const search = 'check-deposit-admin-find-event'
const searchWithin = 'check-deposit-admin-find-participant'

// The ids of the demo
const [harbourWalk, tideWalkers, nightWalkers] = ['2701', '901', '904']
const anaTorres = '4410201'
const marcusBell = '5501'

let people = 0
/** Each test has a participant of its own, because a begun deposit is kept for its participant. */
const signIn = (user_esid = String(people)) =>
  signedIn({ user_esid, registration_id: `r${user_esid}` })

beforeEach(async () => {
  await open('base-fundraise')
  people++
  signIn()
  simulate.permission('camera', 'granted')
  readOffChecks()
})

/** Makes the platform read Marcus Bell off each check, but for these fields. */
function readOffChecks(fields: object = {}): void {
  const payer = { first_name: 'Marcus', last_name: 'Bell', street_1: '27 Wharf Street' }
  const place = { city: 'Portland', state: 'ME', zip: '04101' }
  worker.use(
    http.post('*/getCheckPayerInformation', () =>
      HttpResponse.json({ success: true, ...payer, ...place, ...fields }),
    ),
  )
}

afterEach(async () => {
  closeModal()
  simulate.network('wifi')
  // Waits until the test's own deposit has sent its last calls.
  await vi.waitUntil(() => currentPage() !== 'check-deposit-waiting')
  // Without an id, half-written forms aren't kept for the next test.
  Object.assign(appCfg, { user_esid: undefined, registration_id: undefined })
  resetSession()
  useEdition('halden')
  requests.sent.length = 0
})

async function takePictures(sides = ['front', 'back']): Promise<void> {
  await opens(scan)
  for (const side of sides) {
    click(`#check_deposit_scan_${side}`)
    await appears(`#check_deposit_scan_${side}[aria-pressed=true]`)
  }
}

async function scanCheck(amount: string): Promise<void> {
  await takePictures()
  type('#check_deposit_scan_amount_field', amount)
  click('#check_deposit_scan_next')
}

type Search = { page: string; field: string; name: string; action: string }

/** Searches on a page for staff, and selects the first result. */
async function choose({ page, field, name, action }: Search): Promise<void> {
  await opens(page)
  // The keyboards of phones add a space after a suggested word.
  type(`#check_deposit_${field}`, `${name} `)
  click(`#${page} [data-action="${action}"]`)
  await appears(`#${page} tbody button`)
  click(`#${page} tbody button`)
}

async function searchAsStaff({ looksForDonor = false, offersForms = false } = {}): Promise<void> {
  Object.assign(appCfg, { checkAdmin: true, admin_check_general_donations: offersForms })
  PL.admin_check_donor_search_enabled = looksForDonor
  await open(search)
}

/** Begins a deposit of staff for a team. */
async function openForTeam(): Promise<void> {
  await searchAsStaff()
  await chooseTeam()
  await opens(scan)
}

const chooseEvent = () =>
  choose({
    page: search,
    field: 'find_event_name',
    name: 'harbour walk',
    action: 'searchEventOrForm',
  })

async function chooseTeam(name = 'tide walkers'): Promise<void> {
  await chooseEvent()
  await opens(searchWithin)
  click(`#${searchWithin} [data-args='["Team"]']`)
  await chooseTeamWithin(name)
}

const chooseTeamWithin = (name: string) =>
  choose({ page: searchWithin, field: 'find_team_name', name, action: 'searchTeam' })

/** Begins a deposit of staff for a team, and scans the first check. */
async function startForTeam(): Promise<void> {
  await openForTeam()
  await scanCheck('250.00')
  await opens(review)
}

/** Corrects the amount by the pencil beside it, on the review page or on that with the vendor's problems. */
function correctAmount(page: 'review' | 'error', amount: string): void {
  click(`#check_deposit_${page}_check button`)
  type('#mobile_check_deposit_review_change_check_amount', amount)
  click('.modal .btn')
}

/** Confirms the warning before a check is deleted or the deposit cancelled. */
const giveUp = () => click('.modal .btn:last-child')

/** The buttons "Close" after a missing answer, and "Leave" before an unfinished page closes. */
const secondAnswer = '.question .btn:last-child'

const submitReview = () => click('#mobile_check_deposit_review_submit')

/** Amounts that the demo's check vendor wants confirmed or corrected, and one with which it ends the deposit. */
const toConfirm = '13.00'
const toCorrect = '6000.00'
const excluded = '99.00'

const lost = () => HttpResponse.error()
const refused = () => HttpResponse.json({ success: false, status: 'No such bank.' })

/** Holds back the next answer to a call; returns the function that releases it. */
function heldBack(endpoint: string): () => void {
  const { promise, resolve } = Promise.withResolvers<undefined>()
  // An empty answer leaves the call to the next handler, usually the demo's.
  worker.use(http.post(`*/${endpoint}`, () => promise, { once: true }))
  return () => resolve(undefined)
}

test('a participant deposits one check once, however often each button is tapped', async () => {
  PL.InitializeDeposit()
  PL.InitializeDeposit()
  await scanCheck('250.00')
  click('#check_deposit_scan_next')
  await opens(review)
  for (let tap = 0; tap < 20; tap++) {
    submitReview()
    // Lets the first tap's code run on.
    await null
  }
  await opens('check-deposit-confirmation')

  expect(sentTo('createCheckDeposit')).toEqual([{ ajax: '1' }])
  expect(sentTo('addDepositItem')).toMatchObject([{ ItemNumber: '0', CheckAmount: '250.00' }])
  expect(sentTo('postCheckDepositMultiple')).toHaveLength(1)
  expect(sentTo('postCheckDepositMultiple')[0]).toMatchObject({
    'data_array[0][last_name]': 'Bell',
    'data_array[0][amount]': '250.00',
    'data_array[0][donation_credit]': 'My Participant Page',
    'data_array[0][is_company]': 'NO',
  })
  simulate.back()
  await opens('base-fundraise')
  expect(sentTo('endCheckDepositSession')).toHaveLength(1)
})

test('accents on a check become plain letters, and letters that can’t are named', async () => {
  readOffChecks({ first_name: 'Élodie', street_1: '3 rue de l’Église', zip: 10001 })
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_street')?.value).toBe('3 rue de l’Eglise')
  type('#check_deposit_city', 'St. Jérôme!')
  expect(find<HTMLInputElement>('#check_deposit_city')?.value).toBe('St. Jerome')
  type('#check_deposit_last_name', 'Côté 李')
  submitReview()
  await appears('.problem')
  expect(textIn('.problem')).toBe('Please write “李” in plain letters.')
  const field = expect.element(find('#check_deposit_last_name') as HTMLElement)
  await field.toHaveAccessibleName('Last Name')
  await field.toHaveAccessibleDescription('Please write “李” in plain letters.')
  // The field leaves out the "&", which the platform refuses.
  type('#check_deposit_last_name', 'Côté & Fils')
  // A phone in Arabic may have no other digits.
  type('#check_deposit_zip', '٠٤١٠١')
  submitReview()
  await opens('check-deposit-confirmation')
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    {
      'data_array[0][first_name]': 'Elodie',
      'data_array[0][last_name]': 'Cote Fils',
      'data_array[0][billing_street1]': "3 rue de l'Eglise",
      'data_array[0][billing_city]': 'St. Jerome',
      'data_array[0][billing_zip]': '04101',
    },
  ])
})

test('a misread state isn’t posted unseen, but has to be chosen', async () => {
  readOffChecks({ state: 'M3' })
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  submitReview()
  await appears('#check_deposit_state[aria-invalid=true]')
  expect(sentTo('postCheckDepositMultiple')).toEqual([])
})

test('a word that a phone’s keyboard composes is sent in the plain letters that show', async () => {
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  const street = find<HTMLInputElement>('#check_deposit_street')
  street?.select()
  const text = '27 Whárf Street'
  const end = text.length
  await cdp().send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
  await cdp().send('Input.insertText', { text })
  expect(street?.value).toBe('27 Wharf Street')
  submitReview()
  await opens('check-deposit-confirmation')
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    { 'data_array[0][billing_street1]': '27 Wharf Street' },
  ])
})

test('two quick taps on "Cancel" lead back to the donations, not further', async () => {
  PL.InitializeDeposit()
  await opens(scan)
  // The second tap comes when the change of page has begun, but isn't complete.
  const tap = () => click('[data-action="cancelScan"]')
  setTimeout(tap)
  tap()
  await opens('base-fundraise')
  await pause(100)
  expect(currentPage()).toBe('base-fundraise')
})

test('an amount is read as it was meant, and one of zero is refused at its field', async () => {
  PL.InitializeDeposit()
  await scanCheck('$0.00')
  await appears(`#${scan} .problem`)
  expect(sentTo('addDepositItem')).toHaveLength(0)
  type('#check_deposit_scan_amount_field', '25,50')
  click('#check_deposit_scan_next')
  await opens(review)
  expect(sentTo('addDepositItem')).toMatchObject([{ CheckAmount: '25.50' }])
})

test('without a network the page of a check stays open, with all that was entered', async () => {
  PL.InitializeDeposit()
  await opens(scan)
  simulate.network('none')
  await scanCheck('250.00')
  await appears('.question')
  // The question shows over the page of the check, without a spinner.
  expect([currentPage(), isShown('.pl-ui-loader')]).toEqual([scan, false])
  closeModal()
  await pause(50)
  expect(currentPage()).toBe(scan)

  simulate.network('wifi')
  click('#check_deposit_scan_next')
  await opens(review)
  type('#check_deposit_first_name', 'Marc')
  simulate.network('none')
  submitReview()
  await appears('.question')
  click(secondAnswer)
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_first_name')?.value).toBe('Marc')
})

test.each([
  ['refused for a reason', refused, 'No such bank.'],
  [
    'refused without a reason',
    () => HttpResponse.json({ success: false, status: 'failed' }),
    'The check deposit cannot be completed at this time.',
  ],
])('a check that is %s ends the deposit with a message', async (_, reply, message) => {
  worker.use(http.post('*/addDepositItem', reply))
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Error!')
  expect(textIn('.modal__message')).toContain(message)
  expect(textIn('.modal .btn')).toBe('Close')
  await opens('base-fundraise')
  expect(sentTo('endCheckDepositSession')).toHaveLength(1)
  // The next deposit begins without the refused check.
  PL.InitializeDeposit()
  await opens(scan)
  expect(isShown('#check_deposit_scan_next')).toBe(false)
})

test('a check whose answer got lost is still there, and is sent again in a new session', async () => {
  worker.use(http.post('*/addDepositItem', lost, { once: true }))
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('Nothing has been deposited.')
  closeModal()
  await opens(scan)
  expect(sentTo('endCheckDepositSession')).toHaveLength(1)
  click('#check_deposit_scan_next')
  await opens(review)
  expect(sentTo('createCheckDeposit')).toHaveLength(2)
  expect(sentTo('addDepositItem').at(-1)).toMatchObject({ ItemNumber: '0', CheckAmount: '250.00' })
})

/** Loses the answer to the next posted check. The participant's donations then have these names, at $250 each. */
function losePosted(gifts: string[]): void {
  const donors = () => gifts.map((name) => ({ name, amount: 250 }))
  worker.use(
    http.post('*/postCheckDepositMultiple', lost, { once: true }),
    http.get('*/myDonors', () => HttpResponse.json({ data: { donors: donors() } })),
  )
}

test('a second check of the same donor is posted, though the first got no answer and arrived', async () => {
  const gifts: string[] = []
  losePosted(gifts)
  const deposit = async () => {
    PL.InitializeDeposit()
    await scanCheck('250.00')
    await opens(review)
    submitReview()
  }
  await deposit()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('may have arrived')
  closeModal()
  await opens('base-fundraise')
  gifts.push('Marcus Bell')
  await deposit()
  await opens('check-deposit-confirmation')
  expect(sentTo('postCheckDepositMultiple')).toHaveLength(2)
})

test('a check for the team is looked for among the team’s gifts', async () => {
  Object.assign(PL, { check_deposit_team_donations: true, isOnTeam: true })
  const donors: object[] = []
  worker.use(
    http.get('*/teamDonors', () => HttpResponse.json({ data: { donors } })),
    http.post('*/postCheckDepositMultiple', lost),
  )
  const depositForTeam = async () => {
    PL.InitializeDeposit()
    await scanCheck('250.00')
    await opens(review)
    const credit = find<HTMLSelectElement>('#check_deposit_donation_credit')
    if (credit) credit.value = 'My Team'
    credit?.dispatchEvent(new Event('change', { bubbles: true }))
  }
  await depositForTeam()
  submitReview()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('look among the donations of your team')
  closeModal()
  await opens('base-fundraise')
  await depositForTeam()
  // The app loaded the team's gifts when this deposit began, so it takes a new one for the check.
  donors.push({ name: 'Marcus Bell', amount: 250 })
  submitReview()
  await opens('check-deposit-confirmation')
})

test('a gift to the staff’s own page is not taken for a check that they deposit for others', async () => {
  const gifts: string[] = []
  losePosted(gifts)
  // Their deposit as a participant loads the list of their donations, which is still empty.
  PL.InitializeDeposit()
  await opens(scan)
  click('[data-action="cancelScan"]')
  await opens('base-fundraise')
  gifts.push('Marcus Bell')
  await startForTeam()
  submitReview()
  await opens(list)
  click('[data-action="submitDeposits"]')
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('may have arrived')
  // The list of checks is gone, so the dialog names the check to look for.
  expect(textIn('.modal__message')).toContain('Tide Walkers: Marcus Bell, $250.00')
})

test('a check that was still posted at a sign-out does not hold up the next person’s', async () => {
  worker.use(http.post('*/postCheckDepositMultiple', () => new Promise<Response>(() => {})))
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  submitReview()
  await vi.waitUntil(() => sentTo('postCheckDepositMultiple').length)
  resetSession()
  await open('base-fundraise')
  signIn('next')
  PL.InitializeDeposit()
  await opens(scan)
})

test('problems that the vendor finds can be confirmed or corrected, or end the deposit', async () => {
  PL.InitializeDeposit()
  await scanCheck(toConfirm)
  await opens('check-deposit-error')
  click('#check_deposit_findings .btn')
  await opens(review)
  expect(sentTo('updateCheckDeposit')).toHaveLength(0)

  // A higher amount goes to the vendor, who wants it corrected.
  type('#check_deposit_last_name', 'Belling')
  correctAmount('review', toCorrect)
  submitReview()
  await opens('check-deposit-error')
  // The page must not show the first amount again, because the vendor has the new one.
  const answer = heldBack('updateCheckDeposit')
  click('#check_deposit_findings .btn')
  await opens('check-deposit-waiting')
  answer()
  await opens('check-deposit-error')
  expect(textIn('.check_deposit_amount')).toBe('$6,000.00')
  correctAmount('error', '600.00')
  click('#check_deposit_findings .btn')
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_last_name')?.value).toBe('Belling')
  expect(sentTo('updateCheckDeposit').map(({ CheckAmount }) => CheckAmount)).toEqual([
    toCorrect,
    toCorrect,
    '600.00',
  ])

  simulate.back()
  giveUp()
  await opens('base-fundraise')
  PL.InitializeDeposit()
  await scanCheck(excluded)
  await opens('check-deposit-error')
  expect(textIn('#check_deposit_findings .btn')).toBe('Cancel')
})

test.each([
  ['en', 'May 15, 2027'],
  ['fr', '15 mai 2027'],
  ['es', '15 may 2027'],
])('in "%s" staff tell events of one name apart by a day like %s', (language, day) => {
  appCfg.db_language = language
  expect(dayOf({ esid: '2701', date: '2027-05-15 09:00:00' })).toBe(day)
  appCfg.db_language = 'en'
})

test.each([
  ['Participant', 'searchPart', 'find_last_name', 'torres', { user_esid: anaTorres }],
  ['Team', 'searchTeam', 'find_team_name', 'tide walkers', { team_esid: tideWalkers }],
  ['Event', 'creditWholeEvent', undefined, '', { event_deposit: '1' }],
])('a deposit of staff for a %s is credited there', async (kind, action, field, name, credit) => {
  await searchAsStaff()
  await chooseEvent()
  await opens(searchWithin)
  click(`#${searchWithin} [data-args='["${kind}"]']`)
  if (field) await choose({ page: searchWithin, field, name, action })
  else click(`[data-action="${action}"]`)
  await opens(scan)
  expect(sentTo('createCheckDeposit')).toEqual([{ ajax: '1', event_esid: harbourWalk, ...credit }])
})

test('a donation form that staff tapped without a network gives way to the team they choose', async () => {
  await searchAsStaff({ offersForms: true })
  // Finds the demo's donation form "General fund".
  type('#check_deposit_find_event_name', 'fund')
  click('[data-action="searchEventOrForm"]')
  await appears(`#${search} tbody button`)
  simulate.network('none')
  click(`#${search} tbody button`)
  await appears('.connection-box')
  closeModal()
  simulate.network('wifi')
  click('#mobile_check_deposit_admin_find_event_radio_p2p_event')
  await chooseTeam()
  await opens(scan)
  expect(sentTo('createCheckDeposit')).toMatchObject([{ team_esid: tideWalkers }])
})

test('staff add a further check, which begins with a donor of its own, and remove the first', async () => {
  await startForTeam()
  type('#check_deposit_email', 'marcus@example.org')
  click('#anonymous_toggle')
  click('[data-action="submitReviewForAnother"]')
  await scanCheck('40.00')
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_email')?.value).toBe('')
  expect(find<HTMLInputElement>('#anonymous_toggle')?.checked).toBe(false)
  submitReview()
  await opens(list)

  click(`#${list} [aria-label="Edit: Marcus Bell, $250.00"]`)
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_email')?.value).toBe('marcus@example.org')
  // A corrected donor is kept, even if the vendor has a question about the new amount.
  type('#check_deposit_email', 'bell@example.org')
  correctAmount('review', toCorrect)
  submitReview()
  await opens('check-deposit-error')
  simulate.back()
  // The question is about this check only, not about the whole deposit.
  expect(textIn('.modal')).toContain('Delete Check')
  closeModal()
  correctAmount('error', '600.00')
  click('#check_deposit_findings .btn')
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_email')?.value).toBe('bell@example.org')

  click('[data-action="deleteReviewedCheck"]')
  expect(sentTo('removeCheckDeposit')).toHaveLength(0)
  giveUp()
  await opens(list)
  // The demo gives the first check the number 1042.
  expect(sentTo('removeCheckDeposit')).toMatchObject([{ ItemNumber: '0', CheckNumber: '1042' }])
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  const [batch] = sentTo('postCheckDepositMultiple')
  expect(batch).toMatchObject({
    'data_array[0][ItemNumber]': '1',
    'data_array[0][donation_credit]': 'My Team',
  })
  expect(batch).not.toHaveProperty('data_array[1][ItemNumber]')
})

test.each([
  ['a lost answer to a further check', 'addDepositItem', lost],
  ['a further check that is refused', 'addDepositItem', refused],
  ['a lost answer to a removal', 'removeCheckDeposit', lost],
])('%s keeps the other checks of staff', async (_, endpoint, answer) => {
  await startForTeam()
  click('[data-action="submitReviewForAnother"]')
  await scanCheck('40.00')
  await opens(review)
  submitReview()
  await opens(list)
  worker.use(http.post(`*/${endpoint}`, answer, { once: true }))
  if (endpoint === 'removeCheckDeposit') {
    click(`#${list} tbody button`)
    await opens(review)
    click('[data-action="deleteReviewedCheck"]')
    giveUp()
  } else {
    click('[data-action="depositAnother"]')
    await scanCheck('60.00')
  }
  await appears('.modal__message')
  expect(textIn('.modal__message')).toContain('Nothing has been deposited.')
  closeModal()
  await vi.waitUntil(() => currentPage() !== 'check-deposit-waiting')
  simulate.back()
  // A check that wasn't added is deleted when staff go back.
  if (endpoint === 'addDepositItem') giveUp()
  await opens(list)

  requests.sent.length = 0
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  // The deposit begins anew at the vendor, with both checks.
  expect(sentTo('createCheckDeposit')).toHaveLength(1)
  expect(sentTo('addDepositItem').map(({ CheckAmount }) => CheckAmount)).toEqual([
    '250.00',
    '40.00',
  ])
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    { 'data_array[0][amount]': '250.00', 'data_array[1][amount]': '40.00' },
  ])
})

test('a corrected amount is sent again if the vendor reads the check anew', async () => {
  // The vendor reads another amount than staff have typed, each time that it gets the check.
  const misread = { success: true, Amount: '1,124.00', CheckNumber: '1042' }
  worker.use(http.post('*/addDepositItem', () => HttpResponse.json(misread)))
  await openForTeam()
  await scanCheck('1123.45')
  await opens(review)
  expect(textIn('.check_deposit_amount')).toBe('$1,124.00')
  correctAmount('review', '130.00')
  submitReview()
  await opens(list)
  worker.use(http.post('*/postCheckDepositMultiple', refused, { once: true }))
  click('[data-action="submitDeposits"]')
  await appears('.modal__message')
  closeModal()
  await opens(list)

  requests.sent.length = 0
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  expect(sentTo('updateCheckDeposit')).toMatchObject([{ ItemNumber: '0', CheckAmount: '130.00' }])
})

test('a check that the vendor refuses when it is added anew can be taken out of the list', async () => {
  await startForTeam()
  click('[data-action="submitReviewForAnother"]')
  await scanCheck('40.00')
  await opens(review)
  submitReview()
  await opens(list)
  const submit = async (endpoint: string) => {
    worker.use(http.post(`*/${endpoint}`, refused, { once: true }))
    click('[data-action="submitDeposits"]')
    await appears('.modal__message')
    closeModal()
    await opens(list)
  }
  await submit('postCheckDepositMultiple')
  await submit('addDepositItem')
  worker.use(http.post('*/addDepositItem', refused, { once: true }))
  click(`#${list} tbody button`)
  await opens(review)
  click('[data-action="deleteReviewedCheck"]')
  giveUp()
  await opens(list)
  expect(textIn(`#${list} tbody`)).not.toContain('250.00')
})

/** Ends the session, and signs the same person in again. */
async function signInAgain(role: 'staff' | 'participant' = 'participant'): Promise<void> {
  resetSession()
  await open(role === 'staff' ? 'home' : 'base-fundraise')
  signIn()
  appCfg.checkAdmin = role === 'staff'
}

test('a push message asks before it leaves a check, which later continues where it was', async () => {
  const answer = heldBack('addDepositItem')
  PL.InitializeDeposit()
  await takePictures()
  expect(isUnfinished()).toBe(true)
  await scanCheck('250.00')
  await opens('check-deposit-waiting')
  expect(isShown('#pl-ui-reg-loader')).toBe(true)
  // As a push message opens its page; nothing is unfinished while the platform works.
  await leavePage(() => PL.changePage('#home'))
  await opens('home')
  answer()
  await vi.waitUntil(() => sentTo('getCheckPayerInformation').length)
  await open('base-fundraise')
  PL.InitializeDeposit()
  await opens(review)
  expect(isUnfinished()).toBe(true)
  type('#check_deposit_email', 'bell@example.org')
  // The form is unfinished now, so a question comes first.
  leavePage(() => PL.changePage('#home'))
  await appears('.question')
  click(secondAnswer)
  await opens('home')
  history.back()
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_email')?.value).toBe('bell@example.org')
  submitReview()
  await opens('check-deposit-confirmation')
  expect(sentTo('addDepositItem')).toHaveLength(1)
})

test.each([
  ['posted', 'halden', review, 'submitReview', 'check-deposit-confirmation'],
  [
    'posted in a Kylmar edition',
    'kylop',
    `${review}-kyl`,
    'submitKylmarReview',
    'check-deposit-confirmation-kyl',
  ],
  ['being posted', 'halden', review, 'submitReview', 'check-deposit-waiting'],
])('a check that is %s never comes back as a new one', async (_, edition, page, submit, last) => {
  useEdition(edition)
  if (last === 'check-deposit-waiting') heldBack('postCheckDepositMultiple')
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(page)
  click(`[data-action="${submit}"]`)
  await opens(last)
  await signInAgain()
  PL.InitializeDeposit()
  await opens(scan)
  expect(isShown('#check_deposit_scan_next')).toBe(false)
  expect(find<HTMLInputElement>('#check_deposit_scan_amount_field')?.value).toBe('')
})

test('a begun check is kept only for its participant, even without an id in their event', async () => {
  const enter = async (registration_id: string) => {
    resetSession()
    await open('base-fundraise')
    signedIn({ registration_id, user_esid: '' })
    PL.InitializeDeposit()
    await opens(scan)
    return find<HTMLInputElement>('#check_deposit_scan_amount_field')?.value
  }
  await enter('one')
  type('#check_deposit_scan_amount_field', '250.00')
  expect(await enter('other')).toBe('')
  expect(await enter('one')).toBe('$250.00')
})

test('a check that the vendor still reads at a sign-out is kept only for its participant', async () => {
  heldBack('addDepositItem')
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await vi.waitUntil(() => sentTo('addDepositItem').length)
  resetSession()
  await open('base-fundraise')
  signIn('next')
  PL.InitializeDeposit()
  await opens(scan)
  expect(isShown('#check_deposit_scan_next')).toBe(false)
  await signInAgain()
  PL.InitializeDeposit()
  await opens(scan)
  click('#check_deposit_scan_next')
  await opens(review)
  expect(sentTo('addDepositItem').at(-1)).toMatchObject({ ItemNumber: '0', CheckAmount: '250.00' })
})

test('staff whose session ends at "Submit" find all of their list', async () => {
  await startForTeam()
  click('[data-action="submitReviewForAnother"]')
  await scanCheck('40.00')
  await opens(review)
  submitReview()
  await opens(list)
  const expired = { success: false, status: 'failed', expiredToken: true }
  const reply = () => HttpResponse.json(expired)
  worker.use(http.post('*/postCheckDepositMultiple', reply, { once: true }))
  click('[data-action="submitDeposits"]')
  await appears('.session-box')
  await signInAgain('staff')
  requests.sent.length = 0
  PL.changePage(`#${search}`)
  await opens(list)
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  expect(textIn('#check_deposit_complete_credit')).toContain('Tide Walkers')
  expect(sentTo('createCheckDeposit')).toMatchObject([{ team_esid: tideWalkers }])
  const amounts = sentTo('addDepositItem').map(({ CheckAmount }) => CheckAmount)
  expect(amounts).toEqual(['250.00', '40.00'])
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    { 'data_array[0][amount]': '250.00', 'data_array[1][amount]': '40.00' },
  ])
})

test('the list of staff without an id is kept only for their account, or ends with the session', async () => {
  const account = { registration_id: `r${people}`, user_esid: undefined, event_esid: undefined }
  const enter = async (fields: Partial<typeof appCfg>) => {
    resetSession()
    await open('home')
    signedIn({ ...account, checkAdmin: true, ...fields })
    PL.changePage(`#${search}`)
    await vi.waitUntil(() => currentPage() !== 'home')
    // A kept list can open a moment after the page.
    await pause(100)
    return currentPage()
  }
  const enterOneCheck = async () => {
    await startForTeam()
    submitReview()
    await opens(list)
  }
  expect(await enter({})).toBe(search)
  await enterOneCheck()
  expect(await enter({ registration_id: `colleague of ${people}` })).toBe(search)
  // The same account after a visit to an event as a participant.
  expect(await enter({ user_esid: anaTorres, event_esid: harbourWalk })).toBe(list)

  const unknown = { registration_id: undefined }
  expect(await enter({ ...unknown, sessionId: `one ${people}` })).toBe(search)
  await enterOneCheck()
  expect(await enter({ ...unknown, sessionId: `two ${people}` })).toBe(search)
})

test('staff are told that nothing was deposited if Android has ended the app behind the camera', async () => {
  const taken = Promise.withResolvers<undefined>()
  const capture = vi.spyOn(checkCapture, 'capture').mockReturnValueOnce(taken.promise)
  await openForTeam()
  click('#check_deposit_scan_front')
  await vi.waitUntil(() => capture.mock.calls.length)
  // Another person stands for the restarted app, which knows of no deposit.
  signIn(`${people} anew`)
  await searchAsStaff()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('have not been deposited')
  closeModal()
  await open('my-account')
  await open(search)
  expect(isShown('.modal')).toBe(false)
  taken.resolve(undefined)
})

test('a page that a message opens over the help costs staff none of their list', async () => {
  await startForTeam()
  click('[data-action="submitReviewForAnother"]')
  await opens(scan)
  click(`#${scan} [data-action="showCheckHelp"]`)
  await opens('check-deposit-help')
  await leavePage(() => PL.changePage('#my-account'))
  await opens('my-account')
  PL.changePage(`#${search}`)
  await opens(scan)
  click('[data-action="cancelScan"]')
  await opens(list)
  expect(textIn(`#${list} tbody td`)).toBe('Marcus Bell')
})

test('a correction of a listed check is saved, or given up knowingly', async () => {
  await startForTeam()
  submitReview()
  await opens(list)
  const correct = async (name: string, answer: string) => {
    click(`#${list} tbody button`)
    await opens(review)
    type('#check_deposit_last_name', name)
    simulate.back()
    await appears('.question')
    click(answer)
  }
  await correct('Belling', '.question .btn')
  await opens(review)
  submitReview()
  await opens(list)
  await correct('Nobody', secondAnswer)
  await opens(list)
  expect(textIn(`#${list} tbody td`)).toBe('Marcus Belling')
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    { 'data_array[0][last_name]': 'Belling' },
  ])
})

test('staff who change the credited team are asked before their check is deleted, and begin an empty one', async () => {
  await openForTeam()
  await takePictures()
  type('#check_deposit_scan_amount_field', '40.00')
  simulate.back()
  expect(textIn('.modal')).toContain('delete this check?')
  click('.modal .btn')
  expect(currentPage()).toBe(scan)
  click('#check_deposit_scan_back_button')
  giveUp()
  await opens(searchWithin)
  click(`#${searchWithin} [data-args='["Team"]']`)
  await chooseTeamWithin('night walkers')
  await opens(scan)
  expect(find<HTMLInputElement>('#check_deposit_scan_amount_field')?.value).toBe('')
  expect(find('[id^=check_deposit_scan_][aria-pressed=true]')).toBeUndefined()
  await scanCheck('250.00')
  await opens(review)
  expect(sentTo('createCheckDeposit')).toMatchObject([
    { team_esid: tideWalkers },
    { team_esid: nightWalkers },
  ])
})

test('a deposit that was given up can’t be entered again', async () => {
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  click('[data-action="cancelReview"]')
  giveUp()
  await opens('base-fundraise')
  location.hash = review
  await vi.waitUntil(() => location.hash === '#base-fundraise')
  expect(currentPage()).toBe('base-fundraise')
})

test('a new deposit begins only after the last one has ended, because that end would end the new one, too', async () => {
  const answer = heldBack('endCheckDepositSession')
  PL.InitializeDeposit()
  await opens(scan)
  click('[data-action="cancelScan"]')
  await opens('base-fundraise')
  PL.InitializeDeposit()
  await opens('check-deposit-waiting')
  await pause(100)
  expect(sentTo('createCheckDeposit')).toHaveLength(1)
  answer()
  await opens(scan)
  expect(sentTo('createCheckDeposit')).toHaveLength(2)
})

test('the end of a deposit holds up the next one for 15 seconds at most', async () => {
  heldBack('endCheckDepositSession')
  PL.InitializeDeposit()
  await opens(scan)
  click('[data-action="cancelScan"]')
  await opens('base-fundraise')
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  try {
    PL.InitializeDeposit()
    await opens('check-deposit-waiting')
    vi.advanceTimersByTime(15_000)
  } finally {
    vi.useRealTimers()
  }
  await opens(scan)
})

test('a deposit that waited when its writer was signed out sends nothing as the next person', async () => {
  heldBack('endCheckDepositSession')
  PL.InitializeDeposit()
  await opens(scan)
  click('[data-action="cancelScan"]')
  await opens('base-fundraise')
  PL.InitializeDeposit()
  await opens('check-deposit-waiting')
  resetSession()
  signIn('next')
  await pause(100)
  expect(sentTo('createCheckDeposit')).toHaveLength(1)
  await open('base-fundraise')
})

test('without a network staff stay on the page where they choose a donor, and can go back', async () => {
  await searchAsStaff({ looksForDonor: true })
  await chooseTeam()
  await opens('check-deposit-admin-find-donor')
  simulate.network('none')
  click('[data-action="createConstituent"]')
  await appears('.connection-box')
  expect(textIn('.modal__message')).not.toContain('saved')
  closeModal()
  await pause(100)
  expect(isShown('.pl-ui-loader')).toBe(false)
  click('[data-action="leaveDonorSearch"]')
  await opens(searchWithin)
})

test('nothing of a check is stored on the device', async () => {
  const write = vi.spyOn(files, 'write')
  PL.InitializeDeposit()
  await takePictures()
  expect(write).not.toHaveBeenCalled()
  write.mockRestore()
})

test('late answers of the camera and the help page do nothing after the end of the session', async () => {
  const answers: (() => void)[] = []
  const later = <Answer>(answer: Answer) =>
    new Promise<Answer>((resolve) => answers.push(() => resolve(answer)))
  const mayUse = vi.spyOn(camera, 'mayUse').mockImplementation(() => later(false))
  const page = () => HttpResponse.html('<p>Old</p>')
  // The donations page loads the help, too, so the late answer may be for either of the two requests.
  worker.use(
    http.get('*/checkprocessing.html', () => later(page()), { once: true }),
    http.get('*/checkprocessing.html', page),
  )
  PL.InitializeDeposit()
  await opens(scan)
  const help = PL.loadCheckHelpContent()
  const capture = captureSide('front')
  await vi.waitUntil(() => answers.length === 2)
  resetSession()
  for (const answer of answers) answer()
  await Promise.all([help, capture])
  expect(find('.modal')).toBeUndefined()
  expect(find('#checkDepositHelpContent')?.textContent).not.toContain('Old')
  mayUse.mockRestore()
})

test('the problems of a donor are told one at a time, in a fixed order', async () => {
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  const told = async (field: string, value: string) => {
    type(`#check_deposit_${field}`, value)
    submitReview()
    await appears('.modal')
    const words = ['.modal__title', '.modal__message', '.modal .btn'].map(textIn)
    closeModal()
    return words
  }
  type('#check_deposit_street', 'Wharf')
  type('#check_deposit_email', 'nobody')
  expect(await told('zip', '')).toEqual([
    'Notice',
    'Donor name and mailing address are required. Please enter in all required fields.',
    'OK',
  ])
  // Each wrong field is marked, though the dialog tells only the first problem.
  expect(textIn('.problem')).toBe('The specified street address is not valid.')
  expect(await told('zip', '0410')).toEqual([
    'Invalid Data',
    'The specified zip is not valid.',
    'OK',
  ])
  expect((await told('zip', '04101'))[1]).toBe('The specified email is not valid.')
  expect((await told('email', ''))[1]).toBe('The specified street address is not valid.')
})

test('a cleared field is marked when people leave it', async () => {
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  // This button clears the field.
  click('#check_deposit_city + button')
  expect(find('#check_deposit_city')?.ariaInvalid).toBeNull()
  find('#check_deposit_zip')?.focus()
  expect(find('#check_deposit_city')?.ariaInvalid).toBe('true')
})

test('a company’s check keeps the donor that staff have found, and the next check is an individual’s', async () => {
  PL.check_deposit_company_donations = true
  await searchAsStaff({ looksForDonor: true })
  await chooseTeam()
  await opens('check-deposit-admin-find-donor')
  const searches: string[] = []
  worker.use(http.get('*/findDonor', ({ request }) => void searches.push(request.url)))
  type('#check_deposit_donor_cons_id', `${marcusBell} `)
  click('[data-action="searchDonorConsId"]')
  await appears('#check-deposit-admin-find-donor tbody button')
  expect(searches.join()).toContain(`cons_id=${marcusBell}&`)
  click('#check-deposit-admin-find-donor tbody button')
  await opens(scan)
  const company = '#check_deposit_donor_entity button:last-child'
  click(company)
  await scanCheck('250.00')
  await opens(review)
  type('#check_deposit_company_name', 'Nair and Daughters')
  click('[data-action="submitReviewForAnother"]')
  await scanCheck('40.00')
  await opens(review)
  submitReview()
  await opens(list)
  expect(textIn(`#${list} tbody td`)).toBe('Nair and Daughters')
  click('[data-action="submitDeposits"]')
  await opens('check-deposit-complete')
  expect(sentTo('postCheckDepositMultiple')).toMatchObject([
    {
      'data_array[0][is_company]': 'YES',
      'data_array[0][last_name]': 'Bell',
      'data_array[1][is_company]': 'NO',
    },
  ])
})

test('of two events with one name the tapped one is credited', async () => {
  await searchAsStaff()
  type('#check_deposit_find_event_name', 'harbour')
  click('[data-action="searchEventOrForm"]')
  await appears('#mobile_check_deposit_admin_find_event_table_1')
  const rows = document.querySelectorAll<HTMLElement>(`#${search} tbody button`)
  const day = rows[0].ariaLabel?.replace('Select Event: Harbour Walk, ', '')
  expect(day).toMatch(/^\w{3} \d+, \d{4}$/)
  // A long press shows the same day, and selects nothing.
  rows[0].dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Event Details')
  expect(textIn('.modal__message')).toContain(day)
  // Otherwise the browser would make a tap of the lifted finger, on the dialog under it.
  const lift = new Event('touchend', { bubbles: true, cancelable: true })
  rows[0].dispatchEvent(lift)
  expect(lift.defaultPrevented).toBe(true)
  closeModal()
  rows[0].click()
  await opens(searchWithin)
  expect(textIn('#check_deposit_find_participant_event')).toBe(`Event: Harbour Walk, ${day}`)
})

test('without a help text its page says so, and has a button to retry', async () => {
  const { check_help } = appCfg
  appCfg.check_help = ''
  worker.use(
    http.get('*/checkprocessing.html', lost),
    // A request to the empty address would get the app's own page, which must not show as the help.
    http.get(location.pathname, () => HttpResponse.html('<!doctype html><title>Walk</title>')),
  )
  resetSession()
  signIn()
  PL.InitializeDeposit()
  await opens(scan)
  click(`#${scan} [data-action="showCheckHelp"]`)
  await opens('check-deposit-help')
  await PL.loadCheckHelpContent()
  expect(textIn('#checkDepositHelpContent button')).toBe('Retry')
  appCfg.check_help = check_help
})

test('the help keeps the input of the form, and shows the fallback if the platform has no page', async () => {
  // The platform's default page, which it sends in place of a missing one
  const greeting = '<h1>Welcome to Pledora Server</h1>'
  worker.use(
    http.get('*/checkprocessing.html', () => HttpResponse.html(greeting)),
    http.get(`${appCfg.check_help}`, () =>
      HttpResponse.html('<p>Lay it flat.</p><script>1</script>'),
    ),
  )
  // Ends the requests of the page before.
  resetSession()
  signIn()
  await PL.loadCheckHelpContent()
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  type('#check_deposit_first_name', 'Marc')
  click(`#${review} .head button`)
  await opens('check-deposit-help')
  expect(find('#checkDepositHelpContent')?.textContent?.trim()).toBe('Lay it flat.')
  click('#check-deposit-help .back')
  await opens(review)
  expect(find<HTMLInputElement>('#check_deposit_first_name')?.value).toBe('Marc')
})

test('a Kylmar edition needs only the donor’s name, which people type if it can’t be read', async () => {
  useEdition('kylop')
  PL.check_deposit_company_donations = true
  worker.use(http.post('*/getCheckPayerInformation', () => HttpResponse.json({ success: false })))
  PL.InitializeDeposit()
  await scanCheck('40.00')
  expect(isShown('#check_deposit_donor_entity')).toBe(false)
  await opens('check-deposit-review-kyl')
  expect(textIn('#check_deposit_kyl_donor .notice')).toContain('fill in where data is missing')
  type('#check_deposit_kyl_first_name', 'Marcus')
  type('#check_deposit_kyl_last_name', 'Bell')
  click('[data-action="submitKylmarReview"]')
  await opens('check-deposit-confirmation-kyl')
  expect(sentTo('addCheckDepositKylmar')).toMatchObject([
    { donorLastName: 'Bell', giftAmount: '40.00', anonymous: 'false' },
  ])
  expect(sentTo('createCheckDeposit')).toHaveLength(0)
})

test('a check that is cancelled while a Kylmar edition reads it doesn’t block the next one', async () => {
  useEdition('kylop')
  worker.use(http.post('*/getCheckPayerInformation', () => delay('infinite'), { once: true }))
  PL.InitializeDeposit()
  await scanCheck('40.00')
  await vi.waitUntil(() => find('#check_deposit_scan_next')?.inert)
  click(`#${scan} [data-action=cancelScan]`)
  await opens('base-fundraise')
  PL.InitializeDeposit()
  await scanCheck('50.00')
  await opens('check-deposit-review-kyl')
})

test('a late first reading of a check keeps a gift anonymous that people have marked after the second', async () => {
  useEdition('kylop')
  const first = Promise.withResolvers<void>()
  // A handler without a reply leaves the answer to the next one.
  worker.use(http.post('*/getCheckPayerInformation', () => first.promise, { once: true }))
  PL.InitializeDeposit()
  await scanCheck('40.00')
  await vi.waitUntil(() => find('#check_deposit_scan_next')?.inert)
  simulate.back()
  await opens('base-fundraise')
  PL.InitializeDeposit()
  await opens(scan)
  click('#check_deposit_scan_next')
  await opens('check-deposit-review-kyl')
  click('#check_deposit_kyl_anonymous')
  first.resolve()
  await pause(200)
  click('[data-action="submitKylmarReview"]')
  await opens('check-deposit-confirmation-kyl')
  expect(sentTo('addCheckDepositKylmar')).toMatchObject([{ anonymous: 'true' }])
})

test.each(['halden', 'kylop'])(
  'in %s the back button leads from a check to the tab where gifts are entered',
  async (edition) => {
    useEdition(edition)
    PL.InitializeDeposit()
    await opens(scan)
    simulate.back()
    await opens('base-fundraise')
    expect(isShown('#base_fundraise_my_donations_segment')).toBe(false)
  },
)

test.each([
  ['halden', review, 'submitReview', 'postCheckDepositMultiple'],
  ['kylop', 'check-deposit-review-kyl', 'submitKylmarReview', 'addCheckDepositKylmar'],
])('in %s an unanswered check leads to the donations', async (edition, page, submit, endpoint) => {
  useEdition(edition)
  worker.use(http.post(`*/${endpoint}`, lost))
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(page)
  click(`[data-action="${submit}"]`)
  await opens('base-fundraise')
  expect(textIn('.modal__message')).toContain('We got no answer')
  expect(isShown('#base_fundraise_my_donations_segment')).toBe(true)
  // The gift can appear in the list only later.
  await appears('#base_fundraise_my_donations_segment .rows')
  const donors = [{ name: 'Zoe Late', amount: 250 }]
  worker.use(http.get('*/myDonors', () => HttpResponse.json({ data: { donors } })))
  click('.modal .btn')
  await vi.waitUntil(() => textIn('#base_fundraise_my_donations_segment').includes('Zoe'))
})

test('a late answer doesn’t change the page that people have opened, and the deposit continues at their return', async () => {
  const answer = heldBack('postCheckDepositMultiple')
  PL.InitializeDeposit()
  await scanCheck('250.00')
  await opens(review)
  submitReview()
  await opens('check-deposit-waiting')
  await open('home')
  answer()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain(
    'Your donation has been processed! Please write VOID across the check',
  )
  expect(currentPage()).toBe('home')
  closeModal()
  history.back()
  await opens('check-deposit-confirmation')
})

test('a deposit that was given up while its payer is looked up doesn’t continue', async () => {
  useEdition('kylop')
  const answer = heldBack('getCheckPayerInformation')
  PL.InitializeDeposit()
  await scanCheck('250.00')
  // The amount can't be changed while the check is read, but people can give up.
  expect(find('#check_deposit_scan_amount')?.inert).toBe(true)
  expect(find('[data-action="cancelScan"]')?.closest('[inert]')).toBeNull()
  click('[data-action="cancelScan"]')
  await opens('base-fundraise')
  answer()
  await pause(100)
  expect(currentPage()).toBe('base-fundraise')
})

const cashField = (name: string) => `#mobile_general_cash_donation_${name}_textarea`
const typedCash = () => find<HTMLInputElement>(cashField('amount'))?.value

async function enterCash(amount: string): Promise<void> {
  await open('general-cash-donation')
  // The keyboards of phones add a space after a suggested word.
  const gift = { first_name: 'Marcus ', last_name: 'Bell', amount }
  for (const [name, value] of Object.entries(gift)) type(cashField(name), value)
  click('[data-action="submitCashGift"]')
}

async function leaveRecordedGift(): Promise<void> {
  await enterCash('5')
  await opens('general-cash-donation-complete')
  simulate.back()
}

test('a cash gift is recorded once, and a refused one stays in its form, even if people have left the page', async () => {
  const refuse = () => HttpResponse.json({ success: false })
  worker.use(http.post('*/addCashGift', refuse, { once: true }))
  const answer = heldBack('addCashGift')
  await open('general-cash-donation')
  click('[data-action="submitCashGift"]')
  await appears('#general-cash-donation .problem')
  expect(textIn('.modal__title')).toBe('Invalid Data')
  expect(textIn('.modal__message')).toBe('First Name, Last Name, and Amount are required.')
  closeModal()
  await enterCash('$1,234.50')
  expect(find('#general-cash-donation form')?.inert).toBe(true)
  await open('base-fundraise')
  answer()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('Marcus Bell, $1,234.50 The cash gift was not added')
  closeModal()

  await open('general-cash-donation')
  expect(typedCash()).toBe('$1,234.50')
  click('[data-action="submitCashGift"]')
  await opens('general-cash-donation-complete')
  expect(sentTo('addCashGift')).toHaveLength(2)
  expect(textIn('#general_cash_donation_details')).toContain('$1,234.50')
  click('[data-action="enterAnotherCashGift"]')
  await opens('general-cash-donation')
  expect(typedCash()).toBe('')
})

test('a cash gift counts in the totals, wherever people go next', async () => {
  await open('home')
  const total = () => textIn('.myProgress_home_raised')
  await vi.waitUntil(total)
  const before = total()
  await enterCash('$20.00')
  await expect.poll(total).not.toBe(before)
})

test.each([
  ['Élodie', 'Elodie'],
  ['Lœwe-Brønsted', 'Loewe-Bronsted'],
  ['Nguyễn\u00a0O’Neil', 'Nguyen O’Neil'],
  // Other scripts stay as they are.
  ['नमस्ते が', 'नमस्ते が'],
])('the name %s is written as %s with a cash gift', async (typed, written) => {
  const field = cashField('first_name')
  await open('general-cash-donation')
  type(field, typed)
  expect(find<HTMLInputElement>(field)?.value).toBe(written)
})

test.each([
  ['the device’s back', () => simulate.back()],
  ['"Cancel"', () => click('#general-cash-donation [data-action="leaveCashGift"]')],
  ['back, once it is recorded,', leaveRecordedGift],
])('%s leads from a cash gift to the tab where gifts are entered', async (_, leave) => {
  await open('general-cash-donation')
  await leave()
  await opens('base-fundraise')
  expect(isShown('#base_fundraise_my_donations_segment')).toBe(false)
  // The next visit begins at the list of donations again.
  await open('home')
  await open('base-fundraise')
  expect(isShown('#base_fundraise_my_donations_segment')).toBe(true)
})

test('analytics count a tap on "Submit", and no Enter', async () => {
  await open('general-cash-donation')
  const tracked = vi.spyOn(PL, 'gaTrackEvent')
  find(cashField('email'))?.focus()
  await userEvent.keyboard('{Enter}')
  await appears('.modal')
  closeModal()
  expect(tracked).not.toHaveBeenCalled()
  // Browsers count the taps in `detail`, which is 0 for Enter.
  const tap = new MouseEvent('click', { detail: 1, bubbles: true })
  find('[data-action="submitCashGift"]')?.dispatchEvent(tap)
  const event = ['mobile fundraise', 'enter donations cash', 'submit cash']
  expect(tracked.mock.calls).toEqual([event])
  tracked.mockRestore()
})

test('after a cash gift without an answer the back button leads to the list of donations', async () => {
  await open('base-fundraise')
  worker.use(http.post('*/addCashGift', lost))
  await enterCash('20')
  await appears('.modal')
  closeModal()
  // No question comes before the page closes.
  simulate.back()
  await opens('base-fundraise')
  expect(isShown('#base_fundraise_my_donations_segment')).toBe(true)
})

test('a question protects the next gift, even if the one before got no answer', async () => {
  worker.use(http.post('*/addCashGift', lost))
  await enterCash('20')
  await appears('.modal')
  closeModal()
  type(cashField('first_name'), 'Rita')
  simulate.back()
  await appears('.question')
  expect(textIn('.modal__message')).toContain('You have not finished here.')
})

test('the back button skips "Cash Donation Complete!"', async () => {
  for (const page of ['home', 'my-account', 'base-fundraise']) await open(page)
  await enterCash('20')
  await opens('general-cash-donation-complete')
  click('#general-cash-donation-complete [data-action="leaveCashGift"]')
  await opens('base-fundraise')
  simulate.back()
  await opens('my-account')
})

test('a cash gift without an answer is looked for among the donations before it is sent again', async () => {
  const donors = [{ name: 'Marcus Bell', amount: 20 }]
  worker.use(
    http.get('*/myDonors', () => HttpResponse.json({ data: { donors } })),
    http.post('*/addCashGift', lost),
  )
  await enterCash('20')
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('your entry may have arrived')
  closeModal()
  donors.push({ name: 'Marcus Bell', amount: 20 })
  // The address is typed after the gift has arrived, so the confirmation must not contain it.
  type(cashField('email'), 'marcus@example.org')
  click('[data-action="submitCashGift"]')
  await opens('general-cash-donation-complete')
  expect(sentTo('addCashGift')).toHaveLength(1)
  expect(textIn('#general_cash_donation_details')).not.toContain('marcus@example.org')
})

test('on a tablet the button beside a refused check is as high as others', async () => {
  await import('../../assets/index.css')
  await page.viewport(1024, 768)
  PL.InitializeDeposit()
  await scanCheck(excluded)
  await opens('check-deposit-error')
  expect(find('#check_deposit_findings .btn')?.offsetHeight).toBeLessThan(60)
  await page.viewport(390, 844)
})
