import { appCfg } from '../core/config'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { hasAccounts } from '../core/edition/editions'
import type { Destination } from '../core/page-names'
import { isUnfinished, leavePage } from '../core/pages'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { hasFailed, tellPlatform } from '../core/server/request'
import { text } from '../core/texts/text'
import { device } from '../device/device'
import { type PushMessage, push } from '../device/push'
import { log, track } from './analytics'
import { updateUrls } from './link-set'

/** The pages that a push message can open, by its `callFunction`. */
const pushPages: Record<string, Destination> = { openHome: '#home', openMyAccount: '#my-account' }

/**
 * Shows a push message in a dialog. Its page opens when that is closed, after a question if something is
 * unfinished.
 */
export async function receivePush({ message, extras }: PushMessage): Promise<void> {
  // The phone still receives the messages of people who have signed out.
  if (hasAccounts() && !appCfg.isSignedIn) return
  const action = appCfg.event_esid ? (extras.callFunction ?? '') : ''
  if (action === 'updateUrls') updateUrls()
  const page = Object.hasOwn(pushPages, action) ? pushPages[action] : undefined
  const openPage = () => page && PL.changePage(page)
  if ('silentMode' in extras) {
    if (!isUnfinished()) openPage()
    return
  }
  const { cleaned } = (await whilePeriod(import('../core/texts/outside-markup'))) ?? {}
  if (!cleaned) return
  // The message opens over other dialogs, which may hold a form.
  displayMsgTwo(cleaned(message), appCfg.app_title, text('close_text'), () => {
    if (page) leavePage(openPage)
  })
}

/** Sends the platform the id by which this device receives push messages. */
export async function registerForPushNotifications(session = appCfg.sessionId): Promise<void> {
  const find = () => push.channelId().catch(() => undefined)
  let channelId = await find()
  if (channelId === undefined) {
    await push.enableNotifications()
    channelId = await find()
  }
  // Another person may have signed in meanwhile.
  if (session !== appCfg.sessionId) return
  if (channelId) saveChannelId(channelId)
  else if (channelId === '') setTimeout(() => registerForPushNotifications(session), 5000)
}

async function saveChannelId(channel_id: string): Promise<void> {
  const outcome = await tellPlatform('setChannelId', {}, { uuid: device.uuid, channel_id })
  if (outcome === 'success') track('Registered for Push')
  else if (hasFailed(outcome)) log('Failed to register for Push')
}
