import { en } from './en'

export type Texts = typeof en
/** A text of the app; the type comes from the English table, so a misspelt key is an error. */
export type TextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : never
}[keyof Texts]

/** The app's texts by language. French arrives with `loadFrench`; what it lacks shows in English. */
export const langCfg: { en: Texts; fr: Texts } = { en, fr: { ...en } }

export async function loadFrench(): Promise<void> {
  const { fr } = await import('./fr')
  Object.assign(langCfg.fr, fr)
}

/** The acceptable-use policy of the community: a document that the charity replaces. */
export async function loadCommunityPolicy(language: 'en' | 'fr'): Promise<string> {
  const policy = await (language === 'fr'
    ? import('./fr/community-policy.html?raw')
    : import('./en/community-policy.html?raw'))
  return policy.default
}
