import { appCfg, platformUrl } from '../core/config'
import { fresh } from '../core/server/request'

/** The address of a picture of the course, or of a clip, always fresh. */
export function asset(folder: 'maps' | 'audio_messages', file: string): string {
  const path = ['applications', appCfg.app_name, 'mobile', folder, file].map(encodeURIComponent)
  return fresh(platformUrl(`/${path.join('/')}`))
}

/** Analytics tell the languages apart. */
export const mapCategory = (): string => (appCfg.language === 'fr' ? 'french map' : 'english map')
