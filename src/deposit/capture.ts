import { displayMsg } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { camera } from '../device/camera'
import { checkCapture } from '../device/check-capture'
import { keepCheck } from './interrupted'

/** Photographs one side of the check; without a new picture the former one stays. */
export async function captureSide(side: 'checkFront' | 'checkBack'): Promise<void> {
  const period = currentPeriod()
  const mayUse = await camera.mayUse('camera')
  if (period.aborted) return
  if (!mayUse) {
    return displayMsg(
      text('camera_access_denied_message'),
      text('camera_access_denied_title'),
      text('ok_text'),
    )
  }
  const picture = await keepCheck(side, () =>
    checkCapture.capture(side === 'checkFront' ? 'CheckFront' : 'CheckBack'),
  )
  if (picture && !period.aborted) PL[side] = picture
}
