import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { displayMsg } from '../core/dialogs/dialogs'
import { locationAccess } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { position } from '../device/position'
import { openSettingsPage } from '../device/settings-page'
import { steps } from '../device/steps'
import type { TextKey } from '../strings'
import { isOnFoot, metric } from './metric'

/**
 * Asks for permission to use the location; returns whether the recording can begin. Without the exact location,
 * rides can't be recorded, and walks and runs count steps, unless the event only counts time. Events that count
 * steps ask too, but can do without: watching the location keeps the app running while the phone is locked.
 */
export async function askForPosition(): Promise<boolean> {
  // `locationAccess` only asks people who haven't answered yet. After a denial the app asks once more, because on
  // Android people may just have closed the question by Back. After a final refusal the system shows nothing.
  const isDenied = (await position.access()).permission === 'denied'
  const { permission, isPrecise } = await (isDenied ? position.askForAccess() : locationAccess())
  const hasPosition = permission === 'granted' && isPrecise
  if (!hasPosition && isOnFoot() && metric() !== 'duration') PL.tracking_type = 'pedometer'
  // In an event that counts steps the type is "pedometer" from the start, even for rides.
  if (hasPosition || isOnFoot() || PL.tracking_type === 'pedometer') return true
  if (permission === 'off') offerLocationSettings()
  else tellLocationIsDenied(permission === 'granted')
  return false
}

/** Asks for permission to count steps; without it people choose whether to record the time alone. */
export async function askForSteps(): Promise<boolean> {
  if (PL.tracking_type !== 'pedometer') return true
  // `steps.access` asks people who haven't answered yet; `position.access` doesn't.
  const access = await steps.access()
  if (access === 'granted') return true
  const isDenied = access === 'denied'
  const denied = appCfg.mobileOS === 'ios' ? 'steps_denied_message_ios' : 'steps_denied_message'
  const message = isDenied ? denied : 'steps_missing_message'
  const choice = await ask<'settings' | 'start'>({
    title: text('steps_denied_title'),
    message: text(message, { '<AppTitle>': appCfg.app_title }),
    answers: [
      ...(isDenied ? [['device_settings', 'settings'] as [TextKey, 'settings']] : []),
      ['steps_record_time', 'start'],
    ],
  })
  if (choice === 'settings') openSettingsPage()
  return choice === 'start'
}

async function offerLocationSettings(): Promise<void> {
  const isWanted = await ask({
    title: text('location_off_title'),
    message: text('location_off_message'),
    answers: [
      ['device_settings', true],
      ['cancel_text', false],
    ],
  })
  if (isWanted) openSettingsPage('Location')
}

function tellLocationIsDenied(isRough: boolean): void {
  const message = isRough
    ? 'location_access_denied_message_precise'
    : 'location_access_denied_message'
  displayMsg(
    text(message, { '<AppTitle>': appCfg.app_title }),
    text('location_access_denied_title'),
    text('ok_text'),
  )
}
