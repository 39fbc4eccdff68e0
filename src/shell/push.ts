import { appCfg } from '../core/config'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { hasAccounts } from '../core/edition/editions'
import { PL } from '../core/pl'
import { hasFailed, report } from '../core/server/request'
import { text } from '../core/texts/text'
import { device } from '../device/device'
import { type PushMessage, push } from '../device/push'
import { log, track } from './analytics'
import { updateUrls } from './link-set'

/** What a message may ask the app to do for the participant. */
const pushActions: Record<string, () => void> = {
  openHome: () => PL.changePage('#home'),
  openMyAccount: () => PL.changePage('#my-account'),
  updateUrls,
}

/** Shows a message that arrives while the app runs; it may pick one of the actions above. */
export async function receivePush({ message, extras }: PushMessage): Promise<void> {
  // The phone may still belong to whoever has signed out: their news is not for the next person.
  if (hasAccounts() && !appCfg.isSignedIn) return
  const isKnown = Object.hasOwn(pushActions, extras.callFunction ?? '')
  if (isKnown && appCfg.event_esid) pushActions[extras.callFunction]()
  if ('silentMode' in extras) return
  const { cleaned } = await import('../core/texts/outside-markup')
  // It may arrive over a form that somebody is filling in: that box must stay.
  displayMsgTwo(cleaned(message), appCfg.app_title, text('close_text'))
}

/** Tells the platform through which channel this device receives messages. */
export async function registerForPushNotifications(session = appCfg.sessionId): Promise<void> {
  const find = () => push.channelId().catch(() => undefined)
  let channelId = await find()
  if (channelId === undefined) {
    await push.enableNotifications()
    channelId = await find()
  }
  // Somebody else may hold the phone by now.
  if (session !== appCfg.sessionId) return
  if (channelId) saveChannelId(channelId)
  else if (channelId === '') setTimeout(() => registerForPushNotifications(session), 5000)
}

async function saveChannelId(channel_id: string): Promise<void> {
  const outcome = await report('setChannelId', {}, { uuid: device.uuid, channel_id })
  if (outcome === 'success') track('Registered for Push')
  else if (hasFailed(outcome)) log('Failed to register for Push')
}
