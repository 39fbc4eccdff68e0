import { anasEvents, type DemoEvent, kimsEvents, type Registration } from './events'

const address = {
  street1: '18 Quay Road',
  street2: '',
  city: 'Halifax',
  state: 'NS',
  zip: 'B3H 1A1',
  country: 'Canada',
}

const person = (first_name: string, last_name: string) => ({
  first_name,
  last_name,
  email: `${first_name}.${last_name}@example.org`.toLowerCase(),
  mobile_phone: '902 555 0143',
  address: { ...address },
  picture: `${first_name.toLowerCase()}.svg`,
})

/** A sign-in, with the chosen event and participant. Staff choose none, so those of the session before stay. */
type Session = { username: string; event: DemoEvent; user: string }

type Account = { password: string; user_esid: string; admin: boolean; events: DemoEvent[] }

/** The data of the demo platform, which last until the page reloads. */
export const demo = {
  accounts: {
    demo: { password: 'demo', user_esid: '4410201', admin: false, events: anasEvents },
    staff: { password: 'staff', user_esid: '4410999', admin: true, events: anasEvents },
    kim: { password: 'kim', user_esid: '4410401', admin: false, events: kimsEvents },
  } as Record<string, Account>,
  /** The participants. Staff aren't among them: in an event they take part as Ana or Leo. */
  people: {
    '4410201': person('Ana', 'Torres'),
    '4410202': person('Leo', 'Torres'),
    '4410401': person('Kim', 'Adler'),
  } as Record<string, ReturnType<typeof person>>,

  /** All sessions by their ids, and below the one whose request is being answered. */
  sessions: {} as Record<string, Session>,
  session: { username: 'demo', event: anasEvents[0], user: '4410201' } as Session,

  get event() {
    return demo.session.event
  },
  get user() {
    return demo.session.user
  },
  get person() {
    return demo.people[demo.user]
  },
  get registration(): Registration {
    return demo.event.registrations[demo.user]
  },
}

/** Switches to the session of a request, because a late one can belong to somebody who has signed out. */
export function enterSession(url: string): void {
  const id = new URL(url).searchParams.get('sessionId') ?? ''
  demo.session = demo.sessions[id] ?? demo.session
}

/**
 * Returns a function for a room's data of the current participant and event, which `first` creates when needed.
 */
export function perRegistration<Fields>(first: () => Fields): () => Fields {
  const records = new Map<Registration, Fields>()
  return () => {
    const record = records.get(demo.registration) ?? first()
    records.set(demo.registration, record)
    return record
  }
}

export async function form(request: Request): Promise<Record<string, string>> {
  return Object.fromEntries(new URLSearchParams(await request.text()))
}
