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
