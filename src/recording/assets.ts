import { appCfg, platformUrl } from '../core/config'
import { getTimestamp } from '../core/utilities'

/** The address of a picture of the course, or of a clip, always fresh. */
export function asset(folder: 'maps' | 'audio_messages', file: string): string {
  const path = ['applications', appCfg.app_name, 'mobile', folder, file].map(encodeURIComponent)
  return platformUrl(`/${path.join('/')}?refresh=${getTimestamp('s')}`)
}

/** Analytics tell the languages apart. */
export const mapCategory = (): string => (appCfg.language === 'fr' ? 'french map' : 'english map')
