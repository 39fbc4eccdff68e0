import { appCfg } from '../core/config'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/server/request'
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
  const isKnown = Object.hasOwn(pushActions, extras.callFunction ?? '')
  if (isKnown && appCfg.user_esid) pushActions[extras.callFunction]()
  if ('silentMode' in extras) return
  const { cleaned } = await import('../core/texts/outside-markup')
  // It may arrive over a form that somebody is filling in: that box must stay.
  displayMsgTwo(cleaned(message), appCfg.app_title, text('close_text'))
}

/** Tells the platform through which channel this device receives messages. */
export async function registerForPushNotifications(): Promise<void> {
  if (!appCfg.UAirshipEnabled) return
  try {
    const channelId = await push.channelId()
    if (channelId) saveChannelId(channelId)
    else setTimeout(registerForPushNotifications, 5000)
  } catch {
    await push.enableNotifications()
    const channelId = await push.channelId().catch(() => '')
    if (channelId) saveChannelId(channelId)
  }
}

function saveChannelId(channel_id: string): void {
  ajaxRequest({
    url: address('setChannelId'),
    type: 'POST',
    data: { uuid: device.uuid, channel_id },
    dataType: 'json',
    silent: true,
    success: () => track('Registered for Push'),
    error: () => log('Failed to register for Push'),
  })
}
