import { HttpResponse, http } from 'msw'
import { beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import { tabTaps } from './base-fundraise'

const requests = recordRequests()
const list = '.send_messages_list'
const teamTab = '#mobile_base_fundraise_selection_team_donations'
const enterTab = '#mobile_base_fundraise_selection_enter_donations'

type Reply = Parameters<typeof HttpResponse.json>[0]

const answer = (endpoint: string, reply: Reply) =>
  worker.use(http.get(`*/${endpoint}`, () => HttpResponse.json(reply)))

beforeEach(async () => {
  closeModal()
  await open('home')
  resetEvent()
  signedIn()
  Object.assign(appCfg, { db_language: 'en', team_captain: true })
  // The channels that Ana uses; the platform sends these flags as texts or as numbers.
  PL.currentSocialChannels = { email: '1', sms: 1, facebook: '1', whatsapp: '0' }
})

const rows = (place = list) =>
  all(`${place} summary span`).map((row) => row.textContent?.replace(/\s+/g, ' ').trim())

/** Opens the row of the first donor, and returns its buttons. */
async function openFirstRow(place = list): Promise<HTMLElement[]> {
  await appears(`${place} summary`)
  click(`${place} summary`)
  await appears(`${place} .actions button`)
  return all(`${place} .actions button`)
}

test.each([
  ['en', ['Ana $25.00', 'Ben <b>Cole</b> $1,234.50', 'Anonymous Donor $1,000,000.00']],
  ['fr', ['Ana 25,00 $', 'Ben <b>Cole</b> 1 234,50 $', 'Anonymous Donor 1 000 000,00 $']],
])('every gift has a row, with its amount in "%s"', async (language, shown) => {
  // The language of amounts only: the app's own texts stay English.
  appCfg.db_language = language
  const donors = [
    { name: 'Ana', amount: 25 },
    { name: 'Correction', amount: -25 },
    { name: 'Ben <b>Cole</b>', amount: '1234.5' },
    { name: 'Nothing yet', amount: 0 },
    { name: null, amount: 1_000_000 },
  ]
  answer('myDonors', { data: { donors } })
  await open('base-fundraise')
  await appears(`${list} summary`)
  expect(rows()).toEqual(shown)
})

test('a donor is thanked on the channels that have a text and are in use', async () => {
  const feed = [{ description: 'Thank you!' }]
  answer('myDonors', {
    data: {
      donors: [{ name: 'Ana "A" Abara', amount: 25, email: 'ana@example.org' }],
      'ty-subject': 'Thanks',
      'ty-message': 'Dear :donor_name',
      platforms: 'sms whatsapp facebook',
      'ty-feed-sms': feed,
      'ty-feed-whatsapp': feed,
      'ty-feed-twitter': feed,
    },
  })
  await open('base-fundraise')
  const [email, sms, ...others] = await openFirstRow()
  expect(others).toEqual([])
  expect(email.getAttribute('donor-name')).toBe('Ana "A" Abara')
  expect(email.dataset.email).toBe('ana@example.org')
  expect(sms.getAttribute('feedname')).toBe('thank_you_donor_sms')
  const thankYouTexts = PL.feeds[email.getAttribute('hash') ?? '']
  expect(thankYouTexts.email?.subject).toBe('Thanks')
})

// Odd, but kept: the team's donors don't get the e-mail that loads with their own list.
test('the first thank-you e-mail that loads is kept for all donors until the event changes', async () => {
  const reply = (subject: string) => ({
    data: { donors: [{ name: 'Ana', amount: 25 }], 'ty-subject': subject },
  })
  const subjects = () => Object.values(PL.feeds).map(({ email }) => email?.subject)
  answer('myDonors', reply('Mine'))
  answer('teamDonors', reply('Ours'))
  await open('base-fundraise')
  await openFirstRow()
  click(teamTab)
  await openFirstRow(`${list}_team`)
  expect(subjects()).toEqual(['Mine'])
  resetEvent()
  expect([subjects(), rows(), rows(`${list}_team`)]).toEqual([[], [], []])
  click(teamTab)
  await appears(`${list}_team summary`)
  expect(subjects()).toEqual(['Ours'])
})

test('without a gift the list invites to ask for one; corrections alone leave it empty', async () => {
  answer('myDonors', { data: { donors: [] } })
  await open('base-fundraise')
  await appears('#noDonationLinkMyDonations')
  // Odd, but kept: with corrections alone there is no invitation.
  answer('myDonors', { data: { donors: [{ name: 'Correction', amount: 0 }] } })
  tabTaps.baseFundraiseSelectionMyDonationsClick()
  await vi.waitUntil(() => !isShown('.pl-ui-loader'))
  expect(textIn(list)).toBe('')
})

test.each([
  ['no answer', () => HttpResponse.error(), 'Connection Unavailable'],
  ['a refusal', () => HttpResponse.json({ status: 'failed' }), undefined],
])('after %s the list can be asked for again', async (_, fail, dialogTitle) => {
  worker.use(http.get('*/myDonors', fail, { once: true }))
  await open('base-fundraise')
  await appears(`${list} .empty button`)
  expect(find('.modal__title')?.textContent).toBe(dialogTitle)
  closeModal()
  click(`${list} .empty button`)
  await appears(`${list} summary`)
  // The first donor in `demo/donors.ts`.
  expect(rows()).toContain('Marcus Bell $250.00')
})

test('a link to the entry of gifts opens their tab; the next visit begins with the donors again', async () => {
  const asked = requests.to('myDonors').length
  PL.routeEnterDonations = true
  await open('base-fundraise')
  expect(textIn('#base-fundraise h1:not(.hidden)')).toBe('Enter Donations')
  expect(isShown('#base_fundraise_enter_donations_segment')).toBe(true)
  expect(requests.to('myDonors')).toHaveLength(asked)
  await open('home')
  await open('base-fundraise')
  expect(textIn('#base-fundraise h1:not(.hidden)')).toBe('Thank Donors')
  expect(find(enterTab)?.ariaPressed).toBe('false')
  expect(requests.to('myDonors')).toHaveLength(asked + 1)
})
