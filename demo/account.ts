import { HttpResponse, http } from 'msw'
import { inWords, saturday } from './dates'
import { addWalkUp } from './eventday'
import { inLanguageOf, twinFor } from './language'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

/** The events for which people can register in the app. */
const openEvents = [
  {
    id: '2701',
    name: 'Harbour Walk',
    city: 'Halifax',
    state: 'NS',
    event_date: `${saturday(20)} 09:00:00`,
  },
  {
    id: '2703',
    name: 'Riverside Walk',
    city: 'Moncton',
    state: 'NB',
    event_date: `${saturday(22)} 09:30:00`,
  },
  {
    id: '2704',
    name: 'Old Town Walk',
    city: 'Portland',
    state: 'ME',
    event_date: `${saturday(23)} 10:00:00`,
  },
]

function signIn(username: string, password: string) {
  const account = demo.accounts[username]
  if (account?.password !== password) return HttpResponse.json({ success: false })
  const sessionId = crypto.randomUUID()
  demo.session = demo.sessions[sessionId] = { ...demo.session, username }
  return HttpResponse.json({
    success: true,
    sessionId,
    registration_id: `r${account.user_esid}`,
    admin: account.admin,
    admin_check_general_donations: account.admin,
    hash: crypto.randomUUID(),
    user_esid: account.user_esid,
  })
}

/** The events of the signed-in account, for the list from which people choose one. */
function myEvents(signedInTo: unknown) {
  const { events, user_esid } = demo.accounts[demo.session.username]
  return events.map((event) => {
    const people = Object.keys(event.registrations)
    return {
      id: event.id,
      name: inLanguageOf(signedInTo, event.name),
      display_name: event.display_name ?? null,
      app_name: event.edition,
      dfid: `5${event.id}`,
      date: event.date,
      prettyDate: inWords(event.date),
      // Missing where the account's owner takes part: the app then uses the id of the account.
      user_esid: people.includes(user_esid) ? undefined : people[0],
      subUsers: people.length > 1 ? people.map((id) => ({ id, ...demo.people[id] })) : undefined,
    }
  })
}

const pushTypes = perRegistration(() => [
  {
    id: '1',
    type: { en: 'Donations', fr: 'Dons' },
    description: {
      en: 'When somebody gives to your fundraising page.',
      fr: 'Quand quelqu’un donne sur votre page de collecte.',
    },
    enabled: '1',
  },
  {
    id: '2',
    type: { en: 'Event news', fr: 'Nouvelles de l’événement' },
    description: {
      en: 'Routes, times and changes for the day.',
      fr: 'Parcours, horaires et changements du jour.',
    },
    enabled: '0',
  },
])

