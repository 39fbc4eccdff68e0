import { delay, HttpResponse, http } from 'msw'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn, type } from '../../tests/open'
import '../../assets/index.css'
import type { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'

const member = (user_esid: string, fields: object = {}) => ({
  first_name: 'Marcus',
  last_name: 'Bell',
  user_esid,
  achieved: '1,850',
  goal: '2,000',
  cheer_count: 2,
  current_user_cheered: false,
  ...fields,
})
/** Makes the platform answer with these members of the team. */
const answerWith = (...members: object[]) =>
  worker.use(http.get('*/teamListOnly', () => HttpResponse.json({ data: { members } })))
/** Ana, whom `signedIn` signs in. */
const own = member('4410201', { first_name: 'Ana', last_name: 'Torres', team_captain: true })

/** Opens the team's page, as a captain unless `fields` say otherwise. */
async function openTeam(
  fields: Partial<typeof appCfg> = { team_captain: true },
  participant = {},
): Promise<void> {
  // The team's page only loads its data when people come from another page.
  await open('my-account')
  resetEvent()
  signedIn(fields)
  // With this back end captains can change their team.
  PL.api_classname = { hasConfig: 1, config: 'ConvioClass' }
  PL.responses.getUserInfo = participant
  await open('general-team')
  await appears('#teamWrapper li')
}
const row = (id: string) => `#teamWrapper [data-row="${id}"]`

afterEach(closeModal)

// Chromium crashes if a style changes a row's `content-visibility` together with its focus.
test('a press on a cheer and then on the name doesn’t crash Chromium', async () => {
  answerWith(own, member('7'))
  await openTeam({ team_captain: false })
  await userEvent.click(find(`${row('7')} .react`) as HTMLElement)
  await userEvent.click(find(`${row('7')} > div`) as HTMLElement)
  // A name takes no focus, so the page around it does.
  expect(document.activeElement?.id).toBe('general-team')
})

test('people can chat even if the community answers after the list of members', async () => {
  const priya = '4410231'
  answerWith(own, member(priya))
  worker.use(http.get('*/getCommunityChannels', () => delay(100) as never))
  await openTeam()
  PL.community_enabled = true
  expect(isShown('#contactTeam-general')).toBe(false)
  PL.loadInitialCommunity()
  await appears('#contactTeam-general')
  await vi.waitUntil(() => find(`${row(priya)} .teamPageChat`))
})

test('a captain finds each member with what they raise, and how to reach them', async () => {
  answerWith(own, member('7'), member('8', { last_name: null }), member('9'))
  const late = Promise.withResolvers<void>()
  worker.use(
    http.get('*/teamEmails', async () => {
      await late.promise
      return HttpResponse.json({ esid_emails: {}, esid_phone: { 7: '555', 9: '' } })
    }),
  )
  await openTeam()
  // Members without a complete name are counted, but have no row.
  expect(all('#teamWrapper li')).toHaveLength(3)
  expect(textIn('#team_page_members')).toBe('4 team members')
  expect(textIn(row('4410201'))).toContain('Ana Torres (You)$1,850 / $2,000')
  expect(find(`${row('4410201')} details`)).toBeUndefined()
  const sendText = async (id: string) => {
    const before = simulate.handedOver.length
    click(`${row(id)} .teamPageSms`)
    await vi.waitUntil(() => simulate.handedOver.length > before)
    return simulate.handedOver.at(-1)
  }
  // Until the numbers have loaded, the device asks for the recipient.
  expect(await sendText('9')).toMatchObject({ kind: 'sms', to: [] })
  late.resolve()
  await vi.waitUntil(() => !find(`${row('9')} .teamPageSms`))
  expect(textIn(row('9'))).toContain('Marcus Bell')
  simulate.failure('sms', 'no app for this address')
  expect(await sendText('7')).toMatchObject({ kind: 'sms', to: ['555'] })
  await appears('.modal')
  simulate.failure('sms')
  expect(textIn('.modal__message')).toContain('We could not open an app to send this message.')
})

test('with large text on a small phone the ways to reach a member stay within their row', async () => {
  answerWith(own, member('7'))
  worker.use(http.get('*/teamEmails', () => HttpResponse.json({ esid_phone: { 7: '555' } })))
  await openTeam()
  await page.viewport(320, 568)
  document.documentElement.style.fontSize = '125%'
  click(`${row('7')} summary`)
  const [buttonsEnd, rowEnd] = [`${row('7')} .buttons`, row('7')].map(
    (part) => find(part)?.getBoundingClientRect().right ?? 0,
  )
  document.documentElement.removeAttribute('style')
  await page.viewport(390, 844)
  expect(buttonsEnd).toBeGreaterThan(0)
  expect(buttonsEnd).toBeLessThanOrEqual(rowEnd)
})

test('the addresses of a large team load in portions, and only for its captain', async () => {
  const asked: number[] = []
  worker.use(
    http.get('*/teamEmails', ({ request }) => {
      const ids = new URL(request.url).searchParams.get('team_members')?.split('_') ?? []
      asked.push(ids.length)
      return HttpResponse.json({ esid_phone: Object.fromEntries(ids.map((id) => [id, '555'])) })
    }),
  )
  answerWith(...Array.from({ length: 250 }, (_, at) => member(String(at))))
  await openTeam({ team_captain: false })
  await openTeam()
  await vi.waitUntil(() => Object.keys(PL.teamMemberPhoneList ?? {}).length === 250)
  expect(asked.sort()).toEqual([100, 100, 50])
})

test('a member cheers, and has none of the captain’s controls', async () => {
  answerWith(own, member('7'))
  await openTeam({ team_captain: false })
  expect(
    isShown('#edit_team_name_link, #edit_team_page_link, #team_page_totals_goal_icon_edit'),
  ).toBe(false)
  expect(find(`${row('7')} details`)).toBeUndefined()
  answerWith(own, member('7', { cheer_count: 3, current_user_cheered: true }))
  click(`${row('7')} .react`)
  await vi.waitUntil(() => textIn(`${row('7')} .react`) === '3 Cheers')
  expect(find(`${row('7')} .react`)?.ariaPressed).toBe('true')
})

test('several members can be cheered without waiting, a double tap counts once, and open rows stay open', async () => {
  answerWith(own, member('7'), member('8'), member('9'))
  worker.use(http.get('*/teamEmails', () => HttpResponse.json({ esid_phone: { 9: '555' } })))
  await openTeam()
  click(`${row('9')} summary`)
  const cheered: (string | null)[] = []
  worker.use(
    http.post('*/addUserCheer', async ({ request }) => {
      cheered.push(new URL(request.url).searchParams.get('user_cheered'))
      return HttpResponse.json({ success: true })
    }),
  )
  answerWith(own, member('7'), member('8', { cheer_count: 3 }), member('9'))
  for (const id of ['7', '7', '8']) click(`${row(id)} .react`)
  await vi.waitUntil(() => cheered.length > 1 && textIn(`${row('8')} .react`) === '3 Cheers')
  expect(cheered.sort()).toEqual(['7', '8'])
  expect(find(`${row('9')} [open]`)).toBeDefined()
})

test('a refused cheer shows a message, and doesn’t change the row', async () => {
  // Another member, because the cheers of the test before may still be unanswered.
  answerWith(own, member('10'))
  await openTeam()
  worker.use(http.post('*/addUserCheer', () => HttpResponse.json({ success: false })))
  click(`${row('10')} .react`)
  await appears('.modal')
  expect(textIn(`${row('10')} .react`)).toBe('2 Cheers')
})

test('a captain renames the team, where the event lets them, and finds the new name at once', async () => {
  answerWith(own)
  // `openTeam` resets the event, but not the settings of its edition.
  PL.mobile_edit_team_name = false
  await openTeam()
  expect(isShown('#edit_team_name_link')).toBe(false)
  // Most events don't have this setting, and allow it.
  PL.mobile_edit_team_name = undefined
  await openTeam()
  await vi.waitUntil(() => textIn('#team_header_name') !== '')
  click('#edit_team_name_link')
  type('#mobile_team_name_edit', 'High Tide')
  click('.modal__buttons .btn')
  await vi.waitUntil(() => textIn('#team_header_name') === 'High Tide')
  // The heading of the list of members
  expect(textIn('.team_page_team_name')).toBe('High Tide Stats')
})

test('a member sees the names of team and company, and can load the company’s teams again if they failed', async () => {
  answerWith(own)
  PL.enable_company = true
  const teams = [{ teamName: 'Riders', teamCaptain: 'Marcus', achieved: '9', goal: '10' }]
  const give = (names: object) => HttpResponse.json({ data: { data: names } })
  worker.use(
    http.get('*/updateTeamPageHtml', () => give({ team_name: 'High Tide' })),
    http.get('*/getCompanyPageHtml', () => give({ company_name: 'Northwind' })),
    http.get('*/getCompanyTeams', () => HttpResponse.error(), { once: true }),
    http.get('*/getCompanyTeams', () => HttpResponse.json({ success: true, data: { teams } })),
  )
  await openTeam({ team_captain: false }, { company: { id: 31 } })
  await vi.waitUntil(() => textIn('#team_header_name') === 'High Tide')
  click('#mobile_general_team_selection_company_management')
  await vi.waitUntil(() => textIn('#team_company_header_name') === 'Northwind')
  await appears('#team_company_teams_list .empty button')
  click('#team_company_teams_list .empty button')
  await vi.waitUntil(() => textIn('#team_company_teams_list li').startsWith('Riders'))
})
