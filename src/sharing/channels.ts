import { failureBox } from '../core/connection'
import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import { hasFailed } from '../core/request'
import { redrawShareButtons, type SocialChannelSettings } from '../core/share-buttons'

/** Loads which channels the participant uses; a refused or failed load leaves what is known. */
export const loadSocialChannels = () =>
  loadQuietly<SocialChannelSettings>('getUserSocialChannels', (settings) => {
    if (settings.success !== true) return
    PL.currentSocialChannels = settings
    redrawShareButtons()
  })

/** Somebody waits for the buttons that depend on them. */
export async function askForSocialChannels(): Promise<void> {
  const outcome = await loadSocialChannels()
  const isMissing = outcome === 'success' && !PL.currentSocialChannels
  if (hasFailed(outcome) || isMissing) failureBox(askForSocialChannels)
}
