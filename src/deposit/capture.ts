import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { whilePeriod } from '../core/period'
import { forgetPurpose } from '../core/picture-purpose'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { camera } from '../device/camera'
import { checkCapture } from '../device/check-capture'
import { deposit, isStaff } from './deposit'

/** Stored while staff are in the camera, since Android may end the app behind it, and the deposit with it. */
const isAway = stored<boolean>('staffInCamera', 'device')

/** Photographs one side of the check; if people cancel, the former picture stays. */
export async function captureSide(side: 'front' | 'back'): Promise<void> {
  const { check } = deposit()
  const mayUse = await whilePeriod(camera.mayUse('camera'))
  if (mayUse === false) {
    displayMsg(
      text('camera_access_denied_message'),
      text('camera_access_denied_title'),
      text('ok_text'),
    )
  }
  if (!mayUse) return
  forgetPurpose()
  isAway.keep(isStaff())
  check[side] =
    (await checkCapture.capture(side === 'front' ? 'CheckFront' : 'CheckBack')) ?? check[side]
  isAway.keep(false)
}

/** Tells staff after their next sign-in that the deposit is lost: they would think that it was sent. */
export function tellLostDeposit(): void {
  if (isAway.read()) tellProblem('check_deposit_lost')
  isAway.keep(false)
}
