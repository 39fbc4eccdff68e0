import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { block } from '../core/parts/forms'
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
  // A phone hands over the picture a moment after its camera has closed: until then the former one would be sent.
  const unblock = block('#check_deposit_scan_next, [data-action=confirmFindings]')
  const capturing = checkCapture.capture(side === 'front' ? 'CheckFront' : 'CheckBack')
  check[side] = (await capturing.finally(unblock)) ?? check[side]
  isInCamera.keep(false)
}

/** Tells staff after their next sign-in that their list is lost, because they might think that it was sent. */
export function tellLostDeposit(): void {
  if (isInCamera.read()) tellProblem('check_deposit_lost')
  isInCamera.keep(false)
}
