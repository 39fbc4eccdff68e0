import { HttpResponse, http } from 'msw'
import { demo, events, form } from './state'

const openEvents = [
  {
    id: '2701',
    name: 'Harbour Walk',
    city: 'Halifax',
    state: 'NS',
    event_date: '2027-05-15 09:00:00',
  },
  {
    id: '2703',
    name: 'Riverside Walk',
    city: 'Moncton',
    state: 'NB',
    event_date: '2027-05-29 09:30:00',
  },
  {
    id: '2704',
    name: 'Old Town Walk',
    city: 'Portland',
    state: 'ME',
    event_date: '2027-06-05 10:00:00',
  },
]

function signIn(username: string, password: string) {
  const account = demo.accounts[username]
  if (account?.password !== password) return HttpResponse.json({ success: false })
  return HttpResponse.json({
    success: true,
    sessionId: crypto.randomUUID(),
    registration_id: `r${account.user_esid}`,
    admin: account.admin,
    admin_check_general_donations: account.admin,
    hash: crypto.randomUUID(),
    user_esid: account.user_esid,
    has_sc: false,
  })
}

export const accountReplies = [
  http.post('*/mobiles/:edition/login', async ({ request }) => {
    const { username, password } = await form(request)
    return signIn(username, password)
  }),
  http.post('*/mobiles/:edition/loginWithConsID', () => signIn('demo', 'demo')),
  http.post('*/mobiles/:edition/loginKeepAlive', () => HttpResponse.json({ success: true })),
  http.get('*/mobiles/:edition/logout', () => HttpResponse.json({ success: true })),
  http.get('*/mobiles/:edition/myEvents', () => HttpResponse.json({ success: true, data: events })),
  http.get('*/mobiles/:edition/setCurrentEvent/:event/:user', ({ params }) => {
    const event = events.find(({ id }) => id === params.event)
    if (!event) return HttpResponse.json({ status: 'failed', message: 'This event has ended.' })
    demo.event = event
    demo.person = event.subUsers?.find(({ id }) => id === params.user)
    return HttpResponse.json({
      status: 'success',
      data: { rss_facebook_url: '', rss_twitter_screenname: 'harbourwalk' },
      event: { linked_db: event.app_name === 'halden' ? params.edition : event.app_name },
      hash: crypto.randomUUID(),
    })
  }),
  http.post('*/mobiles/:edition/insertDevice', () => HttpResponse.json({ status: 'success' })),

  http.get('*/mobiles/:edition/getUserInfo', () => {
    const { team, company } = demo.registrations[demo.event.id]
    return HttpResponse.json({
      ...demo.participant,
      ...demo.person,
      team: { id: team?.id ?? -1, captain: team?.captain ?? false },
      company: { id: company?.id ?? 0, coordinator: company?.coordinator ?? false },
    })
  }),
  http.post('*/mobiles/:edition/updateUserInfo', async ({ request }) => {
    const { phone, ...names } = await form(request)
    Object.assign(demo.participant, names, { mobile_phone: phone })
    return HttpResponse.json({ updateStatus: 'success' })
  }),
  http.post('*/mobiles/:edition/updateUserAddressInfo', async ({ request }) => {
    Object.assign(demo.participant.address, await form(request))
    return HttpResponse.json({ updateStatus: 'success' })
  }),
  http.get('*/mobiles/:edition/getPushNotificationTypes', () => HttpResponse.json(demo.pushTypes)),
  http.post('*/mobiles/:edition/savePushNotification', async ({ request }) => {
    const { push_notification_id, enabled } = await form(request)
    const type = demo.pushTypes.find(({ id }) => id === push_notification_id)
    if (type) type.enabled = enabled
    return HttpResponse.json({ status: 'success' })
  }),

  http.get('*/mobiles/:edition/getEventsByDistance', ({ request }) => {
    const zip = new URL(request.url).searchParams.get('zip_code')
    return HttpResponse.json({ data: zip === '00000' ? [] : openEvents })
  }),
  http.get('*/mobiles/:edition/getAllRegistrationEvents', () =>
    HttpResponse.json({ data: openEvents }),
  ),
  http.post('*/mobiles/:edition/createUserFrictionlessRegistration', async ({ request }) => {
    const { username, password } = await form(request)
    if (demo.accounts[username]) {
      return HttpResponse.json({ success: false, message: 'This username is taken.' })
    }
    demo.accounts[username] = { password, user_esid: '4410300', admin: false }
    return HttpResponse.json({ success: true })
  }),
  http.post('*/mobiles/:edition/loginOnly', async ({ request }) => {
    const { username, password } = await form(request)
    const account = demo.accounts[username]
    if (account?.password !== password) return HttpResponse.json({ success: false })
    const { address, ...person } = demo.participant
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
