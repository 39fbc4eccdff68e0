import { appCfg, platformUrl } from '../config'
import { type About, type EditionCode, editions } from './list'

export type { EditionCode }

/** Talks to the platform as the given edition from now on: events may belong to one that is new to us. */
export function useEdition(app_name: string): void {
  appCfg.app_name = app_name as EditionCode
  appCfg.server_url = platformUrl(`/mobiles/${encodeURIComponent(app_name)}`)
}

const list = Object.entries(editions) as [EditionCode, About][]

/** The edition in use as the list has it: by its own code, as a French twin, or as one more of a kind. */
const entry = (app_name: string) =>
  list.find(([code, { french }]) => code === app_name || french === app_name) ??
  list.find(([code, { hasVariants }]) => hasVariants && app_name.includes(code))

/** The codes of the edition in use, and of what it is made like. */
export function kinds(): EditionCode[] {
  const [code, about] = entry(appCfg.app_name) ?? []
  return [appCfg.app_name, code, about?.like].filter((one) => one !== undefined) as EditionCode[]
}

export const hasFrenchTwin = () => entry(appCfg.app_name)?.[1].french !== undefined

/** Whether the edition in use is one of these. "nuv" includes its French twin, "nuvfr" is only that one. */
export const isEdition = (...codes: EditionCode[]): boolean =>
  kinds().some((code) => codes.includes(code))

/** What a table has for the edition in use. */
export function ofEdition<Value>(table: Partial<Record<EditionCode, Value>>): Value | undefined {
  const kind = kinds().find((code) => code in table)
  return kind && table[kind]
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
