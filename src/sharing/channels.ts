import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import { redrawShareButtons, type SocialChannelSettings } from '../core/share-buttons'

/** Loads which channels the participant uses; a refused or failed load leaves what is known. */
export const loadSocialChannels = (): Promise<unknown> =>
  loadQuietly<SocialChannelSettings>('getUserSocialChannels', (settings) => {
    if (settings.success !== true) return
    PL.currentSocialChannels = settings
    redrawShareButtons()
  })
