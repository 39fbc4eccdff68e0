import type { en } from './en'
import { firstTexts } from './en/first-texts'

type Texts = typeof en
/** A text of the app; the type comes from the English table, so a misspelt key is an error. */
export type TextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : never
}[keyof Texts]

/** The app's own texts by language; what French lacks shows in English. */
const own = {
  // The others arrive with the pages that show them.
  en: { ...firstTexts } as Texts,
  fr: {} as Texts,
}
Object.setPrototypeOf(own.fr, own.en)

/** What shows: the platform can give others in place of some. */
export const langCfg: { en: Texts; fr: Texts } = {
  en: Object.create(own.en),
  fr: Object.create(own.fr),
}

/** Takes back what the platform has given. */
export function useOwnTexts(): void {
  for (const given of Object.values(langCfg) as Record<string, unknown>[]) {
    for (const key of Object.keys(given)) delete given[key]
  }
}

export async function loadTexts(): Promise<void> {
  const { en } = await import('./en')
  Object.assign(own.en, en)
}

export async function loadFrench(): Promise<void> {
  const { fr } = await import('./fr')
  Object.assign(own.fr, withFrenchSpaces(fr))
}

function withFrenchSpaces<Table extends object>(table: Table): Table {
  const entries = Object.entries(table).map(([key, text]) => [
    key,
    typeof text === 'string' ? keepTogether(text) : text,
  ])
  return Object.fromEntries(entries)
}

/** The blanks that French puts before these signs, and into figures, must not end a line. */
export const keepTogether = (text: string): string =>
  text
    .replace(/ (?=[?!:;»%$](?!\w))/g, '\u00a0')
    .replace(/« |\d (?=\d{3}\b)/g, (start) => `${start[0]}\u00a0`)

/** The acceptable-use policy of the community: a document that the charity replaces. */
export async function loadCommunityPolicy(language: 'en' | 'fr'): Promise<string> {
  const own = langCfg[language].community_privacy_policy
  if (own) return own
  const policy = await (language === 'fr'
    ? import('./fr/community-policy.html?raw')
    : import('./en/community-policy.html?raw'))
  return policy.default
}
