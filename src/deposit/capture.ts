import { displayMsg } from '../core/dialogs/dialogs'
import { whilePeriod } from '../core/period'
import { forgetPurpose } from '../core/picture-purpose'
import { text } from '../core/texts/text'
import { camera } from '../device/camera'
import { checkCapture } from '../device/check-capture'
import { deposit } from './deposit'

/** Photographs one side of the check; without a new picture the former one stays. */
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
  check[side] =
    (await checkCapture.capture(side === 'front' ? 'CheckFront' : 'CheckBack')) ?? check[side]
}
