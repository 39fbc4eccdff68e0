import { activityCategory } from '../core/analytics'
import { createOLMbox } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { getMotionActivityData } from './summary'

/** Makes the platform load all activities from the linked services again. */
export async function resyncActivities(): Promise<void> {
  // Odd, but kept: analytics names the account page, though the button is on the activity page.
  PL.gaTrackEvent('mobile settings', 'my account', 'Resync Activity Data')
  const reportClosing = () => PL.gaTrackEvent(activityCategory, 'resync activity data', 'close')
  const title = 'mobile_my_account_resync_activity_title'
  // An answer that isn't JSON, such as an error page, counts as missing.
  const send = toPlatform(address('resetMotionLastSyncTime'), { dataType: 'json' })
  const { isTaken } = await save({ name: plain(title), send })
  if (!isTaken) return
  // Makes an iPhone send its earlier workouts again, too.
  PL.workoutsSavedUntil = undefined
  getMotionActivityData()
  createOLMbox({
    title: text(title),
    message: text('mobile_my_account_resync_activity_success'),
    close: reportClosing,
    buttons: [{ text: text('close_text'), onclick: reportClosing }],
    onlyTells: true,
  })
}
