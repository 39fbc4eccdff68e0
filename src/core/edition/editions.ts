import { appCfg, platformUrl } from '../config'

type About = {
  family: 'schools' | 'kylmar' | 'campaign' | 'walks'
  /** Its twin for people whose device speaks French. */
  french?: string
  /** Another one that differs in nothing but its code. */
  sister?: string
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
  kylop: { family: 'kylmar', sister: 'kylopsa', hasVariants: true }, // city runs, also of patients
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

type Editions = typeof editions
type Own = keyof Editions
type OfSame<Kind extends 'french' | 'sister'> = {
  [Code in Own]: Editions[Code] extends Record<Kind, infer Other> ? Other : never
}[Own]

/** All codes: a misspelt one fails the check. */
export type EditionCode = Own | OfSame<'french'> | OfSame<'sister'>

/** Talks to the platform as the given edition from now on: events may belong to one that is new to us. */
export function useEdition(app_name: string): void {
  appCfg.app_name = app_name as EditionCode
  appCfg.server_url = platformUrl(`/mobiles/${encodeURIComponent(app_name)}`)
}

/** The edition in the list that the one in use is, or is made like. */
function kind(): Own | undefined {
  const { app_name } = appCfg
  const list = Object.entries(editions) as [Own, About][]
  const [own] =
    list.find(([code, { french, sister }]) => [code, french, sister].includes(app_name)) ??
    list.find(([code, { hasVariants }]) => hasVariants && app_name.includes(code)) ??
    []
  return own
}

/** Whether the edition in use is one of these. "nuv" includes its French twin, "nuvfr" is only that one. */
export const isEdition = (...codes: EditionCode[]): boolean =>
  codes.some((code) => code === appCfg.app_name || code === kind())

/** What a table has for the edition in use. */
export const ofEdition = <Value>(table: Partial<Record<EditionCode, Value>>): Value | undefined =>
  table[appCfg.app_name] ?? table[kind() ?? appCfg.app_name]

/** Whether a card or page belongs to the edition in use: without a list it belongs to all. */
export const isOffered = ({ editions }: { editions?: EditionCode[] }): boolean =>
  !editions || isEdition(...editions)

const isOfFamily = (family: About['family']) => editions[kind() ?? 'halden'].family === family

export const hasAccounts = () => !isOfFamily('campaign')
export const isSchoolEdition = () => isOfFamily('schools')
export const isKylmarEdition = () => isOfFamily('kylmar')

/** Schools with missions in place of badges. */
export const hasMissions = () => isEdition('zevelm', 'zevund')

/** Of Kylmar's, the ones with one leaderboard at a time: that of the progress beside it. */
export const isRunEdition = () => isKylmarEdition() && !isEdition('kylbra')
