import { displayMsg } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { address, ajaxRequest } from '../core/server/request'
import { text } from '../core/texts/text'
import { health } from '../device/health'
import type { TextKey } from '../strings'
import { getAppleHealthData } from './apple-health-upload'
import { enableDisableMotionUI, isAccountLinked, showLinked } from './display'
import { claimHealthData, ownsHealthData } from './phone-owner'

/** Asks the participant for their health data; the phone asks once, and keeps the answer. */
export async function appleHealthConnectAuthorization(): Promise<void> {
  if (await health.isAvailable().catch(() => false)) {
    await health.authorise().catch(() => {})
    return checkAppleHealth(true)
  }
  userAppleHealthUpdate(false)
  tell('home_page_motion_apple_not_available')
}

/** `isAsked`: the participant has just been asked, and hears what is missing. */
export async function checkAppleHealth(isAsked = false): Promise<void> {
  const period = currentPeriod()
  const isAllowed = await health.isAuthorised().catch(() => false)
  if (period.aborted) return
  const isLinked = isAllowed && (isAsked || ownsHealthData())
  if (isLinked) claimHealthData()
  userAppleHealthUpdate(isLinked)
  if (isAsked && isLinked) showLinked()
  else enableDisableMotionUI(isLinked || isAccountLinked())
  if (isLinked) getAppleHealthData()
  else if (isAsked) tell('home_page_motion_apple_not_authorized')
}

const tell = (message: TextKey) => displayMsg(text(message), '', text('ok_text'))

function userAppleHealthUpdate(authorize: boolean): void {
  ajaxRequest({
    url: address('userAppleHealthUpdate'),
    type: 'POST',
    data: { authorize, ajax: 1 },
    silent: true,
  })
}
