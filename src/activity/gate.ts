import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { isUnsentOrDropped } from '../core/server/request'
import { checkAppleHealth } from './apple-health'
import { offerSources } from './connect-panel'
import {
  displayMotionAuthedOrNotAuthed,
  enableDisableMotionUI,
  hideActivity,
  isAccountLinked,
} from './display'
import { loadGarminLink } from './garmin'
import { trySilentLoginGoogleUser } from './google-fit'
import { loadActivityPeriod } from './period'
import { fitbit, loadLink, strava } from './service-links'
import { isLinkKnown, isOffered, sources } from './sources'

/** Decides at each visit whether activity shows, and if so, the figures or the ways to link a service. */
export async function offerActivity(): Promise<void> {
  const [outcome] = await Promise.all([
    loadActivityPeriod(),
    loadLink(strava),
    loadLink(fitbit),
    loadGarminLink(),
  ])
  if (isUnsentOrDropped(outcome)) return
  const countsActivity = sources.some(({ setting }) => PL[setting])
  if (!countsActivity || appCfg.app_mode === 'tablet') return hideActivity()
  offerSources()
  const offered = sources.filter(({ name }) => isOffered(name))
  // Where the phone's own health data are offered, they decide.
  if (isOffered('apple')) await checkAppleHealth()
  else if (isOffered('google')) await trySilentLoginGoogleUser()
  else if (offered.length > 0) {
    // Shows the figures if a service is linked. Until the platform has told that, the page stays as it is.
    if (offered.some(({ name }) => isLinkKnown(name))) enableDisableMotionUI(isAccountLinked())
  }
  // With no service to link on this phone, the activity page shows typed activities in place of the panels.
  else displayMotionAuthedOrNotAuthed(true)
}
