import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { whilePeriod } from '../core/period'
import { forgetPurpose } from '../core/picture-purpose'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { camera } from '../device/camera'
import { checkCapture } from '../device/check-capture'
import { deposit, isStaff } from './deposit'

/**
 * Whether staff are in the camera. If this is still stored at the next start, Android has ended the app behind
 * the camera, and their list of checks is lost.
 */
const isInCamera = stored<boolean>('staffInCamera', 'device')

/** Photographs one side of the check; if people cancel, the former picture stays. */
export async function captureSide(side: 'front' | 'back'): Promise<void> {
  const { check } = deposit()
  const mayUse = await whilePeriod(camera.mayUse('camera'))
  // `mayUse` is undefined if the session has ended meanwhile.
  if (mayUse === false) {
    displayMsg(
      text('camera_access_denied_message'),
      text('camera_access_denied_title'),
      text('ok_text'),
    )
  }
  if (!mayUse) return
  // If Android ends the app, the picture of the check must not be used for the purpose of an earlier picture.
  forgetPurpose()
  isInCamera.keep(isStaff())
  check[side] =
    (await checkCapture.capture(side === 'front' ? 'CheckFront' : 'CheckBack')) ?? check[side]
  isInCamera.keep(false)
}

/** Tells staff after their next sign-in that their list is lost, because they might think that it was sent. */
export function tellLostDeposit(): void {
  if (isInCamera.read()) tellProblem('check_deposit_lost')
  isInCamera.keep(false)
}