const replies = [
  http.post('*/mobiles/:edition/login', async ({ request }) => {
    const { username, password } = await form(request)
    return signIn(username, password)
  }),
  // Follows a single sign-on on a web page, by which the demo always signs in Ana.
  http.post('*/mobiles/:edition/loginWithConsID', () => signIn('demo', 'demo')),
  http.post('*/mobiles/:edition/loginKeepAlive', () => HttpResponse.json({ success: true })),
  http.get('*/mobiles/:edition/logout', () => HttpResponse.json({ success: true })),
  http.get('*/mobiles/:edition/myEvents', ({ params }) =>
    HttpResponse.json({ success: true, data: myEvents(params.edition) }),
  ),
  http.get('*/mobiles/:edition/setCurrentEvent/:event/:user', ({ params }) => {
    const { events } = demo.accounts[demo.session.username]
    const event = events.find(({ id }) => id === params.event)
    const takesPart = event && Object.hasOwn(event.registrations, String(params.user))
    if (!takesPart) return HttpResponse.json({ status: 'failed', message: 'This event has ended.' })
    // The app becomes the edition of the event, or its French one after a sign-in to a French edition.
    const edition = twinFor(event.edition, params.edition)
    Object.assign(demo.session, { event, user: String(params.user) })
    return HttpResponse.json({
      status: 'success',
      event: { linked_db: edition === params.edition ? null : edition },
      hash: crypto.randomUUID(),
    })
  }),
  http.post('*/mobiles/:edition/insertDevice', () => HttpResponse.json({ status: 'success' })),

  http.get('*/mobiles/:edition/getUserInfo', () => {
    const { team, company } = demo.registration
    // People without a team have -1 there, and those without a company 0.
    return HttpResponse.json({
      ...demo.person,
      team: { id: team?.id ?? -1, captain: team?.captain ?? false },
      company: { id: company?.id ?? 0, coordinator: company?.coordinator ?? false },
    })
  }),
  http.post('*/mobiles/:edition/updateUserInfo', async ({ request }) => {
    const { phone, ...names } = await form(request)
    Object.assign(demo.person, names, { mobile_phone: phone })
    return HttpResponse.json({ updateStatus: 'success' })
  }),
  http.post('*/mobiles/:edition/updateUserAddressInfo', async ({ request }) => {
    Object.assign(demo.person.address, await form(request))
    return HttpResponse.json({ updateStatus: 'success' })
  }),
  http.get('*/mobiles/:edition/getPushNotificationTypes', ({ params }) =>
    HttpResponse.json(
      pushTypes().map(({ type, description, ...rest }) => ({
        ...rest,
        type: inLanguageOf(params.edition, type),
        description: inLanguageOf(params.edition, description),
      })),
    ),
  ),
  http.post('*/mobiles/:edition/savePushNotification', async ({ request }) => {
    const { push_notification_id, enabled } = await form(request)
    const type = pushTypes().find(({ id }) => id === push_notification_id)
    if (type) type.enabled = enabled
    return HttpResponse.json({ status: 'success' })
  }),

  http.get('*/mobiles/:edition/getEventsByDistance', ({ request }) => {
    // Near the zip code 00000 there are no events.
    const zip = new URL(request.url).searchParams.get('zip_code')
    return HttpResponse.json({ data: zip === '00000' ? [] : openEvents })
  }),
  http.get('*/mobiles/:edition/getAllRegistrationEvents', () =>
    HttpResponse.json({ data: openEvents }),
  ),
  http.post('*/mobiles/:edition/createUserFrictionlessRegistration', async ({ request }) => {
    const { username, password, first_name, last_name, volunteer_user } = await form(request)
    if (demo.accounts[username]) {
      return HttpResponse.json({ success: false, message: 'This username is taken.' })
    }
    // The new account shows Ana's events and participants.
    demo.accounts[username] = { ...demo.accounts.demo, password, user_esid: '4410300' }
    // Volunteers find whom they have registered in their list for check-ins.
    if (volunteer_user === 'true') addWalkUp(`${first_name} ${last_name}`)
    return HttpResponse.json({ success: true })
  }),
  // Returns the details of an account for a registration, without signing in.
  http.post('*/mobiles/:edition/loginOnly', async ({ request }) => {
    const { username, password } = await form(request)
    const account = demo.accounts[username]
    if (account?.password !== password) return HttpResponse.json({ success: false })
    const { address, ...person } = demo.people[account.user_esid] ?? demo.person
    return HttpResponse.json({
      success: true,
      ...person,
      ...address,
      token: crypto.randomUUID(),
      user_esid: account.user_esid,
    })
  }),
  http.post('*/mobiles/:edition/registerUserForEventFrictionlessRegistration', () =>
    HttpResponse.json({ success: true }),
  ),
]

export const account: DemoRoom = {
  settings: {
    all: { selfcheckin_frictionlessregistration: 'true', mobile_social_login: 'true' },
  },
  links: {
    all: {
      forgot_password: 'https://charity.example/forgot-password',
      register: 'https://charity.example/register?source=:sub_source',
    },
    haldenfr: {
      forgot_password: 'https://charity.example/fr/forgot-password',
      register: 'https://charity.example/fr/register?source=:sub_source',
    },
  },
  replies,
}
