import { setupWorker } from 'msw/browser'
import { simulate } from '../src/platform/simulate'
import * as rooms from './rooms'
import { server, serverCondition } from './server'
import { settingsReplies } from './settings'

export { playDevice } from './device'

/** The demo platform: a test replaces single replies with `worker.use(...)`. */
export const worker = setupWorker(
  serverCondition,
  ...settingsReplies(Object.values(rooms)),
  ...Object.values(rooms).flatMap(({ replies }) => replies),
)

export async function start(): Promise<void> {
  await worker.start({
    quiet: true,
    onUnhandledRequest: 'bypass',
    serviceWorker: { url: './mockServiceWorker.js' },
  })
  // For developers: device.back(), device.push('Hello'), device.server('slow') ...
  Object.assign(window, { device: { ...simulate, server } })
}
