import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { whilePeriod } from '../core/period'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'

/** Gives Facebook's SDK the ids of the installed app, unless that has succeeded before. */
export async function loadFBjs(): Promise<void> {
  appCfg.FBjsloaded ||= await facebook.useApp(appCfg.installed)
}

/**
 * Signs in to Facebook and returns the session's token; undefined if people cancel. If the phone doesn't allow
 * tracking, a message says so instead.
 */
export async function signInToFacebook(permissions: string[]): Promise<string | undefined> {
  const mayTrack = await whilePeriod(facebook.mayTrack())
  // People have signed out or changed the event meanwhile.
  if (mayTrack === undefined) return
  if (mayTrack) return facebook.signIn(permissions)
  displayMsg(text('facebook_tracking_message'), text('facebook_tracking_title'), text('ok_text'))
}
