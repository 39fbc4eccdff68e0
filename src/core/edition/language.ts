import { loadFrench } from '../../strings'
import { appCfg } from '../config'
import { PL } from '../pl'
import { drawTexts } from '../texts/text'
import { hasFrenchTwin, useEdition } from './editions'
import { showLogo } from './logo'
import { type ConfigEntry, configOf, type EventConfigReply } from './settings'

/** The edition of the same charity in another language. */
type LanguageTwinEntry = { locale: string; app_name: string }

/** The first two letters of the device's language: "fr" for French of Canada. */
export const deviceLanguage = () => navigator.language.slice(0, 2)

export const isFrenchExpected = () => deviceLanguage() === 'fr' && hasFrenchTwin()

/** The app's own texts need not wait until the platform has named the twin. */
export async function beginInFrench(): Promise<void> {
  await loadFrench()
  speak('fr')
}

function speak(language: 'en' | 'fr'): void {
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

/** The edition to which the run was handed over: it stays in that language. */
let twinInUse: LanguageTwinEntry | undefined

/**
 * Hands the run over to the edition's twin where that speaks the device's language. Answers whether
 * this has changed the edition.
 */
export async function followDevicesLanguage({ configs }: EventConfigReply): Promise<boolean> {
  const isInTwin = appCfg.app_name === twinInUse?.app_name
  const twin = isInTwin ? twinInUse : readLanguageTwin(configs.lang_db)
  appCfg.db_language = twinInUse?.locale ?? 'en'
  if (!twin) {
    // This charity has none after all.
    if (!twinInUse && appCfg.language === 'fr') {
      speak('en')
      drawTexts()
    }
    return false
  }

  const isDevicesLanguage = twin.locale === deviceLanguage()
  const prefixes: Record<string, string> = { fr: 'french ', es: 'spanish ' }
  appCfg.gaLanguage = (isDevicesLanguage && prefixes[twin.locale]) || 'english '
  if (!isDevicesLanguage) return false

  appCfg.db_language = twin.locale
  appCfg.app_id = configOf(configs.app_id)?.trim() ?? appCfg.app_id
  twinInUse = twin
  await becomeLanguageTwin(twin)
  PL.updateLoginStrings()
  return !isInTwin
}

/** Hands the run over to the twin. Whatever its language, its texts take the place of the French. */
export async function becomeLanguageTwin(twin: LanguageTwinEntry): Promise<void> {
  if (twin.locale === 'fr') await loadFrench()
  appCfg.language = 'fr'
  // The twin of a linked edition has neither accounts nor a logo of ours.
  const isOwn = appCfg.original_app === appCfg.app_name
  useEdition(twin.app_name)
  document.documentElement.lang = twin.locale
  if (isOwn) {
    appCfg.original_app = appCfg.app_name
    showLogo(appCfg.logo_fr || appCfg.logo)
  }
  drawTexts()
}
