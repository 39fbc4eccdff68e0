import { draw } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/text'
import markup from './my-save-success.html?raw'

export const mySaveSuccessPage: Page = { id: 'my-save-success', markup }

export function mySaveSuccess(saved: 'personalInfo' | 'address'): void {
  const isAddress = saved === 'address'
  draw(
    '#mobile_my_save_success_title',
    text(isAddress ? 'mobile_my_address_title' : 'mobile_my_personal_info_title'),
  )
  draw(
    '#mobile_my_save_success_updated',
    text(isAddress ? 'mobile_my_save_success_address' : 'mobile_my_save_success_personal'),
  )
  PL.changePage('#my-save-success')
}
