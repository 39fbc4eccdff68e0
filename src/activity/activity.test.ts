import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { fieldValue, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetEvent, resetSession } from '../core/pl'
import { setLocalStorageObj } from '../core/store'
import { browsers } from '../device/browsers'
import { loginGarminUser } from './garmin'
import { offerActivity } from './gate'
import { loadActivityPeriod } from './period'
import { resyncActivities } from './resync'

/** `offerActivity` shows the card if a service is linked, or else the panel with buttons to link one. */
const card = '#motion-activity-data'
const panel = '#home_page_motion_not_authed_div'
const requests = recordRequests()
const sources = {
  motion_strava_enabled: true,
  motion_strava_client_id: 'club',
  motion_strava_client_secret: 'hush',
  motion_fitbit_enabled: true,
  motion_fitbit_client_id: 'club',
  motion_fitbit_client_secret: 'hush',
  motion_garmin_enabled: true,
}
/** The services that are linked at the platform, and the participant's activity there. */
let linked: string[]
let summary: Record<string, unknown>

beforeEach(async () => {
  linked = []
  summary = {
    total_activity: 1234.5,
    participant_goal: 5000,
    total_team_activity: 90,
    team_goal: 0,
    total_activity_metric: 'miles',
    motion_challenge_level_id: '1',
  }
  worker.use(
    http.get('*/getMotionActivityStartAndEnd', () => HttpResponse.json({ motion_enabled: 1 })),
    http.get('*/getMotionActivityData', () => HttpResponse.json(summary)),
    http.get('*/getStravaConnection', () =>
      HttpResponse.json({
        strava_connected: linked.includes('strava'),
        access_token: 'old',
        refresh_token: 'old',
      }),
    ),
    http.get('*/getFitbitConnection', () => HttpResponse.json({ fitbit_connected: false })),
    http.get('*/garminAuthenticated', () =>
      HttpResponse.json({ authenticated: linked.includes('garmin') }),
    ),
  )
  await open('login')
  signedIn()
  Object.assign(PL, sources)
  requests.sent.length = 0
})
afterEach(async () => {
  await browsers.close()
  closeModal()
  resetSession()
  useEdition('halden')
  Object.assign(PL, Object.fromEntries(Object.keys(sources).map((name) => [name, false])))
})

/** Opens the sign-in page of a service and returns its address. The browser's button signs in there. */
async function connect(source: string): Promise<string> {
  await offerActivity()
  click(`#home_page_motion_not_authed_container_${source}`)
  click('.modal__buttons .btn')
  await appears('.in-app-browser')
  return textIn('.in-app-browser p')
}
const shows = (part: string) => vi.waitUntil(() => isShown(part))

test('a service that does not tell whether it is linked is not offered; the others are', async () => {
  worker.use(http.get('*/getStravaConnection', () => HttpResponse.error()))
  await offerActivity()
  const isOffered = (name: string) => isShown(`#home_page_motion_not_authed_container_${name}`)
  expect(isShown(panel)).toBe(true)
  expect(['strava', 'fitbit', 'garmin'].map(isOffered)).toEqual([false, true, true])
})

test('Strava is linked from the moment the platform has its tokens until it has removed them', async () => {
  const addresses: string[] = []
  worker.use(
    http.post('*/api/v3/oauth/token', async ({ request }) => {
      addresses.push(request.url)
      expect(await request.text()).toContain('client_secret=hush')
      return HttpResponse.json({ access_token: 'a1', refresh_token: 'r1', athlete: { id: 17 } })
    }),
  )
  addresses.push(await connect('strava'))
  click('.in-app-browser .btn')
  await shows(card)
  expect(addresses.join()).not.toContain('hush')
  // The session is added to calls of the platform, but Strava must not get it.
  expect(addresses.join()).not.toContain('sessionId')
  expect(requests.to('userStravaUpdate')[0].form).toEqual({
    authorize: 'true',
    ajax: '1',
    access_token: 'a1',
    refresh_token: 'r1',
    athlete_id: '17',
  })

  worker.use(http.post('*/userStravaUpdate', () => HttpResponse.json({ status: 'failed' })))
  await PL.disconnectStrava()
  expect(textIn('.modal__title')).toBe('Error!')
  expect([PL.motion_strava_connected, requests.to('deauthorize').length]).toEqual([true, 0])

  worker.use(http.post('*/userStravaUpdate', () => HttpResponse.json({})))
  await PL.disconnectStrava()
  await opens('home')
  expect(PL.motion_strava_connected).toBe(false)
  expect(requests.to('deauthorize')).toHaveLength(1)
})

