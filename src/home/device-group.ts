import { appCfg, platformUrl } from '../core/config'
import { fetchReply } from '../core/server/request'

/** Adds this device to a group, such as "phone-ios", to which the platform sends push messages. */
export function addDeviceToGroup(): void {
  const { app_name, user_esid, event_esid, mobileOS } = appCfg
  const group = `${appCfg.app_mode === 'mobile' ? 'phone' : 'tablet'}-${mobileOS}`
  // A missing id is sent as the word "null", so that the path keeps all its parts.
  const path = [app_name, 'AddUserToGroup', user_esid, event_esid, group].map((part) =>
    encodeURIComponent(String(part ?? null)),
  )
  fetchReply(platformUrl(`/services/${path.join('/')}?dataAjax=1`), { silent: true })
}
