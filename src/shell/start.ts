import { entrance } from '../account/entrance'
import { core } from '../core'
import type { App } from '../core/app'
import { appCfg } from '../core/config'
import { hasAccounts, useEdition } from '../core/edition/editions'
import { beginInFrench, isFrenchExpected } from '../core/edition/language'
import { showLogo } from '../core/edition/logo'
import { firstPaint } from '../core/first-paint'
import { startPages } from '../core/pages'
import { watchForms } from '../core/parts/entry'
import { hideMissingPictures } from '../core/parts/picture'
import { PL } from '../core/pl'
import { getLocalStorageObj } from '../core/store'
import { readAccessibility } from '../device/accessibility'
import { device, loadDevice } from '../device/device'
import { on } from '../device/events'
import { listenToKeyboard } from '../device/keyboard'
import { hideStartPicture, listenToDevice } from '../device/lifecycle'
import { watchNetwork } from '../device/network'
import { trackPageView } from './analytics'
import { listenToDeviceEvents } from './device-events'
import { frame } from './frame'
import { watchForIdleness } from './idle-logout'
import type { laterRooms } from './later-rooms'
import { shell } from './room'
import { enter, loadRooms } from './rooms'
import { listenForTaps } from './taps'
import { updateLanguage } from './texts'

const firstRooms = [core, shell, entrance]

// Tells `PL` the types of all rooms.
declare module '../core/pl' {
  interface Rooms {
    all: (typeof firstRooms | typeof laterRooms)[number]
  }
}

/** Starts the app; resolves when the kind of device is known. */
export async function startApp(app: App, mode: typeof appCfg.app_mode): Promise<void> {
  // `installed` keeps the app's own values (or the defaults), even when `appCfg` gets those of another edition.
  Object.assign(appCfg, app, { app_mode: mode, installed: { ...appCfg.installed, ...app } })
  useEdition(appCfg.app_name)
  // The event of the last visit.
  appCfg.event_esid = getLocalStorageObj('event_esid')?.toString()
  if (isFrenchExpected()) await beginInFrench()
  drawShell()

  hideMissingPictures()
  watchForms()
  listenForTaps()
  listenToDeviceEvents()
  if (!hasAccounts()) await startWithoutLogin()
  startPages((page) => {
    PL.collapseMyEvents()
    PL.showOrHideNavBar()
    firstPaint().then(() => trackPageView(page))
  })
  // Hidden before the first paint, because some devices paint nothing behind the splash screen.
  hideStartPicture()
  await firstPaint()
  // The open page has its texts already; the bars, which are still hidden, get theirs now.
  updateLanguage()
  loadRooms()
  watchForIdleness()
  await startDevice()
  takeUpEarlierWork()
}

/**
 * Opens the start page of the campaign edition "kylmu"; the page's id names another edition, "kylzo". All rooms
 * load first: other editions load them while the login page shows.
 */
async function startWithoutLogin(): Promise<void> {
  await loadRooms()
  location.replace('#standalone-kylzo')
}

function drawShell(): void {
  const { primary_color, secondary_color } = appCfg.theme
  const root = document.documentElement
  root.style.setProperty('--primary', primary_color)
  root.style.setProperty('--accent', secondary_color)

  document.body.insertAdjacentHTML('afterbegin', frame())
  enter(firstRooms)
  showLogo(appCfg.logo)
}

async function startDevice(): Promise<void> {
  watchNetwork()
  listenToDevice()
  listenToKeyboard()
  await loadDevice()
  const system = device.platform.toLowerCase()
  if (system === 'android' || system === 'ios') appCfg.mobileOS = system
  readAccessibility()
}

/** Continues what was unfinished when the app was last closed. */
async function takeUpEarlierWork(): Promise<void> {
  if (!(await loadRooms())) return
  // Loads the list with which volunteers check participants in without a network.
  PL.readFile()
  // Tells people if the phone has ended the app while it recorded an activity.
  PL.tellInterrupted()
  // Activities that were finished without a network are sent as soon as there is one.
  on('online', PL.saveRecorded)
}
