import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { worker } from '../../demo'
import { click, open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import type { CardName } from '../core/home-places'
import { cards, PL, resetEvent } from '../core/pl'

/** The leaderboard of participants; in "zevelm" it has tabs for those of the school and of its region. */
const card = '.home_page_leaderboard_card'
const teamCard = '.home_page_team_leaderboard_card'
const companyCard = '.home_page_company_leaderboard_card'
const showAll = '#mobile_fundraising_leaderboard_show_all_rankings'

beforeEach(async () => {
  await open('home')
  resetEvent()
  signedIn()
})

afterEach(() => {
  closeModal()
  useEdition('halden')
  appCfg.db_language = 'en'
  PL.api_classname = { hasConfig: 1, config: 'ConvioClass' }
  PL.rallybound_leaderboard = false
})

const people = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ rank: at + 1, name: `P${at + 1}`, total: '$5' }))

const answer = (endpoint: string, reply: object) =>
  worker.use(http.get(`*/${endpoint}`, () => HttpResponse.json(reply as never)))

const board = (table: string) =>
  all(`${table} tbody tr`).map((row) =>
    [...row.children].map((cell) => cell.textContent?.replaceAll('\u00a0', ' ')).join('|'),
  )

/** Loads a card as a visit of home does. */
async function load(name: CardName = 'leaderboards'): Promise<void> {
  cards()[name]?.begin?.()
  await cards()[name]?.prepare?.()
}

// Odd, but kept: in "kylop" the button shows from ten entries on, although the list has all ten.
test.each([
  ['halden', 10, 10, false],
  ['halden', 11, 10, true],
  ['kylop', 10, 10, true],
  ['kylop', 9, 9, false],
])('in "%s" a list of %d shows %d, a button for all: %s', async (edition, sent, shown, more) => {
  useEdition(edition)
  answer('getFundraisingLeaderboard', { fundraising_leaderboard: people(sent) })
  await load()
  expect(board('#mobile_fundraising_leaderboard_table')).toHaveLength(shown)
  expect(isShown(showAll)).toBe(more)
  if (!more) return
  click(showAll)
  expect(board('.modal table')).toHaveLength(sent)
})

test.each([
  ['en', ['1|<b>Ana</b>|$4,120', '2||12.5']],
  ['fr', ['1|<b>Ana</b>|4 120,00 $', '2||12,50 $']],
])('names show as sent, and totals too, except in French: "%s"', async (language, shown) => {
  appCfg.db_language = language
  const rows = [
    { rank: 1, name: '<b>Ana</b>', total: '$4,120' },
    { rank: 2, total: 12.5 },
  ]
  answer('getFundraisingLeaderboard', { fundraising_leaderboard: rows })
  await load()
  expect(board('#mobile_fundraising_leaderboard_table')).toEqual(shown)
})

// DonorDrive has no leaderboards of participants and teams.
test.each([
  ['halden', 'ConvioClass', [card, teamCard, companyCard]],
  ['halden', 'DonorDriveClass', [companyCard]],
  ['kylop', 'ConvioClass', [card]],
  ['kylbra', 'ConvioClass', [card, teamCard]],
])('the edition "%s" with the back end %s has its own boards', async (edition, config, offered) => {
  useEdition(edition)
  PL.api_classname = { hasConfig: 1, config }
  await load()
  expect([card, teamCard, companyCard].filter(isShown)).toEqual(offered)
})

test('in a Kylmar run the leaderboard and the rank follow the chosen progress tab', async () => {
  useEdition('kylop')
  answer('getFundraisingLeaderboard', {
    participant_rank: 7,
    total_participants: 30,
    fundraising_leaderboard: [{ rank: 1 }],
  })
  await load()
  expect(textIn('#fundraising_progress_kylmar_my_rankings')).toBe('Current Rank - 7 of 30')
  click('#mobile_fundraising_basic_data_selection_team_progress')
  expect([isShown(card), isShown(teamCard)]).toEqual([false, true])
  click('#mobile_fundraising_basic_data_selection_my_progress')
  expect([isShown(card), isShown(teamCard)]).toEqual([true, false])
})

