import { loadFrench } from '../../strings'
import { appCfg } from '../config'
import { PL } from '../pl'
import { drawTexts } from '../texts/text'
import { hasFrenchTwin, useEdition } from './editions'
import { showLogo } from './logo'
import { type ConfigEntry, configOf, type EventConfigReply } from './settings'

/** The edition of the same charity in another language, its "twin". */
type LanguageTwinEntry = { locale: string; app_name: string }

/** The device's language without its region: "fr" for "fr-CA". */
export const deviceLanguage = () => navigator.language.slice(0, 2)

export const isFrenchExpected = () => deviceLanguage() === 'fr' && hasFrenchTwin()

/** Shows the app's own French texts at the start, before the platform has named the French edition. */
export async function beginInFrench(): Promise<void> {
  await loadFrench()
  useLanguage('fr')
}

function useLanguage(language: 'en' | 'fr'): void {
  appCfg.language = language
  document.documentElement.lang = language
}

export function readLanguageTwin(setting: ConfigEntry | undefined): LanguageTwinEntry | undefined {
  try {
    const [twin] = JSON.parse(configOf(setting) ?? '[]')
    return twin && { ...twin, locale: twin.locale.trim(), app_name: twin.app_name.trim() }
  } catch {
    return undefined
  }
}

/** The twin to which the app has switched; it stays in that language until it restarts. */
let twinInUse: LanguageTwinEntry | undefined

/** Switches to the edition's twin if that is in the device's language; returns whether the edition has changed. */
export async function followDevicesLanguage({ configs }: EventConfigReply): Promise<boolean> {
  // Within the twin `lang_db` isn't read again, so it can't lead on to a third edition.
  const isInTwin = appCfg.app_name === twinInUse?.app_name
  const twin = isInTwin ? twinInUse : readLanguageTwin(configs.lang_db)
  // Dates and amounts are written in this language.
  appCfg.db_language = twinInUse?.locale ?? 'en'
  if (!twin) {
    // The charity has no French edition, though `beginInFrench` expected one.
    if (!twinInUse && appCfg.language === 'fr') {
      useLanguage('en')
      drawTexts()
    }
    return false
  }

  const isDevicesLanguage = twin.locale === deviceLanguage()
  // Analytics categories begin with this word.
  const words: Record<string, string> = { fr: 'french ', es: 'spanish ' }
  appCfg.gaLanguage = (isDevicesLanguage && words[twin.locale]) || 'english '
  if (!isDevicesLanguage) return false

  appCfg.db_language = twin.locale
  // The id of the twin's own Facebook app
  appCfg.app_id = configOf(configs.app_id)?.trim() ?? appCfg.app_id
  twinInUse = twin
  await becomeLanguageTwin(twin)
  PL.updateLoginStrings()
  return !isInTwin
}

/** Switches to a twin. Its texts are in the table `fr`: the app's French or the platform's Spanish ones. */
export async function becomeLanguageTwin(twin: LanguageTwinEntry): Promise<void> {
  if (twin.locale === 'fr') await loadFrench()
  appCfg.language = 'fr'
  const isLoginEdition = appCfg.original_app === appCfg.app_name
  useEdition(twin.app_name)
  document.documentElement.lang = twin.locale
  // A sign-out returns to the login page's edition, which is now the twin. Its logo is part of the app.
  if (isLoginEdition) {
    appCfg.original_app = appCfg.app_name
    showLogo(appCfg.logo_fr || appCfg.logo)
  }
  drawTexts()
}
