import type { en } from './en'
import { firstTexts } from './en/first-texts'

type Texts = typeof en
/** A text of the app; the type comes from the English table, so a misspelt key is an error. */
export type TextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : never
}[keyof Texts]

/** The app's texts by language; what French lacks shows in English. */
export const langCfg: { en: Texts; fr: Texts } = {
  // The others arrive with the pages that show them.
  en: firstTexts as Texts,
  fr: Object.create(firstTexts),
}

export async function loadTexts(): Promise<void> {
  const { en } = await import('./en')
  // What the platform has given in place of some stays.
  Object.assign(langCfg.en, { ...en, ...langCfg.en })
}

let hasFrench = false

export async function loadFrench(): Promise<void> {
  if (hasFrench) return
  const { fr } = await import('./fr')
  // A second time would wipe out what the platform has given in place of these texts.
  if (!hasFrench) Object.assign(langCfg.fr, withFrenchSpaces(fr))
  hasFrench = true
}

/** The blanks that French puts before these signs must not end a line. */
function withFrenchSpaces<Table extends object>(table: Table): Table {
  const entries = Object.entries(table).map(([key, text]) => [
    key,
    typeof text === 'string' ? text.replace(/ (?=[?!:;»%$](?!\w))|(?<=«) /g, '\u00a0') : text,
  ])
  return Object.fromEntries(entries)
}

/** The acceptable-use policy of the community: a document that the charity replaces. */
export async function loadCommunityPolicy(language: 'en' | 'fr'): Promise<string> {
  const own = langCfg[language].community_privacy_policy
  if (own) return own
  const policy = await (language === 'fr'
    ? import('./fr/community-policy.html?raw')
    : import('./en/community-policy.html?raw'))
  return policy.default
}
