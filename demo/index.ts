import { setupWorker } from 'msw/browser'
import { simulate } from '../src/platform/simulate'
import { accountReplies } from './account'
import { fundraisingReplies } from './fundraising'
import { homeReplies } from './home'
import { pagesReplies } from './pages'
import { shellReplies } from './shell'

/** The demo platform: a test replaces single replies with `worker.use(...)`. */
export const worker = setupWorker(
  ...shellReplies,
  ...accountReplies,
  ...homeReplies,
  ...fundraisingReplies,
  ...pagesReplies,
)

export async function start(): Promise<void> {
  await worker.start({
    quiet: true,
    onUnhandledRequest: 'bypass',
    serviceWorker: { url: './mockServiceWorker.js' },
  })
  // For developers: device.back(), device.push('Hello'), device.network('none') ...
  Object.assign(window, { device: simulate })
}
