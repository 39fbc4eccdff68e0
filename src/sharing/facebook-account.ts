import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { facebook } from '../platform/facebook'
import { tellUnsent } from './outcome'

type LoadOptions = { force?: boolean; callback?(): unknown }

/** Tells Facebook which app this is, once, and learns whether the participant is connected. */
export async function loadFBjs({ force = false, callback }: LoadOptions = {}): Promise<void> {
  if (appCfg.FBjsloaded && !force) return
  appCfg.FBjsloaded = await facebook.useApp(appCfg.app_id, appCfg.facebook_client_token)
  if (!appCfg.FBjsloaded) return
  appCfg.FBconnected = await facebook.isConnected()
  if (appCfg.FBconnected) await callback?.()
}

/** Goes on once the participant is signed in to Facebook; one who gives up ends it there. */
export async function checkFacebookPermsWrite({ callback }: LoadOptions): Promise<void> {
  await loadFBjs()
  if (!appCfg.FBjsloaded) return tellUnsent()
  if (!(await hasReadPermissions())) {
    const token = await facebook.signIn(['public_profile', 'email'])
    if (!token) return
    PL.updateToken(token)
  }
  Object.assign(appCfg, { FBconnected: true, FBwrite: true })
  await callback?.()
}

async function hasReadPermissions(): Promise<boolean> {
  const token = await facebook.accessToken()
  if (!token) return false
  const permissions = appCfg.facebook_read_permissions.split(',')
  const granted = await Promise.all(permissions.map((one) => facebook.hasGranted(one, token)))
  return granted.every(Boolean)
}
