import { tellSuccess } from '../core/dialogs/dialogs'
import { draw } from '../core/drawing'
import type { Page } from '../core/pages'
import { say } from '../core/parts/say'
import { PL } from '../core/pl'
import { plain, text } from '../core/texts/text'
import markup from './my-save-success.html?raw'

export const mySaveSuccessPage: Page = { id: 'my-save-success', markup }

/** Opens the page that confirms a saved form; people who have left the form get a dialog instead. */
export function mySaveSuccess(saved: 'personal_info' | 'address', isHere: boolean): void {
  const isAddress = saved === 'address'
  const message = isAddress ? 'mobile_my_save_success_address' : 'mobile_my_save_success_personal'
  if (!isHere) return tellSuccess(message)
  draw('#mobile_my_save_success_title', text(`mobile_my_${saved}_title`))
  draw('#mobile_my_save_success_updated', text(message))
  PL.changePage('#my-save-success')
  // The page has the same heading as the form, which is all that a screen reader would read.
  say(plain(message))
}