test('Strava counts as linked only once the platform has its tokens, which a retry sends again', async () => {
  worker.use(http.post('*/userStravaUpdate', () => HttpResponse.error(), { once: true }))
  await connect('strava')
  click('.in-app-browser .btn')
  await appears('.question')
  expect([PL.motion_strava_connected, isShown(panel)]).toEqual([false, true])
  press('Retry')
  await shows(card)
  expect(requests.to('token')).toHaveLength(1)
})

test('a link whose answer got lost shows as the platform has it', async () => {
  worker.use(
    http.post('*/userStravaUpdate', async ({ request }) => {
      linked = (await request.text()).includes('authorize=true') ? ['strava'] : []
      return HttpResponse.error()
    }),
  )
  await connect('strava')
  click('.in-app-browser .btn')
  await shows(card)
  await PL.disconnectStrava()
  await opens('home')
  expect(PL.motion_strava_connected).toBe(false)
})

test('a link whose answer got lost can be made once more, whatever has become of the first', async () => {
  worker.use(http.post('*/userStravaUpdate', () => HttpResponse.error(), { once: true }))
  await connect('strava')
  click('.in-app-browser .btn')
  await appears('.question')
  press('Close')
  // The platform had received the first link.
  linked = ['strava']
  await connect('strava')
  click('.in-app-browser .btn')
  await shows(card)
  expect([requests.to('userStravaUpdate').length, PL.motion_strava_connected]).toEqual([2, true])
})

const stateOf = (page: string) => new URL(page).searchParams.get('state')

test.each([
  ['another state', () => 'tmhalden://localhost?code=1&state=guessed'],
  ['another port', (page: string) => `tmhalden://localhost:81?code=1&state=${stateOf(page)}`],
  ['another host', (page: string) => `tmhalden://localhost.evil?code=1&state=${stateOf(page)}`],
  [
    'another person signed in',
    (page: string) => {
      resetSession()
      return `tmhalden://localhost?code=1&state=${stateOf(page)}`
    },
  ],
])('a code that returns with %s links nobody', async (_, answer) => {
  simulate.browserLoads(answer(await connect('strava')))
  await vi.waitUntil(() => !document.querySelector('.in-app-browser'))
  // A request for tokens would have been sent by now.
  await loadActivityPeriod()
  expect(requests.to('token')).toHaveLength(0)
})

/** The address that Fitbit has for the app, with this equals sign. */
const fitbitReturn = 'tmhalden://tokenurl='

test('Fitbit returns by the app’s own address, and gets its secret in a header', async () => {
  let authorization: string | null = ''
  worker.use(
    http.post('*/oauth2/token', ({ request }) => {
      authorization = request.headers.get('authorization')
      return HttpResponse.json({ access_token: 'a1', refresh_token: 'r1', user_id: 'F1' })
    }),
    http.post('*/userFitbitUpdate', () => HttpResponse.json({})),
  )
  const page = await connect('fitbit')
  // Fitbit itself adds "#_=_" to the address.
  simulate.openAddress(`${fitbitReturn}?code=1&state=${stateOf(page)}#_=_`)
  await shows(card)
  expect(authorization).toBe(`Basic ${btoa('club:hush')}`)
  expect(requests.to('userFitbitUpdate')[0].form).toMatchObject({ user_id: 'F1' })
})

test.each([
  ['strava', 'tmhalden://localhost'],
  ['fitbit', fitbitReturn],
])(
  '%s leads back to the installed app, even while that shows another edition',
  async (name, back) => {
    useEdition('nuvetafr')
    const tokens = vi.fn(() => new HttpResponse(null, { status: 400 }))
    worker.use(http.post(/token$/, tokens))
    const page = await connect(name)
    expect(new URL(page).searchParams.get('redirect_uri')).toBe(back)
    click('.in-app-browser .btn')
    await vi.waitUntil(() => tokens.mock.calls.length === 1)
  },
)

