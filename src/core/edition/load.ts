import { appCfg } from '../config'
import { firstPaint } from '../first-paint'
import { currentPage, reopenPage } from '../pages'
import { currentPeriod } from '../period'
import { PL } from '../pl'
import { checkWifiConnection, isOnline } from '../server/connection'
import { showLoaderUntil } from '../server/loader'
import { address, fetchReply } from '../server/request'
import { within } from '../time'
import { backEnd } from './back-end'
import { followDevicesLanguage } from './language'
import { reloadLogo } from './logo'
import { type EventConfigReply, setMultipleConfigSettings } from './settings'

let settling: Promise<void> | undefined
/** The edition whose settings are on their way, or did not arrive. */
let missingFor = ''
const isMissing = () => missingFor === appCfg.app_name

/** Loads what the platform keeps for the edition in use: settings, links and texts. */
export async function loadEdition(): Promise<void> {
  PL.offerStoredLinks()
  // Whatever of them can't be read, people can sign in.
  settling = settle().catch(reportError)
  await settling
  checkWifiConnection()
  PL.updateUrls()
  await PL.getStrings()
}

/**
 * Waits for the edition's settings: they can lead to its twin. Those that did not arrive are asked
 * for once more.
 */
export async function editionSettled(): Promise<void> {
  await settling
  if (isMissing()) await loadEdition()
}

/** For a step that depends on them: nobody waits for it longer than this. */
export const awaitSettings = (): Promise<unknown> => showLoaderUntil(within(5000, editionSettled()))

/**
 * What has failed or is late of the edition comes with home, which then opens anew. Whoever has gone on to another
 * page gets the controls that the back end allows there.
 */
export async function completeEdition(): Promise<void> {
  reloadLogo()
  if (!isMissing()) return
  await editionSettled()
  if (isMissing()) return
  if (currentPage() === 'home') PL.renewHome()
  else PL.offerByRole()
}

/** Loads the page that shows anew: what failed there may have failed for the settings too. */
export async function retryPage(): Promise<void> {
  const page = currentPage()
  const period = currentPeriod()
  await awaitSettings()
  if (page === currentPage() && !period.aborted) reopenPage()
}

async function settle(): Promise<void> {
  await firstPaint()
  const settings = await loadSettings()
  if (settings && (await followDevicesLanguage(settings))) await loadSettings()
}

async function loadSettings(): Promise<EventConfigReply | undefined> {
  missingFor = appCfg.app_name
  // Somebody who signs out without a network needs no more than the settings from before.
  if (!isOnline() && backEnd()) return
  const url = address('getMultipleConfig/mobile_initial')
  const { reply } = await fetchReply<EventConfigReply>(url, { belongsToEdition: true })
  if (reply?.configs) {
    setMultipleConfigSettings(reply)
    missingFor = ''
  }
  return reply?.configs && reply
}
