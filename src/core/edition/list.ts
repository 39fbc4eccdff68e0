export type About = {
  family: 'schools' | 'kylmar' | 'campaign' | 'walks'
  /** The code of the French edition. */
  french?: string
  /** Another edition whose cards, pages and settings this one has, too. */
  like?: string
  /** The platform may have more editions of this kind, whose codes contain this one. */
  hasVariants?: boolean
}

/**
 * An edition is the app as one charity wants it for its events; the platform knows it by its code. The app starts
 * as one edition, and becomes another when people open an event that belongs to that.
 */
export const editions = {
  // Schools: a team is a school, which a coordinator leads.
  zevelm: { family: 'schools' }, // students with missions, gifts and a daily challenge
  zevund: { family: 'schools' }, // students with missions and a heart challenge
  zevosk: { family: 'schools' }, // students whose coordinator keeps the roster

  // Kylmar's runs: one leaderboard beside the progress, and checks are deposited one by one.
  kylop: { family: 'kylmar', hasVariants: true }, // city runs, also of patients
  kylopsa: { family: 'kylmar', like: 'kylop' }, // the same, elsewhere
  kylbra: { family: 'kylmar', hasVariants: true }, // heroes' runs, with a map of their course
  kylzo: { family: 'kylmar', hasVariants: true }, // runs with a tour of the campus
  kylmu: { family: 'campaign' }, // for everybody who looks around: no events, no sign-in

  // Walks, runs and rides of others
  halden: { family: 'walks', french: 'haldenfr' }, // the Harbour Walk
  zevora: { family: 'walks' }, // riders who keep their address and contact data in the app
  quobe: { family: 'walks' }, // people who prepare with training resources
  wembry: { family: 'walks' }, // riders with training rides and a discount card
  zevabe: { family: 'walks' }, // people whose teams stay out of the app
  sopril: { family: 'walks' }, // people who take on weekly challenges
  nuv: { family: 'walks', french: 'nuvfr' }, // walkers who light a luminary
  nuveta: { family: 'walks', french: 'nuvetafr' }, // people with an avatar of their own
  vog: { family: 'walks', french: 'vogfr' }, // people whose badges are recognitions
  prynulo: { family: 'walks' }, // walkers who plant flowers in an AR garden
  prynebi: { family: 'walks', hasVariants: true }, // walkers with a large board of badges
  gestal: { family: 'walks', hasVariants: true }, // walkers with a checklist
  marvok: { family: 'walks', hasVariants: true }, // walkers with a checklist in words of its own
  dravel: { family: 'walks', hasVariants: true }, // riders whose home has headings of its own
  pavilu: { family: 'walks' }, // walkers whose local sponsors are thanked
  pavinor: { family: 'walks' }, // walkers elsewhere, with local sponsors as well
} as const satisfies Record<string, About>

type Own = keyof typeof editions
type French = {
  [Code in Own]: (typeof editions)[Code] extends { french: infer Twin } ? Twin : never
}[Own]

/** The codes of all editions. */
export type EditionCode = Own | French
