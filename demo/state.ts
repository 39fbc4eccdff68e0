export const events = [
  {
    id: '2701',
    name: 'Harbour Walk 2027',
    display_name: 'Harbour Walk 2027',
    app_name: 'halden',
    dfid: '5501',
    date: '2027-05-15',
    prettyDate: 'Saturday, May 15, 2027',
  },
  {
    id: '2702',
    name: 'Lighthouse Run 2027',
    display_name: null,
    app_name: 'halden',
    dfid: '5502',
    date: '2027-09-12',
    prettyDate: 'Sunday, September 12, 2027',
    subUsers: [
      { id: '4410201', first_name: 'Ana', last_name: 'Torres' },
      { id: '4410202', first_name: 'Leo', last_name: 'Torres' },
    ],
  },
  {
    id: '3301',
    name: 'Valley Ride 2027',
    display_name: 'Valley Ride 2027',
    app_name: 'zevora',
    dfid: '5601',
    date: '2027-06-19',
    prettyDate: 'Saturday, June 19, 2027',
  },
]

type Progress = { achieved: number; goal: number }

/** How somebody stands in an event. */
type Registration = Progress & {
  page: string
  team?: Progress & { id: string; name: string; captain: boolean }
  company?: Progress & {
    id: number
    name: string
    coordinator: boolean
    teams: number
    participants: number
  }
}

/** What the demo platform keeps until the page reloads. */
export const demo = {
  participant: {
    first_name: 'Ana',
    last_name: 'Torres',
    email: 'ana.torres@example.org',
    mobile_phone: '902 555 0143',
    address: {
      street1: '18 Quay Road',
      street2: '',
      city: 'Halifax',
      state: 'NS',
      zip: 'B3H 1A1',
      country: 'Canada',
    },
  },
  event: events[0],
  /** Who takes part, where the account registered several people. */
  person: undefined as { first_name: string } | undefined,
  /** By event: captain of a team, alone and just beginning, coordinator of a company. */
  registrations: {
    '2701': {
      achieved: 1234.5,
      goal: 2000,
      page: 'ana-torres',
      team: { id: '901', name: 'Tide Walkers', captain: true, achieved: 5480, goal: 8000 },
    },
    '2702': { achieved: 0, goal: 500, page: 'ana-runs' },
    '3301': {
      achieved: 2650,
      goal: 2500,
      page: 'ana-rides',
      team: { id: '902', name: 'Northwind Riders', captain: false, achieved: 9120, goal: 12000 },
      company: {
        id: 31,
        name: 'Northwind Marine',
        coordinator: true,
        achieved: 31480,
        goal: 50000,
        teams: 6,
        participants: 48,
      },
    },
  } as Record<string, Registration>,
  notifications: [
    { activity: 'Marcus Bell gave $50.00 to your page.', date: 'December 21, 2026', viewed: 0 },
    {
      activity: 'You completed the challenge "Seven days in a row".',
      date: 'December 20, 2026',
      viewed: 0,
      type: 'CHALLENGEBADGE',
      badge_id: '12',
    },
    {
      activity: 'Priya Nair answered your post.',
      date: 'December 18, 2026',
      viewed: 0,
      type: 'COMMUNITY',
      channel_id: 'team-901',
      message_id: 'm-55',
    },
    { activity: 'Your team reached $5,000.00!', date: 'December 12, 2026', viewed: 1 },
  ],
  pushTypes: [
    {
      id: '1',
      type: 'Donations',
      description: 'When somebody gives to your fundraising page.',
      enabled: '1',
    },
    {
      id: '2',
      type: 'Event news',
      description: 'Routes, times and changes for the day.',
      enabled: '0',
    },
  ],
  accounts: {
    demo: { password: 'demo', user_esid: '4410201', admin: false },
    staff: { password: 'staff', user_esid: '4410999', admin: true },
  } as Record<string, { password: string; user_esid: string; admin: boolean }>,
}

export async function form(request: Request): Promise<Record<string, string>> {
  return Object.fromEntries(new URLSearchParams(await request.text()))
}
