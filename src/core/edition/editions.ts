import { appCfg, platformUrl } from '../config'
import { type About, type EditionCode, editions } from './list'

export type { EditionCode }

/**
 * Sends all following requests for this edition. Its code may be unknown here, since events can belong to new
 * ones.
 */
export function useEdition(app_name: string): void {
  appCfg.app_name = app_name as EditionCode
  appCfg.server_url = platformUrl(`/mobiles/${encodeURIComponent(app_name)}`)
}

const list = Object.entries(editions) as [EditionCode, About][]

/** Finds an edition in the list: by its code, by that of its French twin, or as a variant, whose code contains it. */
const entry = (app_name: string) =>
  list.find(([code, { french }]) => code === app_name || french === app_name) ??
  list.find(([code, { hasVariants }]) => hasVariants && app_name.includes(code))

/** The codes of the current edition, of its entry in the list, and of the edition that it is like. */
export function currentCodes(): EditionCode[] {
  const [code, about] = entry(appCfg.app_name) ?? []
  return [appCfg.app_name, code, about?.like].filter((one) => one !== undefined) as EditionCode[]
}

export const hasFrenchTwin = () => entry(appCfg.app_name)?.[1].french !== undefined

/** Whether the current edition is one of these. "nuv" includes its French twin, "nuvfr" means only the twin. */
export const isEdition = (...codes: EditionCode[]): boolean =>
  currentCodes().some((code) => codes.includes(code))

/** The value that a table has for the current edition. */
export function ofEdition<Value>(table: Partial<Record<EditionCode, Value>>): Value | undefined {
  const kind = currentCodes().find((code) => code in table)
  return kind && table[kind]
}

/** Whether a card, step or page belongs to the current edition; without a list it belongs to all. */
export const isOffered = ({ editions }: { editions?: EditionCode[] }): boolean =>
  !editions || isEdition(...editions)

const ofFamily = (family: About['family']): EditionCode[] =>
  list.filter(([, about]) => about.family === family).map(([code]) => code)

// For cards and pages of whole families
export const ofSchools = ofFamily('schools')
export const ofKylmar = ofFamily('kylmar')
/** The school editions with missions instead of badges. */
export const withMissions: EditionCode[] = ['zevelm', 'zevund']

export const hasAccounts = () => !isEdition(...ofFamily('campaign'))
export const isSchoolEdition = () => isEdition(...ofSchools)
export const isKylmarEdition = () => isEdition(...ofKylmar)
export const hasMissions = () => isEdition(...withMissions)

/** Whether each tab of the progress shows its own leaderboard; other editions always show all of them. */
export const hasLeaderboardPerTab = () => isKylmarEdition() && !isEdition('kylbra')
