import type { Words } from './language'
import { demo, perRegistration } from './state'

type Donor = {
  name: string
  amount: number
  email?: string
  /** The token by which the platform knows them. */
  hash: string
  /** The gift is the team's alone. */
  isTeams?: boolean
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

/** Three hundred people, each with five or ten dollars. */
const valleyDonors = gifts(
  Array.from({ length: 300 }, (_, at) => {
    const first = firstNames[at % 10]
    const last = lastNames[Math.floor(at / 10) % 10]
    const amount = at % 30 < 23 ? 10 : 5
    return [`${first} ${last}`, amount, `${first}.${last}@example.org`.toLowerCase()]
  }),
)

/** Who gave to whom, by event and person: together what their registration says. */
const own: Record<string, Record<string, Donor[]>> = {
  '2701': { '4410201': harbourDonors },
  '2702': {
    '4410201': gifts([
      ['Leo Torres', 200, 'leo.torres@example.org'],
      ['Sam Whitlock', 120, 'sam.whitlock@example.org'],
    ]),
  },
  '3301': { '4410201': valleyDonors },
  '4101': {
    '4410401': gifts([
      ['Grandma', 25, 'rose.adler@example.org'],
      ['Uncle Ben', 60],
    ]),
  },
}

/** Checks and cash that came in since the page was loaded. */
const arrived = perRegistration((): Donor[] => [])

/** What arrives counts at once. Staff take part in no event themselves. */
export function give(name: string, amount: number, email?: string, isTeams = false): void {
  const { registration } = demo
  if (!registration) return
  arrived().push({ name, amount, email, hash: `a${arrived().length}`, isTeams })
  if (!isTeams) registration.achieved += amount
  if (registration.team) registration.team.achieved += amount
}

export function donors(): Donor[] {
  const since = arrived().filter(({ isTeams }) => !isTeams)
  const before = demo.registration.achieved - since.reduce((sum, { amount }) => sum + amount, 0)
  const usual: Donor[] = before ? gifts([['Grandma', before, 'rose.adler@example.org']]) : []
  return [...since, ...(own[demo.event.id]?.[demo.user] ?? usual)]
}

export const teamDonors = (): Donor[] => [
  ...arrived().filter(({ isTeams }) => isTeams),
  ...donors(),
  ...(demo.event.id === '2701' ? harbourTeamDonors : []),
]

/** The thank-you that the charity has written, for all channels. */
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
