import type { Words } from './language'
import { demo, perRegistration } from './state'

type Donor = {
  name: string
  amount: number
  email?: string
  /** The platform's token for the donor. */
  hash: string
  /** Whether the gift counts only for the team. */
  onlyForTeam?: boolean
}

const gifts = (list: [name: string, amount: number, email?: string][]): Donor[] =>
  list.map(([name, amount, email], at) => ({ name, amount, email, hash: `d${at}` }))

const harbourDonors = gifts([
  ['Marcus Bell', 250, 'marcus.bell@example.org'],
  ['Priya Nair', 150, 'priya.nair@example.org'],
  ['Dr. Maximiliane Oberhuber-Fitzgerald and family', 500, 'm.oberhuber@example.org'],
  ['Harbour Street Bakery', 200, 'hello@bakery.example'],
  ['', 25],
  ['Tom & Lucy Grant', 109.5, 'tom.grant@example.org'],
])

const harbourTeamDonors = gifts([
  ['Pier Nine Coffee', 1500, 'hello@piernine.example'],
  ['June Okafor', 1000.25, 'june.okafor@example.org'],
  ['Wilhelmina van der Berg-Oyelaran', 900],
  ['Marcus Bell', 845.25, 'marcus.bell@example.org'],
])

const firstNames = 'Amira Ben Chloe Dev Elena Farid Grace Henry Isla Jonas'.split(' ')
const lastNames = 'Abara Brandt Cole Diaz Evans Fischer Gupta Haddad Ito Jensen'.split(' ')

/** Three hundred donors, who gave five or ten dollars each, and 2650 together. */
const valleyDonors = gifts(
  Array.from({ length: 300 }, (_, at) => {
    const first = firstNames[at % 10]
    const last = lastNames[Math.floor(at / 10) % 10]
    const amount = at % 30 < 23 ? 10 : 5
    return [`${first} ${last}`, amount, `${first}.${last}@example.org`.toLowerCase()]
  }),
)

const harbourWalk = '2701'
const ana = '4410201'
const kim = '4410401'

/** The donors of participants, by event and person. Their gifts add up to the total of the registration. */
const own: Record<string, Record<string, Donor[]>> = {
  [harbourWalk]: { [ana]: harbourDonors },
  // Lighthouse Run
  '2702': {
    [ana]: gifts([
      ['Leo Torres', 200, 'leo.torres@example.org'],
      ['Sam Whitlock', 120, 'sam.whitlock@example.org'],
    ]),
  },
  // Valley Ride
  '3301': { [ana]: valleyDonors },
  // Maple School
  '4101': {
    [kim]: gifts([
      ['Grandma', 25, 'rose.adler@example.org'],
      ['Uncle Ben', 60],
    ]),
  },
}

/** The checks and cash gifts that were added since the page has loaded. */
const arrived = perRegistration((): Donor[] => [])

/** Adds a gift to the session's participant and the totals, even if staff have credited it to somebody else. */
export function give(name: string, amount: number, email?: string, onlyForTeam = false): void {
  const { registration } = demo
  arrived().push({ name, amount, email, hash: `a${arrived().length}`, onlyForTeam })
  if (!onlyForTeam) registration.achieved += amount
  if (registration.team) registration.team.achieved += amount
}

/** Returns the participant's donors. Where none are listed above, all earlier gifts are from one donor. */
export function donors(): Donor[] {
  const since = arrived().filter(({ onlyForTeam }) => !onlyForTeam)
  const before = demo.registration.achieved - since.reduce((sum, { amount }) => sum + amount, 0)
  const grandma: Donor[] = before ? gifts([['Grandma', before, 'rose.adler@example.org']]) : []
  return [...since, ...(own[demo.event.id]?.[demo.user] ?? grandma)]
}

export const teamDonors = (): Donor[] => [
  ...arrived().filter(({ onlyForTeam }) => onlyForTeam),
  ...donors(),
  ...(demo.event.id === harbourWalk ? harbourTeamDonors : []),
]

/** The charity's texts to thank a donor, for e-mails and for posts. */
export const thankYou: { subject: Words; message: Words; post: Words } = {
  subject: { en: 'Thank you for your gift!', fr: 'Merci pour votre don !' },
  message: {
    en: '<p>Dear :donor_name,</p><p>Thank you for your gift. It brings better care close to home.</p>',
    fr: '<p>Bonjour :donor_name,</p><p>Merci pour votre don. Il rapproche de bons soins de chez nous.</p>',
  },
  post: {
    en: 'Thank you, :donor_name, for your gift!',
    fr: 'Merci, :donor_name, pour votre don !',
  },
}