/** The platform's page to which Garmin leads back, with a verifier or code if people have agreed. */
const callback = 'https://loadprod.platform.example/garmin'
test.each([
  [`${callback}?oauth_verifier=17`, ['garmin'], true, ''],
  // The platform could not complete the link.
  [`${callback}?oauth_verifier=17`, [], false, "This can't be done right now."],
  [`${callback}?oauth_verifier=null`, [], false, ''],
  [`${callback}?code=17&state=a`, ['garmin'], true, ''],
  [`${callback}?error=access_denied&state=a`, [], false, ''],
  ['https://elsewhere.example/?oauth_verifier=17', [], false, ''],
])(
  'after Garmin leads to %s, and the platform has the links %j, Garmin is linked: %s',
  async (page, known, isLinked, told) => {
    await connect('garmin')
    linked = known
    simulate.browserLoads(page)
    if (page.startsWith(callback)) await vi.waitUntil(() => !find('.in-app-browser'))
    else await browsers.close()
    await vi.waitUntil(() => PL.knownLinks.includes('garmin'))
    await vi.waitFor(() => expect(textIn('.modal__message')).toContain(told))
    expect(PL.motion_garmin_connected).toBe(isLinked)
  },
)

test('a code that Strava refuses is used up: nobody is asked to try it again', async () => {
  worker.use(http.post('*/api/v3/oauth/token', () => new HttpResponse(null, { status: 400 })))
  await connect('strava')
  click('.in-app-browser .btn')
  await vi.waitUntil(() => textIn('.modal__message').includes("can't be done right now"))
  expect([find('.question'), isShown(panel)]).toEqual([undefined, true])
})

test('Garmin is linked, too, if the platform says so once its page has been closed', async () => {
  await connect('garmin')
  linked = ['garmin']
  await browsers.close()
  await shows(card)
  expect(PL.motion_garmin_connected).toBe(true)
})

test('Garmin’s link is neither refused nor shown while the platform doesn’t tell of it', async () => {
  await connect('garmin')
  worker.use(http.get('*/garminAuthenticated', () => HttpResponse.error()))
  simulate.browserLoads(`${callback}?oauth_verifier=17`)
  await vi.waitUntil(() => textIn('.modal__title').includes('Connection Unavailable'))
  expect([PL.motion_garmin_connected, isShown(panel)]).toEqual([false, true])
})

test('Garmin stays linked until the platform has ended the link', async () => {
  linked = ['garmin']
  await offerActivity()
  worker.use(http.post('*/disconnectGarmin', () => HttpResponse.error()))
  const ending = PL.disconnectGarmin()
  await appears('.question')
  // People have entered nothing, so the question doesn't say that it is kept.
  expect(textIn('.question')).not.toContain('what you entered')
  press('Close')
  await ending
  expect(PL.motion_garmin_connected).toBe(true)
})

test('each person in each event has their own links', async () => {
  linked = ['strava']
  await offerActivity()
  expect([PL.motion_strava_connected, isShown(card)]).toEqual([true, true])
  linked = []
  resetEvent()
  expect(PL.motion_strava_access_token).toBe('')
  await offerActivity()
  expect([PL.motion_strava_connected, isShown(panel)]).toEqual([false, true])
})

const figures = (whose: string) =>
  ['amount_label', 'amount', 'goal']
    .map((part) => textIn(`${card} .home_page_motion_${whose}_activity_${part}`))
    .join(' | ')

test.each([
  ['steps', 'Steps Achieved | 1,234.5 | 5,000 Steps'],
  ['miles', 'Miles Achieved | 1,234.5 | 5,000 Miles'],
  ['km', 'KM Achieved | 1,234.5 | 5,000 KM'],
  ['duration', 'Activity Achieved | 20 hr 35 min | 83 hr 20 min'],
])('home counts in %s', async (metric, expected) => {
  linked = ['garmin']
  summary.total_activity_metric = metric
  await offerActivity()
  await vi.waitUntil(() => figures('my') === expected)
  expect(textIn('#motion_progress_bar_percentage')).toBe('25%')
  // A team without a goal counts as having reached it.
  expect(textIn('#motion_team_progress_bar_percentage')).toBe('100%')

  for (const incomplete of [{ status: 'failed' }, { total_activity: 1234.5 }]) {
    summary = incomplete
    await PL.getMotionActivityData()
    expect(figures('my')).toBe(expected)
    expect(textIn('#motion_progress_bar_percentage')).toBe('25%')
  }
})

