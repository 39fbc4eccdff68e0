import { langCfg, useOwnTexts } from '../../strings'
import { en } from '../../strings/en'
import { appCfg } from '../config'
import { cleanMarkup } from './outside-markup'

/**
 * Texts that the platform gives in place of the app's own, for the language in use; null is none. Each
 * answer takes the place of the one before.
 */
export function overrideTexts(strings: Record<string, string | null>): void {
  useOwnTexts()
  const texts = langCfg[appCfg.language] as Record<string, unknown>
  for (const [key, value] of Object.entries(strings)) {
    if (value !== null) texts[key] = cleanOverride(key, String(value))
  }
}

/** The tokens of our own text look like tags: they stand aside while the platform's is cleaned. */
function cleanOverride(key: string, override: string): string {
  const own = String((en as Record<string, unknown>)[key])
  const tokens = [...new Set(own.match(/<[^<>]+>/g))]
  const aside = (at: number) => `{{${at}}}`
  const safe = tokens.reduce((text, token, at) => text.replaceAll(token, aside(at)), override)
  return tokens.reduce((text, token, at) => text.replaceAll(aside(at), token), cleanMarkup(safe))
}
