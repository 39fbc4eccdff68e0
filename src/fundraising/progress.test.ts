/*
 * Sends made-up progress through `updateFundraisingProgress`, and in places `showGoal` or
 * `PL.updateCounter`, then reads the result from the opened home page and from `PL`. Each test
 * begins with home open, a participant signed in and the date set to noon on March 1, 2027, and
 * passes only the fields it is about. Where a former figure matters, a test draws several times in
 * a row, because the code compares new figures with those kept in `PL`. The order of such calls is
 * therefore part of the test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { click, open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import type { FundraisingProgress } from './progress'
import { showGoal, updateFundraisingProgress } from './progress'

const raised = '#mobile_my_progress_bar_raised_numeric_span'
const goal = '#mobile_my_progress_bar_goal_numeric_span'

type Given = { data?: Partial<FundraisingProgress['data']>; event?: object }

/**
 * Merges the given fields over a complete default reply. Nothing is recalculated: with `achieved`
 * 100 and `goal` 400 the percentage is still 8 unless the test passes another.
 */
function drawProgress({ data, event }: Given): void {
  updateFundraisingProgress({
    data: { achieved: 40, goal: 500, percent: 8, ...data },
    event: { name: 'Harbour Walk', esid: '2701', date: '2027-05-15', ...event },
  })
}

beforeEach(async () => {
  await open('home')
  // Only `Date` is faked, so timers keep running and code that waits for them doesn't hang. The
  // time has no zone, which makes it noon on March 1 wherever the tests run.
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00'), toFake: ['Date'] })
  resetEvent()
  signedIn()
})

afterEach(() => {
  vi.useRealTimers()
  // `appCfg` is shared by the tests, so a language or edition set in one of them would otherwise
  // carry over to the next.
  Object.assign(appCfg, { app_name: 'halden', db_language: 'en' })
})

test.each([
  ['en', 0, '$0'],
  ['en', 1234.5, '$1,234.50'],
  ['en', 1_500_000, '$1,500,000'],
  // French amounts always have cents.
  ['fr', 1500, '1 500,00 $'],
  ['fr', 1234567.5, '1 234 567,50 $'],
])('in "%s" the amount %d shows as %s', (language, achieved, shown) => {
  appCfg.db_language = language
  drawProgress({ data: { achieved } })
  expect(textIn(raised)).toBe(shown)
  // The stored amount can have no-break spaces, which never equal the plain ones in the table
  // above.
  expect(PL.usersAchieved.replaceAll('\u00a0', ' ')).toBe(shown)
})

// Some back ends count late, and would take back what people have just seen.
test('the raised amount never goes down, while the goal follows the platform', () => {
  drawProgress({ data: { achieved: 40, goal: 500 } })
  // The raised amount becomes the higher of 35 and the stored 40, while the goal is taken over as
  // it comes.
  drawProgress({ data: { achieved: 35, goal: 400 } })
  expect([textIn(raised), textIn(goal)]).toEqual(['$40', '$400'])
  drawProgress({ data: { achieved: 100, goal: 400 } })
  expect(textIn(raised)).toBe('$100')
})

test.each([
  [0, '0%', '0%'],
  // A small progress fills a tenth of the bar, so that it is visible.
  [3, '10%', '3%'],
  [62, '62%', '62%'],
  [150, '150%', '150%'],
  // A negative percentage isn't written out.
  [-1, '10%', ''],
])('%d percent of the goal fills the bar to %s', (percent, width, shown) => {
  drawProgress({ data: { percent } })
  expect(find('#progress_bar_overlay')?.style.width).toBe(width)
  expect(textIn('#progress_bar_percentage')).toBe(shown)
})

/** The figures of a team or company. */
const side = { achieved: 5480, goal: 8000, percent: 69 }

