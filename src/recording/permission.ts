import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { displayMsg } from '../core/dialogs/dialogs'
import { locationAccess } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { openSettingsPage } from '../device/settings-page'
import { steps } from '../device/steps'
import type { TextKey } from '../strings'
import { isOnFoot, metric } from './metric'

/**
 * The way counts only with the exact position; without it, walks and runs count steps. Those need it
 * too, for it keeps the app awake in a pocket, but count without.
 */
export async function mayCount(): Promise<boolean> {
  const { when, isPrecise } = await locationAccess()
  const hasPosition = when === 'granted' && isPrecise
  if (!hasPosition && isOnFoot() && metric() !== 'duration') PL.tracking_type = 'pedometer'
  if (PL.tracking_type === 'pedometer') return mayCountSteps()
  if (hasPosition || isOnFoot()) return true
  if (when === 'off') offerSettings('location_off_title', 'location_off_message', 'Location')
  else tellLocationIsDenied(when === 'granted')
  return false
}

/** Who may not count them, or can't, would walk for nothing. */
async function mayCountSteps(): Promise<boolean> {
  const access = await steps.access()
  const onIos = appCfg.mobileOS === 'ios'
  const message = onIos ? 'steps_denied_message_ios' : 'steps_denied_message'
  if (access === 'denied') offerSettings('steps_denied_title', message)
  if (access === 'missing') {
    displayMsg(text('steps_missing_message'), text('steps_missing_title'), text('ok_text'))
  }
  return access === 'granted'
}

async function offerSettings(
  title: TextKey,
  message: TextKey,
  page?: Parameters<typeof openSettingsPage>[0],
): Promise<void> {
  const isWanted = await ask({
    title: text(title),
    message: text(message, { '<AppTitle>': appCfg.app_title }),
    answers: [
      ['device_settings', true],
      ['cancel_text', false],
    ],
  })
  if (isWanted) openSettingsPage(page)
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
