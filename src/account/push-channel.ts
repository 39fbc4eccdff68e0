import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { hasFailed, tellPlatform } from '../core/server/request'
import { device } from '../device/device'
import { push } from '../device/push'

/** Sends the platform the id by which this device receives push messages. */
export async function registerForPushNotifications(session = appCfg.sessionId): Promise<void> {
  push.enableNotifications()
  const channelId = await push.channelId().catch(() => undefined)
  // Another person may have signed in meanwhile.
  if (session !== appCfg.sessionId) return
  // An empty id means that the device hasn't got one yet.
  if (channelId) saveChannelId(channelId)
  else if (channelId === '') setTimeout(() => registerForPushNotifications(session), 5000)
}

async function saveChannelId(channel_id: string): Promise<void> {
  const body = { uuid: device.uuid, channel_id }
  const outcome = await tellPlatform('setChannelId', {}, body)
  if (outcome === 'success') PL.track('Registered for Push')
  else if (hasFailed(outcome)) PL.log('Failed to register for Push')
}
