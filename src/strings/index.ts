import type { en } from './en'
import { firstTexts } from './en/first-texts'

type Texts = typeof en
/** The key of a text of the app. Its type comes from the English table, so a misspelt key is a type error. */
export type TextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : never
}[keyof Texts]

/** The app's own texts, by language. A text that is missing in French shows in English. */
const own = {
  // `loadTexts` adds those of the pages behind the login page.
  en: { ...firstTexts } as Texts,
  fr: {} as Texts,
}
Object.setPrototypeOf(own.fr, own.en)

/** The texts that show: the app's own, unless the platform has replaced them. */
export const langCfg: { en: Texts; fr: Texts } = {
  en: Object.create(own.en),
  fr: Object.create(own.fr),
}

/** Removes the texts of the platform, so that the app's own show again. */
export function dropPlatformTexts(): void {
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
    typeof text === 'string' ? keepSpacesUnbroken(text) : text,
  ])
  return Object.fromEntries(entries)
}

/**
 * Makes the spaces of French punctuation and numbers non-breaking, so that no line ends there. A mark right before
 * a letter begins a placeholder, such as ":app_title".
 */
export const keepSpacesUnbroken = (text: string): string =>
  text
    .replace(/ (?=[?!:;»%$](?!\w))/g, '\u00a0')
    .replace(/« |\d (?=\d{3}\b)/g, (start) => `${start[0]}\u00a0`)

/** Loads the community's acceptable-use policy: the platform's, or the charity's document in this folder. */
export async function loadCommunityPolicy(language: 'en' | 'fr'): Promise<string> {
  const fromPlatform = langCfg[language].community_privacy_policy
  if (fromPlatform) return fromPlatform
  const policy = await (language === 'fr'
    ? import('./fr/community-policy.html?raw')
    : import('./en/community-policy.html?raw'))
  return policy.default
}
