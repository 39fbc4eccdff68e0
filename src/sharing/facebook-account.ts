import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { updateToken } from '../core/server/platform-calls'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'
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
    const token = await signInToFacebook(['public_profile', 'email'])
    if (!token) return
    updateToken(token)
  }
  Object.assign(appCfg, { FBconnected: true, FBwrite: true })
  await callback?.()
}

/** Answers the new token, or nothing to who gives up, or may not sign in and has learned why. */
export async function signInToFacebook(permissions: string[]): Promise<string | undefined> {
  if (await facebook.mayTrack()) return facebook.signIn(permissions)
  displayMsg(text('facebook_tracking_message'), text('facebook_tracking_title'), text('ok_text'))
}

async function hasReadPermissions(): Promise<boolean> {
  const token = await facebook.accessToken()
  if (!token) return false
  const permissions = appCfg.facebook_read_permissions.split(',')
  const granted = await Promise.all(permissions.map((one) => facebook.hasGranted(one, token)))
  return granted.every(Boolean)
}
