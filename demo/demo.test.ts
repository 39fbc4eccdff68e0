/*
 * Tests the demo through the calls that an app makes: `ask` fetches a platform address, and the
 * tests compare the replies with fixed values or with each other. The person and the event are
 * state of the demo and not part of most requests, so many tests call `enter` first. Changes such
 * as gifts and likes stay in memory, which is why expected values build on the steps before them.
 * `server` switches how the platform behaves, and is set back to "ok" after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { events } from './events'
import { server } from './server'
import { demo } from './state'

/**
 * A form turns the call into a POST; without one `body` is undefined and the call is a GET. A
 * failed fetch rejects the promise, which the tests of a server that is down and of an unknown
 * call rely on.
 */
const ask = (edition: string, call: string, form?: Record<string, string>) =>
  fetch(`https://platform.example/mobiles/${edition}/${call}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams(form),
  }).then((reply) => reply.json())

const [harbourWalk, lighthouseRun, valleyRide] = ['2701', '2702', '3301']
const [ana, leo] = ['4410201', '4410202']

/** Chooses the event and the person that the demo's next replies are about. */
const enter = (event: string, person: string) => ask('halden', `setCurrentEvent/${event}/${person}`)

const settings = async (edition: string) =>
  (await ask(edition, 'getMultipleConfig/mobile_initial')).configs

async function link(edition: string, wanted: string): Promise<string> {
  const { data } = await ask(edition, 'getUrls')
  // A name that isn't in the list makes this throw, so the test stops here instead of comparing
  // with undefined.
  return data.find(({ urls }: { urls: { name: string } }) => urls.name === wanted).urls.content
}

// A test that stops halfway would otherwise leave the server refusing or down for the tests after
// it.
afterEach(() => server('ok'))

test('settings and links follow the edition and the event', async () => {
  await enter(harbourWalk, ana)
  expect((await settings('halden')).mobile_facebookfundraise).toBeUndefined()
  // The French edition has the English one's settings, such as `lang_db`, and a help page of its own.
  expect((await settings('haldenfr')).lang_db).toEqual((await settings('halden')).lang_db)
  expect(await link('haldenfr', 'help')).toBe('https://support.example/fr/app')
  expect(await link('haldenfr', 'event_url')).toContain('harbour-walk')

  // The Valley Ride belongs to the edition "zevora".
  await enter(valleyRide, ana)
  expect((await settings('zevora')).mobile_facebookfundraise.config).toBe('true')
  expect(await link('zevora', 'event_url')).toContain('valley-ride')
})

test('a change belongs to one participant in one event', async () => {
  /** Loads the name by which the address of the person's fundraising page ends. */
  const page = async () => (await ask('halden', 'getShortcut')).data.text
  await enter(lighthouseRun, leo)
  await ask('halden', 'updateShortcut', { text: 'leo' })
  await enter(lighthouseRun, ana)
  // Ana is in the same event as Leo, so her unchanged name shows that the change wasn't stored for
  // the event as a whole.
  expect(await page()).toBe('ana-torres-runs')
  await enter(lighthouseRun, leo)
  expect(await page()).toBe('leo')
})

test('a gift counts where it was credited, including on the leaderboards', async () => {
  await enter(harbourWalk, ana)
  const raised = async () => {
    const { data } = await ask('halden', 'myFundraising')
    const { fundraising_leaderboard: people } = await ask('halden', 'getFundraisingLeaderboard')
    const { fundraising_team_leaderboard: teams } = await ask(
      'halden',
      'getFundraisingTeamLeaderboard',
    )
    const totalOf = (rows: { name: string; total: string }[], wanted: string) =>
      rows.find(({ name }) => name === wanted)?.total
    // The leaderboards hold formatted text and myFundraising holds numbers, so both forms of Ana's
    // total come first, and then both forms of her team's.
    return [
      data.achieved,
      totalOf(people, 'Ana Torres'),
      data.teamProgress.achieved,
      totalOf(teams, 'Tide Walkers'),
    ]
  }
  // Sends one check, at index 0. It has no `anonymous` field, so `bookChecks` books it under the
  // name Marcus Bell.
  const depositCheck = (donation_credit: string) =>
    ask('halden', 'postCheckDepositMultiple', {
      'data_array[0][first_name]': 'Marcus',
      'data_array[0][last_name]': 'Bell',
      'data_array[0][amount]': '100.00',
      'data_array[0][donation_credit]': donation_credit,
    })
  // Before the two checks Ana had raised $1,234.50, and her team $5,480.
  await depositCheck('My Team')
  // Credited to the team, the $100 raises its 5,480 to 5,580 and leaves Ana's own 1,234.50 alone.
  expect(await raised()).toEqual([1234.5, '$1,234.50', 5580, '$5,580'])
  await depositCheck('My Participant Page')
  // Credited to Ana's page, the second $100 counts for both: her total becomes 1,334.50, and the
  // team's goes from 5,580 to 5,680.
  expect(await raised()).toEqual([1334.5, '$1,334.50', 5680, '$5,680'])
})

test('the members of a team, or the teams of a company, never raise more than its total', async () => {
  // Number("1,234.50") would be NaN, so the commas are taken out first.
  const amount = (text: string) => Number(text.replaceAll(',', ''))
  const sum = (rows: { achieved: string }[]) =>
    rows.reduce((total, { achieved }) => total + amount(achieved), 0)
  for (const event of events()) {
    for (const user of Object.keys(event.registrations)) {
      Object.assign(demo.session, { event, user })
      const { data } = await ask('halden', 'myFundraising')
      const { members } = (await ask('halden', 'teamListOnly')).data
      const { teams } = (await ask('halden', 'getCompanyTeams')).data
      // Without a team the limit is 0, so the listed members may not have raised anything then.
      // The event's id appears in the message if the check fails.
      expect(sum(members), event.id).toBeLessThanOrEqual(data.teamProgress?.achieved ?? 0)
      expect(sum(teams), event.id).toBeLessThanOrEqual(data.companyProgress?.achieved ?? 0)
    }
  }
})

test('the forum of all events has its post once, and each person can like it once', async () => {
  await enter(harbourWalk, ana)
  await ask('halden', 'getCommunityChannels')
  await enter(lighthouseRun, leo)
  await ask('halden', 'getCommunityChannels')
  const chat = async (call: string) => {
    // The chat's query handler parses the body as JSON, so an empty object is sent. There is no
    // authorization header, and a missing token passes the check in the chat.
    const reply = await fetch(`https://chat.stream-io-api.com/${call}`, {
      method: 'POST',
      body: '{}',
    })
    return reply.json()
  }
  const { messages } = await chat('channels/messaging/all_events-forum/query')
  expect(messages).toHaveLength(1)
  const heart = () => chat(`messages/${messages[0].id}/reaction?user_id=${ana}_${harbourWalk}`)
  const before = messages[0].reaction_counts.love
  // The calls run one after the other, and the user_id in the address says who likes the post, not
  // the session. If the post starts with 112 likes, both replies say 113.
  const given = [await heart(), await heart()].map(({ message }) => message.reaction_counts.love)
  expect(given).toEqual([before + 1, before + 1])
})

test('the console makes the server refuse, end the session or go down; the app’s own files still load', async () => {
  server('refusing')
  expect(await ask('halden', 'getUserInfo')).toMatchObject({ success: false, status: 'failed' })
  expect((await ask('haldenfr', 'getUserInfo')).message).toContain('refusé')
  server('expired')
  expect(await ask('halden', 'getUserInfo')).toHaveProperty('expiredToken')
  server('down')
  await expect(ask('halden', 'getUserInfo')).rejects.toThrow()
  expect((await fetch('/mockServiceWorker.js')).ok).toBe(true)
  server('ok')
  expect(await ask('halden', 'getUserInfo')).toHaveProperty('first_name')
})

test('the console names a call that the demo doesn’t know', async () => {
  // Records what goes to console.error and keeps the expected message out of the test's output.
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  await expect(ask('halden', 'getSomethingNew')).rejects.toThrow()
  expect(told.mock.calls.join()).toMatch(/No room of the demo answers GET .*getSomethingNew$/)
  told.mockRestore()
})
