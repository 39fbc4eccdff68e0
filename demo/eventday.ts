import { HttpResponse, http } from 'msw'
import { dayIn } from '../src/core/texts/dates'
import { today } from './dates'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

const qrCode = 'https://platform.example/pictures/qr.svg'

/** The place where people check in. The demo's device walks north, and arrives there after some minutes. */
const checkInPlace = { latitude: 44.66, longitude: -63.5752 }

const firstNames = 'Adebayo Bea Chidi Dev Elif Farah Grace Henry Imani June Kofi Leila Marcus Nia'
const lastNames = 'Ogunleye Lindqvist Okafor Patel Yilmaz Haddad Bell Torres Clarke Nair Whitlock'

/** Returns the list of a large event, with ten thousand people. */
function manyRunners(event_esid: string) {
  const [first, last] = [firstNames.split(' '), lastNames.split(' ')]
  return Array.from({ length: 10_000 }, (_, at) => ({
    name: `${first[at % first.length]} ${last[(at * 7) % last.length]} ${at + 1}`,
    team_name: at % 3 === 0 ? '' : `Crew ${at % 40}`,
    user_esid: String(600_000 + at),
    event_esid,
    checked_in: at % 9 === 0 ? '1' : '0',
    checkin_type: '',
  }))
}

const lists = new Map<string, ReturnType<typeof manyRunners>>()

/** Returns the participants of an event. A check-in that is sent late can be for a former event. */
function runners(event = demo.event.id) {
  const list = lists.get(event) ?? manyRunners(event)
  lists.set(event, list)
  return list
}

/** Adds somebody to the list who has registered on the day of the event. */
export function addWalkUp(name: string): void {
  const [runner] = runners()
  const user_esid = String(600_000 + runners().length)
  runners().push({ ...runner, name, team_name: '', user_esid, checked_in: '0' })
}

const checkins = perRegistration(() => ({ self: '', prompted: '', others: new Set<string>() }))

/** Returns a child whom the participant has registered. */
const child = (user_esid: string, name: string) => ({
  user_esid,
  event_esid: demo.event.id,
  name,
  last_name: name.split(' ').at(-1),
  checked_in: checkins().others.has(user_esid) ? '1' : '0',
  // Registered by a parent
  type: 'parent',
})

const success = () => HttpResponse.json({ success: true })

const checkInOther = ({ request }: { request: Request }) => {
  const asked = new URL(request.url).searchParams
  const user = asked.get('user') ?? ''
  if (asked.get('checkin') === 'true') checkins().others.add(user)
  else checkins().others.delete(user)
  return success()
}

const route = [
  { latitude: 44.6488, longitude: -63.5752, label: 'Start' },
  { latitude: 44.6521, longitude: -63.5768, label: '' },
  { latitude: 44.6543, longitude: -63.5731, label: '2 miles' },
  { latitude: 44.6588, longitude: -63.5739, label: '' },
  { latitude: 44.6612, longitude: -63.5692, label: 'Finish' },
]
let followed = 0

/** Returns the runner's position, a little further on the route at each call. */
const progress = () => {
  const place = route[Math.min(++followed, route.length - 1)]
  return {
    current_effort: (followed * 0.9).toFixed(2),
    current_time: `00:${String(followed * 11).padStart(2, '0')}:15`,
    current_latitude: place.latitude,
    current_longitude: place.longitude,
  }
}

/**
 * The replies for the event day. In today's run Leo is a volunteer; the code RUN shows Ana on the tracking map.
 */
export const eventday: DemoRoom = {
  settings: {
    halden: {
      selfcheckin_enabled: 'true',
      selfcheckin_radius: '0.3',
      selfcheckin_teammembers: 'true',
      selfcheckin_parentregistrations: 'true',
      selfcheckin_volunteers: 'true',
      participant_tracking_enabled: 'true',
      google_maps_api_key: 'demo',
    },
  },
  replies: [
    http.get('*/mobiles/:edition/displayVolunteerCheckin', () => {
      // Leo, in the Lighthouse Run
      const isVolunteer = demo.event.id === '2702' && demo.user === '4410202'
      return HttpResponse.json({
        status: 'success',
        volunteer_user: isVolunteer,
        volunteer_sync_frequency_minutes: 5,
        volunteer_checkin_pre_event_display: false,
        volunteer_checkin_event_day_display: isVolunteer,
        volunteer_checkin_event_day_qrcode_url: qrCode,
      })
    }),
    http.get('*/mobiles/:edition/getAdminCheckinParticipants', () =>
      HttpResponse.json({ success: true, data: runners() }),
    ),
    http.post('*/mobiles/:edition/updateAdminCheckinParticipant', ({ request }) => {
      const asked = new URL(request.url).searchParams
      const list = runners(asked.get('event') ?? undefined)
      const runner = list.find(({ user_esid }) => user_esid === asked.get('user'))
      if (!runner) return HttpResponse.json({ success: false })
      runner.checked_in = asked.get('checkin') === 'true' ? '1' : '0'
      runner.checkin_type = asked.get('checkin_type') ?? ''
      return success()
    }),
    http.get('*/mobiles/:edition/volunteerSetSync', () =>
      HttpResponse.json({
        status: 'success',
        volunteer_checkin_pre_event_last_sync: new Date().toLocaleString(),
      }),
    ),

    http.get('*/mobiles/:edition/getSelfCheckinDetails', () => {
      const { first_name, last_name } = demo.person
      return HttpResponse.json({
        success: true,
        data: {
          ...checkInPlace,
          event_date: `${demo.event.date} 10:00:00`,
          team_captain: demo.registration.team?.captain ? '1' : '0',
          // People check themselves in on the day of the event, and in today's run nobody has a team.
          team_members: [],
          child_registrations: [child('700001', 'Mia Torres')],
          user_esid: demo.user,
          event_esid: demo.event.id,
          first_name,
          last_name,
          checkin_time: checkins().self,
          prompted_time: checkins().prompted,
          s3_url: qrCode,
        },
      })
    }),
    http.post('*/mobiles/:edition/updateSelfCheckinPrompted', () => {
      checkins().prompted = new Date().toISOString()
      return success()
    }),
    http.post('*/mobiles/:edition/updateSelfCheckinMobile', ({ request }) => {
      const isIn = new URL(request.url).searchParams.get('status') === 'true'
      checkins().self = isIn ? new Date().toISOString() : ''
      return success()
    }),
    http.post('*/mobiles/:edition/updateSelfCheckinTeamMember', checkInOther),
    http.post('*/mobiles/:edition/updateSelfCheckinChild', checkInOther),

    http.post('*/mobiles/:edition/trackParticipant', async ({ request }) => {
      const { code } = await form(request)
      if (code.toUpperCase() !== 'RUN') {
        return HttpResponse.json({ success: true, status: 'invalid_code' })
      }
      followed = 0
      return HttpResponse.json({
        success: true,
        status: 'success',
        data: {
          id: 1,
          event_name: 'Lighthouse Run',
          event_date: dayIn(today).toLocaleDateString('en-US', { dateStyle: 'long' }),
          participant_first_name: 'Ana',
          map_name: 'Harbour Route',
          current_metric: 'miles',
          goal: '500',
          raised: '320',
          map_locations: route,
          // On phones the app replaces ":sub_source" by a code for the kind of device.
          personal_page_url: 'https://walk.charity.example/ana-torres?s=:sub_source',
          ...progress(),
        },
      })
    }),
    http.post('*/mobiles/:edition/trackParticipantGetUpdatedDetails', () =>
      HttpResponse.json({ success: true, data: progress() }),
    ),
  ],
}