test('a visit shows the latest total of the linked services, and so does a resync', async () => {
  linked = ['strava']
  let counted = 2000
  worker.use(
    http.get('*/getMotionActivityData', ({ request }) => {
      // With `sync_data=false` the platform answers before it has asked the linked services.
      if (!request.url.includes('sync_data=false')) summary.total_activity = counted
      return HttpResponse.json(summary)
    }),
  )
  await offerActivity()
  await vi.waitUntil(() => figures('my').includes('2,000'))
  counted = 3000
  resyncActivities()
  await vi.waitUntil(() => figures('my').includes('3,000'))
})

test('goals can be changed during the activity period, as the latest answer says', async () => {
  linked = ['garmin']
  await offerActivity()
  expect(isShown('#motion_personal_progress_lower')).toBe(true)
  worker.use(http.get('*/getMotionActivityStartAndEnd', () => HttpResponse.json({})))
  await loadActivityPeriod()
  expect([isShown(card), isShown('#motion_personal_progress_lower')]).toEqual([true, false])
})

test('a goal has to be a whole number, stays in its field until it is saved, and then shows', async () => {
  linked = ['garmin']
  await offerActivity()
  await vi.waitUntil(() => figures('my').endsWith('5,000 Miles'))
  const field = '#mobile_my_progress_change_goal'
  const update = '.form-box .btn'
  click('.myActivityIconEdit')
  await appears('.form-box')
  for (const typed of ['', '1.5']) {
    type(field, typed)
    click(update)
    expect(textIn('.modaltwo .modal__title')).toBe('Invalid Amount')
    click('.modaltwo .btn')
  }
  expect(requests.to('updateMotionParticipantGoal')).toHaveLength(0)

  const refusal = { status: 'failed', message: 'Too <b>far</b>' }
  worker.use(
    http.post('*/updateMotionParticipantGoal', () => HttpResponse.json(refusal), { once: true }),
  )
  // The field removes signs and spaces, and the platform gets Latin digits, so this becomes 8000.
  type(field, '-٨0 00')
  click(update)
  click(update)
  await vi.waitUntil(() => document.querySelectorAll('.modal').length === 2)
  expect(document.body.textContent).toContain('Too far')
  expect(requests.to('updateMotionParticipantGoal')).toHaveLength(1)
  click('.modal:last-of-type .btn')
  expect(document.querySelector<HTMLInputElement>(field)?.value).toBe('٨000')

  let address = ''
  worker.use(
    http.post('*/updateMotionParticipantGoal', ({ request }) => {
      address = request.url
      summary.participant_goal = 8000
      return HttpResponse.json({ status: 'success' })
    }),
  )
  click(update)
  await vi.waitUntil(() => figures('my').endsWith('8,000 Miles'))
  expect(new URL(address).searchParams.get('goal')).toBe('8000')
  await vi.waitFor(() =>
    expect(find('body > [role=status]')?.textContent).toBe('Goal: 8,000 Miles'),
  )
  expect(document.querySelector('.modal')).toBeNull()
})

test.each([
  ['succeeds', () => HttpResponse.json(summary)],
  ['fails', () => HttpResponse.error()],
])('a new goal stays after a late older answer, and a reload that %s', async (_, reload) => {
  linked = ['garmin']
  await offerActivity()
  await vi.waitUntil(() => figures('my').endsWith('5,000 Miles'))
  const former = structuredClone(summary)
  const late = Promise.withResolvers<void>()
  worker.use(
    http.post('*/updateMotionParticipantGoal', () => {
      summary.participant_goal = 8000
      return HttpResponse.json({ status: 'success' })
    }),
    http.get(
      '*/getMotionActivityData',
      async () => {
        await late.promise
        return HttpResponse.json(former)
      },
      { once: true },
    ),
    http.get('*/getMotionActivityData', reload),
  )
  const loading = PL.getMotionActivityData()
  click('.myActivityIconEdit')
  await appears('.form-box')
  type('#mobile_my_progress_change_goal', '8000')
  click('.form-box .btn')
  await vi.waitUntil(() => figures('my').endsWith('8,000 Miles'))
  late.resolve()
  await loading
  expect(figures('my')).toMatch(/8,000 Miles$/)
})