test.each<[string, Given['data'], string[]]>([
  ['a participant alone', {}, []],
  ['a team', { TeamFundraising: true, teamProgress: side }, ['Team']],
  [
    'a company',
    {
      TeamFundraising: true,
      teamProgress: side,
      CompanyFundraising: true,
      companyProgress: side,
      CompanyName: 'Northwind <b>Marine</b>',
    },
    ['Team', 'Company'],
  ],
])('%s has the progress tabs that apply', (_, data, tabs) => {
  // The company's figures need this setting as well as `CompanyFundraising` in the reply.
  PL.enable_company = true
  drawProgress({ data })
  // The participant's own tab, "Me", shows only after a request, which this test doesn't send.
  const shown = all('#fundraising_basic_data_selection_table button:not(.hidden) .short-name')
  expect(shown.map((name) => name.textContent)).toEqual(tabs)
  if (tabs.includes('Team')) {
    expect(textIn('#mobile_team_progress_bar_raised_numeric_span')).toBe('$5,480')
  }
  if (tabs.includes('Company')) {
    // Drawn as markup, the tags in the name would turn into an element and be missing from the
    // text.
    expect(textIn('#home_fundraising_progress_company_name')).toBe('Northwind <b>Marine</b>')
  }
})

test.each([
  ['next year', '2028-05-13', 439, 'Event day | 439 days to go!', true],
  ['tomorrow', '2027-03-02', 1, 'Event day | 1 day to go!', true],
  ['today', '2027-03-01', 0, 'Event day', false],
  ['past', '2026-05-16', -289, 'Event day', false],
])('an event %s shows the remaining days, and has scheduled posts only before it', (...given) => {
  const [, date, days, line, offersPosts] = given
  // The number of days comes from the reply, but it counts only while the start of the event's day
  // is still ahead. At noon today's event has already begun, so it is treated like the past one,
  // whose -289 is ignored.
  drawProgress({ event: { date, prettyDate: 'Event day', daysLeft: { days } } })
  expect(textIn('#home > div > .content__date')).toBe(line)
  expect(isShown('#mobile_base_messages_selection_schedule')).toBe(offersPosts)
  expect(isShown('#base_messages_selection_table')).toBe(offersPosts)
})

test('west of Greenwich the eve of the event lasts until midnight', async () => {
  await cdp().send('Emulation.setTimezoneOverride', { timezoneId: 'America/Los_Angeles' })
  const lines = ['03-01T23:59:00', '03-02T00:00:01'].map((moment) => {
    // Los Angeles is eight hours behind UTC on these dates. If the event's date were read as UTC,
    // its day would begin at 16:00 on March 1 there, and the line for 23:59 would already lack the
    // remaining day.
    vi.setSystemTime(new Date(`2027-${moment}-08:00`))
    drawProgress({ event: { date: '2027-03-02', prettyDate: 'March 2', daysLeft: { days: 1 } } })
    return textIn('#home > div > .content__date')
  })
  // Comes before the assertion, because a failing `expect` throws and would skip it.
  await cdp().send('Emulation.setTimezoneOverride', { timezoneId: '' })
  expect(lines).toEqual(['March 2 | 1 day to go!', 'March 2'])
})

test('amounts that are texts or missing still read as amounts', () => {
  // The cast gets values past the compiler that `Progress` forbids. `inNumbers` turns "1500.50"
  // into 1500.5 and null into 0.
  const data = { achieved: '1500.50', goal: null, percent: '0' } as never
  drawProgress({ data })
  expect([textIn(raised), textIn(goal)]).toEqual(['$1,500.50', '$0'])
  expect(find('#progress_bar_overlay')?.style.width).toBe('0%')
})

test.each([
  // Members see the highest total so far. Coordinators, who aren't on the team, see the latest one, with cents.
  ['a member of its team', '$5,480', '$9,000'],
  ['its coordinator', '$5,400.00', '$9,000.00'],
])(
  'when a school’s total falls from $5,480 to $5,400, %s sees %s, and a new goal as %s',
  (person, shown, newGoal) => {
    const isOnTeam = person === 'a member of its team'
    // An edition for schools.
    appCfg.app_name = 'zevosk'
    // In this edition the team's figures are drawn even if `TeamFundraising` is false. The same
    // call sets `PL.isOnTeam`, which `showGoal` needs later to choose between amounts with and
    // without cents.
    drawProgress({ data: { TeamFundraising: isOnTeam, teamProgress: side } })
    const later = { ...side, achieved: 5400 }
    drawProgress({ data: { TeamFundraising: isOnTeam, teamProgress: later } })
    showGoal('team', 9000)
    const figure = (name: string) => textIn(`#mobile_team_progress_bar_${name}_numeric_span`)
    expect([figure('raised'), figure('goal')]).toEqual([shown, newGoal])
  },
)

