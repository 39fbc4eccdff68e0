import { account } from '../account'
import { activity } from '../activity'
import { ar } from '../ar'
import { badges } from '../badges'
import { community } from '../community'
import { core } from '../core'
import { appCfg, type Edition, setEnvironment, useEdition } from '../core/config'
import { showLogo } from '../core/edition'
import { addPages, removeDeadLinks, startPages } from '../core/pages'
import { assemble, PL, type Room } from '../core/pl'
import { getFacebookId } from '../core/platform-calls'
import { getLocalStorageObj } from '../core/store'
import { deposit } from '../deposit'
import { eventday } from '../eventday'
import { fundraising } from '../fundraising'
import { home } from '../home'
import { pages } from '../pages'
import { photos } from '../photos'
import { readAccessibility } from '../platform/accessibility'
import { reports } from '../platform/analytics'
import { device, loadDevice } from '../platform/device'
import { facebook } from '../platform/facebook'
import { listenToKeyboard } from '../platform/keyboard'
import { listenToDevice, showScreen } from '../platform/lifecycle'
import { push } from '../platform/push'
import { secureStore } from '../platform/secure-store'
import { recording } from '../recording'
import { sharing } from '../sharing'
import { teams } from '../teams'
import { trackPageView } from './analytics'
import { listenToDeviceEvents } from './device-events'
import { frame } from './frame'
import { watchForIdleness } from './idle-logout'
import { offerPasswordRecovery } from './link-set'
import { shell } from './room'
import { listenForTaps } from './taps'

const rooms: Room[] = [
  core,
  shell,
  account,
  home,
  fundraising,
  pages,
  photos,
  sharing,
  recording,
  activity,
  badges,
  deposit,
  teams,
  community,
  eventday,
  ar,
]

/** Puts the app together and shows the page that the address names. */
export function startApp(edition: Edition, mode: typeof appCfg.app_mode): void {
  Object.assign(appCfg, edition, { app_mode: mode })
  setEnvironment()
  useEdition(appCfg.app_name)
  restoreSession()
  assemble(rooms)
  drawShell()

  listenForTaps(Object.assign({}, ...rooms.map(({ actions }) => actions)))
  listenToDeviceEvents()
  startPages((page) => {
    PL.collapseMyEvents()
    PL.showOrHideNavBar()
    trackPageView(page)
  })
  PL.updateUrls()
  watchForIdleness()
  startDevice()
}

function drawShell(): void {
  document.title = `${appCfg.app_title} Mobile App`
  const { primary_color, secondary_color, tertiary_color } = appCfg.theme
  const root = document.documentElement
  root.style.setProperty('--primary', primary_color)
  root.style.setProperty('--accent', secondary_color)
  root.style.setProperty('--tertiary', tertiary_color)

  document.body.insertAdjacentHTML('afterbegin', frame())
  const container = document.querySelector('#main_content_div') as HTMLElement
  const isPhone = appCfg.app_mode === 'mobile'
  addPages(
    container,
    rooms.flatMap((room) => room.pages ?? []).filter((page) => isPhone || !page.phoneOnly),
  )
  removeDeadLinks()
  PL.updateLanguage()
  showLogo(appCfg.logo)
  offerPasswordRecovery()
}

/** The last session's ids; a start leads to the login page whether they are there or not. */
async function restoreSession(): Promise<void> {
  appCfg.event_esid = getLocalStorageObj('event_esid')?.toString()
  appCfg.fbid = getFacebookId()
  const stored = await secureStore.get('sessionId')
  appCfg.sessionId ??= stored
}

async function startDevice(): Promise<void> {
  if (appCfg.ga_account !== undefined) reports.setAccount(appCfg.ga_account)
  listenToDevice()
  listenToKeyboard()
  push.listen()
  showScreen()
  readAccessibility()
  await loadDevice()
  const system = device.platform.toLowerCase()
  if (system === 'android' || system === 'ios') appCfg.mobileOS = system
  PL.readFile()
  if (await facebook.isConnected()) appCfg.FBconnected = true
}
