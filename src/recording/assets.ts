import { appCfg, platformUrl } from '../core/config'
import { fresh } from '../core/server/request'

/** Returns the address of a picture or sound of the course, the map of people's progress; no cache answers it. */
export function asset(folder: 'maps' | 'audio_messages', file: string): string {
  const path = ['applications', appCfg.app_name, 'mobile', folder, file].map(encodeURIComponent)
  return fresh(platformUrl(`/${path.join('/')}`))
}

/** The category of the course's analytics events, which depends on the language. */
export const mapCategory = (): string => (appCfg.language === 'fr' ? 'french map' : 'english map')
