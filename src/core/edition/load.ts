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
import { type EventConfigReply, latestSettings, setMultipleConfigSettings } from './settings'

let settling: Promise<void> | undefined
/** The edition whose settings are loading, have failed to load, or have to be loaded again. */
let missingFor = ''
const isMissing = () => missingFor === appCfg.app_name
/** Lets the next `awaitEdition` load the settings again. */
export const outdateSettings = (): void => {
  missingFor = appCfg.app_name
}

/** The day on which the settings were loaded. On another day the event may offer something else. */
let loadedOn = ''
const today = () => new Date().toDateString()

/** Loads the settings, links and texts of the current edition. */
export async function loadEdition(): Promise<void> {
  PL.offerStoredLinks()
  // An error in the settings must not keep people from signing in.
  settling = settle().catch(reportError)
  await settling
  // If a setting says so, people on a cellular network are advised to use Wi-Fi.
  checkWifiConnection()
  PL.updateUrls()
  await PL.getStrings()
}

/**
 * Waits for the edition's settings, which may switch to the charity's edition in another language. Missing ones
 * are loaded again.
 */
export async function awaitEdition(): Promise<void> {
  await settling
  if (isMissing()) await loadEdition()
}

/** Waits for the edition's settings, but at most five seconds. */
export const awaitSettings = (): Promise<unknown> => showLoaderUntil(within(5000, awaitEdition()))

/**
 * Loads missing settings when home opens, and those of an earlier day anew. If that brings other ones, home is drawn
 * again. If people are on another page by then, only the controls that depend on the back end are updated.
 */
export async function updateSettings(): Promise<void> {
  if (isMissing()) await awaitEdition()
  else if (loadedOn === today() || !(await loadChanges())) return
  if (isMissing()) return
  if (currentPage() === 'home') PL.renewHome()
  else PL.offerByRole()
}

/** Loads settings and texts while people go on with the former ones; returns whether the settings have changed. */
async function loadChanges(): Promise<boolean> {
  PL.getStrings()
  const former = JSON.stringify(latestSettings())
  const latest = await fetchSettings()
  return latest !== undefined && JSON.stringify(latest) !== former
}

/** Opens the current page again, after loading the settings, which may have failed as well. */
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
  // After a sign-out without a network the former settings will do; home loads them anew later.
  const hasFormerSettings = Boolean(backEnd())
  if (!isOnline() && hasFormerSettings) return
  return fetchSettings()
}

async function fetchSettings(): Promise<EventConfigReply | undefined> {
  const url = address('getMultipleConfig/mobile_initial')
  const { reply } = await fetchReply<EventConfigReply>(url, { belongsToEdition: true })
  if (reply?.configs) {
    setMultipleConfigSettings(reply)
    missingFor = ''
    loadedOn = today()
  }
  return reply?.configs && reply
}
