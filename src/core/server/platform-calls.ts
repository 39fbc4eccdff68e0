import { appCfg, platformUrl } from '../config'
import { address, ajaxRequest } from './request'

/** Hands the participant's Facebook token to the platform. */
export function updateToken(token: string): void {
  appCfg.access_token = token
  ajaxRequest({
    url: address('setFacebookToken'),
    type: 'POST',
    data: { token, dataAjax: 1 },
    dataType: 'html',
    silent: true,
  })
}

/** Files this device in the group to which the platform sends its messages. */
export function addToGroup(): void {
  const { app_name, user_esid, event_esid, mobileOS } = appCfg
  const group = `${appCfg.app_mode === 'mobile' ? 'phone' : 'tablet'}-${mobileOS}`
  const path = [app_name, 'AddUserToGroup', user_esid, event_esid, group].map((part) =>
    encodeURIComponent(String(part ?? null)),
  )
  ajaxRequest({
    url: platformUrl(`/services/${path.join('/')}?dataAjax=1`),
    type: 'GET',
    silent: true,
  })
}
