import { setupWorker } from 'msw/browser'
import { schemeOf } from '../src/core/app'
import { appCfg } from '../src/core/config'
import { reopenPage } from '../src/core/pages'
import { othersWrite } from './community'
import { playedPhone } from './device/played-phone'
import { simulate } from './device/simulate'
import * as rooms from './rooms'
import { server, serverCondition, unknownCall } from './server'
import { settingsReplies } from './settings'

// Only the running app calls this one: tests do without notices and a walk.
export { showNoticesAndWalk } from './device/notices'

/** The demo platform. Tests replace single replies by `worker.use(...)`. */
export const worker = setupWorker(
  serverCondition,
  ...settingsReplies(Object.values(rooms)),
  ...Object.values(rooms).flatMap(({ replies }) => replies),
  unknownCall,
)

export async function start(): Promise<void> {
  await worker.start({
    quiet: true,
    onUnhandledRequest: 'bypass',
    serviceWorker: { url: './mockServiceWorker.js' },
  })
  // Imported only now, so that a test can replace plugins first.
  const { playPhone } = await import('./device/phone')
  playPhone()
  // The demo's browser hands the app each address with this scheme, as a phone does.
  playedPhone.scheme = () => schemeOf(appCfg.installed)
  // For the console: device.back(), device.push('Hello'), device.server('slow') ...
  Object.assign(window, { device: { ...simulate, server, eventFirst, othersWrite } })
}

/** Makes the login page ask for the event before the sign-in. Works only while that page is open. */
function eventFirst(isWanted = true): void {
  appCfg.theme.enable_login_pre_event_list = isWanted
  reopenPage()
}