test('participants who leave the team whose progress is open see their own', () => {
  drawProgress({ data: { TeamFundraising: true, teamProgress: side } })
  click('#mobile_fundraising_basic_data_selection_team_progress')
  // A reply that still includes the team must leave the chosen tab open.
  drawProgress({ data: { TeamFundraising: true, teamProgress: side } })
  expect(all('#home .hero:not(.hidden)').map(({ id }) => id)).toEqual(['team_progress_bar'])
  // Without `TeamFundraising` the team's tab is hidden while it is still pressed, which makes
  // `leaveHiddenTab` go back to the first one.
  drawProgress({})
  expect(all('#home .hero:not(.hidden)').map(({ id }) => id)).toEqual(['my_progress_bar'])
})

// The platform's `prettyDate` is always in English, so other languages get the date itself.
test.each([
  ['en', 'May 15-16'],
  ['fr', '15 mai 2027'],
  ['es', '15 mayo 2027'],
])('with the event in "%s" its date reads %s', (language, shown) => {
  appCfg.db_language = language
  // Other languages need `prettyDate` too: without it `drawEvent` shows no date at all.
  drawProgress({ event: { prettyDate: 'May 15-16' } })
  expect(textIn('#home > div > .content__date')).toBe(shown)
})

test('a new goal reloads the messages and scheduled posts, but the first one of a session doesn’t', () => {
  const email = { name: '', subject: '', message: '$500' }
  PL.feeds = { ask: { email } }
  const choices = { modified_time: '1' }
  PL.scheduledChoices = choices
  // `oldPersonalGoal` is still -1 and the goal's text empty, so there is no former goal to differ
  // from.
  drawProgress({ data: { goal: 500 } })
  expect([PL.scheduledChoices, PL.feeds.ask.email?.isOutdated]).toEqual([choices, undefined])
  // Now 500 differs from 750, which drops the scheduled posts, and "$500" differs from "$750",
  // which renews the texts.
  drawProgress({ data: { goal: 750 } })
  expect([PL.scheduledChoices, PL.feeds.ask.email?.isOutdated]).toEqual([undefined, true])
})

test('the amounts also show on other pages, after a label if they are within a line', () => {
  const page = document.createElement('div')
  // The first element is a place for the bare amount, the second one for a label, colon and
  // amount. No white space separates them, hence the joined text expected below.
  page.innerHTML = `<dl><dd class="donations-raised"></dd></dl><p class="myProgress_home_goal"></p>`
  document.body.append(page)
  drawProgress({ data: { achieved: 1500, goal: 2000 } })
  expect(page.textContent).toBe('$1,500Goal: $2,000')
  page.remove()
})

// From April 27 at 19:00 to midnight before May 15 it is 17 days and 5 hours: 2 weeks, 3 days and
// 5 hours. The second row has 735 days, exactly 105 weeks, so weeks can take three digits. On the
// day itself the counter stays at zero and is hidden.
test.each([
  ['2027-04-27T19:00', '02 03 05', true],
  ['2025-05-10T00:00', '105 00 00', true],
  ['2027-05-15T08:00', '00 00 00', false],
])('at %s the weeks, days and hours until May 15, 2027, are %s', (now, shown, isOffered) => {
  vi.setSystemTime(new Date(now))
  PL.updateCounter('05', '15', '2027')
  const units = all('#time-container dd').map((unit) => unit.textContent)
  expect(units.join(' ')).toBe(shown)
  expect(isShown('#time-container')).toBe(isOffered)
})