test('a goal can be changed before the first totals have loaded, which then load first', async () => {
  linked = ['garmin']
  const late = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getMotionActivityData', () => late.promise.then(() => HttpResponse.json(summary)), {
      once: true,
    }),
  )
  await offerActivity()
  click('.myActivityIconEdit')
  late.resolve()
  await appears('.form-box')
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.error()))
  type('#mobile_my_progress_change_goal', '8000')
  click('.form-box .btn')
  await vi.waitUntil(() => figures('my').endsWith('8,000 Miles'))
})

test('of two quick goals the second one counts, also at the platform, and stays in its field meanwhile', async () => {
  linked = ['garmin']
  await offerActivity()
  const answers: (() => void)[] = []
  worker.use(
    http.post('*/updateMotionParticipantGoal', async ({ request }) => {
      await new Promise<void>((resolve) => answers.push(resolve))
      summary.participant_goal = Number(new URL(request.url).searchParams.get('goal'))
      return HttpResponse.json({ status: 'success' })
    }),
  )
  const field = '#mobile_my_progress_change_goal'
  for (const goal of ['500', '600']) {
    click('.myActivityIconEdit')
    await appears('.form-box')
    type(field, goal)
    click('.form-box .btn')
    // The second goal is sent only after the first has been answered.
    await vi.waitUntil(() => answers.length === 1)
    if (goal === '500') click('.form-box .modal__close')
  }
  answers[0]()
  await vi.waitUntil(() => answers.length === 2)
  expect(fieldValue(field)).toBe('600')
  answers[1]()
  await vi.waitUntil(() => figures('my').endsWith('600 Miles') && !find('.modal'))
})

test('an ended session is announced, whatever people wanted to change', async () => {
  linked = ['garmin']
  const ended = () => HttpResponse.json({ success: false, status: 'failed', expiredToken: true })
  worker.use(http.post('*', ended), http.get('*/getGarminUrl', ended))
  await offerActivity()
  click('.myActivityIconEdit')
  await appears('.form-box')
  type('#mobile_my_progress_change_goal', '8000')
  click('.form-box .btn')
  await appears('.session-box')

  for (const change of [PL.disconnectStrava, PL.disconnectGarmin, loginGarminUser]) {
    closeModal()
    change()
    await appears('.session-box')
  }
})

/** The person of `signedIn()`, and somebody else who uses the same phone. */
const self = '4410201'
const other = '5'

test.each([
  ['is not signed in to Google', false, false, self],
  ['is signed in to Google', true, true, self],
  ['uses a phone on which only somebody else has linked it', false, true, other],
])(
  'on Android, if a person %s, Google Fit is linked: %s',
  async (_, isLinked, isSignedIn, owner) => {
    // The phone's health data only count for the people in this list.
    setLocalStorageObj('healthDataOwners', [owner])
    Object.assign(PL, { motion_google_enabled: true })
    appCfg.mobileOS = 'android'
    simulate.google(isSignedIn, { idToken: 'id-1' })
    await offerActivity()
    expect(isShown(isLinked ? card : panel)).toBe(true)
    const reported = () => requests.to('userGoogleFitUpdate').map(({ form }) => form.authorize)
    expect(reported()).toEqual([String(isLinked)])

    if (!isLinked) {
      // The platform doesn't get the tokens, so the account isn't linked.
      worker.use(http.post('*/googleAuthToken', () => HttpResponse.error(), { once: true }))
      click('#home_page_motion_not_authed_container_google')
      click('.modal__buttons .btn')
      await appears('.question')
      expect([isShown(card), reported()]).toEqual([false, ['false']])

      // The sign-in to Google has left only `self` in that list, so nothing is linked for `other`.
      closeModal()
      resetSession()
      signedIn({ user_esid: other })
      PL.motion_google_enabled = true
      requests.sent.length = 0
      await offerActivity()
      expect([reported(), requests.to('googleAuthToken')]).toEqual([['false'], []])
    }
    simulate.google(false)
    localStorage.clear()
    appCfg.mobileOS = 'html5'
    PL.motion_google_enabled = false
  },
)

test('a tablet has no activity', async () => {
  linked = ['garmin']
  appCfg.app_mode = 'tablet'
  await offerActivity()
  appCfg.app_mode = 'mobile'
  expect([isShown(card), isShown(panel)]).toEqual([false, false])
})
