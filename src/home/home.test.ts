import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { settingsState } from '../core/edition/settings'
import { currentPage } from '../core/pages'
import { assemble, PL, resetEvent } from '../core/pl'
import { browsers } from '../device/browsers'
import { loadCheckProcessing } from './check-processing'
import { getUserInfoCb } from './participant'

const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
const shows = (selector: string, expected: string) =>
  vi.waitUntil(() => textIn(selector) === expected)

/** The setting that names the event's fundraising back end. */
const backEnd = (name: string) => ({ hasConfig: 1, config: name })

/** Opens home in a new event. Another page opens first, because home only loads when people come to it. */
async function openHome(edition = 'halden'): Promise<void> {
  await open('my-account')
  resetEvent()
  signedIn()
  useEdition(edition)
  await open('home')
}

beforeEach(async () => {
  // Each test begins with the settings below, and not with the demo's.
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.error()))
  await open('my-account')
  Object.assign(PL, settingsState.app(), {
    api_classname: backEnd('ConvioClass'),
    enable_company: true,
  })
})

afterEach(() => {
  closeModal()
  simulate.network('wifi')
  opened.mockClear()
  useEdition('halden')
})

test('home greets Ana and shows her amount, team and event of the demo', async () => {
  await openHome()
  await shows('#fundraising-name-welcome', 'Hello Ana!')
  await shows('#mobile_my_progress_bar_raised_numeric_span', '$1,234.50')
  await shows('#home_fundraising_progress_team_name', 'Tide Walkers')
  await shows('#topnavbar_event_name_text', 'Harbour Walk')
  click('#mobile_fundraising_basic_data_selection_team_progress')
  expect(all('#home .hero:not(.hidden)').map(({ id }) => id)).toEqual(['team_progress_bar'])
  const chosen = '#fundraising_basic_data_selection_table [aria-pressed=true] .long-name'
  expect(textIn(chosen)).toBe('Team Progress')

  await open('my-account')
  await open('home')
  expect(all('#home .hero:not(.hidden)').map(({ id }) => id)).toEqual(['my_progress_bar'])
})

/** Where home shows the reply to each of these requests, and what it shows of Ana's event in the demo. */
const parts = {
  getUserInfo: ['#fundraising-name-welcome', 'Hello Ana!'],
  myFundraising: ['#mobile_my_progress_bar_goal_numeric_span', '$2,000'],
  // The countdown to the event begins with the weeks.
  myEventInfo: ['#time-container dd', /\d\d/],
  updateTeamPageHtml: ['#home_fundraising_progress_team_name', 'Tide Walkers'],
}

test.each(Object.keys(parts))('when %s fails the rest of home still shows', async (failing) => {
  worker.use(http.get(`*/${failing}`, () => HttpResponse.error()))
  PL.getUserInfoFirstName = ''
  await openHome()
  for (const [call, [selector, expected]] of Object.entries(parts)) {
    if (call !== failing) await vi.waitFor(() => expect(textIn(String(selector))).toMatch(expected))
  }
  expect(isShown('.modal')).toBe(false)
})

test('amounts that couldn’t be loaded can be loaded again on their card', async () => {
  worker.use(http.get('*/myFundraising', () => HttpResponse.error(), { once: true }))
  await openHome()
  await shows('#progress_bar_percentage', 'Retry')
  expect(textIn('#mobile_my_progress_bar_raised_numeric_span')).toBe('–')
  click('#progress_bar_percentage button')
  await shows('#progress_bar_percentage', '62%')
})

test('a step of home runs at each visit in its editions, after the participant’s record if it needs that', async () => {
  /** What the steps have added; the last one adds the participant's name and the open page. */
  const started: string[] = []
  const nameAndPage = () => [PL.getUserInfoFirstName, currentPage()]
  assemble([
    {
      homeSteps: [
        { prepare: () => started.push('plain') },
        { prepare: () => started.push('elsewhere'), editions: ['zevelm'] },
        { prepare: () => started.push(...nameAndPage()), needsParticipant: true },
      ],
    },
  ])
  await openHome()
  await vi.waitFor(() => expect(started).toEqual(['plain', 'Ana', 'home']))
  // If the record can't be loaded at the next visit, the steps that need it run with the former one.
  worker.use(http.get('*/getUserInfo', () => HttpResponse.error()))
  PL.changePage('#home')
  await vi.waitFor(() => expect(started.slice(3)).toEqual(['plain', 'Ana', 'home']))
})

test('without the participant’s record home offers to load it again', async () => {
  worker.use(http.get('*/getUserInfo', () => HttpResponse.json({ success: false }), { once: true }))
  await openHome()
  await appears('#participant-missing button')
  click('#participant-missing button')
  await shows('#fundraising-name-welcome', 'Hello Ana!')
  await vi.waitFor(() => expect(textIn('#participant-missing')).toBe(''))
})

test('a refused record leaves the former one in place', async () => {
  await openHome()
  getUserInfoCb({ first_name: 'Ana', team: { id: 7, captain: true } })
  getUserInfoCb({ success: false })
  getUserInfoCb({ status: 'failed', expiredToken: true })
  expect([PL.getUserInfoFirstName, appCfg.team_captain]).toEqual(['Ana', true])
})

test('a refusal takes away neither the deposit of checks nor the address for questions', async () => {
  await openHome()
  await vi.waitUntil(() => isShown('.custom_deposit_checks_button'))
  worker.use(
    http.get('*/checkProcessingEnabled', () =>
      HttpResponse.json({ success: false, status: 'failed' }),
    ),
  )
  await loadCheckProcessing()
  expect(isShown('.custom_deposit_checks_button')).toBe(true)
  // The demo's address, which came before the refusal
  expect(PL.eventQuestionsEmail).toBe('events@charity.example')
})