test('a board that fails is not offered, the others are', async () => {
  worker.use(http.get('*/getFundraisingTeamLeaderboard', () => HttpResponse.error()))
  await load()
  expect([isShown(card), isShown(teamCard), isShown(companyCard)]).toEqual([true, false, true])
})

test('a school’s leaderboard that fails to load stays hidden after the others have loaded', async () => {
  useEdition('zevelm')
  worker.use(
    http.get('*/getFundraisingLeaderboard', () => HttpResponse.error()),
    http.get('*/getFundraisingTeamLeaderboard', async () => {
      await delay(100)
      return HttpResponse.json({ fundraising_team_leaderboard: people(3) })
    }),
  )
  await load()
  expect([isShown(card), isShown(teamCard)]).toEqual([false, true])
})

test('students see the leaderboard of their school first, and that of its region by a tab', async () => {
  useEdition('zevelm')
  answer('getFundraisingLeaderboard', {
    fundraising_leaderboard: people(30),
    school_leaderboard: people(5),
  })
  await load()
  // The table of the school, though its id says "region"; the "original" card is that of the region.
  expect(board('#mobile_region_fundraising_leaderboard_table')).toHaveLength(5)
  expect(isShown('.home_page_original_leaderboard_card')).toBe(false)
  click('#mobile_zevelm_leaderboard_selection_my_region')
  expect(isShown('.home_page_original_leaderboard_card')).toBe(true)
  expect(isShown('.zevelm_leaderboard_card')).toBe(false)
})

test('five students show on each board, once that of the country is there', async () => {
  PL.display_zev_leaderboards = true
  const student = { first_name: 'Noah', last_name: 'Gupta', total_points: 12 }
  const unnamed = { first_name: '', last_name: 'Ito', total_points: 0 }
  const reply = (...data: object[]) => ({ status: 'success', leaders: { data } })
  answer('getSchoolLeaderBoard', reply(student, unnamed))
  answer('getNationwideLeaderBoard', { status: 'failed' })
  await load('schoolLeaderboards')
  expect(isShown('.leaderboards')).toBe(false)
  answer('getNationwideLeaderBoard', reply(...Array(8).fill(student)))
  await load('schoolLeaderboards')
  expect(isShown('.leaderboards')).toBe(true)
  // The row of a student without a first name stays empty, as the spare rows do. Odd, but kept: only nationwide
  // a full stop follows the initial.
  expect(board('#student_table_your_school')).toEqual(['Noah G|12', '|', '|', '|', '|'])
  expect(board('#student_table_nationwide')).toEqual(Array(5).fill('Noah G.|12'))
})

const ana = { rank: 1, participant: 'Ana', amount: '12,345.678' }
const riders = { rank: 1, team: 'Riders', amount: 'USD -1,234.5' }
const nobody = 'Solicit a donation to get on the leaderboard!'

// Boards without a list are hidden, and empty ones show the message. If neither has rows, the teams' is hidden.
test.each([
  ['both empty', [], [], [nobody]],
  ['teams alone', [], [riders], [nobody, '1|Riders|$-1,234.50']],
  ['participants alone', [ana], [], ['1|Ana|$12,345.68', nobody]],
  ['no list of participants', null, [], []],
  ['no list of teams', [{ ...ana, amount: '' }], undefined, ['1|Ana|$0.00']],
])('the boards of Rallybound, %s', async (_, topFundraisers, topTeams, shown) => {
  PL.rallybound_leaderboard = true
  answer('getLeaderboardsRallybound', { status: 'success', data: { topFundraisers, topTeams } })
  await load('rallyboundLeaderboards')
  expect(isShown('.leaderboards_rallybound')).toBe(true)
  const visible = ['participant', 'team'].flatMap((side) => {
    const block = `#leaderboards_rallybound_${side}`
    if (!isShown(block)) return []
    return isShown(`${block}_table`) ? board(`${block}_table`) : [textIn(`${block}_none_message`)]
  })
  expect(visible).toEqual(shown)
})
