import { appCfg, platformUrl } from '../config'

type About = {
  family: 'schools' | 'kylmar' | 'campaign' | 'walks'
  /** Its twin for people whose device speaks French. */
  french?: string
  /** What belongs to that edition belongs to this one too. */
  like?: string
  /** The platform may have more of this kind: their codes contain this one. */
  hasVariants?: boolean
}

/**
 * An edition is the app as one charity wants it for its events. The platform knows it by its code. The
 * app starts as one, and goes on as another when somebody's event belongs to that.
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
  marvok: { family: 'walks', hasVariants: true }, // the same, in words of its own
  dravel: { family: 'walks', hasVariants: true }, // riders, with headings of its own
  pavilu: { family: 'walks' }, // walkers whose local sponsors are thanked
  pavinor: { family: 'walks' }, // the same, elsewhere
} as const satisfies Record<string, About>

type Own = keyof typeof editions
type French = {
  [Code in Own]: (typeof editions)[Code] extends { french: infer Twin } ? Twin : never
}[Own]

/** All codes: a misspelt one fails the check. */
export type EditionCode = Own | French

/** Talks to the platform as the given edition from now on: events may belong to one that is new to us. */
export function useEdition(app_name: string): void {
  appCfg.app_name = app_name as EditionCode
  appCfg.server_url = platformUrl(`/mobiles/${encodeURIComponent(app_name)}`)
}

const list = Object.entries(editions) as [Own, About][]

/** The edition in use as the list has it: by its own code, as a French twin, or as one more of a kind. */
const entry = (app_name: string) =>
  list.find(([code, { french }]) => code === app_name || french === app_name) ??
  list.find(([code, { hasVariants }]) => hasVariants && app_name.includes(code))

/** The codes of the edition in use, and of what it is made like. */
function kinds(): string[] {
  const [code, about] = entry(appCfg.app_name) ?? []
  return [appCfg.app_name, code, about?.like].filter((one) => one !== undefined)
}

/** Whether the edition in use is one of these. "nuv" includes its French twin, "nuvfr" is only that one. */
export const isEdition = (...codes: EditionCode[]): boolean =>
  codes.some((code) => kinds().includes(code))

/** What a table has for the edition in use. */
export function ofEdition<Value>(table: Partial<Record<EditionCode, Value>>): Value | undefined {
  const kind = kinds().find((code) => code in table)
  return table[kind as EditionCode]
}

/** Whether a card, step or page belongs to the edition in use: without a list it belongs to all. */
export const isOffered = ({ editions }: { editions?: EditionCode[] }): boolean =>
  !editions || isEdition(...editions)

const ofFamily = (family: About['family']): EditionCode[] =>
  list.filter(([, about]) => about.family === family).map(([code]) => code)

// For the cards and pages that all of them have
export const ofSchools = ofFamily('schools')
export const ofKylmar = ofFamily('kylmar')
/** Schools with missions in place of badges. */
export const withMissions: EditionCode[] = ['zevelm', 'zevund']

export const hasAccounts = () => !isEdition(...ofFamily('campaign'))
export const isSchoolEdition = () => isEdition(...ofSchools)
export const isKylmarEdition = () => isEdition(...ofKylmar)
export const hasMissions = () => isEdition(...withMissions)

/** Of Kylmar's, the ones with one leaderboard at a time: that of the progress beside it. */
export const hasOneLeaderboard = () => isKylmarEdition() && !isEdition('kylbra')