test('without a network one dialog says so, and home still opens', async () => {
  simulate.network('none')
  await openHome()
  expect(all('.modal')).toHaveLength(1)
  expect(currentPage()).toBe('home')
})

// The app can't change the goals of teams at Rallybound, and none at Artez.
test.each([
  ['ConvioClass', true, ['my', 'team']],
  ['RallyboundClass', true, ['my']],
  ['ArtezClass', true, []],
  ['ConvioClass', false, ['my']],
])('with %s and captain %s the goals %j can be changed', async (name, captain, editable) => {
  await openHome()
  PL.api_classname = backEnd(name)
  getUserInfoCb({ team: { id: 7, captain } })
  const pencils = all('#home .hero .editable-figure button:not(.hidden)').map(
    ({ id }) => id.split('_')[0],
  )
  expect(pencils).toEqual(editable)
})

test('a record without a team or company removes the earlier ones', async () => {
  await openHome()
  getUserInfoCb({ team: { id: 7, captain: true }, company: { id: 3, coordinator: true } })
  getUserInfoCb({ first_name: 'Leo' })
  const { team_esid, team_captain, company_coordinator } = appCfg
  expect([team_esid, team_captain, company_coordinator]).toEqual([undefined, false, false])
})

test('only the most urgent top card shows, and stays at the next visit while that loads', async () => {
  await openHome()
  const shown = () => all('[id$=_background], #home_page_event_day_card').filter(isShown)
  PL.show_whats_next = true
  PL.determineHomePageTopCard()
  expect(shown().map(({ id }) => id)).toEqual(['whats_next_background'])
  PL.show_event_day = true
  PL.show_volunteer_before_event_day = true
  PL.determineHomePageTopCard()
  expect(shown().map(({ id }) => id)).toEqual(['volunteer_before_event_day_background'])
  // Home reads the volunteers' flags from the device at once, but keeps the greeting until that has loaded again.
  PL.changePage('#home')
  PL.determineHomePageTopCard()
  expect(shown().map(({ id }) => id)).toEqual(['home_page_event_day_card'])
})

test('in some editions “What’s next” stays below a more urgent card, unless a sponsor’s is due', async () => {
  await openHome('kylbra')
  const isKept = () => isShown('#whats_next_background')
  Object.assign(PL, { show_whats_next: true, show_volunteer_on_event_day: true })
  PL.determineHomePageTopCard()
  expect([isKept(), isShown('#volunteer_on_event_day_background')]).toEqual([true, true])
  PL.show_featured_sponsor = true
  PL.determineHomePageTopCard()
  expect(isKept()).toBe(false)
})

/** A next step as the platform sends it, for the edition "zevora"; each test adds what the button does. */
const nextStep = { display: true, header: 'Next', sub_header: '', button_text: 'Go' }

test.each([
  [{ button_action: 'SETTINGS' }, 'my-account', undefined],
  [{ button_action: 'GOTOURL', go_to_url: 'javascript:alert(1)' }, 'home', undefined],
  // The platform makes the address of the rewards centre only after the tap.
  [
    { button_action: 'GOTOURL', go_to_url: 'REWARDSCENTERURL' },
    'home',
    'https://rewards.example/7',
  ],
  // The app's `donation_source`, and the code of gifts to one's own page from an Android phone.
  [{ button_action: 'DONATIONSURL' }, 'home', 'https://give.example/?s=pledora&t=plAphPfSelf'],
  // Each object has a property with this name, but no step does.
  [{ button_action: 'constructor' }, 'home', undefined],
])('the next step %j leads to %s', async (step, page, link) => {
  worker.use(
    http.get('*/getWhatsNext', () => HttpResponse.json({ ...nextStep, ...step })),
    http.get('*/SRRewardsCenterLinkAfterClick', () =>
      HttpResponse.text('https://rewards.example/7'),
    ),
  )
  await openHome('zevora')
  await shows('#nextStepsButton', 'Go')
  appCfg.mobileOS = 'android'
  appCfg.urls.personal_donation_form = 'https://give.example/?s=:source&t=:sub_source'
  click('#nextStepsButton')
  appCfg.mobileOS = 'html5'
  if (link) await vi.waitFor(() => expect(opened).toHaveBeenCalledWith(link))
  else expect(opened).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(currentPage()).toBe(page))
})

// The button is hidden if this app lacks the step's page.
test('a next step that leads to a page has a button', async () => {
  for (const button_action of ['SETTINGS', 'SENDMESSAGES']) {
    worker.use(
      http.get('*/getWhatsNext', () =>
        HttpResponse.json({ ...nextStep, header: button_action, button_action }),
      ),
    )
    await openHome('zevora')
    await shows('#mobile_next_steps_title', button_action)
    expect(isShown('#nextStepsButton')).toBe(true)
  }
})

test('an event without a next step has no card for it', async () => {
  worker.use(http.get('*/getWhatsNext', () => HttpResponse.json({ display: false })))
  await openHome('zevora')
  await vi.waitFor(() => expect(isShown('.next-steps')).toBe(false))
})

test('a long word in the next step pushes nothing off the screen', async () => {
  await import('../../assets/index.css')
  const word = 'walking'.repeat(13)
  const step = { ...nextStep, sub_header: word, button_text: word }
  worker.use(http.get('*/getWhatsNext', () => HttpResponse.json(step)))
  await openHome('zevora')
  await shows('#nextStepsButton', word)
  expect(document.documentElement.scrollWidth).toBe(innerWidth)
})
