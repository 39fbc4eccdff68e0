import { dropPlatformTexts, langCfg } from '../../strings'
import { en } from '../../strings/en'
import { appCfg } from '../config'
import { cleanMarkup } from './outside-markup'

/**
 * Replaces the app's own texts by the platform's, for the current language. `null` means that there is no
 * replacement.
 */
export function overrideTexts(strings: Record<string, string | null>): void {
  // Removes the former replacements.
  dropPlatformTexts()
  const texts = langCfg[appCfg.language] as Record<string, unknown>
  for (const [key, value] of Object.entries(strings)) {
    if (value !== null) texts[key] = cleanOverride(key, String(value))
  }
}

/** Cleans a text of the platform. Placeholders such as "<name>" look like tags, so they are taken out meanwhile. */
function cleanOverride(key: string, override: string): string {
  const own = String((en as Record<string, unknown>)[key])
  const tokens = [...new Set(own.match(/<[^<>]+>/g))]
  const aside = (at: number) => `{{${at}}}`
  const safe = tokens.reduce((text, token, at) => text.replaceAll(token, aside(at)), override)
  return tokens.reduce((text, token, at) => text.replaceAll(aside(at), token), cleanMarkup(safe))
}
