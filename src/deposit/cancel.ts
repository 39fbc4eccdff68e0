import { createOLMboxWarning } from '../core/dialogs/dialogs'
import { text } from '../core/texts/text'
import { endDeposit } from './course'
import { report, staffCategory } from './report'

const action = 'review deposit'

/** Asks whether to cancel the whole deposit with all its checks. */
export function askToCancel(): void {
  createOLMboxWarning({
    title: text('mobile_check_deposit_rd_cancel_popup_title'),
    message: text('mobile_check_deposit_rd_cancel_popup_message'),
    // Each `report` has the analytics event of staff first, then that of participants.
    buttons: [
      {
        text: text('mobile_check_deposit_rd_cancel_popup_continue'),
        onclick: () =>
          report(
            [staffCategory, action, 'cancel lightbox continue working'],
            'review cancel continue check deposit',
          ),
      },
      {
        text: text('mobile_check_deposit_rd_cancel_popup_cancel'),
        onclick: () => {
          report(
            [staffCategory, action, 'cancel lightbox cancel deposit'],
            'review cancel confirm check deposit',
          )
          endDeposit()
        },
      },
    ],
  })
}
